/*
 * Runs the preview battle with five viewers through its first wave, the pause and the rise of the
 * second. The numbers follow from the demo's own rules and its fixed order of hits, so a change to
 * either changes them.
 */
import { expect, test } from 'vitest';
import { bossPublicView } from './book';
import { bossDemo, bossDemoRules } from './demo';

const viewers = ['noa', 'itay', 'dana', 'yoav', 'maya'].map(id => ({ id, name: id, avatar: '' }));

test('the boss of previews falls to a galaxy, and comes back stronger', () => {
  const { start, step, everyMs } = bossDemo(viewers);
  let book = start();
  const view = () => bossPublicView(book, bossDemoRules);
  // The six opening gifts add up to 1059, which leaves 1541 of 2600. They count in `hitSeq`, but
  // the list of hits starts empty.
  expect(view()).toMatchObject({ wave: 1, hp: 1541, maxHp: 2600, hits: [], hitSeq: 6, sessionDamage: 1059 });
  expect(view().top.map(({ id, damage }) => `${id} ${damage}`)).toEqual([
    'noa 500',
    'itay 260',
    'yoav 140',
    'dana 99',
    'maya 60',
  ]);
  const hps: number[] = [];
  for (let count = 1; count <= 14; count++) {
    book = step(book, count, 1_000_000 + count * everyMs);
    hps.push(book.hp);
    if (count === 1) expect(book.hits.at(-1)).toMatchObject({ by: 'yoav', gift: 'Coins', damage: 198 });
    if (count === 3) expect(book.hits.at(-1)).toMatchObject({ by: 'itay', kind: 'like', damage: 15 });
    if (count !== 9) continue;
    // The galaxy's 1000 coins are critical and worth 2000: 669 fell the boss, 1331 are left over.
    expect(book.hits.at(-1)).toMatchObject({ by: 'yoav', crit: true, damage: 669, overkill: 1331 });
    expect(book).toMatchObject({
      ko: true,
      mvp: { id: 'yoav', damage: 1017, crits: 1 },
      killer: { name: 'yoav' },
    });
    expect(book.respawnAt - book.koAt).toBe(4000);
  }
  // The pause lasts 4000 ms and steps are 900 ms apart, so step 13 (3600 ms) still waits and step
  // 14 (4500 ms) brings wave 2 with 2600 × 1.4 HP.
  expect([hps[0], ...hps.slice(8)]).toEqual([1343, 0, 0, 0, 0, 0, 3640]);
  expect(view()).toMatchObject({ wave: 2, top: [], rank: 'normal' });
  expect(view().hits.length).toBeGreaterThan(0);
});

/*
 * Plays battles with fixed numbers against the functions of the book and the rules, without a host
 * or a real clock. `fight` strikes a book with a list of hits in turn and gives the result of the
 * last one. Its optional book lets a test go on from an earlier moment, even several times from
 * the same one. Where a test doesn't change a rule, its numbers rest on `bossRulesDefaults`, so a
 * new default there changes what is expected here.
 */
import { expect, test } from 'vitest';
import { applyBossHit, type BossBook, type BossHit, bossPublicView, newBossBook, nextBossWave } from './book';
import { type BossRules, bossRank, bossRulesDefaults, bossWaveHp } from './rules';
import { bossRulesSchema } from './rulesSchema';

const now = 1_000_000;
const rulesWith = (change: Partial<BossRules>): BossRules => ({ ...bossRulesDefaults, ...change });
/**
 * Id and name differ only in case, so a test can tell which of the two it was given: 'dan' is the
 * id, 'DAN' the name.
 */
const viewer = (id: string) => ({ id, name: id.toUpperCase(), avatar: `/${id}.png` });
const gift = (coins: number, id = 'noa'): BossHit => ({ ...viewer(id), kind: 'gift', coins, gift: 'Rose' });
const likes = (count: number, id = 'noa'): BossHit => ({ ...viewer(id), kind: 'like', likes: count });

/** The battle after these hits, and what the last one did. */
function fight(rules: BossRules, hits: BossHit[], from: BossBook = newBossBook(rules, 1)) {
  // Has the shape of a hit's result, so the first hit finds its book in the same place as the
  // later ones.
  const start = { book: from, dealt: 0, crit: false, killed: false };
  // Only the book passes from hit to hit: `dealt`, `crit` and `killed` are those of the last hit,
  // not sums.
  return hits.reduce((result, hit) => applyBossHit(result.book, hit, rules, now), start);
}

test('each wave is stronger than the one before, up to a limit', () => {
  // Wave 0 counts as wave 1. With the usual growth of 140%, 5000 becomes 7000 and then 9800.
  expect([0, 1, 2, 3].map(wave => bossWaveHp(bossRulesDefaults, wave))).toEqual([5000, 5000, 7000, 9800]);
  const steep = { baseHp: 10_000_000, growth: 400 };
  // Growth of 400% makes wave 9 ten million times 4 to the power of 8, which is 655,360,000,000.
  // Wave 10 would be four times that, so the limit of 1e12 holds it.
  expect([9, 10, 999].map(wave => bossWaveHp(steep, wave))).toEqual([655_360_000_000, 1e12, 1e12]);
  // The rank changes at waves 3, 5 and 8.
  expect([2, 3, 4, 5, 7, 8].map(bossRank)).toEqual([
    'normal',
    'elite',
    'elite',
    'champion',
    'champion',
    'nightmare',
  ]);
});

// Expected is what the last hit of a row does. Half points round up (5 likes at 0.5 make 2.5, so
// 3), gifts of some value and blows by hand take at least 1, and likes get what is left of the
// viewer's 250: after 240, only 10 of 15 count.
test.each<[string, Partial<BossRules>, BossHit[], { dealt: number; crit?: boolean }]>([
  ['a gift', {}, [gift(999)], { dealt: 999 }],
  ['a critical gift', {}, [gift(1000)], { dealt: 2000, crit: true }],
  ['a large gift without critical hits', { critCoins: 0 }, [gift(4000)], { dealt: 4000 }],
  ['the smallest gift', { dmgPerCoin: 0.1 }, [gift(1)], { dealt: 1 }],
  ['a gift of no value', {}, [gift(0)], { dealt: 0 }],
  ['the smallest blow by hand', {}, [{ kind: 'manual', amount: 0.4 }], { dealt: 1 }],
  ['likes', { likeDamage: 0.5 }, [likes(5)], { dealt: 3 }],
  ['more likes than count', {}, [likes(240), likes(15)], { dealt: 10 }],
  ['likes of a viewer who has used them up', {}, [likes(250), likes(1)], { dealt: 0 }],
  ['likes of another viewer', {}, [likes(250), likes(9, 'dan')], { dealt: 9 }],
  ['likes without a limit', { likeCapPerWave: 0 }, [likes(250), likes(900)], { dealt: 900 }],
])('%s takes what the rules say', (_, change, hits, result) => {
  const { dealt, crit } = fight(rulesWith(change), hits);
  // A row that doesn't mention `crit` expects false, since its own result is spread over that.
  expect({ dealt, crit }).toEqual({ crit: false, ...result });
});

test('likes stay used up while thousands of others like, until so many have come that the first are forgotten', () => {
  // Enough HP that the wave can't fall: on a fallen boss, a like would take 0 whatever the ledger
  // remembers.
  const rules = rulesWith({ baseHp: 10_000_000 });
  const crowd = (from: number, to: number) =>
    Array.from({ length: to - from }, (_, index) => likes(1, `v${from + index}`));
  // These are 3001 likers, within the 5000 that the book remembers, though far beyond the 400
  // fighters it holds.
  const { book } = fight(rules, [likes(250), ...crowd(0, 3000)]);
  expect(fight(rules, [likes(1)], book).dealt).toBe(0);
  // Another 3000 make 6001, so the first viewer's used-up likes are forgotten and one more like
  // counts again.
  expect(fight(rules, [...crowd(3000, 6000), likes(1)], book).dealt).toBe(1);
});

test('a wave that has fallen rests until the next one, which starts afresh', () => {
  const rules = rulesWith({ baseHp: 100, maxWaves: 2 });
  const before = newBossBook(rules, 7);
  // The like leaves 99 HP. The gift of 250 takes those 99, and the other 151 are overkill.
  const { book, killed } = fight(rules, [likes(1), gift(250, 'dan')], before);
  expect(killed).toBe(true);
  // The hits must not have touched the book they began with, as previews and tests go on using old
  // ones.
  expect(before).toEqual(newBossBook(rules, 7));
  expect(book).toMatchObject({ hp: 0, ko: true, koAt: now, respawnAt: now + 6000, cleared: false });
  expect(book).toMatchObject({ killer: { name: 'DAN', avatar: '/dan.png' }, mvp: { id: 'dan', damage: 99 } });
  expect(book.hits.at(-1)).toMatchObject({ seq: 2, damage: 99, overkill: 151, by: 'DAN', gift: 'Rose' });
  // During the rest, a hit takes nothing and leaves the book as it was.
  expect(fight(rules, [gift(50)], book)).toMatchObject({ book, dealt: 0, killed: false });

  const second = nextBossWave(book, rules);
  expect(second).toMatchObject({
    round: 7,
    wave: 2,
    hp: 140,
    ko: false,
    mvp: null,
    hitSeq: 2,
    sessionDamage: 100,
  });
  // Fighters and used likes belong to one wave. The recent hits outlast it, and `hitSeq` counts
  // on, so a number isn't given twice in a battle.
  expect([second.fighters.size, second.likesUsed.entries().length, second.hits.length]).toEqual([0, 0, 2]);
  // Exactly the HP left is enough to fell the boss. Wave 2 is the last one here, so no respawn is
  // set.
  const end = fight(rules, [gift(140)], second).book;
  expect(end).toMatchObject({ ko: true, cleared: true, respawnAt: 0 });
});

test('fighters stand by damage, then by critical hits, and the weakest of a crowd are forgotten', () => {
  const rules = rulesWith({ baseHp: 10_000_000, critCoins: 50 });
  // Names made of digits keep their place, and so do those that mean something to the language.
  const { book } = fight(rules, [gift(49, '77'), gift(51, '77'), gift(151, '5'), gift(100, 'constructor')]);
  expect(bossPublicView(book, rules).top.map(({ id, damage, crits }) => [id, damage, crits])).toEqual([
    ['5', 302, 1],
    ['constructor', 200, 1],
    ['77', 151, 1],
  ]);
  // One viewer above the 400 allowed, which cuts the crowd to 200.
  const crowd = Array.from({ length: 401 }, (_, index) => gift(index < 300 ? 1 : 2, `v${index}`));
  const ids = fight(rules, crowd)
    .book.fighters.entries()
    .map(([id]) => id);
  // The 101 who gave 2 coins come first, v300 to v400. The 99 places left go to the earliest of
  // those who gave 1, v0 to v98, because sorting keeps equals in their order.
  expect([ids.length, ids[0], ids[100], ids[101], ids.at(-1)]).toEqual([200, 'v300', 'v400', 'v0', 'v98']);
  const tied = fight(rules, [gift(20, 'a'), gift(30, 'a'), gift(50, 'a'), gift(75, 'b')]).book;
  expect(bossPublicView(tied, rules).top.map(({ id }) => id)).toEqual(['a', 'b']);
});

test('names of hidden attackers reach no page, also those from before they were hidden', () => {
  const open = rulesWith({ baseHp: 100 });
  const hidden = { ...open, showAttacker: false };
  const shown = fight(open, [gift(60), gift(60, 'dan')]).book;
  const secret = fight(hidden, [gift(60), gift(60, 'dan')]).book;
  // One book was fought with names shown and still holds them; the other never took them into its
  // hits. The view must hide both alike.
  for (const book of [shown, secret]) {
    const state = bossPublicView(book, hidden);
    expect(JSON.stringify(state)).not.toMatch(/noa|dan|png/i);
    expect(state).toMatchObject({
      killer: null,
      mvp: { damage: 60 },
      top: [
        { id: '1', damage: 60 },
        { id: '2', damage: 40 },
      ],
    });
  }
  // The counterpart: with attackers shown the names do appear, so their absence above is due to
  // the rule.
  expect(JSON.stringify(bossPublicView(shown, open))).toMatch(/NOA.*DAN/);
});

test('the rules of an empty record are the usual ones', () => {
  expect(bossRulesSchema.parse({})).toEqual(bossRulesDefaults);
  // One wrong field at a time, with the rest filled in by defaults, so a refusal can only come
  // from that field.
  for (const wrong of [{ baseHp: 99 }, { growth: 140.5 }, { dmgPerCoin: 0 }, { bossName: 'x'.repeat(25) }])
    expect(bossRulesSchema.safeParse(wrong).success).toBe(false);
});

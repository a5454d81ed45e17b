// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostView } from '@/overlay/testing/hostView';
import { applyBossHit, type BossBook, type BossHit, bossPublicView, newBossBook } from '../book';
import { type BossHitRecord, type BossRules, bossRulesDefaults } from '../rules';
import BossBattleView from './BossBattleView';
import { bossDamagePops } from './hitPops';

/**
 * Oldest hit first: C is a critical gift, l a like, any other letter a plain gift. Damage runs 1,
 * 10, 100, 1000 and starts over, so a sum tells which hits went into it.
 */
const hitsOf = (pattern: string): BossHitRecord[] =>
  [...pattern].map((letter, index) => ({
    seq: index + 1,
    kind: letter === 'l' ? 'like' : 'gift',
    damage: 10 ** (index % 4),
    crit: letter === 'C',
    by: 'Noa',
    avatar: '',
  }));

// In the first row one crit and five gifts fly, which leaves 1 + 100 + 1000 + 1 = 1,102: the older
// crit goes into the rest. In the third the last five likes fly, and the gift is summed with the
// likes on either side of it: 1 + 10 + 100 = 111.
test.each([
  ['CCgggggggg', 'crit gift gift gift gift gift rest', '+1,102'],
  ['Cggg', 'crit gift gift gift', '-1,000'],
  ['lgllllll', 'like like like like like rest', '+111'],
])('of the hits %s there fly %s', (pattern, kinds, last) => {
  const pops = bossDamagePops(hitsOf(pattern));
  expect(pops.map(({ kind }) => kind).join(' ')).toBe(kinds);
  expect(pops.at(-1)!.text).toBe(last);
});

function openBattle(settings: WidgetSettings = {}, change: Partial<BossRules> = {}) {
  const rules = { ...bossRulesDefaults, baseHp: 4000, ...change };
  const live = (book: BossBook) => ({
    games: { ...initialLiveState.games, arena: { bossBattle: bossPublicView(book, rules) } },
  });
  let book = newBossBook(rules, 7);
  const { page, show } = hostView(BossBattleView, 'bossBattle', { ...live(book), settings });
  const root = () => page.querySelector<HTMLElement>('.bo')!;
  return {
    root,
    // Strips the Unicode isolates FSI and PDI, invisible marks around inserted names that would
    // make the comparison with plain strings fail.
    texts: (selector: string) =>
      Array.from(page.querySelectorAll(selector), part => part.textContent!.replace(/[\u2068\u2069]/g, '')),
    // Books every hit given before showing the result, so the view meets them in a single update.
    hit(...hits: BossHit[]) {
      for (const hit of hits) book = applyBossHit(book, hit, rules, Date.now()).book;
      show(live(book));
    },
    // Another round with a higher hitSeq but the same recorded hits: the view must not let those
    // fly again. The kept book stays as it was.
    restart: () => show(live({ ...book, round: 8, hitSeq: book.hitSeq + 5 })),
  };
}
const gift = (coins: number, id = 'noa'): BossHit => ({ kind: 'gift', id, name: id, avatar: '', coins });

test('hits fly off the boss, critical ones with a name, and none from before', () => {
  const battle = openBattle();
  battle.hit(gift(50), gift(1000, 'dan'));
  expect(battle.texts('.bo-pop')).toEqual(['-2,000', '-50']);
  // The text of the whole callout runs together here; the leading d comes from Face, which has no
  // picture to show for dan.
  expect(battle.texts('.bo-callout')).toEqual(['dמכה קריטית!dan-2,000']);
  battle.restart();
  expect(battle.texts('.bo-pop')).toHaveLength(2);

  const hidden = openBattle({}, { showAttacker: false });
  hidden.hit(gift(1000));
  expect([hidden.texts('.bo-pop'), hidden.texts('.bo-callout')]).toEqual([['-2,000'], []]);
  expect(hidden.texts('.bo-fighter')).toEqual(['לוחם']);
});

test('the boss comes apart at each quarter of its life, and falls', () => {
  const battle = openBattle({ title: 'Night' }, { maxWaves: 3 });
  // Life goes to 3001, 3000, 2001, 2000, 1001 and 1000 of 4000, so a stage begins exactly at its
  // quarter and not one point above it.
  const stages = [999, 1, 1000 - 1, 1, 999, 1].map(coins => {
    battle.hit({ kind: 'manual', amount: coins });
    return battle.root().dataset.damage;
  });
  expect(stages.join('')).toBe('011223');
  expect(battle.texts('.bo-wave, .bo-name-text')).toEqual(['גל 1/3', 'Night · כוכב הלבה']);
  // These two take the last 1000 points. The gift of 600 makes noa both the MVP and the one who
  // struck last.
  battle.hit(gift(400, 'dan'), gift(600));
  expect([battle.root().dataset.state, battle.root().dataset.damage]).toEqual(['ko', '4']);
  // Who struck last is named once.
  expect(battle.texts('.bo-mvp-name, .bo-ko-foot p')).toEqual(['noa', 'הגל הבא בעוד 6']);
  expect(battle.texts('.bo-hint')).toEqual([]);
});

test.each([
  [9, 5],
  [undefined, 3],
  ['x', 0],
])('with "topCount" %j it lists %i fighters', (topCount, count) => {
  const battle = openBattle({ topCount });
  battle.hit(...['a', 'b', 'c', 'd', 'e', 'f'].map(id => gift(5, id)));
  expect(battle.texts('.bo-fighter')).toHaveLength(count);
});

import type { GameViewer } from '@/core/model/games/gameViewer';
import { Ledger } from '@/core/model/games/Ledger';
import { isTestViewer, mostTestViewers, realFirst } from '@/core/model/viewers/testViewer';
import {
  type BossFighter,
  type BossHitRecord,
  type BossRules,
  type BossState,
  bossRank,
  bossWaveHp,
} from './rules';

/**
 * The running record of a boss battle, and all that can happen to it. Whoever fights one holds it: the host for the
 * stream, and the previews of the overlay for themselves. Every step gives a new record and leaves the old one alone.
 */
export interface BossBook
  extends Pick<
    BossState,
    | 'round'
    | 'wave'
    | 'maxWaves'
    | 'hp'
    | 'maxHp'
    | 'ko'
    | 'koAt'
    | 'respawnAt'
    | 'cleared'
    | 'hitSeq'
    | 'mvp'
    | 'killer'
    | 'sessionDamage'
  > {
  /** What the likes of each viewer have done to this wave. */
  likesUsed: Ledger<number>;
  /** This wave's. */
  fighters: Ledger<BossFighter>;
  hits: readonly BossHitRecord[];
}

export type BossHit =
  /** `coins` is the value of all of it. */
  | (GameViewer & { kind: 'gift'; coins: number; gift?: string; image?: string })
  | (GameViewer & { kind: 'like'; likes: number })
  /** By the streamer. */
  | { kind: 'manual'; amount: number };

export interface BossHitResult {
  book: BossBook;
  /** The HP taken. */
  dealt: number;
  crit: boolean;
  killed: boolean;
}

/** Whose likes are remembered for the limit of each wave. */
const mostViewers = 5000;
const mostFighters = 400;
const fightersLeft = 200;
const hitsKept = 12;

export const newBossBook = (rules: BossRules, round: number): BossBook => ({
  ...freshWave(rules, 1),
  round,
  hits: [],
  hitSeq: 0,
  sessionDamage: 0,
});

/** For when `respawnAt` has come. */
export const nextBossWave = (book: BossBook, rules: BossRules): BossBook => ({
  ...book,
  ...freshWave(rules, book.wave + 1),
});

function freshWave(rules: BossRules, wave: number) {
  const hp = bossWaveHp(rules, wave);
  return {
    wave,
    hp,
    maxHp: hp,
    maxWaves: rules.maxWaves,
    ko: false,
    koAt: 0,
    respawnAt: 0,
    cleared: false,
    likesUsed: new Ledger<number>(),
    fighters: new Ledger<BossFighter>(),
    mvp: null,
    killer: null,
  };
}

/** A hit that does nothing gives the very same book. */
export function applyBossHit(book: BossBook, hit: BossHit, rules: BossRules, now: number): BossHitResult {
  const crit = hit.kind === 'gift' && rules.critCoins > 0 && hit.coins >= rules.critCoins;
  const damage = book.ko || book.cleared || book.hp <= 0 ? 0 : damageOf(hit, crit, book, rules);
  if (damage <= 0) return { book, dealt: 0, crit: false, killed: false };

  const dealt = Math.min(damage, book.hp);
  const killed = dealt === book.hp;
  const attacker = hit.kind === 'manual' ? null : hit;
  const shown = rules.showAttacker ? attacker : null;
  const record: BossHitRecord = {
    seq: book.hitSeq + 1,
    kind: hit.kind,
    damage: dealt,
    crit,
    by: shown?.name ?? '',
    avatar: shown?.avatar ?? '',
    ...(hit.kind === 'gift' && hit.gift && { gift: hit.gift }),
    ...(hit.kind === 'gift' && hit.image && { image: hit.image }),
    ...(killed && damage > dealt && { overkill: damage - dealt }),
    ...(attacker && isTestViewer(attacker) && { test: true }),
  };
  const next: BossBook = {
    ...book,
    hp: book.hp - dealt,
    likesUsed:
      hit.kind === 'like'
        ? book.likesUsed.with(hit.id, likesOf(book, hit.id) + damage, mostViewers)
        : book.likesUsed,
    fighters: attacker ? withFighter(book.fighters, attacker, dealt, crit) : book.fighters,
    hits: [...book.hits, record].slice(-hitsKept),
    hitSeq: record.seq,
    sessionDamage: book.sessionDamage + dealt,
  };
  return { book: killed ? fallen(next, shown, rules, now) : next, dealt, crit, killed };
}

const likesOf = ({ likesUsed }: BossBook, id: string): number => likesUsed.get(id) ?? 0;

/** 0 for a hit that is not to count. */
function damageOf(hit: BossHit, crit: boolean, book: BossBook, rules: BossRules): number {
  switch (hit.kind) {
    case 'gift': {
      if (hit.coins <= 0) return 0;
      const share = crit ? rules.critBonus / 100 : 1;
      return Math.max(1, Math.round(hit.coins * rules.dmgPerCoin * share));
    }
    case 'like': {
      const damage = Math.round(Math.max(0, hit.likes) * rules.likeDamage);
      if (rules.likeCapPerWave === 0) return damage;
      return Math.min(damage, rules.likeCapPerWave - likesOf(book, hit.id));
    }
    case 'manual':
      return Math.max(1, Math.round(hit.amount));
  }
}

function withFighter(
  fighters: BossBook['fighters'],
  { id, name, avatar }: GameViewer,
  dealt: number,
  crit: boolean,
): BossBook['fighters'] {
  const known = fighters.get(id);
  const next = fighters.with(id, {
    id,
    name: name || known?.name || '',
    avatar: avatar || known?.avatar || '',
    damage: (known?.damage ?? 0) + dealt,
    crits: (known?.crits ?? 0) + (crit ? 1 : 0),
  });
  if (next.size <= mostFighters) return next;
  const strongest = next.entries().sort(([, one], [, other]) => other.damage - one.damage);
  return new Ledger(new Map(strongest.slice(0, fightersLeft)));
}

function fallen(book: BossBook, killer: GameViewer | null, rules: BossRules, now: number): BossBook {
  const cleared = book.maxWaves > 0 && book.wave >= book.maxWaves;
  const [mvp = null] = realFirst(topFighters(book, 1 + mostTestViewers));
  return {
    ...book,
    ko: true,
    koAt: now,
    respawnAt: cleared ? 0 : now + rules.koSeconds * 1000,
    cleared,
    mvp: mvp && (rules.showAttacker ? mvp : nameless(mvp)),
    killer: killer && { name: killer.name, avatar: killer.avatar },
  };
}

export function bossWithoutTests(book: BossBook): BossBook {
  const { mvp, killer } = book;
  const tests = book.fighters.entries().flatMap(([id, { name }]) => (isTestViewer({ id }) ? [name] : []));
  // They outlast the wave, and with it the fighters.
  const hits = book.hits.filter(({ test }) => !test);
  if (tests.length === 0 && hits.length === book.hits.length) return book;
  const fighters = book.fighters.without(id => isTestViewer({ id }));
  const [strongest = null] = topFighters({ fighters }, 1);
  return {
    ...book,
    hits,
    fighters,
    mvp: mvp && isTestViewer(mvp) ? strongest : mvp,
    killer: killer && tests.includes(killer.name) ? null : killer,
  };
}

/** The strongest first; of equals, who has more critical hits. */
export const topFighters = ({ fighters }: Pick<BossBook, 'fighters'>, count = 5): BossFighter[] =>
  fighters
    .entries()
    .map(([, fighter]) => fighter)
    .sort((one, other) => other.damage - one.damage || other.crits - one.crits)
    .slice(0, count);

/** The battle as overlays draw it. */
export function bossPublicView(book: BossBook, rules: BossRules): BossState {
  const { likesUsed, fighters, ...seen } = book;
  const state: BossState = {
    ...seen,
    rank: bossRank(book.wave),
    name: rules.bossName,
    critCoins: rules.critCoins,
    top: topFighters(book),
    hits: [...book.hits],
  };
  if (rules.showAttacker) return state;
  // The book may still hold names from before attackers were hidden.
  return {
    ...state,
    top: state.top.map(nameless),
    hits: state.hits.map(hit => ({ ...hit, by: '', avatar: '' })),
    mvp: state.mvp && nameless(state.mvp),
    killer: null,
  };
}

/** A viewer's id is the user name: the place in the list stands in for it. */
const nameless = (fighter: BossFighter, place = 0): BossFighter => ({
  ...fighter,
  id: String(place + 1),
  name: '',
  avatar: '',
});

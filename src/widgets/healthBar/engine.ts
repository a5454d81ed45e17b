import { z } from 'zod';
import { type GameEngine, type Turn, withBody } from '@/core/model/games/gameEngine';
import type { GameEvent, GameGift } from '@/core/model/games/gameEvent';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { holdsMeterSettings, meterSettings } from '@/core/model/goals/meterSettings';
import { whole } from '@/core/model/schemas/fields';
import { type HealthEffect, type HealthHit, type HealthRules, healthRules } from './rules';

interface HealthGame {
  rules: HealthRules;
  /** `full` or the points that are left; what is above the maximum doesn't count. */
  hp: number;
  knockouts: number;
  /** Those that don't make a point yet. */
  likes: number;
  /** What gifts have done beyond whole points, below 0 for damage. */
  rest: number;
  hits: readonly HealthHit[];
  /** What has been done to the bar, but not been told in a hit yet. */
  untold: { heal: number; damage: number; by: string };
  toldAt: number;
  /** When the bar is full again after a knock-out, or 0. */
  refillAt: number;
}

type Kept = Pick<HealthGame, 'hp' | 'knockouts' | 'likes' | 'rest'>;

/** More than any maximum: a full bar stays full when the streamer raises it. */
const full = Number.MAX_SAFE_INTEGER;
/** The banner of the knock-out stands until then. */
const refillMs = 2500;
/** On a busy stream one hit tells of all that came in this time, or nobody could read them. */
const tellEveryMs = 300;
const mostHits = 12;
const nothing = { heal: 0, damage: 0, by: '' };

const hpOf = ({ hp, rules }: Pick<HealthGame, 'hp' | 'rules'>): number => Math.min(hp, rules.max);

function begin(kept: Kept, turn: Turn): HealthGame {
  const rules = healthRules(meterSettings(turn.data, 'healthBar'));
  return watched({ ...kept, rules, hits: [], untold: nothing, toldAt: 0, refillAt: 0 }, turn);
}

/** Whether the bar comes back by itself follows the newest rules, also while it is down. */
function watched(game: HealthGame, { now }: Turn): HealthGame {
  const comesBack = game.hp === 0 && game.rules.onEmpty === 'refill';
  return { ...game, refillAt: comesBack ? game.refillAt || now + refillMs : 0 };
}

function change(game: HealthGame, amount: number, by: string, turn: Turn): HealthGame {
  const before = hpOf(game);
  const after = Math.max(0, before + amount);
  if (amount === 0 || hpOf({ ...game, hp: after }) === before) return game;
  const { heal, damage } = game.untold;
  const changed = {
    ...game,
    hp: after >= game.rules.max ? full : after,
    knockouts: game.knockouts + (after === 0 ? 1 : 0),
    untold: { heal: heal + Math.max(0, amount), damage: damage + Math.min(0, amount), by },
  };
  return tell(watched(changed, turn), turn);
}

function tell(game: HealthGame, { now, nextId }: Turn): HealthGame {
  const { untold, toldAt, hits } = game;
  const amounts = [untold.damage, untold.heal].filter(amount => amount !== 0);
  if (amounts.length === 0 || now < toldAt + tellEveryMs) return game;
  const newest = amounts.map(amount => ({ id: nextId(), amount, by: untold.by, at: now }));
  return { ...game, untold: nothing, toldAt: now, hits: [...hits, ...newest].slice(-mostHits) };
}

const refill = (game: HealthGame): HealthGame => ({ ...game, hp: full, refillAt: 0 });

const signs: Record<HealthEffect, number> = { damage: -1, heal: 1, off: 0 };

/** Every gift is worth a point at least, however it comes: alone or in a combo. */
function giftPoints({ gift, coins, count }: GameGift, { perCoin, healGift, gifts }: HealthRules): number {
  const heals = healGift.trim() !== '' && normalizeGiftName(gift) === normalizeGiftName(healGift);
  return signs[heals ? 'heal' : gifts] * count * Math.max(1, coins * perCoin);
}

function pointsOf(event: GameEvent, rules: HealthRules): number {
  switch (event.type) {
    case 'follow':
      return signs[rules.follows] * rules.followPoints;
    case 'share':
      return signs[rules.shares] * rules.sharePoints;
    default:
      return 0;
  }
}

function like(game: HealthGame, count: number, by: string, turn: Turn): HealthGame {
  const { likes: effect, likesPerPoint, max } = game.rules;
  if (effect === 'off' || (effect === 'heal' && hpOf(game) === max)) return game;
  const likes = game.likes + count;
  const points = Math.floor(likes / likesPerPoint);
  return change({ ...game, likes: likes - points * likesPerPoint }, signs[effect] * points, by, turn);
}

function give(game: HealthGame, gift: GameGift, turn: Turn): HealthGame {
  const points = giftPoints(gift, game.rules);
  if (points === 0) return game;
  const exact = game.rest + points;
  // Ten tenths of a point are one, also where they add up to 0.9999999.
  const whole = Math.trunc(exact + Math.sign(exact) * 1e-6);
  return change({ ...game, rest: exact - whole }, whole, gift.user.name, turn);
}

const amount = z.object({ amount: whole(1, 1_000_000) });

/** The health bar as the host counts it. While it is down, viewers neither hit nor heal it. */
export default {
  load: (kept, turn) => begin({ hp: full, knockouts: 0, likes: 0, rest: 0, ...kept }, turn),
  keeps: { always: ['hp', 'knockouts', 'likes', 'rest'] },
  state: game => ({
    goals: {
      healthBar: { hp: hpOf(game), max: game.rules.max, hits: game.hits, knockouts: game.knockouts },
    },
  }),

  ops: {
    '/api/games/meters/hp-heal': withBody(amount, (game, body, turn) => change(game, body.amount, '', turn)),
    '/api/games/meters/hp-damage': withBody(amount, (game, body, turn) =>
      change(game, -body.amount, '', turn),
    ),
    '/api/games/meters/hp-refill': refill,
  },

  onEvent(game, event, turn) {
    if (game.hp === 0) return game;
    if (event.type === 'like') return like(game, event.count, event.user.name, turn);
    if (event.type === 'gift') return give(game, event, turn);
    return change(game, pointsOf(event, game.rules), event.user.name, turn);
  },
  always: true,

  due({ refillAt, untold, toldAt }) {
    const tellsAt = untold.heal || untold.damage ? toldAt + tellEveryMs : 0;
    return refillAt && tellsAt ? Math.min(refillAt, tellsAt) : refillAt || tellsAt || null;
  },
  tick: (game, turn) => tell(game.refillAt && game.refillAt <= turn.now ? refill(game) : game, turn),

  onData(game, changed, turn) {
    if (!holdsMeterSettings(changed)) return game;
    const rules = healthRules(meterSettings(turn.data, 'healthBar'));
    return JSON.stringify(rules) === JSON.stringify(game.rules) ? game : watched({ ...game, rules }, turn);
  },
} satisfies GameEngine<HealthGame>;

import { z } from 'zod';
import type { LiveUser } from '@/core/model/events/events';
import { type GameEngine, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { withMaps } from '@/core/model/games/keeping';
import { holdsMeterSettings, meterSettings } from '@/core/model/goals/meterSettings';
import { hypeDefaults, hypeLevel, hypeNow } from '@/core/model/goals/meters';
import { number, whole } from '@/core/model/schemas/fields';
import { isTestViewer, mostTestViewers } from '@/core/model/viewers/testViewer';
import {
  type HypeBacker,
  type HypeRules,
  type HypeState,
  hypeLadder,
  hypeRules,
  hypeSettings,
  levelWidth,
} from './rules';

/** What a viewer has given to this run: in all, and without money. */
interface Share {
  points: number;
  free: number;
}

interface HypeGame {
  rules: HypeRules;
  ladder: readonly number[];
  shares: Map<string, Share>;
  /** The points at the time of the sample. */
  hype: number;
  sampledAt: number;
  /** Nothing is lost before this time. */
  graceEndsAt: number;
  level: number;
  /** The highest level that was celebrated and isn't far away yet. */
  cheered: number;
  levelUps: number;
  rate: number;
  top: readonly (HypeBacker & { id: string })[];
}

const speeds = { slow: 0.5, normal: 1, fast: 2 };

/** Each level takes as long to fade, however many points it is worth. */
const decayOf = ({ decay, cost }: HypeRules) => ({
  decayFlat: (speeds[decay] * hypeDefaults.decayFlat * cost) / hypeDefaults.cost,
  decayPct: speeds[decay] * hypeDefaults.decayPct,
});

const none = { hype: 0, level: 0, cheered: 1, rate: 0, top: [] };

function withRules(data: Turn['data']): Pick<HypeGame, 'rules' | 'ladder'> {
  const rules = hypeRules(meterSettings(data, 'hypeTrain'));
  return { rules, ladder: hypeLadder(rules) };
}

const sampleOf = ({ hype, sampledAt, graceEndsAt, rules }: HypeGame) => ({
  hype,
  sampledAt,
  graceUntil: graceEndsAt,
  ...decayOf(rules),
});

/** What came just now counts less and less for so long. */
const recentMs = 5000;
/** The pages hear this often how the rush abates. */
const abatesEveryMs = 1000;

/** The game as it stands now. */
function sampled(game: HypeGame, { now }: Pick<Turn, 'now'>): HypeGame {
  const hype = hypeNow(sampleOf(game), now);
  const rate = game.rate * Math.exp(-Math.max(0, now - game.sampledAt) / recentMs);
  return levelled({ ...game, hype, rate, sampledAt: now });
}

/**
 * The same game on the level that its points make. Around a threshold the train goes up and down all the time, so a
 * level is celebrated again only after the train has been well below it.
 */
function levelled(game: HypeGame): HypeGame {
  // The run is over, and with it what everybody has given.
  if (game.hype === 0) return { ...game, ...none, shares: new Map() };
  const level = hypeLevel(game.hype, game.ladder);
  if (level > game.cheered) return { ...game, level, cheered: level, levelUps: game.levelUps + 1 };
  const isNearNext = game.hype > (game.ladder[level] ?? 0) - levelWidth(level, game.ladder) / 4;
  const cheered = Math.min(game.cheered, isNearNext ? level + 1 : level);
  return level === game.level && cheered === game.cheered ? game : { ...game, level, cheered };
}

function push(game: HypeGame, points: number, { now }: Turn): HypeGame {
  const graceEndsAt = now + hypeDefaults.graceMs;
  return levelled({ ...game, hype: game.hype + points, rate: game.rate + points, graceEndsAt });
}

interface Support {
  points: number;
  isFree: boolean;
}

function supportOf(event: GameEvent, rules: HypeRules): Support | null {
  switch (event.type) {
    case 'gift':
      return { points: rules.wCoin * giftCoins(event), isFree: false };
    case 'subscribe':
      return { points: rules.wSub, isFree: false };
    case 'like':
      return { points: rules.wLike * event.count, isFree: true };
    case 'share':
      return { points: rules.wShare, isFree: true };
    case 'follow':
      return { points: rules.wFollow, isFree: true };
    case 'chat':
      return { points: rules.wChat, isFree: true };
    default:
      return null;
  }
}

const listed = 3;
const kept = listed + mostTestViewers;
/** A full room keeps a run going for hours, and all shares are written each time something is noted on the disk. */
const mostShares = 2000;

/** Whoever gave least has hardly anything to lose. Thousands may have given as much as those who are shown. */
function strongest({ shares, top }: HypeGame, count: number): HypeGame['shares'] {
  const shown = new Set(top.map(({ id }) => id));
  const order = ([id, { points }]: [string, Share]) => (shown.has(id) ? Number.MAX_VALUE : points);
  return new Map([...shares].sort((one, other) => order(other) - order(one)).slice(0, count));
}

function support(game: HypeGame, { points, isFree }: Support, user: LiveUser, turn: Turn): HypeGame {
  const current = sampled(game, turn);
  const { freeCap } = current.rules;
  const share = current.shares.get(user.id) ?? { points: 0, free: 0 };
  const added = isFree && freeCap > 0 ? Math.min(points, freeCap - share.free) : points;
  if (added <= 0) return game;
  const pushed = push(current, added, turn);
  share.points += added;
  if (isFree) share.free += added;
  pushed.shares.set(user.id, share);
  if (pushed.shares.size > mostShares) pushed.shares = strongest(pushed, mostShares / 2);

  const { points: reached } = share;
  const others = pushed.top.filter(({ id }) => id !== user.id);
  // Nearly all who like are none of those at the top.
  if (others.length === kept && others.every(({ points }) => points >= reached)) return pushed;
  const top = [...others, { ...gameViewer(user), points: reached }].sort((a, b) => b.points - a.points);
  return { ...pushed, top: top.slice(0, kept) };
}

/** When the points fall below their level; the curve is that of `hypeNow`. */
function fallsAt(game: HypeGame): number {
  const { hype, sampledAt, graceEndsAt, level, ladder } = game;
  const { decayFlat, decayPct } = decayOf(game.rules);
  const floor = decayFlat / decayPct;
  const least = level > 1 ? ladder[level - 1]! : 0.5;
  const seconds = Math.max(0, Math.log((hype + floor) / (least + floor)) / decayPct);
  return Math.max(sampledAt, graceEndsAt) + Math.ceil(1000 * seconds) + 1;
}

/** The hype train as the host counts it. */
export default {
  load: (kept, turn) =>
    sampled(
      {
        ...none,
        levelUps: 0,
        sampledAt: 0,
        graceEndsAt: 0,
        shares: new Map(),
        ...kept,
        ...withRules(turn.data),
      },
      turn,
    ),
  keeps: {
    always: ['hype', 'sampledAt', 'graceEndsAt', 'level', 'cheered', 'levelUps', 'rate', 'top', 'shares'],
  },
  version: 2,
  upgrades: { 1: withMaps('shares') },

  state(game) {
    const { level, ladder, rate, levelUps } = game;
    const top = game.top.slice(0, listed).map(({ id, ...backer }) => backer);
    const hypeTrain: HypeState = { ...sampleOf(game), level, ladder, rate, levelUps, top };
    return { goals: { hypeTrain } };
  },

  ops: {
    '/api/games/meters/hype-add': withBody(
      z.object({ amount: number(1, 1_000_000) }),
      (game, { amount }, turn) => push(sampled(game, turn), amount, turn),
    ),
    '/api/games/meters/hype-level': withBody(
      z.object({ level: whole(1, hypeSettings.levels.max!) }),
      (game, body, turn) => {
        const level = Math.min(body.level, game.ladder.length);
        // In the middle of the level, or it would fall back at once.
        const hype = game.ladder[level - 1]! + levelWidth(level, game.ladder) / 2;
        // Going up is a success, and after going down the next level is one again.
        const cheered = Math.max(1, Math.min(game.level, level));
        const graceEndsAt = turn.now + hypeDefaults.graceMs;
        return levelled({ ...sampled(game, turn), hype, cheered, graceEndsAt });
      },
    ),
    '/api/games/meters/hype-reset': game => levelled({ ...game, hype: 0 }),
  },

  onEvent(game, event, turn) {
    const given = supportOf(event, game.rules);
    return given && 'user' in event && given.points > 0 ? support(game, given, event.user, turn) : game;
  },
  always: true,
  // What was tried out before the stream is no hype of its viewers.
  onStream: game =>
    game.shares.size > 0 && [...game.shares.keys()].every(id => isTestViewer({ id }))
      ? levelled({ ...game, hype: 0 })
      : game,
  withoutTests(game) {
    const top = game.top.filter(backer => !isTestViewer(backer));
    if (top.length === game.top.length) return game;
    for (const { id } of game.top) if (isTestViewer({ id })) game.shares.delete(id);
    return { ...game, top };
  },

  due(game) {
    if (game.hype === 0) return null;
    return Math.min(fallsAt(game), game.rate > 0 ? game.sampledAt + abatesEveryMs : Number.POSITIVE_INFINITY);
  },
  tick(game, turn) {
    const now = sampled(game, turn);
    return now.rate < 0.02 * now.rules.cost ? { ...now, rate: 0 } : now;
  },

  onData(game, changed, turn) {
    if (!holdsMeterSettings(changed)) return game;
    const next = withRules(turn.data);
    if (JSON.stringify(next.rules) === JSON.stringify(game.rules)) return game;
    const now = sampled(game, turn);
    const level = hypeLevel(now.hype, next.ladder);
    // Another ladder is nothing to celebrate.
    return { ...now, ...next, level, cheered: Math.max(1, level) };
  },
} satisfies GameEngine<HypeGame>;

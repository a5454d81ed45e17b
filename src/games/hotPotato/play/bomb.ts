import { pickOne } from '@/core/model/games/chance';
import type { Turn } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { isJustOver } from '@/core/model/games/keeping';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { PotatoRow, PotatoSetup, PotatoState } from '../rules';
import { playerCalled } from './playerCalled';

/** A game of several bombs, and the one that is in play. */
export interface BombGame
  extends Pick<
    PotatoState,
    | 'id'
    | 'round'
    | 'startedAt'
    | 'burnt'
    | 'holder'
    | 'from'
    | 'passes'
    | 'chain'
    | 'boom'
    | 'nextAt'
    | 'endedAt'
    | 'board'
  > {
  phase: Exclude<PotatoState['phase'], 'idle'>;
  setup: PotatoSetup;
  /** How long this fuse burns by itself: nobody may hear of it. */
  fuseMs: number;
  /** When somebody last wrote, or the game began. */
  playedAt: number;
  /** Who has written lately, by their ids; who wrote last comes last. */
  crowd: Map<string, { user: GameViewer; at: number }>;
  safe: readonly { user: GameViewer; endsAt: number }[];
  /** By the viewers' ids. */
  results: Map<string, PotatoRow>;
}

/** Pages show no more. */
const mostListed = 8;

const noBomb = {
  startedAt: 0,
  fuseMs: 0,
  burnt: 0,
  holder: null,
  from: null,
  passes: 0,
  chain: [],
  boom: null,
  nextAt: 0,
} satisfies Partial<BombGame>;

export const newGame = (setup: PotatoSetup, turn: Turn): BombGame => ({
  ...noBomb,
  id: turn.nextId(),
  phase: 'running',
  setup,
  round: 1,
  endedAt: 0,
  playedAt: turn.now,
  crowd: new Map(),
  safe: [],
  results: new Map(),
  board: [],
});

/** Notes that somebody plays. */
export function noteWriter(game: BombGame, user: GameViewer, turn: Turn): BombGame {
  const { crowd } = withoutSilent(game, turn);
  crowd.delete(user.id);
  crowd.set(user.id, { user, at: turn.now });
  return { ...game, crowd, playedAt: turn.now };
}

/** Forgets those who have long been silent. */
function withoutSilent(game: BombGame, { now }: Turn): BombGame {
  const { crowd, setup } = game;
  for (const [id, { at }] of crowd) {
    if (now - at <= 1000 * setup.activeSec) break;
    crowd.delete(id);
  }
  return { ...game, crowd };
}

/** When the next one is to be forgotten: once a second at most, however many write. */
function silentAt({ crowd, setup }: BombGame): number | null {
  const [first] = crowd.values();
  return first ? 1000 * (Math.floor(first.at / 1000) + setup.activeSec + 1) : null;
}

const isSafe = ({ safe }: BombGame, { id }: GameViewer): boolean => safe.some(({ user }) => user.id === id);

/** A viewer who isn't the holder has written: a bomb that nobody holds, or should hold, goes to them. */
export function catchBomb(game: BombGame, user: GameViewer, turn: Turn): BombGame {
  if (game.phase !== 'running' || isSafe(game, user)) return game;
  if (!game.holder) return handTo(game, user, false, turn);
  // Somebody has paid to be rid of it when there was nobody else.
  return isSafe(game, game.holder.user) ? handTo(game, user, true, turn) : game;
}

/** The holder passes the bomb on, as soon as that is allowed. `to` is what follows the command. */
export function passOn(game: BombGame, to: string, turn: Turn): BombGame {
  const isTooSoon = !game.holder || turn.now - game.holder.at < 1000 * game.setup.holdSec;
  return isTooSoon ? game : leaveHolder(game, to, false, turn);
}

/** Makes immune, and throws the bomb away if the viewer holds it. */
export function buyEscape(game: BombGame, user: GameViewer, turn: Turn): BombGame {
  const { safeSec } = game.setup;
  const others = game.safe.filter(each => each.user.id !== user.id);
  const safe = safeSec > 0 ? [...others, { user, endsAt: turn.now + 1000 * safeSec }] : others;
  return game.holder?.user.id === user.id
    ? leaveHolder({ ...game, safe }, '', true, turn)
    : { ...game, safe };
}

/** To whom the holder names, else to anybody who plays. When there is nobody, the bomb stays. */
function leaveHolder(game: BombGame, to: string, thrown: boolean, turn: Turn): BombGame {
  const out = new Set([game.holder?.user.id, ...game.safe.map(({ user }) => user.id)]);
  const activeSince = turn.now - 1000 * game.setup.activeSec;
  const receivers = [...game.crowd.values()]
    .filter(({ user, at }) => !out.has(user.id) && at >= activeSince)
    .map(({ user }) => user);
  const receiver = playerCalled(to, receivers) ?? pickOne(receivers, turn);
  return receiver ? handTo(game, receiver, thrown, turn) : game;
}

function handTo(game: BombGame, user: GameViewer, thrown: boolean, turn: Turn): BombGame {
  const { holder, setup } = game;
  const hold = { user, at: turn.now, thrown };
  const minMs = 1000 * setup.minFuseSec;
  const maxMs = 1000 * setup.maxFuseSec;
  const lit = holder
    ? { passes: game.passes + 1, results: counted(game, holder.user, 'passes') }
    : { startedAt: turn.now, fuseMs: Math.round(minMs + turn.random() * (maxMs - minMs)) };
  return {
    ...game,
    ...lit,
    holder: hold,
    from: holder?.user ?? null,
    chain: [hold, ...game.chain].slice(0, mostListed),
  };
}

const counted = (
  { results }: BombGame,
  user: GameViewer,
  what: 'kills' | 'burns' | 'passes',
): BombGame['results'] => {
  const row = results.get(user.id) ?? { kills: 0, burns: 0, passes: 0 };
  return results.set(user.id, { ...row, user, [what]: row[what] + 1 });
};

export const burnFuse = (game: BombGame, likes: number): BombGame =>
  game.holder && game.setup.likeBurnMs > 0
    ? { ...game, burnt: game.burnt + likes * game.setup.likeBurnMs }
    : game;

const momentOfBomb = ({ phase, holder, startedAt, fuseMs, burnt, boom, setup }: BombGame): number | null => {
  if (phase === 'running') return holder && startedAt + fuseMs - burnt;
  return phase === 'boom' && boom ? boom.at + 1000 * setup.pauseSec : null;
};

/** When the next thing happens by itself. */
export function nextMoment(game: BombGame): number | null {
  if (game.phase === 'over') return null;
  const moments = [momentOfBomb(game), silentAt(game), ...game.safe.map(({ endsAt }) => endsAt)];
  const earliest = Math.min(...moments.map(moment => moment ?? Number.POSITIVE_INFINITY));
  return Number.isFinite(earliest) ? earliest : null;
}

/** After the host was away: nobody could pass the bomb on meanwhile, so its fuse begins to burn anew. */
export function lightAnew(game: BombGame, turn: Turn): BombGame {
  const burnsOut = game.phase === 'running' && momentOfBomb(game);
  return burnsOut && isJustOver(burnsOut, turn.now) ? { ...game, startedAt: turn.now, burnt: 0 } : game;
}

export function goOn(game: BombGame, turn: Turn): BombGame {
  const moment = momentOfBomb(game);
  if (moment === null || moment > turn.now)
    return { ...withoutSilent(game, turn), safe: game.safe.filter(({ endsAt }) => endsAt > turn.now) };
  if (game.phase === 'running') return explode(game, turn);
  return game.round < game.setup.rounds
    ? { ...game, ...noBomb, phase: 'running', round: game.round + 1 }
    : finish(game, turn);
}

function explode(game: BombGame, turn: Turn): BombGame {
  const { holder, from, passes, round, setup } = game;
  if (!holder) return game;
  const victim = holder.user;
  turn.points.fine(victim, setup.penalty);
  counted(game, victim, 'burns');
  if (from) {
    turn.points.reward(from, setup.reward);
    counted(game, from, 'kills');
  }
  return {
    ...game,
    phase: 'boom',
    holder: null,
    startedAt: 0,
    boom: { victim, by: from, at: turn.now, passes },
    nextAt: round < setup.rounds ? turn.now + 1000 * setup.pauseSec : 0,
    board: boardOf(game.results),
  };
}

const boardOf = (results: BombGame['results']): PotatoRow[] =>
  [...results.values()]
    .filter(({ kills, burns }) => kills + burns > 0)
    .sort((one, other) => other.kills - one.kills || one.burns - other.burns || other.passes - one.passes)
    .slice(0, mostListed);

/** The same without the test viewer, who may have played before the stream. A bomb in those hands waits for somebody else. */
export function withoutTests(game: BombGame): BombGame {
  const isReal = ([id]: [string, unknown]) => !isTestViewer({ id });
  const crowd = new Map([...game.crowd].filter(isReal));
  const results = new Map([...game.results].filter(isReal));
  const holds = game.holder !== null && isTestViewer(game.holder.user);
  if (!holds && crowd.size === game.crowd.size && results.size === game.results.size) return game;
  // Who has passed it on would be named when it goes off.
  const from = game.from && isTestViewer(game.from) ? null : game.from;
  const chain = game.chain.filter(({ user }) => !isTestViewer(user));
  return { ...game, from, chain, ...(holds && noBomb), crowd, results, board: boardOf(results) };
}

export const finish = (game: BombGame, { now }: Turn): BombGame => ({
  ...game,
  ...noBomb,
  phase: 'over',
  safe: [],
  endedAt: now,
});

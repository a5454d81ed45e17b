import { isTrial, type Turn } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { isTestViewer, testsAmong } from '@/core/model/viewers/testViewer';
import { mostLuck, type RoyalePlayer, type RoyaleSetup, type RoyaleState } from '../rules';
import { strike } from './storm';

export interface Battle
  extends Pick<
    RoyaleState,
    'id' | 'round' | 'joinEndsAt' | 'nextAt' | 'alive' | 'storm' | 'last' | 'comeback' | 'winner' | 'endedAt'
  > {
  phase: Exclude<RoyaleState['phase'], 'idle'>;
  setup: RoyaleSetup;
  /** By the viewers' ids, in the order in which they came. */
  players: Map<string, Fighter>;
  /** Of those who have entered. */
  fees: number;
  /** Beside the fees. */
  reward: number;
}

export interface Fighter extends RoyalePlayer {
  likes: number;
}

/** Names a second stake of the same viewer: what was paid for shields is no part of the pot. */
const shieldStake = 'shield';

export const openGates = (setup: RoyaleSetup, turn: Turn): Battle => ({
  id: turn.nextId(),
  phase: 'joining',
  setup,
  round: 0,
  joinEndsAt: turn.now + 1000 * setup.joinSec,
  nextAt: 0,
  players: new Map(),
  alive: 0,
  fees: 0,
  reward: turn.points.on ? setup.reward : 0,
  storm: null,
  last: null,
  comeback: null,
  winner: null,
  endedAt: 0,
});

export function enter(battle: Battle, user: GameViewer, turn: Turn): Battle {
  const { players, setup } = battle;
  // Who is only tried out takes nobody's place.
  const isFull = setup.maxPlayers > 0 && players.size - testsAmong(players) >= setup.maxPlayers;
  if (battle.phase !== 'joining' || isFull || players.has(user.id)) return battle;
  if (setup.entry > 0 && !turn.points.take(user, setup.entry)) return battle;
  players.set(user.id, { user, shields: 0, luck: 0, revived: 0, fell: 0, likes: 0 });
  return {
    ...battle,
    alive: battle.alive + 1,
    // Nobody wins play money.
    fees: battle.fees + (isTrial(turn, user) ? 0 : setup.entry),
    last: { kind: 'join', user, at: turn.now },
  };
}

/** The same battle with a change in one player, and the news of it. */
const withPlayer = (
  battle: Battle,
  player: Fighter,
  kind: NonNullable<Battle['last']>['kind'],
  { now }: Turn,
): Battle => ({
  ...battle,
  players: battle.players.set(player.user.id, player),
  last: { kind, user: player.user, at: now },
});

const mayHaveShield = ({ setup }: Battle, player: Fighter | undefined): player is Fighter =>
  player?.fell === 0 && player.shields < setup.maxShields;

export function giveShield(battle: Battle, { id }: GameViewer, turn: Turn): Battle {
  const player = battle.players.get(id);
  if (!mayHaveShield(battle, player)) return battle;
  return withPlayer(battle, { ...player, shields: player.shields + 1 }, 'shield', turn);
}

/** The price stays at stake until the battle is over: it comes back with the fees. */
export function buyShield(battle: Battle, user: GameViewer, turn: Turn): Battle {
  const { shieldPrice } = battle.setup;
  const isSold = shieldPrice > 0 && mayHaveShield(battle, battle.players.get(user.id));
  return isSold && turn.points.take(user, shieldPrice, shieldStake) ? giveShield(battle, user, turn) : battle;
}

export function revive(battle: Battle, { id }: GameViewer, turn: Turn): Battle {
  const player = battle.players.get(id);
  if (!player || player.fell === 0 || player.revived >= battle.setup.maxRevives) return battle;
  const back = { ...player, fell: 0, revived: player.revived + 1 };
  const after = withPlayer(battle, back, 'revive', turn);
  return { ...after, comeback: after.last, alive: battle.alive + 1 };
}

export function countLikes(battle: Battle, { id }: GameViewer, count: number, turn: Turn): Battle {
  const { likesPerLuck } = battle.setup;
  const player = battle.players.get(id);
  if (likesPerLuck === 0 || player?.fell !== 0 || player.luck === mostLuck) return battle;
  const likes = player.likes + count;
  const luck = Math.min(mostLuck, Math.floor(likes / likesPerLuck));
  const after = { ...player, likes, luck };
  return luck > player.luck
    ? withPlayer(battle, after, 'luck', turn)
    : { ...battle, players: battle.players.set(id, after) };
}

/** The first storm leaves time for a shield. Nobody fights alone. */
export function closeGates(battle: Battle, turn: Turn): Battle {
  if (battle.players.size < 2) return end(battle, turn);
  return { ...battle, phase: 'fighting', nextAt: turn.now + 1000 * battle.setup.roundSec };
}

export function nextStorm(battle: Battle, turn: Turn): Battle {
  if (battle.alive === 0) return end(battle, turn);
  const { hit, saved } = strike([...battle.players.values()], battle.setup.stormPct, turn);
  const round = battle.round + 1;
  const players = new Map(battle.players);
  for (const player of saved) players.set(player.user.id, { ...player, shields: player.shields - 1 });
  for (const player of hit) players.set(player.user.id, { ...player, shields: 0, fell: round });
  const after: Battle = {
    ...battle,
    round,
    players,
    alive: battle.alive - hit.length,
    comeback: null,
    nextAt: turn.now + 1000 * battle.setup.roundSec,
    storm: {
      round,
      at: turn.now,
      fallen: hit.slice(0, mostNamed).map(({ user }) => user),
      saved: saved.slice(0, mostNamed).map(({ user }) => user),
      count: hit.length,
    },
  };
  return after.alive > 1 ? after : win(after, turn);
}

/** Pages name no more of them. */
const mostNamed = 5;

function win(battle: Battle, turn: Turn): Battle {
  const winner = [...battle.players.values()].find(({ fell }) => fell === 0)?.user ?? null;
  if (winner) {
    turn.points.pay(winner, battle.fees);
    turn.points.reward(winner, battle.reward);
  }
  turn.points.keepRest();
  // With points switched off meanwhile there is no prize, and none is shown.
  const reward = turn.points.on ? battle.reward : 0;
  return { ...battle, reward, phase: 'won', winner, nextAt: 0, endedAt: turn.now };
}

/** Without a winner: everybody gets back what they have paid. */
export function end(battle: Battle, turn: Turn): Battle {
  turn.points.refundAll();
  return { ...battle, phase: 'ended', nextAt: 0, endedAt: turn.now };
}

/** The same without the test viewer. Whoever is left alone with the others gone wins when the next storm comes. */
export function withoutTests(battle: Battle): Battle {
  const players = new Map([...battle.players].filter(([, { user }]) => !isTestViewer(user)));
  if (players.size === battle.players.size) return battle;
  const alive = [...players.values()].filter(({ fell }) => fell === 0).length;
  const told = (news: Battle['last']) => (news && players.has(news.user.id) ? news : null);
  const { phase, setup } = battle;
  return {
    ...battle,
    players,
    alive,
    // Before the stream they have paid, too, in play money.
    fees: phase === 'joining' || phase === 'fighting' ? setup.entry * players.size : battle.fees,
    storm: battle.storm && stormWithoutTests(battle.storm),
    last: told(battle.last),
    comeback: told(battle.comeback),
  };
}

function stormWithoutTests(storm: NonNullable<Battle['storm']>): Battle['storm'] {
  const isReal = (user: GameViewer) => !isTestViewer(user);
  const fallen = storm.fallen.filter(isReal);
  const count = storm.count - (storm.fallen.length - fallen.length);
  return { ...storm, fallen, count, saved: storm.saved.filter(isReal) };
}

/**
 * For when the host has ended in the middle, and fees and shields are paid back: whoever has entered fights on, above
 * all with the shields that gifts have brought, and others enter for nothing, too.
 */
export const withoutFees = (battle: Battle): Battle => ({
  ...battle,
  fees: 0,
  setup: { ...battle.setup, entry: 0 },
});

const mostSeats = 48;

/** Those who stand, then those who fell, the latest first: as many as there is room for in the arena. */
export function rosterOf({ players }: Battle): RoyalePlayer[] {
  const standing: RoyalePlayer[] = [];
  const fallen: RoyalePlayer[] = [];
  for (const { likes: _, ...player } of players.values()) (player.fell ? fallen : standing).push(player);
  const seated = standing.slice(0, mostSeats);
  if (seated.length === mostSeats) return seated;
  return [...seated, ...fallen.sort((one, other) => other.fell - one.fell)].slice(0, mostSeats);
}

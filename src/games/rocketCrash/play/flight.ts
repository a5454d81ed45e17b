import { isTrial, type Turn } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { isJustOver } from '@/core/model/games/keeping';
import { isTestViewer, testsLast } from '@/core/model/viewers/testViewer';
import {
  type RocketLeader,
  type RocketRider,
  type RocketSetup,
  type RocketState,
  rocketMultiplier,
  rocketPayout,
} from '../rules';
import { doublingMs, drawCrash, flightMs } from './crashPoint';
import type { Ticket } from './ticket';

/** Rounds that follow one another until the streamer stops them, and the one that is being flown. */
export interface Flight
  extends Pick<
    RocketState,
    | 'id'
    | 'round'
    | 'bettingEndsAt'
    | 'launchedAt'
    | 'crashedAt'
    | 'nextAt'
    | 'pot'
    | 'paid'
    | 'jumps'
    | 'board'
  > {
  phase: Exclude<RocketState['phase'], 'idle'>;
  setup: RocketSetup;
  /** Where it explodes, known from the start: nobody may hear of it before. */
  crashMult: number;
  /** By the viewers' ids, in the order in which they boarded. */
  riders: Map<string, RocketRider>;
  /** Those who will jump by themselves, the earliest first. */
  autos: readonly RocketRider[];
  /** The losers are known: until then viewers jump who see the rocket still flying. */
  settled: boolean;
  isLast: boolean;
  /** The test viewer has been seen long enough, and goes with the explosion. */
  testsOver?: boolean;
  /** When somebody last boarded, or the game began. */
  playedAt: number;
  /** Over all rounds, by the viewers' ids. */
  results: Map<string, RocketLeader>;
}

/** Pages show no more. */
const mostListed = 8;

export const newFlight = (setup: RocketSetup, turn: Turn): Flight =>
  newRound({ id: turn.nextId(), round: 0, setup, playedAt: turn.now, results: new Map(), board: [] }, turn);

const newRound = (
  {
    id,
    round,
    setup,
    playedAt,
    results,
    board,
  }: Pick<Flight, 'id' | 'round' | 'setup' | 'playedAt' | 'results' | 'board'>,
  { now }: Turn,
): Flight => ({
  id,
  round: round + 1,
  phase: 'betting',
  setup,
  bettingEndsAt: now + 1000 * setup.bettingSec,
  launchedAt: 0,
  crashedAt: 0,
  crashMult: 0,
  nextAt: 0,
  riders: new Map(),
  pot: 0,
  paid: 0,
  jumps: [],
  autos: [],
  settled: false,
  isLast: setup.autoNextSec === 0,
  playedAt,
  results,
  board,
});

const doublingOf = ({ setup }: Flight): number => doublingMs[setup.speed];
const delayOf = ({ setup }: Flight): number => 1000 * setup.delaySec;

/** The same flight when the viewer is aboard already, or can't pay. */
export function board(
  flight: Flight,
  user: GameViewer,
  { bet, auto }: Ticket,
  turn: Turn,
  parachute = false,
): Flight {
  const { phase, riders, setup } = flight;
  if (phase !== 'betting' || riders.has(user.id)) return flight;
  const isForPoints = setup.stakes === 'points';
  const most = setup.maxBet || Number.POSITIVE_INFINITY;
  const points = isForPoints ? (bet ?? Math.min(setup.defaultBet, most)) : setup.defaultBet;
  if (isForPoints && (points < setup.minBet || points > most || !turn.points.take(user, points)))
    return flight;
  const standing = { jumped: 0, payout: 0, crashed: false, at: turn.now };
  return {
    ...flight,
    riders: riders.set(user.id, { user, bet: points, auto, parachute, ...standing }),
    pot: flight.pot + points,
    playedAt: turn.now,
  };
}

/** Before the rocket takes off, the gift brings its sender aboard as well. */
export function giveParachute(flight: Flight, user: GameViewer, turn: Turn): Flight {
  const rider = flight.riders.get(user.id);
  if (!rider) return board(flight, user, { bet: null, auto: 0 }, turn, true);
  if (rider.parachute || rider.jumped > 0 || flight.settled) return flight;
  return { ...flight, riders: flight.riders.set(user.id, { ...rider, parachute: true }) };
}

/** A jump counts by what the viewer saw, also when the rocket has exploded since. */
export function jump(flight: Flight, { id }: GameViewer, turn: Turn): Flight {
  const rider = flight.riders.get(id);
  if (!rider || rider.jumped > 0 || flight.launchedAt === 0 || flight.settled) return flight;
  const seenMs = turn.now - delayOf(flight) - flight.launchedAt;
  // A computer that has slept hears of the jump first, and only then of the explosion long ago.
  const hasSeenCrash = seenMs >= flightMs(flight.crashMult, doublingOf(flight));
  if (seenMs <= 0 || hasSeenCrash) return flight;
  return jumpAt(flight, rider, rocketMultiplier(seenMs, doublingOf(flight)), turn);
}

function jumpAt(flight: Flight, rider: RocketRider, jumped: number, turn: Turn): Flight {
  const payout = rocketPayout(rider.bet, jumped);
  if (flight.setup.stakes === 'points') turn.points.pay(rider.user, payout);
  const safe = { ...rider, jumped, payout };
  return {
    ...flight,
    riders: flight.riders.set(rider.user.id, safe),
    paid: flight.paid + payout,
    jumps: [...flight.jumps, { ...safe, at: turn.now }]
      .sort((one, other) => testsLast(one.user, other.user) || other.jumped - one.jumped)
      .slice(0, mostListed),
  };
}

/** When the next thing happens by itself; null after the last round. */
export function nextMoment(flight: Flight): number | null {
  const { phase, bettingEndsAt, launchedAt, crashedAt, nextAt, settled, autos, crashMult } = flight;
  if (phase === 'betting') return bettingEndsAt;
  if (phase === 'flying') return launchedAt + flightMs(autos[0]?.auto ?? crashMult, doublingOf(flight));
  return settled ? nextAt || null : crashedAt + delayOf(flight);
}

export function goOn(flight: Flight, turn: Turn): Flight {
  if (flight.phase === 'betting') return launch(flight, turn);
  if (flight.phase === 'flying')
    return flight.autos.length > 0 ? jumpByThemselves(flight, turn) : explode(flight);
  if (!flight.settled) return settle(flight, turn);
  // With points switched off meanwhile nobody could board any more.
  const canPlay = flight.setup.stakes === 'free' || turn.points.on;
  return canPlay ? newRound(flight, turn) : { ...flight, nextAt: 0 };
}

export function launch(flight: Flight, turn: Turn): Flight {
  const crashMult = drawCrash(flight.setup, turn);
  const autos = [...flight.riders.values()]
    .filter(({ auto }) => auto > 0 && auto < crashMult)
    .sort((one, other) => one.auto - other.auto);
  return { ...flight, phase: 'flying', launchedAt: turn.now, crashMult, autos };
}

function jumpByThemselves(flight: Flight, turn: Turn): Flight {
  const isDue = ({ auto }: RocketRider) => turn.now >= flight.launchedAt + flightMs(auto, doublingOf(flight));
  const later = flight.autos.findIndex(rider => !isDue(rider));
  const count = later < 0 ? flight.autos.length : later;
  return flight.autos
    .slice(0, count)
    .map(({ user }) => flight.riders.get(user.id)!)
    .filter(({ jumped }) => jumped === 0)
    .reduce<Flight>((after, rider) => jumpAt(after, rider, rider.auto, turn), {
      ...flight,
      autos: flight.autos.slice(count),
    });
}

function explode(flight: Flight): Flight {
  const crashedAt = flight.launchedAt + flightMs(flight.crashMult, doublingOf(flight));
  // The last jumps are counted before viewers bet again.
  const pauseMs = Math.max(1000 * flight.setup.autoNextSec, delayOf(flight));
  return { ...flight, phase: 'crashed', crashedAt, nextAt: flight.isLast ? 0 : crashedAt + pauseMs };
}

/** Who is still aboard has lost, or lands by parachute with the bet. */
function settle(flight: Flight, turn: Turn): Flight {
  const { riders, results, setup } = flight;
  let { paid } = flight;
  for (const [id, rider] of riders) {
    let { payout } = rider;
    if (rider.jumped === 0) {
      payout = rider.parachute ? rider.bet : 0;
      if (rider.parachute && setup.stakes === 'points') turn.points.refund(rider.user);
      riders.set(id, { ...rider, payout, crashed: true });
      paid += payout;
    }
    if (isTrial(turn, rider.user)) continue;
    const before = results.get(id) ?? { profit: 0, best: 0 };
    results.set(id, {
      user: rider.user,
      profit: before.profit + payout - rider.bet,
      best: Math.max(before.best, rider.jumped),
    });
  }
  turn.points.keepRest();
  const settled = { ...flight, settled: true, paid, board: boardOf(results) };
  return flight.testsOver ? withoutTests(settled) : settled;
}

const boardOf = (results: Flight['results']): RocketLeader[] =>
  [...results.values()]
    .sort((one, other) => other.profit - one.profit || other.best - one.best)
    .slice(0, mostListed);

const isReal = ({ user }: Pick<RocketRider, 'user'>): boolean => !isTestViewer(user);

/** The same without the test viewer, who keeps the seat until the rocket has exploded. */
export function withoutTests(flight: Flight): Flight {
  // They are in it where the game goes on from before the stream.
  const results = new Map([...flight.results].filter(([, leader]) => isReal(leader)));
  const known = results.size < flight.results.size ? { ...flight, results, board: boardOf(results) } : flight;
  const riders = new Map([...flight.riders].filter(([, rider]) => isReal(rider)));
  if (riders.size === flight.riders.size) return known;
  if (!flight.settled) return flight.testsOver ? known : { ...known, testsOver: true };
  return { ...known, riders, jumps: flight.jumps.filter(isReal) };
}

/** For when the host has ended in the middle: those who were still aboard have their bets back. */
export function withoutBets(flight: Flight): Flight {
  const jumped = [...flight.riders].filter(([, rider]) => rider.jumped > 0);
  return {
    ...flight,
    riders: new Map(jumped),
    pot: jumped.reduce((sum, [, { bet }]) => sum + bet, 0),
  };
}

/** After the host was away: nobody could board or jump meanwhile, so the rocket waits for everybody once more. */
export function boardAnew(flight: Flight, turn: Turn): Flight {
  const { phase, setup } = flight;
  if (phase === 'crashed' || !isJustOver(nextMoment(flight) ?? 0, turn.now)) return flight;
  return { ...flight, phase: 'betting', launchedAt: 0, bettingEndsAt: turn.now + 1000 * setup.bettingSec };
}

/** Before another game takes its place: what is decided is paid, all other bets go back. */
export function clear(flight: Flight | null, turn: Turn): void {
  if (flight?.phase === 'crashed' && !flight.settled) settle(flight, turn);
  turn.points.refundAll();
}

/** The largest payouts once the rocket has exploded, else those who boarded last. */
export function ridersToShow({ phase, riders }: Flight): RocketRider[] {
  const all = [...riders.values()];
  const order =
    phase === 'crashed'
      ? all.sort((one, other) => testsLast(one.user, other.user) || other.payout - one.payout)
      : all.reverse();
  return order.slice(0, 2 * mostListed);
}

/*
 * Connects the game to the host: it turns operations, chat lines, gifts and the passing of time
 * into changes of one flight, and the flight into the state that is shown. The rules of the flight
 * are in play/flight; here it is decided which of its functions an input may reach. Each input
 * yields a new game or the same object when nothing changed. The host learns from due when the
 * next moment comes, and tick then carries the flight on.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, isTrial, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { isLeftBehind } from '@/core/model/games/party/leftBehind';
import { doublingMs } from './play/crashPoint';
import {
  board,
  boardAnew,
  clear,
  type Flight,
  giveParachute,
  goOn,
  jump,
  launch,
  newFlight,
  nextMoment,
  ridersToShow,
  withoutBets,
  withoutTests,
} from './play/flight';
import { readTicket } from './play/ticket';
import { isRocketActive, type RocketSetup, type RocketState, rocketDefaults } from './rules';
import { rocketSetupSchema } from './setupSchema';

interface RocketGame {
  /** Of the last game: the next one begins with it. */
  setup: RocketSetup;
  /**
   * Null before the first start, and after a round was cancelled, cleared or left behind.
   */
  flight: Flight | null;
}

const withSetup = z.object({ setup: rocketSetupSchema });

export default {
  load(kept, turn) {
    // Kept values win over the defaults, so data without one of the fields still loads.
    const game = { setup: rocketDefaults, flight: null, ...kept };
    return { ...game, flight: game.flight && boardAnew(game.flight, turn) };
  },
  keeps: { always: ['setup'], stream: ['flight'] },
  // A flight without a next moment has finished and no round will follow. Having no flight at all
  // does not count as over.
  isOver: ({ flight }) => flight !== null && nextMoment(flight) === null,
  withoutStakes: ({ setup, flight }) => ({ setup, flight: flight && withoutBets(flight) }),
  backup: withSetup,

  state: ({ setup, flight }, { points }) => ({ play: { rocketCrash: shown(setup, flight, points.name) } }),

  ops: {
    start: withBody(withSetup, ({ flight }: RocketGame, { setup }, turn) => {
      // Checked before the old flight is cleared, so a refused start leaves the current round
      // alone.
      if (setup.stakes === 'points' && !turn.points.on) return refuse('no-points');
      // Open bets of the old flight must be settled first; the new flight takes its place and they
      // could not be found afterwards.
      clear(flight, turn);
      return { setup, flight: newFlight(setup, turn) };
    }),
    launch: ({ setup, flight }, turn) =>
      flight?.phase === 'betting' ? { setup, flight: launch(flight, turn) } : refuse('not-open'),
    /** Before the rocket takes off nothing has happened yet; later this round is the last one. */
    stop({ setup, flight }, turn) {
      if (!flight || !isRocketActive(flight)) return refuse('not-open');
      // Whoever is aboard flies on. Setting nextAt to 0 also cancels a next round that was already
      // planned after an explosion.
      if (flight.phase !== 'betting') return { setup, flight: { ...flight, isLast: true, nextAt: 0 } };
      turn.points.refundAll();
      return { setup, flight: null };
    },
    reset({ setup, flight }, turn) {
      clear(flight, turn);
      return { setup, flight: null };
    },
  },

  onEvent(game, event, turn) {
    const flight = game.flight && hear(game.flight, event, turn);
    // The same object means that the event did nothing, which is how ignored messages leave the
    // game untouched.
    return flight === game.flight ? game : { ...game, flight };
  },
  withoutTests(game) {
    const flight = game.flight && withoutTests(game.flight);
    return flight === game.flight ? game : { ...game, flight };
  },
  onStream(game, turn) {
    const { flight } = game;
    // A flight played recently goes on into the new stream; only one left behind is settled and
    // removed.
    if (!flight || !isLeftBehind(flight.playedAt, turn)) return game;
    clear(flight, turn);
    return { ...game, flight: null };
  },
  commands: ({ flight }) =>
    flight && nextMoment(flight) !== null
      ? [...boardCommands(flight.setup), ...jumpCommands(flight.setup)]
      : [],

  due: ({ flight }) => flight && nextMoment(flight),
  tick: (game, turn) => (game.flight ? { ...game, flight: goOn(game.flight, turn) } : game),
} satisfies GameEngine<RocketGame>;

const boardCommands = ({ join }: RocketSetup): string[] => [join, '!fly'];
const jumpCommands = ({ jump }: RocketSetup): string[] => [jump, '!jump'];

/**
 * Returns the very same flight for whatever does not count, as onEvent compares by identity.
 */
function hear(flight: Flight, event: GameEvent, turn: Turn): Flight {
  const { setup, phase } = flight;
  if (event.type !== 'chat' && event.type !== 'gift') return flight;
  // Whoever only tries out a gift never jumps.
  if (event.type === 'gift' && isTrial(turn, event.user)) return flight;
  const viewer = gameViewer(event.user);
  const mayBoard = phase === 'betting' && (!setup.followersOnly || event.user.follower === true);
  if (event.type === 'gift') {
    // A newcomer must be allowed to board, but somebody already aboard can still earn a parachute
    // in flight, follower or not.
    const counts = mayBoard || flight.riders.has(viewer.id);
    return counts && giftReaches(event, setup.parachuteCoins) ? giveParachute(flight, viewer, turn) : flight;
  }
  // Also true after the explosion, because viewers who see the stream late may still jump. Whether
  // it was in time is left to jump.
  if (phase !== 'betting') {
    const jumps = jumpCommands(setup).some(command => matchCommand(event.text, command));
    return jumps ? jump(flight, viewer, turn) : flight;
  }
  if (!mayBoard) return flight;
  // Commands that do not match drop out of the list and the first match is taken, so a line boards
  // once even if the streamer's own command is !fly as well.
  const call = boardCommands(setup).flatMap(command => matchCommand(event.text, command) ?? [])[0];
  const ticket = call && readTicket(call.params);
  return ticket ? board(flight, viewer, ticket, turn) : flight;
}

function shown(setup: RocketSetup, flight: Flight | null, currency: string): RocketState {
  // A flight keeps to the rules it was started with; without one the stored setup is shown.
  const { speed, maxMult, delaySec, stakes, join, jump, parachuteCoins } = flight?.setup ?? setup;
  const rules = {
    doublingMs: doublingMs[speed],
    maxMult,
    delayMs: 1000 * delaySec,
    stakes,
    currency,
    join,
    jump,
    parachuteCoins,
    setup,
  };
  if (!flight) {
    const moments = { bettingEndsAt: 0, launchedAt: 0, crashedAt: 0, nextAt: 0 };
    const sums = { players: 0, pot: 0, paid: 0, crashMult: 0 };
    return {
      id: 0,
      round: 0,
      phase: 'idle',
      ...moments,
      ...sums,
      ...rules,
      riders: [],
      jumps: [],
      board: [],
    };
  }
  // The crashMult is left out here on purpose: it is shown as 0 until the phase is crashed, or the
  // state would tell in flight where the rocket explodes. The riders are a selection for the
  // screen, while players counts all of them.
  const { id, round, phase, bettingEndsAt, launchedAt, crashedAt, nextAt, pot, paid, jumps, board } = flight;
  return {
    id,
    round,
    phase,
    bettingEndsAt,
    launchedAt,
    crashedAt,
    nextAt,
    pot,
    paid,
    jumps,
    board,
    ...rules,
    crashMult: phase === 'crashed' ? flight.crashMult : 0,
    riders: ridersToShow(flight),
    players: flight.riders.size,
  };
}

/*
 * Runs the game as steps that each return a new game value. Starting stores the rules and creates
 * a round. While it runs, events pass through hear, which hands gifts or numbers to the round
 * functions, and the round ends by a win, a stop or its due time. The panel and the overlay read
 * the state built here, where the number stays 0 until the round is no longer running.
 */
import { z } from 'zod';
import { plainGuessOf } from '@/core/model/chat/chatRules';
import { withoutGroups } from '@/core/model/chat/typedText';
import { type GameEngine, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import type { GameEvent } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import {
  countGift,
  finish,
  type GuessRound,
  guess,
  heatOf,
  leadersOf,
  newRound,
  withoutTests,
} from './play/round';
import { type GuessSetup, type GuessState, guessDefaults } from './rules';
import { guessSetupSchema } from './setupSchema';

interface GuessGame {
  /** Of the last round: the next one begins with it. */
  setup: GuessSetup;
  /**
   * null before the first round and after a reset. The public state is then built from the setup
   * alone.
   */
  round: GuessRound | null;
}

const withSetup = z.object({ setup: guessSetupSchema });

export default {
  // Whatever was kept is laid over the defaults, so a missing part falls back to its default.
  load: kept => ({ setup: guessDefaults, round: null, ...kept }),
  keeps: { always: ['setup'], stream: ['round'] },
  // No round at all does not count as over.
  isOver: ({ round }) => round !== null && round.status !== 'running',
  isPaid: ({ round }) => round?.setup.mode === 'gift',
  backup: withSetup,

  state: ({ setup, round }) => ({ play: { guessNumber: round ? shown(setup, round) : idle(setup) } }),

  ops: {
    start: withBody(withSetup, (_game: GuessGame, { setup }, turn) => ({
      // A number that the streamer has chosen is a secret of this one round.
      setup: { ...setup, target: 0 },
      round: newRound(setup, turn),
    })),
    // Only a running round can be stopped, so a second stop cannot change a result.
    stop: (game, turn) => {
      const { round } = game;
      return round?.status === 'running' ? { ...game, round: finish(round, turn) } : refuse('not-open');
    },
    reset: game => ({ ...game, round: null }),
  },

  onEvent(game, event, turn) {
    // The same game object comes back when an event changed nothing, here and below.
    if (game.round?.status !== 'running') return game;
    const round = hear(game.round, event, turn);
    return round === game.round ? game : { ...game, round };
  },

  withoutTests(game) {
    const round = game.round && withoutTests(game.round);
    return round === game.round ? game : { ...game, round };
  },

  // An endsAt of 0 means no limit and becomes null, so tick has no time to wait for.
  due: ({ round }) => (round?.status === 'running' && round.endsAt) || null,
  tick: (game, turn) => (game.round ? { ...game, round: finish(game.round, turn) } : game),
} satisfies GameEngine<GuessGame>;

/**
 * Decides whether an event counts in this mode, and returns the round untouched if not. The
 * followers rule is checked for chat only.
 */
function hear(round: GuessRound, event: GameEvent, turn: Turn): GuessRound {
  const { mode, followersOnly } = round.setup;
  if (mode === 'gift') return event.type === 'gift' ? countGift(round, event, turn) : round;
  if (event.type !== 'chat' || (followersOnly && !event.user.follower)) return round;
  const said = withoutGroups(plainGuessOf(event.text));
  // One to seven digits and nothing else: 1,000,000 fits once its commas are gone, while 3.5 or a
  // sentence does not.
  return /^\d{1,7}$/.test(said) ? guess(round, gameViewer(event.user), Number(said), turn) : round;
}

function shown(setup: GuessSetup, round: GuessRound): GuessState {
  const { id, status, low, high, guesses, recent, winner, startedAt, endsAt, secret } = round;
  // The rules come from the round being played. The setup handed out at the end is the stored one,
  // whose target is 0.
  const { mode, min, max, hints, gift, giftImage, giftTarget, win } = round.setup;
  return {
    id,
    status,
    mode,
    min,
    max,
    digits: String(secret).length,
    low,
    high,
    guesses,
    last: recent[0] ?? null,
    recent,
    heat: heatOf(round),
    hints,
    winner,
    target: status === 'running' ? 0 : secret,
    startedAt,
    endsAt,
    gift,
    giftImage,
    giftTarget,
    win,
    leaders: leadersOf(round),
    setup,
  };
}

/**
 * Without a round there is no number whose length could be shown, so digits follows the upper
 * bound: 100 gives three.
 */
function idle(setup: GuessSetup): GuessState {
  const { mode, min, max, hints, gift, giftImage, giftTarget, win } = setup;
  return {
    id: 0,
    status: 'idle',
    mode,
    min,
    max,
    digits: String(max).length,
    low: min,
    high: max,
    guesses: 0,
    last: null,
    recent: [],
    heat: 0,
    hints,
    winner: null,
    target: 0,
    startedAt: 0,
    endsAt: 0,
    gift,
    giftImage,
    giftTarget,
    win,
    leaders: [],
    setup,
  };
}

/*
 * Holds the rules of the poll game as a table of operations and hooks for the host. Each takes the
 * current game and returns a new one, or a refusal, and leaves the counting itself to the round
 * functions. Chat and gifts arrive through onEvent, the streamer's requests through ops, and the
 * clock through due and tick. What the screens see is built afresh by shown, which leaves out the
 * ballots. Returning the same object means that nothing changed, so that identity has to be kept.
 */
import { z } from 'zod';
import { type GameEngine, isTrial, refuse, refuseSaying, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import { findRepeated, whole } from '@/core/model/schemas/fields';
import { translate } from '@/core/model/text/translate';
import {
  close,
  hearGift,
  hearVote,
  isUnderWay,
  keywordOf,
  keywordsOf,
  newRound,
  type PollRound,
  resolve,
  withoutTests,
} from './play/round';
import { nobodyCanBet, type PollSetup, type PollState, pollDefaults } from './rules';
import { pollSetupSchema } from './setupSchema';

interface PollGame {
  /** Of the last round: the next one begins with it. */
  setup: PollSetup;
  /**
   * null before the first round and after a reset.
   */
  round: PollRound | null;
}

const withSetup = z.object({ setup: pollSetupSchema });

/** While points are at stake no round may take the place of this one. */
const hasStakes = ({ round }: PollGame): boolean =>
  isUnderWay(round) && round.setup.mode === 'predict' && round.ballots.size > 0;

export default {
  // Kept values are laid over the defaults, so a game with nothing kept begins with the default
  // setup and no round.
  load: kept => ({ setup: pollDefaults(), round: null, ...kept }),
  keeps: { always: ['setup'], stream: ['round'] },
  // No round at all does not count as over.
  isOver: ({ round }) => round !== null && !isUnderWay(round),
  isPaid: ({ round }) => round?.setup.mode === 'vote' && round.setup.giftVotes,
  texts: pollDefaults,
  backup: withSetup,

  state: ({ setup, round }, { points }) => ({ play: { poll: shown(setup, round, points.name) } }),

  ops: {
    start: withBody(withSetup, (game: PollGame, { setup }, turn) => {
      // Comes first: replacing the round would lose the ballots that say who bet what.
      if (hasStakes(game)) return refuse('stakes-open');
      if (setup.mode === 'predict' && !turn.points.on) return refuse('points-off');
      // Two options with the same word could not be told apart in chat.
      if (findRepeated(keywordsOf(setup.options))) return refuse('duplicate-keyword');
      if (nobodyCanBet(setup)) return refuseSaying(translate('המקסימום צריך להיות גדול מהמינימום, או 0.'));
      return { setup, round: newRound(setup, turn) };
    }),
    end: (game, turn) => {
      const { round } = game;
      // A locked or finished round cannot be closed again.
      return round?.status === 'open' ? { ...game, round: close(round, turn) } : refuse('not-open');
    },
    extend: withBody(z.object({ seconds: whole(1, 3600) }), (game: PollGame, { seconds }, { now }) => {
      const { round } = game;
      // A round without a clock has no end to move.
      if (round?.status !== 'open' || round.endsAt === 0) return refuse('not-open');
      // Counts from the later of the two, since a round stays open for a while past endsAt. With
      // endsAt 60000, now 62000 and 30 seconds, the new end is 92000 and viewers get the full
      // time.
      return { ...game, round: { ...round, endsAt: Math.max(now, round.endsAt) + 1000 * seconds } };
    }),
    resolve: withBody(z.object({ winner: z.int().min(0) }), (game: PollGame, { winner }, turn) => {
      const { round } = game;
      // Also stops a second payout, because a resolved round is no longer under way.
      if (!isUnderWay(round) || round.setup.mode !== 'predict') return refuse('not-open');
      if (winner >= round.setup.options.length) return refuse('invalid');
      return { ...game, round: resolve(round, winner, turn) };
    }),
    cancel: (game, turn) => {
      if (!isUnderWay(game.round)) return refuse('not-open');
      // The check above keeps this to once a round: after it the status is 'cancelled', and
      // another call is refused.
      turn.points.refundAll();
      return { ...game, round: { ...game.round, status: 'cancelled', endedAt: turn.now } };
    },
    // Only the round goes; the setup stays for the next one.
    reset: game => (hasStakes(game) ? refuse('stakes-open') : { ...game, round: null }),
  },

  onEvent(game, event, turn) {
    const { round } = game;
    if (round?.status !== 'open' || (event.type !== 'chat' && event.type !== 'gift')) return game;
    // One gift may weigh more than all votes.
    if (event.type === 'gift' && isTrial(turn, event.user)) return game;
    const viewer = gameViewer(event.user);
    const next =
      event.type === 'chat'
        ? hearVote(round, viewer, event.text, turn)
        : hearGift(round, viewer, event, turn);
    // The round functions hand back the same round when a message changes nothing, and then the
    // game stays the same object too.
    return next === round ? game : { ...game, round: next };
  },

  withoutTests(game, turn) {
    const round = game.round && withoutTests(game.round, turn);
    return round === game.round ? game : { ...game, round };
  },

  // Viewers see the clock late: what they write as it ends for them still counts.
  due: ({ round }) =>
    round?.status === 'open' && round.endsAt > 0 ? round.endsAt + 1000 * round.setup.lateSec : null,
  // Has no check of its own for an open round or a clock; it relies on due, which gives a time
  // only when there are both.
  tick: (game, turn) => (game.round ? { ...game, round: close(game.round, turn) } : game),
} satisfies GameEngine<PollGame>;

/**
 * Turns the kept game into the state for the screens. Rules come from the round if there is one,
 * otherwise from the setup, which is passed along in either case.
 */
function shown(setup: PollSetup, round: PollRound | null, currency: string): PollState {
  const { mode, question, options, lateSec, minBet, maxBet, ...rest } = round?.setup ?? setup;
  // A prediction knows no gifts, whatever its form still holds.
  const giftVotes = mode === 'vote' && rest.giftVotes;
  const rules = { mode, question, lateMs: 1000 * lateSec, giftVotes, minBet, maxBet, currency, setup };
  // An empty word is replaced by the one that viewers really have to write. Without a round the
  // counts are 0.
  const counted = options.map((option, place) => ({
    ...option,
    keyword: keywordOf(option, place),
    votes: round?.votes[place] ?? 0,
    voters: round?.voters[place] ?? 0,
  }));
  const total = counted.reduce((sum, { votes }) => sum + votes, 0);
  // In a prediction the votes are the points bet, so their sum is the pot.
  const sums = { options: counted, total, pot: mode === 'predict' ? total : 0 };
  if (!round) {
    const none = { id: 0, voters: 0, startedAt: 0, endsAt: 0, endedAt: 0, winner: -1 };
    return { status: 'idle', ...none, ...rules, ...sums, topWinners: [], recent: [] };
  }
  const { id, status, ballots, startedAt, endsAt, endedAt, winner, topWinners, recent } = round;
  const moments = { startedAt, endsAt, endedAt };
  // Only the number of ballots goes out, which keeps the state small however many viewers vote.
  return { id, status, ...rules, ...sums, voters: ballots.size, ...moments, winner, topWinners, recent };
}

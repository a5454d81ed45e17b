import { z } from 'zod';
import { type GameEngine, refuse, refuseSaying, type Turn, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import { giftGrowth } from '@/core/model/games/giftGrowth';
import { isJustOver } from '@/core/model/games/keeping';
import { Ledger } from '@/core/model/games/Ledger';
import { secondsToAnswer } from '@/core/model/games/snipe';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import {
  applyThroneGift,
  emptyThrone,
  longestReign,
  type ThroneBook,
  thronePublicView,
  throneWithoutTests,
} from './book';
import { type ThroneRules, type ThroneState, throneRulesDefaults } from './rules';
import { throneRulesSchema } from './rulesSchema';

/** The throne as the host keeps it: whoever has given most sits on it until somebody gives more. */
interface ThroneGame extends Pick<ThroneState, 'phase' | 'endsAt' | 'winner'> {
  rules: ThroneRules;
  book: ThroneBook;
  /** How often late changes of king have made this round longer. */
  extensions: number;
  /** When something last happened to the throne. */
  at: number;
}

/** As version 1 kept it. */
interface Older extends Omit<ThroneGame, 'book'> {
  book?: Omit<ThroneBook, 'totals'>;
  totals: Iterable<[string, never]>;
}

const isRunning = ({ phase }: Pick<ThroneGame, 'phase'>): boolean => phase === 'running' || phase === 'snipe';

/** An empty throne: open at once, or waiting for a round. */
const cleared = (rules: ThroneRules, turn: Turn, handover = 0): ThroneGame => ({
  rules,
  book: emptyThrone(handover),
  phase: rules.mode === 'endless' ? 'running' : 'idle',
  endsAt: 0,
  winner: null,
  extensions: 0,
  at: turn.now,
});

function endRound(game: ThroneGame, turn: Turn): ThroneGame {
  const { rules, endsAt } = game;
  const real = throneWithoutTests(game.book, turn.now);
  const book = real.king ? real : game.book;
  // One that ran out long before the host came back still has its winner, but nothing to celebrate.
  if (book.king && isJustOver(endsAt, turn.now)) turn.automation(rules.onWin, book.king);
  return {
    ...game,
    phase: 'ended',
    endsAt: 0,
    winner: book.king,
    book: { ...book, longest: longestReign(book, turn.now) },
    at: turn.now,
  };
}

/** Gives the one who was dethroned in the last seconds the time to answer. */
function withSnipe(game: ThroneGame, now: number): ThroneGame {
  const { rules, endsAt, extensions } = game;
  const seconds = endsAt > 0 ? secondsToAnswer(rules, endsAt - now, extensions) : 0;
  if (seconds === 0) return game;
  return {
    ...game,
    phase: 'snipe',
    endsAt: endsAt + seconds * 1000,
    extensions: extensions + 1,
  };
}

export default {
  load(kept, turn) {
    const game = { ...cleared(kept?.rules ?? throneRulesDefaults, turn), ...kept };
    return { ...game, book: { ...game.book, totals: Ledger.of(game.book.totals) } };
  },
  keeps: { always: ['rules'], stream: ['book', 'phase', 'endsAt', 'winner', 'extensions', 'at'] },
  isOver: ({ phase }) => phase === 'ended',
  isPaid: () => true,
  version: 2,
  upgrades: {
    1: ({ book, totals, ...game }: Older) =>
      book ? { ...game, book: { ...book, totals: new Map(totals) }, playedAt: game.at } : game,
  },
  backup: z.object({ rules: throneRulesSchema }),

  state: ({ rules, book, phase, endsAt, winner, at }) => ({
    arena: {
      throneKing: thronePublicView(
        book,
        { mode: rules.mode, phase, endsAt, winner, minGift: rules.minGift },
        at,
      ),
      throneRules: rules,
    },
  }),

  ops: {
    start(game, turn) {
      const { rules, book } = game;
      if (rules.mode === 'endless')
        return refuseSaying(translate('הכס פתוח כל השידור. כדי לשחק בסבבים, שנה את החוקים.'));
      if (isRunning(game)) return refuseSaying(translate('סבב כבר רץ. סיים אותו לפני שמתחילים חדש.'));
      const endsAt = turn.now + rules.roundSeconds * 1000;
      return { ...cleared(rules, turn, book.handover), phase: 'running', endsAt };
    },
    end: (game, turn) => (game.endsAt > 0 ? endRound(game, turn) : refuse('not-open')),
    // A round that runs goes on with nobody on the throne.
    reset(game, turn) {
      const { phase, endsAt, extensions } = game;
      const empty = cleared(game.rules, turn, game.book.handover);
      return isRunning(game) ? { ...empty, phase, endsAt, extensions } : empty;
    },
    config: withBody(throneRulesSchema, (game, rules, turn) =>
      rules.mode === game.rules.mode ? { ...game, rules } : cleared(rules, turn, game.book.handover),
    ),
  },

  onEvent(game, event, turn) {
    if (event.type !== 'gift' || !isRunning(game)) return game;
    const coins = giftGrowth(event, { least: game.rules.minGift }, turn);
    if (coins <= 0) return game;
    const book = applyThroneGift(game.book, gameViewer(event.user), coins, turn.now);
    if (book === game.book) return game;
    const next = { ...game, book, at: turn.now };
    if (book.handover === game.book.handover) return next;
    turn.automation(game.rules.onNewKing, book.king);
    return withSnipe(next, turn.now);
  },
  always: true,
  // A round may go on; the endless throne is that of one stream.
  onStream: (game, turn) =>
    game.rules.mode === 'endless' ? cleared(game.rules, turn, game.book.handover) : game,
  withoutTests(game, { now }) {
    const { winner } = game;
    const book = throneWithoutTests(game.book, now);
    if (book === game.book) return game;
    return { ...game, book, winner: winner && isTestViewer(winner) ? book.king : winner };
  },

  due: ({ endsAt }) => endsAt || null,
  tick: endRound,
} satisfies GameEngine<ThroneGame>;

/*
 * Runs a bingo game: it keeps the streamer's saved card and, while a game is on, a round with its
 * own copy of the rules. Operations from the panel save, start, mark and reset, while gifts and
 * chat messages reach the round through onEvent and hear. Counting cells and closing or claiming
 * lines is left to the functions of play/round, which give back a round; getting the same one back
 * means that nothing changed. The shown function turns card and round into the state for the
 * overlay.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, isTrial, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import type { GameEvent } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { bingoCardSchema } from './cardSchema';
import { defaultBingoCard } from './defaultCard';
import {
  type BingoRound,
  claimLine,
  countCells,
  isFull,
  newRound,
  unmark,
  withoutTests,
  withTried,
  writerKey,
} from './play/round';
import { wordFinder } from './play/saysWord';
import { type BingoCard, type BingoState, bingoLiveCells, freeLabel } from './rules';

interface BingoGame {
  /** For the next game. */
  card: BingoCard;
  /**
   * Null before the first start and after a reset. It carries its own card, so saving another one
   * doesn't alter a game under way.
   */
  round: BingoRound | null;
}

const withCard = z.object({ card: bingoCardSchema });

export default {
  // What was kept comes last and replaces the defaults.
  load: kept => ({ card: defaultBingoCard(), round: null, ...kept }),
  keeps: { always: ['card'], stream: ['round'] },
  isOver: ({ round }) => round !== null && isFull(round),
  /** Lines that nobody has claimed yet. */
  isPaid: ({ round }) => round?.lines.some(({ winner }) => !winner) === true,
  version: 2,
  upgrades: {
    // Rounds of version 1 have no set of writers, so they get an empty one: a viewer counted
    // before the upgrade can count once more.
    1: ({ card, round }: { card: BingoCard; round?: Omit<BingoRound, 'writers'> | null }) => ({
      card,
      round: round ? { ...round, writers: new Set() } : null,
      playedAt: round?.startedAt,
    }),
  },
  texts: () => [defaultBingoCard(), { label: freeLabel() }],
  backup: withCard,

  state: ({ card, round }) => ({ play: { bingo: shown(card, round) } }),

  ops: {
    save: withBody(withCard, (game: BingoGame, { card }) => ({ ...game, card })),
    start: withBody(withCard, (_game: BingoGame, { card }, turn) => ({ card, round: newRound(card, turn) })),
    mark: withBody(
      z.object({ index: z.int().min(0), done: z.boolean() }),
      ({ card, round }: BingoGame, { index, done }, turn) => {
        if (!round) return refuse('not-open');
        // The schema only rules out negative indexes, so one past the last cell ends up here as
        // undefined.
        const cell = round.cells[index];
        if (!cell) return refuse('invalid');
        if (!done) return { card, round: cell.done ? unmark(round, index) : round };
        // Growing by the whole need fills the cell whatever it has already. The null viewer
        // credits nobody, so a line closed this way waits for a claim even with "auto".
        const growth = (_: unknown, place: number) => (place === index ? cell.need : 0);
        return { card, round: countCells(round, growth, null, turn) };
      },
    ),
    reset: ({ card }) => ({ card, round: null }),
  },

  onEvent(game, event, turn) {
    // A square that is marked, or a line that is won, is so for good.
    if (isTrial(turn, event.user)) return game;
    const { round } = game;
    const next = round && hear(round, event, turn);
    // The same round, or none at all, gives back the same game object, which tells that the event
    // had no effect.
    if (next === round || !next) return game;
    // A test viewer's change is kept along with the round before it, so that withoutTests can take
    // it back.
    return { ...game, round: isTestViewer(event.user) ? withTried(next, round) : next };
  },
  withoutTests(game) {
    const round = game.round && withoutTests(game.round);
    return round === game.round ? game : { ...game, round };
  },
  commands: ({ round }) => (round ? [round.card.command] : []),
} satisfies GameEngine<BingoGame>;

function hear(round: BingoRound, event: GameEvent, turn: Turn): BingoRound {
  if (event.type === 'gift') {
    const name = normalizeGiftName(event.gift);
    return countCells(
      round,
      ({ kind, gift }) => (kind === 'gift' && (!gift || normalizeGiftName(gift) === name) ? event.count : 0),
      gameViewer(event.user),
      turn,
    );
  }
  if (event.type !== 'chat') return round;
  // Comes before the search for words, so a message that is the command never counts towards a
  // chat cell.
  if (matchCommand(event.text, round.card.command)) return claimLine(round, event.user, turn);

  const says = wordFinder(event.text);
  // Besides answering, this records the viewer in the round's own set. It must therefore stay last
  // in the condition below: asked earlier, a message without the word would use up the viewer's
  // one turn for that cell.
  const isNew = (place: number) => {
    const key = writerKey(place, event.user.id);
    return !round.writers.has(key) && round.writers.add(key);
  };
  return countCells(
    round,
    ({ kind }, place) => (kind === 'chat' && says(round.card.cells[place]!.word) && isNew(place) ? 1 : 0),
    gameViewer(event.user),
    turn,
  );
}

function shown(card: BingoCard, round: BingoRound | null): BingoState {
  // During a round the title, size, claim and command are those it was started with, while card is
  // always the saved one for the next game.
  const { title, size, claim, command } = round?.card ?? card;
  const rules = { title, size, claim, command, card };
  if (!round) {
    const cells = bingoLiveCells(card, 0);
    return { id: 0, status: 'idle', ...rules, cells, lines: [], last: -1, lastAt: 0 };
  }
  const { id, cells, lines, last, lastAt } = round;
  return { id, status: isFull(round) ? 'full' : 'running', ...rules, cells, lines, last, lastAt };
}

import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import type { GameEvent } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { bingoCardSchema } from './cardSchema';
import { defaultBingoCard } from './defaultCard';
import { type BingoRound, claimLine, countCells, isFull, newRound, unmark, writerKey } from './play/round';
import { wordFinder } from './play/saysWord';
import { type BingoCard, type BingoState, bingoLiveCells } from './rules';

interface BingoGame {
  /** For the next game. */
  card: BingoCard;
  round: BingoRound | null;
}

interface Kept {
  card: BingoCard;
  /** The writers are left out: one who is counted twice after a crash does no harm. */
  round: Omit<BingoRound, 'writers'> | null;
}

/** A card lasts as long as a stream does. One that is found later than this belongs to another stream. */
const longestMs = 12 * 3_600_000;

const isOld = ({ startedAt }: Pick<BingoRound, 'startedAt'>, { now }: Turn): boolean =>
  now - startedAt >= longestMs;

const withCard = z.object({ card: bingoCardSchema });

export default {
  // A crash in the middle of a stream must not cost the audience what it has marked in hours.
  load: (saved, turn) => ({
    card: saved?.card ?? defaultBingoCard(),
    round: saved?.round && !isOld(saved.round, turn) ? { ...saved.round, writers: new Set<string>() } : null,
  }),
  save: ({ card, round }) => {
    if (!round || isFull(round)) return { card, round: null };
    const { writers, ...kept } = round;
    return { card, round: kept };
  },
  backup: withCard,

  state: ({ card, round }) => ({ play: { bingo: shown(card, round) } }),

  ops: {
    save: withBody(withCard, (game: BingoGame, { card }) => ({ ...game, card })),
    start: withBody(withCard, (_game: BingoGame, { card }, turn) => ({ card, round: newRound(card, turn) })),
    mark: withBody(
      z.object({ index: z.int().min(0), done: z.boolean() }),
      ({ card, round }: BingoGame, { index, done }, turn) => {
        if (!round) return refuse('not-open');
        const cell = round.cells[index];
        if (!cell) return refuse('invalid');
        if (!done) return { card, round: cell.done ? unmark(round, index) : round };
        const growth = (_: unknown, place: number) => (place === index ? cell.need : 0);
        return { card, round: countCells(round, growth, null, turn) };
      },
    ),
    reset: ({ card }) => ({ card, round: null }),
  },

  onEvent(game, event, turn) {
    const round = game.round && hear(game.round, event, turn);
    return round === game.round ? game : { ...game, round };
  },
  onStream: (game, turn) =>
    game.round && (isFull(game.round) || isOld(game.round, turn)) ? { ...game, round: null } : game,
  commands: ({ round }) => (round ? [round.card.command] : []),
} satisfies GameEngine<BingoGame, Kept>;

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
  if (matchCommand(event.text, round.card.command)) return claimLine(round, event.user, turn);

  const says = wordFinder(event.text);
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
  const { title, size, claim, command } = round?.card ?? card;
  const rules = { title, size, claim, command, card };
  if (!round) {
    const cells = bingoLiveCells(card, 0);
    return { id: 0, status: 'idle', ...rules, cells, lines: [], last: -1, lastAt: 0 };
  }
  const { id, cells, lines, last, lastAt } = round;
  return { id, status: isFull(round) ? 'full' : 'running', ...rules, cells, lines, last, lastAt };
}

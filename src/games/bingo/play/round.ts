import type { Turn } from '@/core/model/games/gameEngine';
import { type GameViewer, gameViewer } from '@/core/model/games/gameViewer';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import {
  type BingoCard,
  type BingoCellState,
  type BingoState,
  bingoLines,
  bingoLiveCells,
  type ClosedBingoLine,
} from '../rules';

/** A card in play. */
export interface BingoRound extends Pick<BingoState, 'id' | 'last' | 'lastAt'> {
  startedAt: number;
  /** As it was at the start: what is saved meanwhile is for the next game. */
  card: BingoCard;
  cells: BingoCellState[];
  lines: ClosedBingoLine[];
  /** Who has written the word of which cell, as `writerKey` has it. */
  writers: Set<string>;
  /** Of each cell: what of its count was only tried out, while no viewer was there. */
  tried?: readonly number[];
}

export const newRound = (card: BingoCard, turn: Turn): BingoRound => ({
  id: turn.nextId(),
  startedAt: turn.now,
  card,
  cells: bingoLiveCells(card, turn.now),
  lines: [],
  last: -1,
  lastAt: 0,
  writers: new Set(),
});

export const isFull = ({ cells }: BingoRound): boolean => cells.every(({ done }) => done);

/** `growth` says how much closer each open cell has come. `by` is null for the streamer. */
export function countCells(
  round: BingoRound,
  growth: (cell: BingoCellState, place: number) => number,
  by: GameViewer | null,
  turn: Turn,
): BingoRound {
  let last = -1;
  let grew = false;
  const cells = round.cells.map((cell, place) => {
    const more = cell.done ? 0 : growth(cell, place);
    if (more <= 0) return cell;
    grew = true;
    const have = Math.min(cell.need, cell.have + more);
    if (have < cell.need) return { ...cell, have };
    last = place;
    return { ...cell, have, done: true, at: turn.now, by: by?.name ?? '' };
  });
  if (!grew) return round;
  // Who brings a square to its end keeps it, whoever has tried it out before.
  const tried = round.tried?.map((count, place) =>
    cells[place]!.done && !round.cells[place]!.done ? 0 : count,
  );
  const next = { ...round, cells, ...(tried && { tried }) };
  return last < 0 ? next : closeLines({ ...next, last, lastAt: turn.now }, by, turn);
}

function closeLines(round: BingoRound, by: GameViewer | null, turn: Turn): BingoRound {
  const { card, cells, lines } = round;
  const winner = card.claim === 'auto' ? by : null;
  const closed = bingoLines(card.size)
    .filter(line => !lines.some(({ id }) => id === line.id) && line.cells.every(place => cells[place]?.done))
    .map(line => ({ ...line, at: turn.now, winner }));
  if (winner) turn.points.reward(winner, card.reward * closed.length);
  return closed.length > 0 ? { ...round, lines: [...lines, ...closed] } : round;
}

/** A cell that was marked by mistake begins anew. Lines that somebody has won stay won. */
export function unmark(round: BingoRound, index: number): BingoRound {
  const { cells, lines, writers, last } = round;
  for (const writer of writers) if (writer.startsWith(writerKey(index, ''))) writers.delete(writer);
  return {
    ...round,
    cells: cells.map((cell, place) =>
      place === index ? { ...cell, have: 0, done: false, at: 0, by: '' } : cell,
    ),
    lines: lines.filter(({ winner, cells: places }) => winner || !places.includes(index)),
    ...(last === index && { last: -1, lastAt: 0 }),
    ...(round.tried && { tried: round.tried.with(index, 0) }),
  };
}

/** Notes what a test has counted. */
export const withTried = (round: BingoRound, before: BingoRound): BingoRound => ({
  ...round,
  tried: round.cells.map(
    ({ have }, place) => (before.tried?.[place] ?? 0) + have - before.cells[place]!.have,
  ),
});

/** The same without what was tried out before the stream. */
export function withoutTests(round: BingoRound): BingoRound {
  const { tried, ...rest } = round;
  if (!tried || isFull(round)) return round;
  const cells = round.cells.map((cell, place) => {
    if (!tried[place]) return cell;
    const have = Math.max(0, cell.have - tried[place]);
    return { ...cell, have, done: false, at: 0, by: '' };
  });
  const isReal = (winner: GameViewer | null) => winner !== null && !isTestViewer(winner);
  return {
    ...rest,
    cells,
    lines: round.lines
      .filter(({ winner, cells: places }) => isReal(winner) || places.every(place => cells[place]!.done))
      .map(line => (isReal(line.winner) ? line : { ...line, winner: null })),
    writers: new Set(
      [...round.writers].filter(key => !isTestViewer({ id: key.slice(key.indexOf(' ') + 1) })),
    ),
    ...(round.last >= 0 && !cells[round.last]!.done && { last: -1, lastAt: 0 }),
  };
}

/** The line that has waited longest goes to who claims it first. */
export function claimLine(
  round: BingoRound,
  viewer: Parameters<typeof gameViewer>[0],
  turn: Turn,
): BingoRound {
  const waiting = round.lines.findIndex(({ winner }) => !winner);
  if (waiting < 0) return round;
  const winner = gameViewer(viewer);
  turn.points.reward(winner, round.card.reward);
  return {
    ...round,
    lines: round.lines.map((line, place) => (place === waiting ? { ...line, winner } : line)),
  };
}

export const writerKey = (place: number, viewer: string): string => `${place} ${viewer}`;

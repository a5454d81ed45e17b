import type { GameViewer } from '@/core/model/games/gameViewer';
import { translate } from '@/core/model/text/translate';

/** What the bingo's parts agree on: the host that plays it, the card on the games page, and the overlay. */

/** Who marks a cell: the streamer, gifts, or a word that enough different viewers write. */
export type BingoMarker = 'manual' | 'gift' | 'chat';

export interface BingoCell {
  label: string;
  kind: BingoMarker;
  gift: string;
  image: string;
  /** How many gifts, or how many viewers with the word. */
  need: number;
  word: string;
}

export interface BingoCard {
  title: string;
  /** Of `bingoSizes`. */
  size: number;
  /** Row by row. */
  cells: BingoCell[];
  /** The cell in the middle is marked from the start; only odd sizes have one. */
  free: boolean;
  /** Who wins a line: the first to write the command, or who completed it. */
  claim: 'chat' | 'auto';
  command: string;
  /** Points for the winner of each line. */
  reward: number;
}

export interface BingoCellState extends Omit<BingoCell, 'word'> {
  /** Of `need`. */
  have: number;
  done: boolean;
  /** When it was marked; 0 before. */
  at: number;
  /** The name of who marked it; empty for nobody. */
  by: string;
}

export interface BingoLine {
  /** `r0`, `r1`… for rows, `c0`… for columns, `d0` and `d1` for the diagonals. */
  id: string;
  cells: number[];
}

export interface ClosedBingoLine extends BingoLine {
  at: number;
  /** Null while nobody has claimed it. */
  winner: GameViewer | null;
}

export interface BingoState {
  /** Another number is another game; 0 before the first. */
  id: number;
  /** `full`: every cell is marked. */
  status: 'idle' | 'running' | 'full';
  title: string;
  size: number;
  cells: BingoCellState[];
  /** The closed ones. */
  lines: ClosedBingoLine[];
  claim: BingoCard['claim'];
  command: string;
  /** The place of the cell that was marked last, -1 for none, and when that was. */
  last: number;
  lastAt: number;
  /** As it is stored: the next game starts with it. */
  card: BingoCard;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    bingo?: BingoState | null;
  }
}

export const bingoSizes = [3, 4, 5] as const;

export const blankBingoCell: BingoCell = {
  label: '',
  kind: 'manual',
  gift: '',
  image: '',
  need: 1,
  word: '',
};

/** Rows, columns, and the diagonals: first the one that begins in the first cell. */
export function bingoLines(size: number): BingoLine[] {
  const steps = Array.from({ length: size }, (_, step) => step);
  return [
    ...steps.map(row => ({ id: `r${row}`, cells: steps.map(step => size * row + step) })),
    ...steps.map(column => ({ id: `c${column}`, cells: steps.map(step => size * step + column) })),
    { id: 'd0', cells: steps.map(step => (size + 1) * step) },
    { id: 'd1', cells: steps.map(step => (size - 1) * (step + 1)) },
  ];
}

/** The place of the free cell, or -1. */
export const bingoFreeIndex = (size: number, free: boolean): number =>
  free && size % 2 === 1 ? (size ** 2 - 1) / 2 : -1;

/** Cells keep their row and column. */
export function resizeBingoCard(card: BingoCard, size: number): BingoCard {
  const cells = Array.from({ length: size ** 2 }, (_, place) => {
    const column = place % size;
    const before = column < card.size ? card.cells[Math.floor(place / size) * card.size + column] : undefined;
    return before ?? blankBingoCell;
  });
  return { ...card, size, cells };
}

/** On the free cell, where the streamer has written nothing. */
export const freeLabel = (): string => translate('חינם');

/** The cells of a game that begins now. */
export function bingoLiveCells({ cells, size, free }: BingoCard, now: number): BingoCellState[] {
  const freeIndex = bingoFreeIndex(size, free);
  return cells.map(({ word, ...cell }, place) =>
    place === freeIndex
      ? { ...cell, label: cell.label || freeLabel(), have: cell.need, done: true, at: now, by: '' }
      : { ...cell, have: 0, done: false, at: 0, by: '' },
  );
}

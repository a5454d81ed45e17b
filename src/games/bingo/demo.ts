import { demoViewer } from '@/overlay/party/demoViewers';
import { defaultBingoCard } from './defaultCard';
import { type BingoState, bingoLines, bingoLiveCells } from './rules';

const size = 4;
/** The cells in the order in which they are marked. */
const order = [5, 0, 10, 6, 15, 3, 4, 7];
/** The line that the round is about. */
const row = 'r1';
const stepMs = 1100;
const claimedAfterMs = 10_500;

/** Cell after cell is marked until the second row is full, and then somebody claims it. */
export function bingoDemo(elapsed: number, start: number): BingoState {
  const card = defaultBingoCard(size);
  const marked = order.slice(0, 2 + Math.floor(elapsed / stepMs));
  // The first two are there from the start.
  const markedAt = (turn: number) => start + Math.max(0, turn - 1) * stepMs;
  const cells = bingoLiveCells(card, start).map((cell, place) => {
    const turn = marked.indexOf(place);
    if (turn < 0) return { ...cell, have: Math.min(cell.need - 1, Math.floor(cell.need / 2)) };
    return { ...cell, have: cell.need, done: true, at: markedAt(turn), by: demoViewer(turn).name };
  });
  const winner = elapsed >= claimedAfterMs ? demoViewer(2) : null;
  return {
    id: 1,
    status: 'running',
    title: card.title,
    size,
    cells,
    lines: bingoLines(size)
      .filter(line => line.id === row && line.cells.every(place => marked.includes(place)))
      .map(line => ({ ...line, at: markedAt(order.length - 1), winner })),
    claim: card.claim,
    command: card.command,
    last: marked.at(-1) ?? -1,
    lastAt: markedAt(marked.length - 1),
    card,
  };
}

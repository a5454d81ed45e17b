/*
 * Shows the bingo card in the gallery in each theme, in three sizes and four stages of play, from
 * untouched to full. `played` builds a made-up state with the game's own rules for cells and
 * lines, `phases` chooses which cells are marked, and `Sizes` lays the results out in one row per
 * theme and size. The exports vary only direction and text scale.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { defaultBingoCard } from './defaultCard';
import { type BingoState, bingoLines, bingoLiveCells } from './rules';
import { bingoThemes } from './themes';

/** `&look=neon` shows one design alone. */
const look = new URLSearchParams(location.search).get('look');

/** A card of this size with marked cells; the first of its lines are won by people with hard names. */
function played(size: number, marked: number[], won = 0, change: Partial<BingoState> = {}): BingoState {
  // Each line adds its index to this time, so the lines are completed one millisecond apart, in
  // order.
  const at = Date.now() - 1000;
  const card = defaultBingoCard(size);
  // Unmarked cells are half filled, rounded down: a need of 5 shows 2, a need of 1 shows 0.
  const cells = bingoLiveCells(card, 0)
    .map(cell => (cell.gift ? { ...cell, image: '/icon.png' } : cell))
    .map((cell, place) =>
      marked.includes(place)
        ? { ...cell, have: cell.need, done: true, at }
        : { ...cell, have: Math.floor(cell.need / 2) },
    );
  // Lines follow from the finished cells and are not passed in, so marks and lines cannot
  // disagree.
  const lines = bingoLines(size)
    .filter(line => line.cells.every(place => cells[place]!.done))
    .map((line, index) => ({ ...line, at: at + index, winner: index < won ? hardPeople[index]! : null }));
  const { title, claim, command } = card;
  const rules = { title, size, claim, command, card };
  return {
    id: 1,
    status: 'running',
    ...rules,
    cells,
    lines,
    last: marked.at(-1) ?? -1,
    lastAt: at,
    ...change,
  };
}

const phases = (size: number) => {
  // The first row, by position. For size 3 it is 0, 1, 2; times `size + 1` it gives the diagonal
  // 0, 4, 8, and times `size` the first column 0, 3, 6. The corner comes up twice, which does no
  // harm as marks are only looked up.
  const row = Array.from({ length: size }, (_, place) => place);
  const all = Array.from({ length: size ** 2 }, (_, place) => place);
  return [
    played(size, []),
    played(size, [...row, ...row.map(place => place * (size + 1))]),
    played(size, [...row, ...row.map(place => place * size)], 2),
    played(size, all, 12, { status: 'full' }),
  ];
};

const Sizes = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  bingoThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) =>
      [3, 4, 5].map(size => (
        <Row key={id + size}>
          {phases(size).map((bingo, index) => (
            <Scene
              key={index}
              kind="bingo"
              dir={dir}
              settings={{ theme: id, textScale }}
              games={{ play: { bingo } }}
            />
          ))}
        </Row>
      )),
    );

export const Phases = () => <Sizes dir="rtl" />;
export const LeftToRight = () => <Sizes dir="ltr" />;
export const LargeText = () => <Sizes dir="rtl" textScale={150} />;

import type { Room } from '@/overlay/fitting/useRoom';
import type { LeaderboardDesign } from '../themes';
import type { BoardOptions } from './options';

type Sizes = Pick<BoardOptions, 'fontSize' | 'avatarSize' | 'spacing'>;

/** On `tiers` the last two of a grandstand stand below the first three. */
export type BoardLayout = LeaderboardDesign['layout'] | 'tiers';
export interface DrawnBoard {
  /** The design's. */
  id: string;
  layout: BoardLayout;
}

const usualFontSize = 11;
/** Long names are written a quarter smaller than that. */
const readableSize = 7.5;

/** Beside letters of that size. */
export const usualFaceSize = (fontSize: number): number => 1.9 * fontSize;

/** What stands around a face, as a share of it. */
const frames: Record<string, number> = { inferno: 1.3, 'royal-wreath': 1.6 };

interface StandSizes {
  onStand: number;
  /** All faces beside each other, and the largest of each tier one below the other, in faces of a list. */
  inRow: number;
  faces: number;
  /** Of text below them, in letters. */
  lines: number;
}
const standSizes: Partial<Record<BoardLayout, StandSizes>> = {
  podium: { onStand: 3, inRow: 7.5, faces: 2.1, lines: 4.5 },
  grandstand: { onStand: 5, inRow: 10.5, faces: 2.1, lines: 4.5 },
  tiers: { onStand: 5, inRow: 7.5, faces: 3.5, lines: 8 },
};

/**
 * Five side by side leave their names six letters each in the box of a new board, and its lower half empty. Where the box
 * is high enough, they share that.
 */
export function hasTiers(
  { layout }: DrawnBoard,
  { fontSize, avatarSize, spacing }: Sizes,
  places: number,
  { width, height }: Room,
): boolean {
  const below = Math.max(0, places - 5) * (0.85 * avatarSize + 0.4 * fontSize + spacing);
  return layout === 'grandstand' && width < 20 * fontSize && height > 0.8 * width + below;
}

/**
 * How large letters and pictures are. Larger than usual they take no more than the room that the box leaves them, or all
 * of a full board would get smaller for them, down to crowns that nobody sees and letters that nobody can read.
 * `leastWidth` is what the board takes with the chosen ones.
 */
export function boardSizes(
  board: DrawnBoard,
  chosen: Sizes,
  places: number,
  leastWidth: number,
  box: Room,
): Sizes {
  const { fontSize, avatarSize, spacing } = chosen;
  if (!box.width) return chosen;
  const leastHeight = standSizes[board.layout]
    ? 0
    : 3.3 * fontSize + places * (avatarSize + spacing + 0.4 * fontSize);
  const room = Math.min(box.width / leastWidth, box.height / leastHeight);
  const share = Math.min(1, Math.max(room, usualFontSize / fontSize));
  const sizes = { fontSize: share * fontSize, avatarSize: share * avatarSize, spacing };
  const usual = usualFaceSize(sizes.fontSize);
  if (sizes.avatarSize > usual)
    sizes.avatarSize = Math.min(sizes.avatarSize, Math.max(usual, roomForFaces(board, sizes, places, box)));
  return closeUp(board, sizes, places, box.height);
}

/**
 * A full board gets smaller as a whole. Before nobody can read it any more, its rows come closer, and their pictures are
 * hardly higher than their letters.
 */
function closeUp(board: DrawnBoard, sizes: Sizes, places: number, height: number): Sizes {
  const { fontSize, avatarSize } = sizes;
  const box = { width: Number.POSITIVE_INFINITY, height: height * Math.max(1, fontSize / readableSize) };
  if (roomForFaces(board, sizes, places, box) >= avatarSize) return sizes;
  const closer = { ...sizes, spacing: Math.min(1, sizes.spacing) };
  const room = Math.max(1.2 * fontSize, roomForFaces(board, closer, places, box));
  return { ...closer, avatarSize: Math.min(avatarSize, room) };
}

function roomForFaces(
  board: DrawnBoard,
  { fontSize, spacing }: Sizes,
  places: number,
  { width, height: all }: Room,
): number {
  const height = all - 3.3 * fontSize;
  const around = spacing + 0.4 * fontSize;
  const stand = standSizes[board.layout];
  if (!stand) return Math.min(width / 5, height / places - around) / (frames[board.id] ?? 1);
  const { onStand, inRow, faces, lines } = stand;
  const below = Math.max(0, places - onStand);
  return Math.min(width / inRow, (height - 18 - lines * fontSize - below * around) / (faces + 0.85 * below));
}

import type { FireworksStyle } from '../rules';
import { upFrom } from '../sparks/chance';
import { heartPoint } from '../sparks/heartPoint';

type Point = readonly [x: number, y: number];

/** A piece of the gift's picture. Places are told from the middle of the burst, times in seconds. */
export interface MosaicPiece {
  /** In the whole picture. */
  final: Point;
  /** Where it flies at first. */
  explode: Point;
  /** How far it drifts from there. */
  drift: Point;
  delay: number;
  /** Lengthens its drift. */
  returnDelay: number;
  dissolve: Point;
  dissolveDelay: number;
}

/** Where a piece is, how large and how clearly seen. */
export interface Shown {
  x: number;
  y: number;
  scale: number;
  opacity: number;
}

const towards = (angle: number, distance: number): Point => [
  Math.cos(angle) * distance,
  Math.sin(angle) * distance,
];

/** Where a piece flies at first: the pieces make the figure of the style. */
export function pieceOut(style: FireworksStyle, scale: number, angle: number, distance: number): Point {
  if (style === 'rider') return towards(angle, upFrom(300, 60) * scale);
  if (style === 'heart') {
    const [x, y] = heartPoint(angle);
    const reach = 290 * scale * upFrom(0.9, 0.2);
    return [x * reach, y * reach];
  }
  if (style === 'galaxy') {
    const place = Math.random();
    const arm = Math.random() < 0.5 ? 0 : Math.PI;
    return towards(arm + place * 3.2 * Math.PI, (60 + 320 * place) * scale);
  }
  // As far out however small the firework is.
  return towards(angle, distance);
}

/** The pieces of a picture so large, row by row from the top, each from left to right. */
export function cutGift(style: FireworksStyle, scale: number, giftPx: number, grid: number): MosaicPiece[] {
  const edge = giftPx / grid;
  return Array.from({ length: grid * grid }, (_, index) => {
    const row = Math.floor(index / grid);
    const column = index % grid;
    const angle = upFrom(0, 2 * Math.PI);
    return {
      final: [(column - grid / 2 + 0.5) * edge, (grid / 2 - row - 0.5) * edge],
      explode: pieceOut(style, scale, angle, upFrom(300, 300)),
      drift: [Math.cos(angle) * upFrom(40, 40), Math.sin(angle) * upFrom(40, 40)],
      delay: upFrom(0, 0.1),
      // The rider's gift is built row by row.
      returnDelay: style === 'rider' ? 0.5 + (row / grid) * 1.5 + upFrom(0, 0.15) : upFrom(0.8, 1.5),
      dissolve: [0, 0],
      dissolveDelay: 0,
    };
  });
}

const outSeconds = 0.4;
const homeSeconds = 1.2;

/** From now on the gift stands. */
export const assembledAfter = 3;

const easeInOut = (t: number): number => (t < 0.5 ? 4 * t ** 3 : 1 - (2 - 2 * t) ** 3 / 2);

/** Where a piece is on its way out and home, so many seconds after the gift was ready. */
export function assemblePiece(piece: MosaicPiece, seconds: number, swirls: boolean, shown: Shown): void {
  const since = seconds - piece.delay;
  shown.scale = 1;
  shown.opacity = since < 0 ? 0 : 0.95;
  shown.x = 0;
  shown.y = 0;
  if (since < 0) return;
  const { final, explode, drift } = piece;
  const driftSeconds = 0.5 + 0.4 * piece.returnDelay;
  const turnsBack = outSeconds + driftSeconds;
  const home = Math.min(1, Math.max(0, (since - turnsBack) / homeSeconds));
  if (since < outSeconds) {
    const out = 1 - (1 - since / outSeconds) ** 3;
    shown.x = explode[0] * out;
    shown.y = explode[1] * out;
  } else {
    const drifted = Math.min(1, (since - outSeconds) / driftSeconds);
    const way = easeInOut(home);
    const [x, y] = [explode[0] + drift[0] * drifted, explode[1] + drift[1] * drifted];
    shown.x = x + (final[0] - x) * way;
    shown.y = y + (final[1] - y) * way;
    if (home > 0) shown.opacity = home < 1 ? 0.9 + 0.1 * way : 1;
  }
  if (swirls) turn(shown, 1.5 * Math.PI * (home > 0 ? 1 - home : since / turnsBack));
}

function turn(shown: Shown, angle: number): void {
  const { x, y } = shown;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  shown.x = x * cos - y * sin;
  shown.y = x * sin + y * cos;
}

/** Chooses where the piece will fly when the gift dissolves. */
export function scatterPiece(piece: MosaicPiece): void {
  const [x, y] = towards(upFrom(0, 2 * Math.PI), upFrom(200, 400));
  piece.dissolve = [piece.final[0] + x, piece.final[1] + y];
  piece.dissolveDelay = upFrom(0, 0.3);
}

export function dissolvePiece(
  { final, dissolve, dissolveDelay }: MosaicPiece,
  seconds: number,
  shown: Shown,
): void {
  const progress = Math.min(1, Math.max(0, (seconds - dissolveDelay) / 1.5));
  const gone = 1 - (1 - progress) ** 2;
  shown.x = final[0] + (dissolve[0] - final[0]) * gone;
  shown.y = final[1] + (dissolve[1] - final[1]) * gone;
  shown.scale = 1 - 0.5 * gone;
  shown.opacity = 1 - gone;
}

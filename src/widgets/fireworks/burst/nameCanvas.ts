import { embedLtr } from '@/core/model/text/isolateLtr';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { lettersReady, rgbaOf } from '@/overlay/reactions';
import { plainCanvas } from '../drawing/textures';
import type { FireworkLaunch } from '../rules';
import type { FireworksOptions } from '../settings';

type Context = CanvasRenderingContext2D;

export const nameWidth = 1024;
const nameHeight = 150;
const longestName = 1000;
/** Black around the letters, half of it behind them: their shadow alone leaves bright ones unread over a bright video. */
const edge = 9;
/** Farther than the canvas is wide: what is drawn there is out of sight, and only its shadow falls on the canvas. */
const aside = 4096;

export const nameText = ({ gifterName, count = 1 }: FireworkLaunch): string =>
  `${gifterName || 'Anonymous'}${count > 1 ? ` ${embedLtr(`×${count}`)}` : ''}`;

const emoji = /\p{Extended_Pictographic}|\p{Regional_Indicator}|\u20e3/u;

export interface NameCanvas {
  canvas: HTMLCanvasElement;
  /**
   * With emoji there are three rows: the name as it is seen, and then its plain letters in white and in black. What is
   * the same in both is an emoji, which keeps its colours.
   */
  rows: 1 | 3;
  /** How much of the width the letters take. */
  width: number;
}

/** Writes a viewer's name. `onLetters` is called when the font has come only now, and it has to be written anew. */
export function writeName(
  text: string,
  { fontSize, fontFamily, textColor, glow = [] }: FireworksOptions,
  onLetters?: () => void,
): NameCanvas | null {
  const rows = emoji.test(text) ? 3 : 1;
  const { canvas, context } = plainCanvas(nameWidth, nameHeight * rows);
  if (!context) return null;
  const fontOf = (size: number) => `bold ${size}px ${fontFamily}`;
  const size = fontSize + 16;
  lettersReady(fontOf(size), text, onLetters);
  context.font = fontOf(size);
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.direction = firstStrongDirection(text);
  const { width } = context.measureText(text);
  // Smaller letters are easier to read than narrow ones.
  if (width > longestName) context.font = fontOf(Math.floor((size * longestName) / width));

  const write = (row = 0, x = nameWidth / 2) =>
    context.fillText(text, x, nameHeight * (row + 0.5), longestName);
  const isRainbow = textColor === 'rainbow';
  context.fillStyle = '#ffffff';
  for (const { color, alpha, blur, drop = 0 } of glow) {
    const light = color !== 'self' ? color : isRainbow ? '#ffffff' : textColor;
    setShadow(context, rgbaOf(light, alpha), blur * nameHeight, aside, drop * nameHeight);
    write(0, nameWidth / 2 - aside);
  }
  setShadow(context, rgbaOf('#000000', 0.9), 15, 3, 4);
  write();
  if (isRainbow) {
    setShadow(context, rgbaOf('#ffffff', 0.3), 20, 0, 0);
    write();
  }
  setShadow(context, 'transparent', 0, 0, 0);
  context.lineWidth = edge;
  context.lineJoin = 'round';
  context.strokeText(text, nameWidth / 2, nameHeight / 2, longestName);
  write();
  if (rows === 3) {
    context.clearRect(0, nameHeight, nameWidth, 2 * nameHeight);
    write(1);
    context.fillStyle = '#000000';
    write(2);
  }
  return { canvas, rows, width: Math.min(width, longestName) };
}

function setShadow(context: Context, color: string, blur: number, x: number, y: number): void {
  context.shadowColor = color;
  context.shadowBlur = blur;
  context.shadowOffsetX = x;
  context.shadowOffsetY = y;
}

import { initialOf } from '@/core/model/text/format';
import { fillDisc, radialGradient } from '@/overlay/physics/coin/radial';
import {
  drawContain,
  drawCover,
  drawWithGlow,
  makeSprite,
  rgbaOf,
  roundRectPath,
  type Sprite,
  type SpriteParts,
} from '@/overlay/reactions';
import type { EmoteItem } from './rules';
import type { EmoteConfig } from './settings';

type Context = CanvasRenderingContext2D;

const emojiFonts = '"Segoe UI Emoji", "Apple Color Emoji", "Noto Color Emoji", "Twemoji Mozilla", sans-serif';

/** An item or, in the mosaic, its tile; `p` is how large the item itself is. Null until it can be seen. */
export function emoteSprite(
  item: EmoteItem,
  p: number,
  ratio: number,
  { theme, glow }: Pick<EmoteConfig, 'theme' | 'glow'>,
  parts: SpriteParts,
): Sprite | null {
  const picture = item.kind === 'emoji' ? null : parts.picture(item.url);
  if (item.kind === 'gift' && !picture) return null;

  const reach = Math.max(0, ...glow.layers.map(({ blur, drop = 0 }) => 2.4 * blur + drop));
  const side = p * Math.max(theme.id === 'mosaic' ? 1.7 : 1.3, 1.1 + 2 * reach);
  return makeSprite(side, side, ratio, context => {
    context.translate(side / 2, side / 2);
    if (theme.id === 'mosaic') drawTile(context, p, ratio);

    const withGlow = (draw: () => void) =>
      drawWithGlow(context, glow.layers, p * ratio, theme.bloom[0], draw);
    if (item.kind === 'emoji') withGlow(() => drawEmoji(context, item.text, p));
    else if (item.kind === 'gift') withGlow(() => drawContain(context, picture!, -p / 2, -p / 2, p, p));
    else {
      withGlow(() => fillDisc(context, { r: 0.46 * p }, glow.tint ?? theme.bloom[1]));
      if (picture) drawPortrait(context, picture, 0.46 * p);
      else drawInitial(context, item.name, p, parts.letters);
      context.strokeStyle = '#ffffff';
      context.lineWidth = Math.max(1, 0.06 * p);
      context.beginPath();
      context.arc(0, 0, 0.46 * p, 0, 2 * Math.PI);
      context.stroke();
    }
  });
}

/**
 * The light behind all that flies. It is apart from them since it looks the same at every angle, and to turn so large a
 * picture in each frame costs more than all else. Null where there is none.
 */
export function bloomSprite(
  p: number,
  ratio: number,
  { theme, glow }: Pick<EmoteConfig, 'theme' | 'glow'>,
): Sprite | null {
  const strength = Math.min(1.6, glow.own);
  if (theme.id === 'mosaic' || strength <= 0) return null;
  const [inner, outer] = glow.tint ? [glow.tint, glow.tint] : theme.bloom;
  const near = rgbaOf(inner, 0.55 * Math.min(1, strength));
  const light =
    theme.id === 'neon'
      ? ([
          [0, near],
          [0.45, rgbaOf(outer, 0.3 * strength)],
          [1, rgbaOf(outer, 0)],
        ] as const)
      : ([
          [0, rgbaOf(inner, 0)],
          [0.42, rgbaOf(inner, 0)],
          [0.62, near],
          [1, rgbaOf(outer, 0)],
        ] as const);
  const r = 1.05 * p;
  return makeSprite(2 * r, 2 * r, ratio, context => {
    context.translate(r, r);
    fillDisc(context, { r }, radialGradient(context, { r: 0 }, { r }, light));
  });
}

/** A paper tile with a seam. Shadows don't follow the scale of the drawing. */
function drawTile(context: Context, p: number, ratio: number): void {
  const side = 1.12 * p;
  context.save();
  context.shadowColor = 'rgba(0,0,0,0.4)';
  context.shadowBlur = 0.12 * p * ratio;
  context.shadowOffsetY = 0.06 * p * ratio;
  context.fillStyle = '#fff6dc';
  roundRectPath(context, -side / 2, -side / 2, side, side, 0.08 * side);
  context.fill();
  context.restore();

  const seam = side - 0.14 * p;
  context.save();
  context.globalAlpha = 0.6;
  context.strokeStyle = '#a0763c';
  context.lineWidth = Math.max(1, 0.035 * p);
  context.setLineDash([0.06 * p, 0.06 * p]);
  roundRectPath(context, -seam / 2, -seam / 2, seam, seam, 0.05 * side);
  context.stroke();
  context.restore();
}

function writeCentred(context: Context, text: string, font: string, y: number): void {
  context.font = font;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = '#ffffff';
  context.fillText(text, 0, y);
}

/** What the computer has no picture for comes as several in a row, and gets smaller as a whole. */
function drawEmoji(context: Context, text: string, p: number): void {
  const fontOf = (share: number) => `${0.86 * share * p}px ${emojiFonts}`;
  context.font = fontOf(1);
  const share = Math.min(1, (1.25 * p) / context.measureText(text).width);
  writeCentred(context, text, fontOf(share), 0.06 * share * p);
}

function drawInitial(context: Context, name: string, p: number, letters: SpriteParts['letters']): void {
  const letter = initialOf(name).toUpperCase();
  const font = `800 ${0.46 * p}px Rubik, Arial, sans-serif, emoji`;
  letters(font, letter);
  writeCentred(context, letter, font, 0.03 * p);
}

function drawPortrait(context: Context, picture: HTMLImageElement, r: number): void {
  context.save();
  context.beginPath();
  context.arc(0, 0, r, 0, 2 * Math.PI);
  context.clip();
  drawCover(context, picture, -r, -r, 2 * r, 2 * r);
  context.restore();
}

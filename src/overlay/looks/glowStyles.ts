import { hexToRgb, unitSize } from '@/core/model/text/format';
import { firstGlowColor, type GlowSpec, type GlowStyle, lastGlowColor, rainbowColors } from './glowTypes';

/** `shade` is a black that keeps its strength whatever the glow's; a number is a colour of the rainbow. */
type Ink = 'inner' | 'outer' | 'white' | 'black' | 'shade' | number;

/** Lengths in stage units, as they are at glow size 1; the alpha as it is at strength 60. */
interface Layer {
  x: number;
  y: number;
  blur: number;
  ink: Ink;
  alpha: number;
  /** Box shadows only. */
  ring?: number;
  inset?: boolean;
  /** Moved by no more than this part of the letters' own size: a wide outline fills small letters. */
  mostEm?: number;
}

const at = (x: number, y: number, blur: number, ink: Ink, alpha: number): Layer => ({
  x,
  y,
  blur,
  ink,
  alpha,
});
const around = (blur: number, ink: Ink, alpha: number) => at(0, 0, blur, ink, alpha);
const inside = (blur: number, ink: Ink, alpha: number) => ({ ...around(blur, ink, alpha), inset: true });
const ring = (width: number, ink: Ink, alpha: number) => ({ ...around(0, ink, alpha), ring: width });
const ringInside = (width: number, ink: Ink, alpha: number) => ({ ...ring(width, ink, alpha), inset: true });

const outlineOffsets = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
  [-0.7, -0.7],
  [0.7, -0.7],
  [-0.7, 0.7],
  [0.7, 0.7],
] as const;

/** Hard copies of the text all around it: an outline that, unlike a stroke, leaves the letters' width alone. */
const outlined = (inkOf: (position: number) => Ink): Layer[] => [
  ...outlineOffsets.map(([x, y], position) => ({
    ...at(x * 1.2, y * 1.2, 0, inkOf(position), 1),
    mostEm: 0.07,
  })),
  around(6, 'shade', 0.6),
];

type DrawnStyle = Exclude<GlowStyle, 'theme'>;

const textLayers: Record<DrawnStyle, Layer[]> = {
  soft: [around(4, 'inner', 0.9), around(10, 'outer', 0.55)],
  neon: [around(1.5, 'white', 1), around(5, 'inner', 1), around(12, 'inner', 0.9), around(22, 'outer', 0.6)],
  strong: [
    around(6, 'inner', 1),
    around(14, 'inner', 0.95),
    around(28, 'outer', 0.8),
    around(44, 'outer', 0.55),
  ],
  outline: outlined(position => (position % 2 ? 'outer' : 'inner')),
  shadow: [at(0, 1, 2, 'black', 0.95), around(6, 'black', 0.7)],
};

const artLayers: Record<DrawnStyle, Layer[]> = {
  soft: [around(4, 'inner', 0.9), around(10, 'outer', 0.55)],
  neon: [around(2, 'inner', 1), around(10, 'outer', 0.85)],
  strong: [around(6, 'inner', 1), around(18, 'outer', 0.85)],
  outline: [around(0.8, 'inner', 1), around(0.8, 'outer', 1)],
  shadow: [at(0, 2, 3, 'black', 0.9)],
};

const boxLayers: Record<DrawnStyle, Layer[]> = {
  soft: [inside(6, 'inner', 0.35), around(8, 'inner', 0.7), around(18, 'outer', 0.4)],
  neon: [ringInside(1, 'inner', 0.9), around(6, 'inner', 1), around(16, 'outer', 0.75)],
  strong: [ringInside(1.5, 'inner', 1), around(10, 'inner', 1), around(28, 'outer', 0.8)],
  outline: [ringInside(0.8, 'inner', 0.6), ring(1.5, 'outer', 1), around(4, 'shade', 0.5)],
  shadow: [at(0, 3, 10, 'black', 0.85)],
};

const rainbowOutline = outlined(position => position % rainbowColors.length);
const rainbowArt = [at(-3, 0, 4, 0, 0.95), at(3, 0, 4, 4, 0.95)];
const rainbowBox = [ringInside(1, 0, 0.8), at(-4, 0, 12, 0, 0.85), at(4, 0, 12, 4, 0.85)];

function rainbowText(style: DrawnStyle): Layer[] {
  const blur = style === 'strong' ? 6 : style === 'neon' ? 4 : 3;
  const halo = style === 'strong' ? 28 : style === 'neon' ? 18 : 10;
  return [
    at(-1.5, 0, blur, 0, 1),
    at(1.5, 0, blur, 4, 1),
    at(0, -1.5, blur, 2, 0.9),
    at(0, 1.5, blur, 3, 0.9),
    around(halo, 5, 0.7),
  ];
}

const drawnStyle = (glow: GlowSpec): DrawnStyle => (glow.style === 'theme' ? 'soft' : glow.style);
const inRainbow = (glow: GlowSpec): boolean => glow.mode === 'rainbow' && glow.style !== 'shadow';

export function glowTextShadow(glow: GlowSpec): string {
  const style = drawnStyle(glow);
  const layers = !inRainbow(glow)
    ? textLayers[style]
    : style === 'outline'
      ? rainbowOutline
      : rainbowText(style);
  return layers.map(layer => shadow(glow, layer)).join(', ');
}

export function glowArtFilter(glow: GlowSpec): string {
  const layers = inRainbow(glow) ? rainbowArt : artLayers[drawnStyle(glow)];
  return layers.map(layer => `drop-shadow(${shadow(glow, layer)})`).join(' ');
}

export function glowBoxShadow(glow: GlowSpec): string {
  const layers = inRainbow(glow) ? rainbowBox : boxLayers[drawnStyle(glow)];
  return layers.map(layer => shadow(glow, layer)).join(', ');
}

function shadow(glow: GlowSpec, { x, y, blur, ink, alpha, ring, inset, mostEm }: Layer): string {
  const lengths = ring === undefined ? [x, y, blur] : [x, y, blur, ring];
  const strength = ink === 'shade' ? alpha : alpha * (glow.amt / 60);
  return [
    ...(inset ? ['inset'] : []),
    ...lengths.map(length => {
      const width = units(length * glow.size);
      return mostEm && length ? `clamp(${-mostEm}em, ${width}, ${mostEm}em)` : width;
    }),
    withAlpha(inkColor(glow, ink), strength),
  ].join(' ');
}

function inkColor(glow: GlowSpec, ink: Ink): string {
  if (ink === 'inner') return firstGlowColor(glow);
  if (ink === 'outer') return lastGlowColor(glow);
  if (ink === 'white') return '#ffffff';
  return typeof ink === 'number' ? rainbowColors[ink]! : '#000000';
}

/** A length in stage units as a style text; it follows the frame's size by itself. */
export const units = (length: number): string => {
  const factor = Number(length.toFixed(2));
  return factor === 0 ? '0' : unitSize(factor);
};

/** A hex colour as a style text with an alpha, which is held to 0 to 1. */
export function withAlpha(hex: string, alpha: number): string {
  const held = Math.min(1, Math.max(0, alpha));
  return `rgb(${hexToRgb(hex).join(' ')} / ${Number(held.toFixed(3))})`;
}

/** The colours of a card, all made from one. */
import { colorOr, hexColor, hexToRgb, hexToRgbList, mixColors } from '@/core/model/text/format';

/** The hue in degrees, the others from 0 to 100. */
interface Hsl {
  /**
   * From 0 up to but not including 360 when it comes from toHsl; grey gets 0, which means nothing
   * there.
   */
  hue: number;
  saturation: number;
  lightness: number;
}

/**
 * Finds the strongest and weakest channel and derives all three values from them. Pure red has 1
 * and 0, so it becomes hue 0, saturation 100, lightness 50.
 */
function toHsl(color: string): Hsl {
  const [red, green, blue] = hexToRgb(color).map(channel => channel / 255) as [number, number, number];
  const high = Math.max(red, green, blue);
  const low = Math.min(red, green, blue);
  const range = high - low;
  const lightness = (high + low) / 2;
  // Grey leaves here, as both divisions below would be by zero for black and white, and the hue's
  // for any grey.
  if (range === 0) return { hue: 0, saturation: 0, lightness: 100 * lightness };
  // The strongest channel picks the third of the colour wheel. With more blue than green a red
  // gets a negative sector, so 360 is added before the remainder: -0.5 becomes 330 degrees.
  const sector =
    high === red
      ? (green - blue) / range
      : high === green
        ? 2 + (blue - red) / range
        : 4 + (red - green) / range;
  return {
    hue: (60 * sector + 360) % 360,
    saturation: (100 * range) / (1 - Math.abs(2 * lightness - 1)),
    lightness: 100 * lightness,
  };
}

const hold = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));

/**
 * The way back from toHsl. Saturation and lightness are clamped here, so callers may add to them
 * freely and pass more than 100 or less than 0.
 */
function fromHsl({ hue, saturation, lightness }: Hsl): string {
  const share = hold(saturation, 0, 100) / 100;
  const light = hold(lightness, 0, 100) / 100;
  const reach = share * Math.min(light, 1 - light);
  // The shifts stand for red, green and blue in this order. Hue 0, saturation 100 and lightness 80
  // give a reach of 0.2: red gets 1.0, green and blue 0.6, which is #ff9999.
  const channels = [0, 8, 4].map(shift => {
    const place = (shift + hue / 30) % 12;
    const channel = Math.round(255 * (light - reach * hold(Math.min(place - 3, 9 - place), -1, 1)));
    return hold(channel, 0, 255).toString(16).padStart(2, '0');
  });
  return `#${channels.join('')}`;
}

export interface LastGiftPalette {
  accent: string;
  highlight: string;
  deep: string;
  depth: string;
  ray: string;
  /** Channels for `rgba()`. */
  haloRgb: string;
  rayRgb: string;
}

/**
 * The accent comes back as it was written, while the other hex colours are rebuilt from its hue in
 * lower case.
 */
export function lastGiftPalette(color: string, ofLook: string): LastGiftPalette {
  const accent = colorOr(color, colorOr(ofLook, '#ffaa00'));
  const { hue, saturation: s, lightness: l } = toHsl(accent);
  // From grey no other colour may come out.
  const shade = (saturation: number, lightness: number) =>
    fromHsl({ hue, saturation: s === 0 ? 0 : saturation, lightness });
  // Kept in a variable because it is returned twice, as hex and as channels.
  const ray = shade(s + 4, Math.min(90, l + 22));
  // For pure red, lightness 50 becomes 80 for the highlight, 72 for the ray, 32 for deep and 18
  // for depth. The two dark ones also have a lowest saturation, so a pale accent still tints them.
  return {
    accent,
    highlight: shade(s + 6, Math.max(l + 26, Math.min(94, l + 30))),
    deep: shade(Math.max(40, s - 4), hold(l - 18, 16, 60)),
    depth: shade(Math.max(35, s - 10), hold(l - 32, 8, 40)),
    ray,
    haloRgb: hexToRgbList(accent),
    rayRgb: hexToRgbList(ray),
  };
}

/** Hard shadows, each a step further and darker than the one before, make letters look cut out of a block. */
export function extrudedShadow(color: string, steps: number, step: number): string {
  const side = hexColor.test(color) ? color : '#5a3a00';
  const em = (length: number) => `${length.toFixed(3)}em`;
  // The first layer is the side colour itself and none reaches half black: with two steps the
  // second is mixed with a quarter of black.
  const layers = Array.from({ length: steps }, (_, index) => {
    const distance = (index + 1) * step;
    const darker = mixColors(side, '#000000', (index * 0.5) / Math.max(1, steps));
    return `${em(0.6 * distance)} ${em(distance)} 0 ${darker}`;
  });
  // The blurred shadow lies just below the deepest layer; with no steps it is the only one left.
  const end = steps * step;
  return [...layers, `${em(0.6 * end)} ${em(end + 0.06)} 0.14em rgba(0, 0, 0, 0.55)`].join(', ');
}

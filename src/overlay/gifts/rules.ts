import type { ShownRule } from '@/core/model/data/overlayData';
import { hexColor, hexToRgb, type RgbChannels } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';

export interface CatalogGift {
  name: string;
  /** Empty when there is no picture. */
  image: string;
  /** The value of one; 0 when it isn't known. */
  coins: number;
}

// ---- Colours ----------------------------------------------------------------------------------------

const toHex = (channels: readonly number[]): string =>
  `#${channels.map(channel => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;

/** A colour taken apart: its hue in degrees, and its lowest and highest channel, which no turn of the hue changes. */
function takeApart([red, green, blue]: RgbChannels): { hue: number; low: number; high: number } {
  const low = Math.min(red, green, blue);
  const high = Math.max(red, green, blue);
  const range = high - low || 1;
  if (high === red) return { hue: (60 * (green - blue)) / range, low, high };
  if (high === green) return { hue: 120 + (60 * (blue - red)) / range, low, high };
  return { hue: 240 + (60 * (red - green)) / range, low, high };
}

const wrap = (degrees: number): number => ((degrees % 360) + 360) % 360;

export function rotateHue(color: string, degrees: number): string {
  if (!hexColor.test(color) || wrap(degrees) === 0) return color;
  const { hue, low, high } = takeApart(hexToRgb(color));
  if (low === high) return color;
  const channel = (at: number) => {
    const share = Math.abs(wrap(hue + degrees - at) / 60 - 3) - 1;
    return low + (high - low) * Math.min(1, Math.max(0, share));
  };
  return toHex([channel(0), channel(120), channel(240)]);
}

const sectors = 24;
const leastAlpha = 128;
/** Paler than this a colour looks grey as a glow. */
const leastRange = 40;
/** What a picture must have of one hue, in full-coloured pixels, before it counts as its colour. */
const leastWeight = 3;

/** The colour that a picture is remembered by, from the RGBA bytes of a small sample; null when all of it is grey. */
export function dominantColor(pixels: ArrayLike<number>): string | null {
  const sums = Array.from({ length: sectors }, () => ({ weight: 0, color: [0, 0, 0] }));
  for (let i = 0; i + 3 < pixels.length; i += 4) {
    const rgb: RgbChannels = [pixels[i]!, pixels[i + 1]!, pixels[i + 2]!];
    const { hue, low, high } = takeApart(rgb);
    if (pixels[i + 3]! < leastAlpha || high - low < leastRange) continue;
    const sum = sums[Math.floor((wrap(hue) / 360) * sectors) % sectors]!;
    const weight = (high - low) / 255;
    sum.weight += weight;
    sum.color = sum.color.map((total, channel) => total + weight * rgb[channel]!);
  }
  // Neighbours help, or a colour that lies between two sectors would lose to a smaller one within one.
  const support = sums.map(
    ({ weight }, at) =>
      weight + (sums[(at + 1) % sectors]!.weight + sums[(at + sectors - 1) % sectors]!.weight) / 2,
  );
  const { weight, color } = sums[support.indexOf(Math.max(...support))]!;
  return weight >= leastWeight ? toHex(color.map(total => total / weight)) : null;
}

// ---- What each gift does ----------------------------------------------------------------------------

export interface GiftActionItem {
  /** Of the automation. */
  id: string;
  /** The gift's name, or the least coins that set the automation off. */
  gift: string;
  image: string;
  coins: number;
  what: string;
}

/** What viewers can set off with gifts, the cheapest first. */
export function giftActionItems(
  automations: readonly ShownRule[],
  giftsByLowerName: ReadonlyMap<string, CatalogGift>,
): GiftActionItem[] {
  const items = automations.flatMap(({ id, enabled, trigger, value, name }): GiftActionItem[] => {
    const wanted = value.trim();
    if (!enabled || !wanted) return [];
    const what = name.trim() || translate('אקשן');
    if (trigger === 'gift_named') {
      const { image = '', coins = 0 } = giftsByLowerName.get(wanted.toLowerCase()) ?? {};
      return [{ id, gift: wanted, image, coins, what }];
    }
    if (trigger === 'gift_min')
      return [{ id, gift: translate('{0}+ מטבעות', wanted), image: '', coins: Number(wanted) || 0, what }];
    return [];
  });
  return items.sort((one, other) => one.coins - other.coins);
}

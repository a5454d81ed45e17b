import type { WheelConfig } from '@/core/model/data/appData';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import {
  fewestOptions,
  mostOptions,
  paddedSlices,
  plainSlice,
  type WheelExtras,
  type WheelSlice,
} from '../rules';

/** What the card edits: the wheel's part of the streamer's settings, and the rules that the game keeps. */
export type WheelForm = Omit<WheelConfig & WheelExtras, 'segments' | 'slices'> & { options: WheelOption[] };

/**
 * An option with its slice. They are stored apart, but edited and held as pairs: another page may save other options
 * in the meantime, and weights or payouts must never end up with a neighbour.
 */
export interface WheelOption {
  text: string;
  slice: WheelSlice;
}

/** In letters. */
export const longestOption = 40;
export const longestCommand = 20;

export function formOf({ segments, ...config }: WheelConfig, { slices, ...rules }: WheelExtras): WheelForm {
  const padded = paddedSlices(slices, segments.length);
  return { ...config, ...rules, options: segments.map((text, index) => ({ text, slice: padded[index]! })) };
}

/** The form as it is stored, in its two places. */
export function partsOf({ options, command, minCoins, ...rules }: WheelForm) {
  return {
    config: { segments: options.map(({ text }) => text), command, minCoins },
    extras: { ...rules, slices: options.map(({ slice }) => slice) },
  };
}

export const newOption = (text = ''): WheelOption => ({ text, slice: plainSlice });

export const hasText = ({ text }: WheelOption): boolean => text.trim() !== '';

/** Swaps an option with the one before or after it. */
export function moveOption(options: readonly WheelOption[], index: number, by: 1 | -1): WheelOption[] {
  const moved = [...options];
  [moved[index], moved[index + by]] = [moved[index + by]!, moved[index]!];
  return moved;
}

/** Several pasted lines take the place of an option, as one option each; a single one is an ordinary paste: null. */
export function pasteWheelLines(
  options: readonly WheelOption[],
  index: number,
  pasted: string,
): { options: WheelOption[]; isCut: boolean } | null {
  const lines = pasted
    .split(/\r?\n/)
    .map(line => line.trim())
    .filter(Boolean);
  if (lines.length < 2) return null;
  const added = lines.map(line => newOption(cutText(line, longestOption)));
  const all = [...options.slice(0, index), ...added, ...options.slice(index + 1)];
  return { options: all.slice(0, mostOptions), isCut: all.length > mostOptions };
}

/** Why the form can't be saved as it stands, or null. */
export function faultOf({ options, betOn, betMin, betMax }: WheelForm): string | null {
  if (options.filter(hasText).length < fewestOptions) return translate('בגלגל צריך לפחות 2 אפשרויות עם טקסט');
  if (betOn && betMin > betMax) return translate('ההימור הקטן גדול מההימור הגדול');
  return null;
}

/** The form as it is saved: without blank options, and without blanks around texts. */
export function tidyForm(form: WheelForm): WheelForm {
  const options = form.options.filter(hasText).map(option => ({ ...option, text: option.text.trim() }));
  return { ...form, options, command: form.command.trim() };
}

import type { WheelConfig } from '@/core/model/appData';
import { cutText } from '@/core/model/textDirection';
import { translate } from '@/core/model/translate';
import {
  fewestOptions,
  mostOptions,
  paddedSlices,
  plainSlice,
  type WheelExtras,
  type WheelSlice,
} from '../rules';

/**
 * What the card edits: the wheel's part of the streamer's settings, and the rules that the game keeps. Their fields
 * stand side by side, since a draft holds on to whole fields: what another page saves meanwhile stays in all others.
 */
export type WheelForm = WheelConfig & WheelExtras;

/** An option with its slice. They are stored apart, so every edit is made on the pairs and none can come undone. */
export interface WheelOption {
  text: string;
  slice: WheelSlice;
}

/** In letters. */
export const longestOption = 40;
export const longestCommand = 20;

export function optionsOf({ segments, slices }: Pick<WheelForm, 'segments' | 'slices'>): WheelOption[] {
  const padded = paddedSlices(slices, segments.length);
  return segments.map((text, index) => ({ text, slice: padded[index]! }));
}

/** The fields of the form that hold these options. */
export const fieldsOf = (options: readonly WheelOption[]): Pick<WheelForm, 'segments' | 'slices'> => ({
  segments: options.map(({ text }) => text),
  slices: options.map(({ slice }) => slice),
});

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
export function faultOf(form: WheelForm): string | null {
  const { betOn, betMin, betMax } = form;
  if (optionsOf(form).filter(hasText).length < fewestOptions)
    return translate('בגלגל צריך לפחות 2 אפשרויות עם טקסט');
  if (betOn && betMin > betMax) return translate('ההימור הקטן גדול מההימור הגדול');
  return null;
}

/** The form as it is saved: without blank options, and without blanks around texts. */
export function tidyForm(form: WheelForm): WheelForm {
  const options = optionsOf(form)
    .filter(hasText)
    .map(option => ({ ...option, text: option.text.trim() }));
  return { ...form, ...fieldsOf(options), command: form.command.trim() };
}

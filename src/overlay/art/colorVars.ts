import { hexToRgbList } from '@/core/model/text/format';

/** A widget's colour for its style sheet: whole, and as channels for `rgba()`. */
export const colorVars = (color: string): Record<'--x-color' | '--x-rgb', string> => ({
  '--x-color': color,
  '--x-rgb': hexToRgbList(color),
});

import type { WheelSlice } from '../rules';
import type { WheelThemeRow } from '../themes';

/** Every option's own colour, else that of the theme in its turn. */
export function sliceColors(
  count: number,
  slices: readonly WheelSlice[],
  { slices: palette }: Pick<WheelThemeRow, 'slices'>,
): string[] {
  const inTurn = (index: number) => palette[index % palette.length] ?? '#333';
  const colors = Array.from({ length: count }, (_, index) => slices[index]?.color || inTurn(index));
  // Where the wheel closes, two slices of one colour would look like a single large one.
  const last = count - 1;
  if (count >= 2 && !slices[last]?.color && colors[last] === colors[0]) colors[last] = inTurn(count);
  return colors;
}

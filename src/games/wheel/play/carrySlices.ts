import { plainSlice, type WheelSlice } from '../rules';

/**
 * The slices after the options have changed. Options and slices are saved one after the other, and viewers go on
 * spinning between the two: until the new slices arrive, every option keeps its own, wherever it has moved. One whose
 * text is new takes over from the option that has gone from its place, since most likely it was only reworded.
 */
export function carrySlices(
  slices: WheelSlice[],
  before: readonly string[],
  after: readonly string[],
): WheelSlice[] {
  const isSame = after.length === before.length && after.every((text, place) => text === before[place]);
  if (isSame || slices.length === 0) return slices;

  const left = before.map((text, place) => ({ text, place, slice: slices[place] ?? plainSlice }));
  const take = (fits: (option: (typeof left)[number]) => boolean): WheelSlice | undefined => {
    const found = left.findIndex(fits);
    return found < 0 ? undefined : left.splice(found, 1)[0]?.slice;
  };
  const kept = after.map(text => take(option => option.text === text));
  return kept.map((slice, place) => slice ?? take(option => option.place === place) ?? plainSlice);
}

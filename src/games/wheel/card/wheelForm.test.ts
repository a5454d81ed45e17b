/*
 * Checks the form's pure functions without rendering anything. formWith builds a form through
 * formOf, as the card does, and gives the options different weights; written then shows text and
 * weight side by side, so a slice that lands at the wrong option is noticed. The last test covers
 * the colours of the dots.
 */
import { expect, test } from 'vitest';
import { fewestOptions, mostOptions, plainSlice, wheelExtrasDefaults } from '../rules';
import { paletteColor } from './sliceColor';
import { faultOf, formOf, newOption, partsOf, pasteWheelLines, tidyForm, type WheelForm } from './wheelForm';

/** Options with their weights, which tell the slices apart. */
const formWith = (...options: [text: string, weight: number][]): WheelForm =>
  formOf(
    { segments: options.map(([text]) => text), command: ' !spin ', minCoins: 0 },
    { ...wheelExtrasDefaults, slices: options.map(([, weight]) => ({ ...plainSlice, weight })) },
  );
const written = (form: WheelForm) => form.options.map(({ text, slice }) => `${text} ${slice.weight}`);

test('a blank option goes when the form is saved, and its slice with it', () => {
  const form = tidyForm(formWith([' שיר ', 2], ['  ', 3], ['ריקוד', 4]));
  expect(written(form)).toEqual(['שיר 2', 'ריקוד 4']);
  const { config, extras } = partsOf(form);
  expect([config.command, config.segments.length, extras.slices.length]).toEqual(['!spin', 2, 2]);
});

test('several lines fill several options, as many as there is room for', () => {
  const options = formWith(['a', 2], ['b', 3]).options;
  const lines = Array.from({ length: 20 }, (_, index) => `line ${index}`);
  // Twenty lines replace the first option and 'b' stays behind them: 21 in all, of which the first
  // 16 are kept. So 'b' is lost along with the last four lines.
  const filled = pasteWheelLines(options, 0, lines.join('\r\n'))!;
  expect(filled.isCut).toBe(true);
  expect(filled.options.map(({ text }) => text)).toEqual(lines.slice(0, 16));

  // Blank lines don't count, which leaves two. Both are trimmed, the 50 letters are cut to 40, and
  // 'b' keeps its slice while the new options get plain ones.
  const middle = pasteWheelLines(options, 0, ` x \n\n${'é'.repeat(50)}\n`)!;
  expect(middle.isCut).toBe(false);
  expect(middle.options).toEqual([newOption('x'), newOption('é'.repeat(40)), options[1]]);
  expect(pasteWheelLines(options, 0, 'one line\n')).toBeNull();
});

test('what viewers could not play with is not saved', () => {
  const form = formWith(['a', 1], ['b', 1]);
  // The smallest bet is above the largest, which is a fault just while betting is on.
  const withBets = (betOn: boolean) => ({ ...form, betOn, betMin: 500, betMax: 100 });
  expect(faultOf(formWith(['a', 1], [' ', 1]))).toContain('אפשרויות');
  expect([faultOf(form), faultOf(withBets(false))]).toEqual([null, null]);
  expect(faultOf(withBets(true))).toContain('הימור');
});

test('no two neighbours of the wheel look like one slice', () => {
  for (let count = fewestOptions; count <= mostOptions; count++) {
    const colors = Array.from({ length: count }, (_, index) => paletteColor(index, index === count - 1));
    // Comparing by identity works because paletteColor returns the palette's own entries. The
    // modulo makes the first slice the neighbour of the last.
    const same = colors.filter((color, index) => color === colors[(index + 1) % count]);
    expect(same).toEqual([]);
  }
});

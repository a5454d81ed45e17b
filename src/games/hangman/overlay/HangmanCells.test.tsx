/*
 * Checks the slot size by rendering the cells to markup and reading the size back out of the
 * style. A style that does not match becomes NaN, which fails both kinds of expectation.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { HangmanCells } from './HangmanCells';

const slotOf = (words: string): number => {
  const cells = Array.from(words, letter => (letter === ' ' ? letter : null));
  const page = renderToStaticMarkup(<HangmanCells round={1} cells={cells} />);
  return Number(/--hgm-cell:calc\(var\(--u\) \* ([\d.]+)\)/.exec(page)?.[1]);
};

test('a long word stays in one row: on two it looks like two words', () => {
  expect(slotOf('גן חיות')).toBe(32);
  for (const word of ['טלוויזיה', 'ההתמודדויותיהם', 'Verantwortungsbewusstes Kind']) {
    // For 8 letters the row takes 9.4 slots, so the size drops from 32 to about 31.9.
    const longest = word.split(' ')[0]!.length;
    // With a gap of a fifth between two slots.
    expect(slotOf(word) * (longest + 0.2 * (longest - 1))).toBeLessThanOrEqual(300.01);
  }
});

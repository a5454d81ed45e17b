/*
 * Renders codes to static markup, paints their path into pixels and has jsQR read the text back,
 * so the encoder is checked by a reader that shares none of its code. Texts at each version's
 * limit, Hebrew and values without a code all go through the same component.
 */
import jsQR from 'jsqr';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { encodeQr } from './encodeQr';
import { QrCode } from './QrCode';

/** Reads the drawing as a phone would: the rectangles of its path, on white, a few pixels a module. */
function scan(markup: string): string | undefined {
  const [, viewBox = '', path = ''] = /viewBox="([^"]+)".* d="([^"]+)"/.exec(markup) ?? [];
  const [left = 0, , side = 0] = viewBox.split(' ').map(Number);
  const scale = 4;
  const width = side * scale;
  const pixels = new Uint8ClampedArray(4 * width * width).fill(255);
  for (const [, x, y, length] of path.matchAll(/M(\d+) (\d+)h(\d+)v1h-\3z/g)) {
    for (let row = 0; row < scale; row++) {
      // The margin is the same on both axes, so `left` serves x and y. Version 1 is 25 modules
      // with its margins, thus 100 pixels wide, and module (0, 0) starts at pixel 8 * 100 + 8 =
      // 808.
      const start = ((Number(y) - left) * scale + row) * width + (Number(x) - left) * scale;
      for (let pixel = start; pixel < start + Number(length) * scale; pixel++)
        pixels.fill(0, 4 * pixel, 4 * pixel + 3);
    }
  }
  return jsQR(pixels, width, width)?.data;
}

/** Long texts that look like links, not like one letter over and over. */
const textOf = (bytes: number): string =>
  `https://${Array.from({ length: bytes }, (_, i) => ((i * i * 31 + i * 7) % 36).toString(36)).join('')}`.slice(
    0,
    bytes,
  );

test('an independent reader reads every size', () => {
  // The most bytes that versions 1 to 10 hold. Version 1 has 128 bits: 14 bytes take 4 + 8 + 112 =
  // 124, while 15 would take 132 and move on to version 2.
  const fullest = [14, 26, 42, 62, 84, 106, 122, 152, 180, 213];
  for (const [index, bytes] of fullest.entries()) {
    for (const [text, version] of [
      [textOf(bytes), index + 1],
      [textOf(bytes + 1), index + 2],
    ] as const) {
      if (version > 10) continue;
      expect(encodeQr(text)?.size).toBe(4 * version + 17);
      expect(scan(renderToStaticMarkup(<QrCode value={text} size={46} />))).toBe(text);
    }
  }
});

test('Hebrew counts two bytes a letter', () => {
  const text = 'שלום 🎁';
  expect(scan(renderToStaticMarkup(<QrCode value={text} size={46} />))).toBe(text);
  // Seven letters are 14 bytes and still fit version 1; the eighth makes 16 and needs version 2.
  expect([encodeQr('שלוםםםם')?.size, encodeQr('שלוםםםםם')?.size]).toEqual([21, 25]);
});

test('nothing is drawn where nothing can be read', () => {
  for (const value of [textOf(214), '', null])
    expect(renderToStaticMarkup(<QrCode value={value} size={46} />)).toBe('');
});

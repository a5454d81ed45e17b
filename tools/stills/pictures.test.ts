/*
 * Checks the picture reader and the pixel count against a small picture that is drawn by formula,
 * encoded by `pngjs` and handed over as base64.
 */
import { PNG } from 'pngjs';
import { expect, test } from 'vitest';
import { changedPixels, decode } from './pictures.mjs';

const [width, height] = [9, 7];
/**
 * The values stay within a byte, with red at most 8 * 29 + 6 * 3 = 250 and blue at least 255 - 6 *
 * 31 = 69, so they come back as they were computed.
 */
const colorAt = (x: number, y: number) => [x * 29 + y * 3, (x * y * 37) % 256, 255 - y * 31, 255];
const drawn = new PNG({ width, height });
for (let y = 0; y < height; y++)
  for (let x = 0; x < width; x++) drawn.data.set(colorAt(x, y), 4 * (y * width + x));

test.each([2, 6] as const)(
  'pictures are read however their lines are written, with colour type %i',
  colorType => {
    // PNG's five line filters: none, sub, up, average and Paeth.
    for (const filterType of [0, 1, 2, 3, 4]) {
      const picture = decode(PNG.sync.write(drawn, { colorType, filterType }).toString('base64'));
      for (let y = 0; y < height; y++)
        for (let x = 0; x < width; x++) {
          const at = picture.startOf(x, y);
          expect([...picture.data.subarray(at, at + 3)]).toEqual(colorAt(x, y).slice(0, 3));
        }
    }
  },
);

test('a pixel of another colour is counted in its place alone', () => {
  const other = PNG.sync.read(PNG.sync.write(drawn));
  other.data[4 * (3 * width + 5) + 1]! ^= 128;
  const [before, after] = [drawn, other].map(each => decode(PNG.sync.write(each).toString('base64')));
  expect(changedPixels(before, after, { left: 0, top: 0, width, height })).toBe(1);
  // Columns 0 to 4 end just before the changed pixel at x = 5.
  expect(changedPixels(before, after, { left: 0, top: 0, width: 5, height })).toBe(0);
});

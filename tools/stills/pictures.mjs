import { PNG } from 'pngjs';

export const decode = picture => PNG.sync.read(Buffer.from(picture, 'base64'));

/**
 * The browser itself doesn't smooth an edge in quite the same way each time: a pixel differs now and then, where another
 * digit changes six and more.
 */
const sameColor = 50;

const isOther = (one, other, at) =>
  Math.abs(one[at] - other[at]) > sameColor ||
  Math.abs(one[at + 1] - other[at + 1]) > sameColor ||
  Math.abs(one[at + 2] - other[at + 2]) > sameColor;

/** How many pixels differ in the place that something has in both pictures. */
export function changedPixels(before, after, { left, top, width, height }) {
  if (before.width !== after.width || before.height !== after.height) return width * height;
  let count = 0;
  const bottom = Math.min(top + height, before.height);
  const right = Math.min(left + width, before.width);
  for (let y = top; y < bottom; y++)
    for (let x = left; x < right; x++)
      if (isOther(before.data, after.data, 4 * (y * before.width + x))) count += 1;
  return count;
}

/** In pixels. Letters are smoothed in other ways by each browser, which a square of this size evens out. */
const square = 6;
const sameShade = 40;

/** Which part of a place, from 0 to 1, has other colours in another browser's picture, where it may lie elsewhere. */
export function otherPart(one, other, place, otherPlace) {
  const columns = Math.floor(Math.min(place.width, otherPlace.width) / square);
  const rows = Math.floor(Math.min(place.height, otherPlace.height) / square);
  let count = 0;
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const shade = shadeOf(one, place, column, row);
      const otherShade = shadeOf(other, otherPlace, column, row);
      if (shade.some((value, channel) => Math.abs(value - otherShade[channel]) > sameShade)) count += 1;
    }
  return count / (columns * rows);
}

/** Its mean red, green and blue. */
function shadeOf({ data, width }, { left, top }, column, row) {
  let red = 0;
  let green = 0;
  let blue = 0;
  for (let y = 0; y < square; y++) {
    const start = 4 * ((top + row * square + y) * width + left + column * square);
    for (let at = start; at < start + 4 * square; at += 4) {
      red += data[at];
      green += data[at + 1];
      blue += data[at + 2];
    }
  }
  return [red / square ** 2, green / square ** 2, blue / square ** 2];
}

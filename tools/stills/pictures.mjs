import { PNG } from 'pngjs';

export const decode = picture => PNG.sync.read(Buffer.from(picture, 'base64'));

const channels = [0, 1, 2];

/**
 * The browser itself doesn't smooth an edge in quite the same way each time: a pixel differs now and then, where another
 * digit changes six and more.
 */
const sameColor = 50;

/** How many pixels differ in the place that something has in both pictures. */
export function changedPixels(before, after, { left, top, width, height }) {
  if (before.width !== after.width || before.height !== after.height) return width * height;
  let count = 0;
  for (let y = top; y < Math.min(top + height, before.height); y++) {
    for (let x = left; x < Math.min(left + width, before.width); x++) {
      const at = 4 * (y * before.width + x);
      if (
        channels.some(channel => Math.abs(before.data[at + channel] - after.data[at + channel]) > sameColor)
      )
        count += 1;
    }
  }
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
      const shades = [shadeOf(one, place, column, row), shadeOf(other, otherPlace, column, row)];
      if (channels.some(channel => Math.abs(shades[0][channel] - shades[1][channel]) > sameShade)) count += 1;
    }
  return count / (columns * rows);
}

function shadeOf({ data, width }, { left, top }, column, row) {
  const shade = [0, 0, 0];
  for (let y = 0; y < square; y++)
    for (let x = 0; x < square; x++) {
      const at = 4 * ((top + row * square + y) * width + left + column * square + x);
      for (const channel of channels) shade[channel] += data[at + channel] / square ** 2;
    }
  return shade;
}

import { inflateSync } from 'node:zlib';

/**
 * Unpacks a browser's picture: a PNG of eight bits a colour, as Chromium writes it. `pngjs` takes more than a second for
 * each of these large ones, most of it to move bytes, so the lines stay where they are: `startOf` finds a pixel.
 */
export function decode(picture) {
  const file = Buffer.from(picture, 'base64');
  const [width, height] = [file.readUInt32BE(16), file.readUInt32BE(20)];
  const channels = { 2: 3, 6: 4 }[file[25]];
  if (file[24] !== 8 || !channels || file[28]) throw new Error('The browser took a picture of another kind.');
  const parts = [];
  for (let at = 8; at < file.length; at += file.readUInt32BE(at) + 12)
    if (file.toString('latin1', at + 4, at + 8) === 'IDAT')
      parts.push(file.subarray(at + 8, at + 8 + file.readUInt32BE(at)));
  const length = width * channels;
  const data = inflateSync(Buffer.concat(parts), { chunkSize: (length + 1) * height + 1 });
  for (let y = 0; y < height; y++) unfilter(data, y * (length + 1) + 1, length, channels);
  return { width, height, data, startOf: (x, y) => y * (length + 1) + 1 + x * channels, channels };
}

/** Each byte is written as its difference from what those before and above it let expect. */
function unfilter(lines, start, length, channels) {
  const filter = lines[start - 1];
  const up = length + 1;
  const end = start + length;
  const second = start + channels;
  const isFirst = start === 1;
  if (filter === 1 || (filter === 4 && isFirst))
    for (let at = second; at < end; at++) lines[at] += lines[at - channels];
  else if (filter === 2 && !isFirst) for (let at = start; at < end; at++) lines[at] += lines[at - up];
  else if (filter === 3)
    for (let at = start; at < end; at++)
      lines[at] += ((at < second ? 0 : lines[at - channels]) + (isFirst ? 0 : lines[at - up])) >> 1;
  else if (filter === 4) {
    for (let at = start; at < second; at++) lines[at] += lines[at - up];
    for (let at = second; at < end; at++)
      lines[at] += nearest(lines[at - channels], lines[at - up], lines[at - up - channels]);
  }
}

/** Of the three the one that is nearest to where they lead together. */
function nearest(left, above, corner) {
  const fromLeft = Math.abs(above - corner);
  const fromAbove = Math.abs(left - corner);
  const fromCorner = Math.abs(left + above - 2 * corner);
  if (fromLeft <= fromAbove && fromLeft <= fromCorner) return left;
  return fromAbove <= fromCorner ? above : corner;
}

/**
 * The browser itself doesn't smooth an edge in quite the same way each time: a pixel differs now and then, where another
 * digit changes six and more.
 */
const sameColor = 50;

function isOther(one, other, x, y) {
  const at = one.startOf(x, y);
  const otherAt = other.startOf(x, y);
  for (let color = 0; color < 3; color++)
    if (Math.abs(one.data[at + color] - other.data[otherAt + color]) > sameColor) return true;
  return false;
}

/** How many pixels differ in the place that something has in both pictures. */
export function changedPixels(before, after, { left, top, width, height }) {
  if (before.width !== after.width || before.height !== after.height) return width * height;
  let count = 0;
  const bottom = Math.min(top + height, before.height);
  const right = Math.min(left + width, before.width);
  for (let y = top; y < bottom; y++)
    for (let x = left; x < right; x++) if (isOther(before, after, x, y)) count += 1;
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
function shadeOf({ data, startOf, channels }, { left, top }, column, row) {
  let red = 0;
  let green = 0;
  let blue = 0;
  for (let y = 0; y < square; y++) {
    const start = startOf(left + column * square, top + row * square + y);
    for (let at = start; at < start + channels * square; at += channels) {
      red += data[at];
      green += data[at + 1];
      blue += data[at + 2];
    }
  }
  return [red / square ** 2, green / square ** 2, blue / square ** 2];
}

import { graphemesOf } from '@/core/model/text/textDirection';

/** What a letter takes of its height, on average. */
const letterWidth = 0.58;
const lineHeight = 1.12;
const step = 0.5;

interface Room {
  width: number;
  height: number;
  /** Sizes of the letters, in frame units like all others. */
  least: number;
  most: number;
}

/** How large a cell's text may be so that all of it can be read, with no word broken. */
export function cellTextSize(text: string, { width, height, least, most }: Room): number {
  const words = text.split(/\s+/).map(word => graphemesOf(word).length);
  for (let size = most; size > least; size -= step) {
    const inLine = width / (size * letterWidth);
    if (Math.max(...words) <= inLine && linesOf(words, inLine) * size * lineHeight <= height) return size;
  }
  return least;
}

function linesOf(words: readonly number[], inLine: number): number {
  let lines = 1;
  let used = 0;
  for (const length of words) {
    const next = used === 0 ? length : used + 1 + length;
    if (next > inLine && used > 0) lines += 1;
    used = next > inLine ? length : next;
  }
  return lines;
}

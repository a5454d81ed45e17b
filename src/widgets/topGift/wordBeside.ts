import { fittingText } from '@/overlay/text/beginning';
import { lineWidth } from '@/overlay/text/lineWidth';

/**
 * As `text.css` has them, in letters of the figure: how wide the coin between the two is, and how large the word's are.
 * Beside a small figure they are larger, but there all words have room.
 */
const coinWidth = 1.35;
const wordSize = 0.72;
/** For the word the figure gets smaller down to here. */
const leastShare = 0.85;
const leastLetters = 7;

/** The word after a figure, which ends early rather than make the figure small. `room` is counted in the figure's size. */
export function wordBeside(figure: string, word: string, fontFamily: string, room: number): string {
  const letters = { fontFamily, fontWeight: 800 };
  const left = (room / leastShare - coinWidth - lineWidth(figure, letters)) / wordSize;
  return fittingText(word, some => lineWidth(some, letters) <= left, leastLetters);
}

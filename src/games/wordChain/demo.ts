/*
 * Makes a sample round out of the elapsed time alone: words from a fixed list join the chain one
 * by one, and when the list runs out the round turns to the starving phase.
 */
import { caseFor, displayWord } from '@/core/model/games/words/letters';
import type { WordChainState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';
import { folded, sampleBase, samplePlayer } from '@/overlay/words/sampleRound';
import type { WordDemo } from '@/overlay/words/useWordRound';

const wordMs = 1300;

/** A long chain that gains three words, and then has few left for its letter. */
export const wordChainDemo: WordDemo<WordChainState> = (lang, elapsed, base) => {
  const words = byLang(lang, 'אגם מים מלך כלב בית תות', 'apple eagle egg goat tiger rain').split(' ');
  // Three words at first, one more per 1300 ms: 5 at 2600 ms, and 6, the whole list, from 3900 ms
  // on.
  const count = Math.min(words.length, 3 + Math.floor(elapsed / wordMs));
  const shown = words.slice(0, count).map(word => folded(word, lang));
  const isStarving = count === words.length;
  // The count runs from 23 to 26, well above the links listed, and stays below the best of 31.
  return {
    ...sampleBase('wordChain', lang, base, count),
    phase: isStarving ? 'starving' : 'playing',
    count: 20 + count,
    best: 31,
    next: caseFor(shown.at(-1)!.at(-1)!, lang),
    links: shown
      .map((word, place) => ({
        word: displayWord(word, lang),
        by: samplePlayer(lang, place),
        at: base + place * wordMs,
      }))
      .reverse(),
    options: isStarving ? 4 : 40,
  };
};

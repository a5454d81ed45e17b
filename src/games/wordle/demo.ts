/*
 * Plays a sample round for the overlay, computed afresh from the time elapsed, so it keeps no
 * state between calls. The marks come from the same `wordleMarks` as in a real round.
 */
import { displayWord, wordleMarks } from '@/core/model/games/words/letters';
import type { WordleState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';
import { folded, sampleBase, samplePlayer } from '@/overlay/words/sampleRound';
import type { WordDemo } from '@/overlay/words/useWordRound';

/**
 * Offsets from `base`, one for each guess below; a guess without its own time would get no valid
 * `at`.
 */
const guessedAt = [600, 2200, 3800];

/** Three guesses, each nearer to the answer. */
export const wordleDemo: WordDemo<WordleState> = (lang, elapsed, base) => {
  const answer = folded(byLang(lang, 'גלידה', 'crane'), lang);
  const guesses = byLang(lang, 'מנורה גבינה גלידה', 'react crate crane').split(' ');
  // At 2500, two of the three times have passed, so two rows show and the round is still being
  // played.
  const shown = guessedAt.filter(time => time <= elapsed).length;
  const rows = guesses.slice(0, shown).map((guess, place) => {
    const word = folded(guess, lang);
    return {
      word: displayWord(word, lang),
      marks: wordleMarks(answer, word),
      by: samplePlayer(lang, place),
      at: base + guessedAt[place]!,
    };
  });
  const isSolved = shown === guesses.length;
  return {
    ...sampleBase('wordle', lang, base, shown),
    phase: isSolved ? 'solved' : 'playing',
    length: 5,
    rows,
    maxRows: 6,
    hints: [],
    ...(isSolved && { answer: displayWord(answer, lang), winner: samplePlayer(lang, 2) }),
  };
};

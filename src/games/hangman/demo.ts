/*
 * Works out a sample hangman round from the elapsed time alone. Nothing is kept between calls: the
 * time gives the guessed letters, and the cells, misses, last find and winner all follow from
 * those.
 */
import { caseFor, displayLetters, displayWord, letters } from '@/core/model/games/words/letters';
import type { HangmanState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';
import { folded, sampleBase, samplePlayer } from '@/overlay/words/sampleRound';
import type { WordDemo } from '@/overlay/words/useWordRound';

const letterMs = 650;

/** One letter after another, two of them wrong. */
export const hangmanDemo: WordDemo<HangmanState> = (lang, elapsed, base) => {
  const answer = folded(byLang(lang, 'גן חיות', 'theme park'), lang);
  // Wrong on purpose are the second and fifth letters in Hebrew, and `z` and `s` in English.
  const order = letters(byLang(lang, 'יקנתרחגו', 'ezatsrpmkh'));
  // At 2000 ms three letters are out, as 2000 / 650 is 3.07. Past the end `slice` returns the
  // whole order, so the round stays solved.
  const guessed = order.slice(0, Math.floor(elapsed / letterMs));
  const count = guessed.length;
  // Sets `found` only if it was right; after a miss the field is left out.
  const last = guessed.at(-1);
  const shown = displayLetters(answer, lang);
  const isSolved = letters(answer).every(letter => letter === ' ' || guessed.includes(letter));
  return {
    ...sampleBase('hangman', lang, base, count),
    phase: isSolved ? 'solved' : 'playing',
    cells: letters(answer).map((letter, place) =>
      letter === ' ' || guessed.includes(letter) ? shown[place]! : null,
    ),
    misses: guessed.flatMap((letter, place) =>
      answer.includes(letter) ? [] : [{ text: caseFor(letter, lang), by: samplePlayer(lang, place + 1) }],
    ),
    lives: 6,
    category: byLang(lang, 'מקומות', 'Places'),
    ...(last &&
      answer.includes(last) && {
        found: { letter: caseFor(last, lang), by: samplePlayer(lang, count), at: base + count * letterMs },
      }),
    ...(isSolved && { answer: displayWord(answer, lang), winner: samplePlayer(lang, 3) }),
  };
};

/*
 * Plays a sample round as a pure function of the elapsed time, so the overlay can be shown without
 * a host. The round runs open, then with a hint, then solved, and stays solved. Every time stamp
 * is counted from `base`.
 */
import { letters } from '@/core/model/games/words/letters';
import type { ScrambleState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';
import { folded, sampleBase, samplePlayer } from '@/overlay/words/sampleRound';
import type { WordDemo } from '@/overlay/words/useWordRound';

const solvedMs = 5200;
/**
 * Must lie before `solvedMs`, or the hint would never be seen during play.
 */
const hintMs = 2600;

/** A word that is found after a hint. */
export const scrambleDemo: WordDemo<ScrambleState> = (lang, elapsed, base) => {
  const isSolved = elapsed >= solvedMs;
  // Folded letters, so that the answer's tiles are the same characters as the jumbled ones and
  // each tile can find its place.
  const answer = folded(byLang(lang, 'דולפין', 'planet'), lang);
  return {
    ...sampleBase('scramble', lang, base, isSolved ? 2 : 1, { seconds: 30 }),
    phase: isSolved ? 'solved' : 'playing',
    tiles: letters(byLang(lang, 'פודניל', 'natpel')),
    category: byLang(lang, 'חיות', 'Space'),
    endsAt: isSolved ? 0 : base + 30_000,
    tries: Math.min(14, Math.floor(elapsed / 400)),
    hints: elapsed >= hintMs ? { first: byLang(lang, 'ד', 'P') } : {},
    ...(isSolved && {
      answer: byLang(lang, 'דולפין', 'PLANET'),
      answerTiles: letters(answer),
      winner: samplePlayer(lang, 1),
      solveMs: solvedMs,
      endedAt: base + solvedMs,
    }),
  };
};

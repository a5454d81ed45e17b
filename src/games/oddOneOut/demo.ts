/*
 * Makes a sample round out of the elapsed time: voting for six seconds, with one picture taken out
 * after three, and then the answer. It keeps no state between calls.
 */
import type { OddOneOutState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';
import { sampleBase, samplePlayer } from '@/overlay/words/sampleRound';
import type { WordDemo } from '@/overlay/words/useWordRound';

/**
 * Has to agree with the `seconds: 6` given to sampleBase.
 */
const revealedMs = 6000;
const hintMs = 3000;

// untranslated: each in both languages of the word games
const tiles = [
  ['🍎', 'תפוח', 'Apple'],
  ['🍌', 'בננה', 'Banana'],
  ['🥕', 'גזר', 'Carrot'],
  ['🍇', 'ענבים', 'Grapes'],
] as const;

/** A vote in which most see what doesn't belong. */
export const oddOneOutDemo: WordDemo<OddOneOutState> = (lang, elapsed, base) => {
  // After 3000 ms 25 votes are shown and place 3 is out. The count stops at 48, which is also the
  // sum of the revealed counts, 6 + 4 + 31 + 7.
  const isRevealed = elapsed >= revealedMs;
  return {
    ...sampleBase('oddOneOut', lang, base, isRevealed ? 2 : 1, { seconds: 6 }),
    phase: isRevealed ? 'revealed' : 'voting',
    puzzle: 12,
    tiles: tiles.map(([emoji, he, en]) => ({ emoji, caption: byLang(lang, he, en) })),
    endsAt: isRevealed ? 0 : base + revealedMs,
    voters: Math.min(48, Math.floor(elapsed / 120)),
    out: elapsed >= hintMs ? [3] : [],
    ...(isRevealed && {
      odd: 2,
      counts: [6, 4, 31, 7],
      subject: byLang(lang, 'פירות', 'Fruit'),
      oddSubject: byLang(lang, 'ירקות', 'Vegetables'),
      right: 31,
      firstRight: samplePlayer(lang, 2),
    }),
  };
};

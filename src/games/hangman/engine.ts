/*
 * Gives `wordEngine` the rules of hangman. `deal` makes a round, `judge` and `hint` answer with a
 * changed copy of it, and `show` turns it into the state for the screen. Guesses are normalized
 * before they are compared, and letters get their display form again for `found` and in `show`. A
 * round is over once `ended` or `winner` is set, and until then `show` leaves the answer out.
 */
import { pickOne } from '@/core/model/games/chance';
import { refuse } from '@/core/model/games/gameEngine';
import {
  caseFor,
  displayLetters,
  displayWord,
  letters,
  normalizePhrase,
  type WordLang,
} from '@/core/model/games/words/letters';
import { drawTopicWord, type TopicWord } from '@/core/model/games/words/topicWords';
import { isUnfit } from '@/core/model/games/words/vocabulary';
import { wordEngine } from '@/core/model/games/words/wordEngine';
import { type HangmanRules, wordGameDefaults } from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { HangmanState, WordUser } from '@/core/model/games/words/wordStates';
import { isTestViewer } from '@/core/model/viewers/testViewer';

interface HangmanRound extends TopicWord {
  lang: WordLang;
  /** Folded. */
  open: readonly string[];
  misses: readonly { guess: string; by: WordUser }[];
  /**
   * Never counted down: what is left is this minus the misses, so taking out a miss gives the life
   * back.
   */
  lives: number;
  hintsLeft: number;
  found?: HangmanState['found'];
  ended: boolean;
  winner?: WordUser;
}

const mostLetters = 40;
/** How often a viewer may try to solve the whole phrase in a round. */
const mostAttempts = 3;

const newRound = ({ answer, category }: TopicWord, { lang, lives, hints }: HangmanRules): HangmanRound => ({
  answer,
  category,
  lang,
  open: [],
  misses: [],
  lives,
  hintsLeft: hints,
  ended: false,
});

const joined = (phrase: string): string => phrase.replaceAll(' ', '');
/**
 * Each letter once: `aab` hides two. An empty list means that the phrase is complete.
 */
const hiddenLetters = ({ answer, open }: HangmanRound): string[] =>
  [...new Set(letters(joined(answer)))].filter(letter => !open.includes(letter));

/** One letter guesses a letter, more of them the whole phrase; each mistake takes a life from everybody. */
export default wordEngine<'hangman', HangmanRound>({
  kind: 'hangman',
  defaults: wordGameDefaults.hangman,
  schema: wordRulesSchemas.hangman,

  deal(rules, own, turn, dealt) {
    if (!own)
      return newRound(
        drawTopicWord(rules, () => true, dealt, turn),
        rules,
      );
    const answer = normalizePhrase(own, rules.lang);
    if (!answer) return refuse('not-a-word');
    // The lower limit ignores spaces, the upper one counts them.
    return joined(answer).length > 1 && answer.length <= mostLetters
      ? newRound({ answer, category: '' }, rules)
      : refuse('wrong-length');
  },
  // Only the answer and its category carry over; letters, misses and hints start afresh.
  again: (round, rules) => newRound(round, rules),
  wordOf: round => round.answer,
  isLive: ({ ended, winner }) => !ended && !winner,

  // The order of the checks matters: repeats are turned away before they can cost a life, and a
  // right guess is settled before the limit on attempts.
  judge(round, { text }, user, { now }) {
    const { answer, lang, open, misses, lives } = round;
    const guess = normalizePhrase(text, lang);
    if (!guess) return 'not-a-guess';
    const isLetter = letters(guess).length === 1;
    // What can't be the answer is talk, and costs nobody a life.
    if (!isLetter && joined(guess).length !== joined(answer).length) return 'not-a-guess';
    // Spaces are ignored, so a wrong phrase isn't charged again for being spaced differently.
    if (open.includes(guess) || misses.some(miss => joined(miss.guess) === joined(guess)))
      return 'already-guessed';

    // Stands before the limit, so a viewer whose attempts are used up can still solve the phrase.
    if (joined(guess) === joined(answer))
      return { round: { ...round, open: letters(joined(answer)), winner: user }, scored: [user] };
    // `open` holds letters and not places, so one guess opens the letter wherever it occurs.
    if (isLetter && answer.includes(guess)) {
      const found = { letter: caseFor(guess, lang), by: user, at: now };
      const next = { ...round, open: [...open, guess], found };
      return hiddenLetters(next).length > 0
        ? { round: next }
        : { round: { ...next, winner: user }, scored: [user] };
    }
    // Counts this viewer's wrong phrases only; single letters have no such limit.
    const attempts = misses.filter(miss => miss.by.id === user.id && letters(miss.guess).length > 1).length;
    if (!isLetter && attempts >= mostAttempts) return 'too-many-attempts';
    // A miss is shown on screen, so an unfit text has to stop here; it costs no life.
    if (isUnfit(guess)) return 'not-a-guess';
    const missed = [...misses, { guess, by: user }];
    // With 6 lives, the sixth miss ends the round.
    return { round: { ...round, misses: missed, ended: missed.length >= lives } };
  },

  hint(round, turn) {
    const hidden = hiddenLetters(round);
    // With fewer than two letters hidden a hint would finish the phrase, and the last letter is
    // left to a viewer.
    if (round.hintsLeft === 0 || hidden.length < 2) return null;
    const letter = pickOne(hidden, turn)!;
    return {
      ...round,
      open: [...round.open, letter],
      hintsLeft: round.hintsLeft - 1,
      found: { letter: caseFor(letter, round.lang), at: turn.now, hint: true },
    };
  },
  // No winner is set, so `show` reports the round as failed and reveals the answer.
  end: round => ({ round: { ...round, ended: true } }),
  // A letter that was found stays open.
  withoutTests(round) {
    const { found, ...rest } = round;
    const misses = round.misses.filter(({ by }) => !isTestViewer(by));
    // `rest` lacks `found`, which takes the test viewer's name off the screen. If nothing was a
    // test's, the same round comes back.
    if (found?.by && isTestViewer(found.by)) return { ...rest, misses };
    return misses.length < round.misses.length ? { ...round, misses } : round;
  },

  show(round, { rules }) {
    // Before the first round the lives come from the rules.
    if (!round) return { phase: 'idle', cells: [], misses: [], lives: rules.lives, category: '' };
    const { answer, lang, open, misses, lives, category, found, ended, winner } = round;
    const isOver = ended || winner !== undefined;
    const shown = displayLetters(answer, lang);
    return {
      phase: winner ? 'solved' : ended ? 'failed' : 'playing',
      cells: letters(answer).map((letter, place) =>
        letter === ' ' || open.includes(letter) ? shown[place]! : null,
      ),
      misses: misses.map(({ guess, by }) => ({
        text: letters(guess).length === 1 ? caseFor(guess, lang) : displayWord(guess, lang),
        by,
      })),
      lives,
      category,
      ...(found && { found }),
      ...(isOver && { answer: shown.join('') }),
      ...(winner && { winner }),
    };
  },
});

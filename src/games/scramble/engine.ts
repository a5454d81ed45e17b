/*
 * Holds the rules of the scramble game for the shared word engine, which calls them with the round
 * and the current turn. `deal` makes a round from a drawn or a given word, `judge` and `hint`
 * return changed copies of it, and `show` turns it into the state that viewers get. The answer is
 * kept in normalized form throughout, because guesses and tiles are compared with it letter by
 * letter.
 */
import { shuffled } from '@/core/model/games/chance';
import { refuse, type Turn } from '@/core/model/games/gameEngine';
import { displayLetters, letters, normalizeWord, type WordLang } from '@/core/model/games/words/letters';
import { drawTopicWord, type TopicWord } from '@/core/model/games/words/topicWords';
import { wordEngine } from '@/core/model/games/words/wordEngine';
import { type ScrambleRules, wordGameDefaults } from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { WordUser } from '@/core/model/games/words/wordStates';

interface ScrambleRound extends TopicWord {
  lang: WordLang;
  tiles: readonly string[];
  startedAt: number;
  /** 0 for a round without a clock. */
  endsAt: number;
  /**
   * Guesses of the right length, the winning one included.
   */
  tries: number;
  hints: number;
  /**
   * Taken from the rules when the round is dealt.
   */
  mostHints: number;
  /** 0 while it is played. */
  endedAt: number;
  /**
   * Set only when somebody solved it; an ended round without a winner counts as timed out.
   */
  winner?: WordUser;
}

const mostLetters = 14;
/**
 * One letter repeated has a single order. `jumble` relies on this check having passed.
 */
const canBeJumbled = (word: string): boolean => new Set(letters(word)).size > 1;

/** Never the word itself: another order is found within a few draws, or by exchanging two letters. */
function jumble(word: string, turn: Turn): string[] {
  const right = letters(word);
  for (let draw = 0; draw < 20; draw++) {
    const tiles = shuffled(right, turn);
    // Compares with the word itself, so the word must already be in the form that `letters` gives.
    if (tiles.join('') !== word) return tiles;
  }
  // Reached after 20 draws that all gave the word. Exchanges the first letter with the first one
  // that differs: "aab" becomes "baa". With equal letters nothing would be found, and the first
  // tile would be undefined.
  const other = right.findIndex(letter => letter !== right[0]);
  return right.map((letter, place) => (place === 0 ? right[other]! : place === other ? right[0]! : letter));
}

/**
 * Also serves as `again`: the same word gets fresh tiles, a new clock and no tries or hints. With
 * 30 seconds the round ends 30,000 ms after `turn.now`; with 0 it has no end.
 */
const newRound = (
  { answer, category }: TopicWord,
  { lang, seconds, hints }: ScrambleRules,
  turn: Turn,
): ScrambleRound => ({
  answer,
  category,
  lang,
  tiles: jumble(answer, turn),
  startedAt: turn.now,
  endsAt: seconds > 0 ? turn.now + 1000 * seconds : 0,
  tries: 0,
  hints: 0,
  mostHints: hints,
  endedAt: 0,
});

/** The letters of a word out of order: the first who writes the word wins. */
export default wordEngine<'scramble', ScrambleRound>({
  kind: 'scramble',
  defaults: wordGameDefaults.scramble,
  schema: wordRulesSchemas.scramble,

  deal(rules, own, turn, dealt) {
    if (!own) {
      // Drawn words have 3 to 14 characters and no space. A word of the streamer's own may be
      // shorter, as long as it can be jumbled.
      const fits = (word: string) => !word.includes(' ') && word.length > 2 && word.length <= mostLetters;
      return newRound(
        drawTopicWord(rules, word => fits(word) && canBeJumbled(word), dealt, turn),
        rules,
        turn,
      );
    }
    // Normalized before the checks, so that length and letters are judged on what the guesses will
    // be compared with.
    const answer = normalizeWord(own, rules.lang);
    if (!answer) return refuse('not-a-word');
    if (answer.length > mostLetters) return refuse('wrong-length');
    return canBeJumbled(answer) ? newRound({ answer, category: '' }, rules, turn) : refuse('no-jumble');
  },
  again: newRound,
  wordOf: round => round.answer,
  isLive: round => round.endedAt === 0,
  endsAt: round => round.endsAt,

  // A plain string is a reason why the text is no try, and the round stays as it was. So chatter
  // of another length than the answer doesn't raise the count.
  judge(round, { text }, user, { now }) {
    const word = normalizeWord(text, round.lang);
    if (!word) return 'not-a-word';
    if (word.length !== round.answer.length) return 'wrong-length';
    const tried = { ...round, tries: round.tries + 1 };
    return word === round.answer
      ? { round: { ...tried, endedAt: now, winner: user }, scored: [user] }
      : { round: tried };
  },

  /** The first letter, then the last one, unless only one order would be left. */
  hint(round) {
    const { answer, hints, mostHints } = round;
    // What would still be hidden after the hint that is asked for. For "book" the first leaves
    // "ook", which has several orders; the second would leave "oo", so it is denied with null.
    const hidden = hints === 0 ? answer.slice(1) : answer.slice(1, -1);
    return hints < Math.min(mostHints, 2) && canBeJumbled(hidden) ? { ...round, hints: hints + 1 } : null;
  },
  // Sets no winner, which is how `show` knows that nobody solved it.
  end: (round, { now }) => ({ round: { ...round, endedAt: now } }),

  // The answer is added only once the round has ended, so the state gives nothing away during
  // play. `winner` is looked at before `endedAt`, since a solved round has both.
  show(round) {
    if (!round) return { phase: 'idle', tiles: [], category: '', endsAt: 0, tries: 0, hints: {} };
    const { answer, lang, tiles, category, endsAt, tries, hints, startedAt, endedAt, winner } = round;
    // Letters as they are written, for the hints and the answer; `answerTiles` keep the plain
    // forms so that they match `tiles`.
    const shown = displayLetters(answer, lang);
    return {
      phase: winner ? 'solved' : endedAt ? 'timeout' : 'playing',
      tiles: [...tiles],
      category,
      endsAt: endedAt ? 0 : endsAt,
      tries,
      hints: { ...(hints > 0 && { first: shown[0]! }), ...(hints > 1 && { last: shown.at(-1)! }) },
      ...(endedAt > 0 && { answer: shown.join(''), answerTiles: letters(answer), endedAt }),
      ...(winner && { winner, solveMs: endedAt - startedAt }),
    };
  },
});

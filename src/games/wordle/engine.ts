/*
 * Holds the rules of a round in which the whole chat shares one five-letter word and one set of
 * rows. `wordEngine` calls these functions: `deal` or `again` makes a round, `judge`, `hint` and
 * `end` answer with a changed copy, and `show` turns it into what the overlay gets. Rounds are
 * never altered in place. Words are compared in their normalized form, while rows keep the form
 * for display.
 */
import { pickOne } from '@/core/model/games/chance';
import { refuse } from '@/core/model/games/gameEngine';
import {
  caseFor,
  displayLetters,
  displayWord,
  letters,
  normalizeWord,
  type WordLang,
  wordleMarks,
} from '@/core/model/games/words/letters';
import { isUnfit, vocabulary } from '@/core/model/games/words/vocabulary';
import { pickFresh, wordEngine } from '@/core/model/games/words/wordEngine';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { WordleRowRecord, WordUser } from '@/core/model/games/words/wordStates';
import { isTestViewer } from '@/core/model/viewers/testViewer';

const wordLength = 5;

/**
 * A round is live while it has neither `ended` nor a `winner`. Language, rows and strictness are
 * copied from the rules at the deal, so the round doesn't depend on later changes to them.
 */
interface WordleRound {
  lang: WordLang;
  answer: string;
  rows: readonly WordleRowRecord[];
  maxRows: number;
  strict: boolean;
  /** Places that hints have given away. */
  given: readonly number[];
  ended: boolean;
  winner?: WordUser;
}

const newRound = (
  answer: string,
  { lang, rows, strict }: Pick<WordleRound, 'lang' | 'strict'> & { rows: number },
) => ({
  lang,
  answer,
  rows: [],
  maxRows: rows,
  strict,
  given: [],
  ended: false,
});

/** Everybody guesses one word of five letters; each guess takes a row from all. */
export default wordEngine<'wordle', WordleRound>({
  kind: 'wordle',
  defaults: wordGameDefaults.wordle,
  schema: wordRulesSchemas.wordle,

  deal(rules, own, turn, dealt) {
    if (!own)
      return newRound(pickFresh(vocabulary[rules.lang].answers(rules.difficulty), dealt, turn)!, rules);
    // The streamer's word is normalized first, so its length is counted in the same letters as
    // that of a guess.
    const answer = normalizeWord(own, rules.lang);
    if (!answer) return refuse('not-a-word');
    return letters(answer).length === wordLength ? newRound(answer, rules) : refuse('wrong-length');
  },
  again: (round, rules) => newRound(round.answer, rules),
  wordOf: round => round.answer,
  isLive: ({ ended, winner }) => !ended && !winner,

  // A string is the reason for refusing the guess and leaves the round as it was; an object
  // carries the next round.
  judge(round, { text }, user, { now }) {
    const { lang, answer, rows, maxRows, strict } = round;
    const word = normalizeWord(text, lang);
    if (!word) return 'not-a-word';
    if (letters(word).length !== wordLength) return 'wrong-length';
    // The answer itself skips this check, or a streamer's own word that isn't in the vocabulary
    // could never be solved. Without `strict`, only words that `isUnfit` rejects are turned away.
    if (word !== answer && (strict ? !vocabulary[lang].isWord(word) : isUnfit(word))) return 'not-in-list';
    const shown = displayWord(word, lang);
    // Rows hold words for display, so the guess is compared in that form too.
    if (rows.some(row => row.word === shown)) return 'already-guessed';
    const tried = [...rows, { word: shown, marks: wordleMarks(answer, word), by: user, at: now }];
    if (word === answer) return { round: { ...round, rows: tried, winner: user }, scored: [user] };
    // With 6 rows, the sixth wrong guess makes `tried` 6 long and ends the round without a winner.
    // A right guess in the last row has already returned above as a win.
    return { round: { ...round, rows: tried, ended: tried.length >= maxRows } };
  },

  hint(round, turn) {
    const known = new Set(round.given);
    // Letters that a guess has put in place are known as well, so a hint isn't wasted on them.
    for (const { marks } of round.rows)
      for (const [place, mark] of letters(marks).entries()) if (mark === 'g') known.add(place);
    // For CRANE with place 0 given and a green mark at place 2, this leaves places 1, 3 and 4 to
    // pick from.
    const hidden = letters(round.answer).flatMap((_letter, place) => (known.has(place) ? [] : [place]));
    // The last letter would be the answer.
    return hidden.length < 2 ? null : { ...round, given: [...round.given, pickOne(hidden, turn)!] };
  },
  end: round => ({ round: { ...round, ended: true } }),
  withoutTests(round) {
    // The word that solved it is the result.
    if (round.winner && isTestViewer(round.winner)) return round;
    const rows = round.rows.filter(({ by }) => !isTestViewer(by));
    // The same object comes back when no row was dropped.
    return rows.length < round.rows.length ? { ...round, rows } : round;
  },

  show(round, { rules }) {
    if (!round) return { phase: 'idle', length: wordLength, rows: [], maxRows: rules.rows, hints: [] };
    const { lang, answer, rows, maxRows, given, ended, winner } = round;
    // The answer goes out only once the round is over; until then the overlay gets just the
    // letters at the places given as hints.
    const shown = displayLetters(answer, lang);
    return {
      phase: winner ? 'solved' : ended ? 'failed' : 'playing',
      length: wordLength,
      rows: [...rows],
      maxRows,
      hints: given.map(index => ({ index, letter: caseFor(shown[index]!, lang) })),
      ...((winner || ended) && { answer: shown.join('') }),
      ...(winner && { winner }),
    };
  },
});

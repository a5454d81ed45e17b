import { pickOne } from '@/core/model/games/chance';
import { refuse, type Turn } from '@/core/model/games/gameEngine';
import {
  alphabets,
  caseFor,
  displayWord,
  letters,
  normalizeWord,
  type WordLang,
} from '@/core/model/games/words/letters';
import { vocabulary } from '@/core/model/games/words/vocabulary';
import { pickFresh, wordEngine } from '@/core/model/games/words/wordEngine';
import { type WordChainRules, wordGameDefaults } from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { ChainLink } from '@/core/model/games/words/wordStates';
import { isTestViewer } from '@/core/model/viewers/testViewer';

interface ChainRound {
  lang: WordLang;
  minLen: number;
  rescue: boolean;
  opening: string;
  /** Folded, the oldest first. */
  words: readonly string[];
  /** What the board can show of them, the newest first. */
  links: readonly ChainLink[];
  next: string;
  /** Words that are left for the next letter. */
  options: number;
  rescuedAt: number;
  hint: string;
  ended: boolean;
}

/** The board lists eight of them behind the newest. */
const shownLinks = 9;
/** So few words left make the board worry. */
const fewOptions = 5;

type Used = Pick<ChainRound, 'lang' | 'minLen' | 'words'>;

const lastLetter = (word: string): string => letters(word).at(-1)!;

const wordsLeft = ({ lang, minLen, words }: Used, letter: string): string[] => {
  const used = new Set(words);
  return [...vocabulary[lang].startingWith(letter)].filter(word => word.length >= minLen && !used.has(word));
};

/** A letter that a stuck chain can go on from. */
function rescueLetter(used: Used, turn: Turn): string | undefined {
  return pickOne(
    letters(alphabets[used.lang]).filter(letter => wordsLeft(used, letter).length > fewOptions),
    turn,
  );
}

/** The chain with one more word, and where it goes on. */
function lengthen(round: ChainRound, word: string, link: ChainLink, turn: Turn): ChainRound {
  const words = [...round.words, word];
  const used = { ...round, words };
  const next = lastLetter(word);
  const options = wordsLeft(used, next).length;
  const grown = { ...used, links: [link, ...round.links].slice(0, shownLinks), next, options, hint: '' };
  if (options > 0) return grown;
  const other = round.rescue ? rescueLetter(used, turn) : undefined;
  return other
    ? { ...grown, next: other, options: wordsLeft(used, other).length, rescuedAt: turn.now }
    : { ...grown, ended: true };
}

function newRound(opening: string, { lang, minLen, rescue }: WordChainRules, turn: Turn): ChainRound {
  const empty: ChainRound = {
    lang,
    minLen,
    rescue,
    opening,
    words: [],
    links: [],
    next: '',
    options: 0,
    rescuedAt: 0,
    hint: '',
    ended: false,
  };
  return lengthen(empty, opening, { word: displayWord(opening, lang), at: turn.now }, turn);
}

/** Everybody adds to one chain: a word begins with the letter that the last one ended with. */
export default wordEngine<'wordChain', ChainRound>({
  kind: 'wordChain',
  defaults: wordGameDefaults.wordChain,
  schema: wordRulesSchemas.wordChain,

  deal(rules, own, turn, dealt) {
    const wanted = normalizeWord(own || rules.start, rules.lang);
    if (own && !wanted) return refuse('not-a-word');
    // A stored opening in the other language gives way to one of the list.
    const opening = wanted ?? pickFresh(vocabulary[rules.lang].answers(rules.difficulty), dealt, turn)!;
    return newRound(opening, rules, turn);
  },
  again: (round, rules, turn) => newRound(round.opening, rules, turn),
  wordOf: round => round.opening,
  isLive: round => !round.ended,
  lengthOf: round => round.words.length,

  judge(round, { text }, user, turn) {
    const { lang, minLen, next, words, rescue } = round;
    const word = normalizeWord(text, lang);
    if (!word) return 'not-a-word';
    if (word[0] !== next) return 'wrong-letter';
    if (word.length < minLen) return 'too-short';
    if (words.includes(word)) return 'already-used';
    if (!vocabulary[lang].startingWith(next).has(word)) return 'not-in-list';
    const grown = lengthen(round, word, { word: displayWord(word, lang), by: user, at: turn.now }, turn);
    // A word that stops the chain is taken only when every other one would stop it, too.
    if (!rescue && grown.ended && wordsLeft(round, next).some(other => leadsOn(round, other)))
      return 'dead-end';
    return { round: grown, scored: [user] };
  },

  hint(round, turn) {
    const { lang, next, hint } = round;
    if (hint) return null;
    const left = wordsLeft(round, next).filter(word => word.length > 2);
    const long = left.filter(word => word.length > 3);
    const known = vocabulary[lang].wellKnown(next).filter(word => long.includes(word));
    const word = pickOne([known, long, left].find(words => words.length > 0) ?? [], turn);
    if (!word) return null;
    // The first letter stands on the board already, and the chat finds the rest.
    const shown = Math.min(3, Math.max(2, Math.floor(word.length / 2)));
    return { ...round, hint: `${caseFor(word.slice(0, shown), lang)}…` };
  },
  end: round => ({ round: { ...round, hint: '', ended: true } }),
  // The word stays: the chain has gone on from it.
  withoutTests(round) {
    const isTest = ({ by }: ChainLink) => by !== undefined && isTestViewer(by);
    if (!round.links.some(isTest)) return round;
    const links = round.links.map(link => (isTest(link) ? { word: link.word, at: link.at } : link));
    return { ...round, links };
  },

  show(round, { best }) {
    if (!round) return { phase: 'idle', count: 0, best, next: '', links: [], options: 0 };
    const { lang, words, links, next, options, rescuedAt, hint, ended } = round;
    return {
      phase: ended ? 'complete' : options <= fewOptions ? 'starving' : 'playing',
      count: words.length,
      best,
      next: caseFor(next, lang),
      links: [...links],
      options,
      ...(rescuedAt > 0 && { rescuedAt }),
      ...(hint && { hint }),
    };
  },
});

const leadsOn = ({ lang, minLen, words }: Used, word: string): boolean =>
  wordsLeft({ lang, minLen, words: [...words, word] }, lastLetter(word)).length > 0;

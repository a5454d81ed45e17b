/*
 * Gives wordEngine the rules of odd-one-out: how a board is dealt, a chat message judged, a hint
 * given, and a round ended and shown. Votes sit in a map by viewer id, and a message goes from
 * judge to the map only through the `write` that judge returns. While voting is open, show reveals
 * just the number of votes; the split and the answer come with the revealed phase.
 */
import { plainSigns } from '@/core/model/chat/typedText';
import { pickOne } from '@/core/model/games/chance';
import { refuse, type Turn } from '@/core/model/games/gameEngine';
import { normalizePhrase, type WordLang } from '@/core/model/games/words/letters';
import { drawBoard, type PictureBoard } from '@/core/model/games/words/pictureBoards';
import { wordEngine } from '@/core/model/games/words/wordEngine';
import { type OddOneOutRules, wordGameDefaults } from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { WordUser } from '@/core/model/games/words/wordStates';
import { isTestViewer } from '@/core/model/viewers/testViewer';

interface OddRound extends PictureBoard {
  lang: WordLang;
  /**
   * In milliseconds, on the same clock as the turn's `now`.
   */
  endsAt: number;
  /** By the viewers' ids, the first vote first. */
  votes: Map<string, { user: WordUser; pick: number }>;
  /** Grows with the votes, which are written in place. */
  voters: number;
  /**
   * Places that hints took out, counted from 0.
   */
  out: readonly number[];
  ended: boolean;
}

/** Two pictures stay, or the hint would be the answer. */
const mostOut = 2;

const newRound = (board: PictureBoard, { lang, seconds }: OddOneOutRules, { now }: Turn): OddRound => ({
  ...board,
  lang,
  endsAt: now + 1000 * seconds,
  votes: new Map(),
  voters: 0,
  out: [],
  ended: false,
});

/** The place of the picture that a message names, by its number or its caption; -1 for none. */
function pickIn({ tiles, lang }: OddRound, text: string): number {
  // Up to three other signs may stand on either side: "4!" gives place 3, while "5" and "14" match
  // nothing.
  const number = /^\D{0,3}([1-4])\D{0,3}$/.exec(plainSigns(text).trim())?.[1];
  // A letter anywhere turns the message into words, so "no 2" is compared with the captions
  // instead of counting as a number.
  if (number && !/\p{L}/u.test(text)) return Number(number) - 1;
  // Text of which nothing is left gives -1 at once and is not compared with the captions.
  const said = normalizePhrase(text, lang);
  return said ? tiles.findIndex(({ caption }) => normalizePhrase(caption, lang) === said) : -1;
}

/** Four pictures, three of one kind: everybody votes once for the one that doesn't belong. */
export default wordEngine<'oddOneOut', OddRound>({
  kind: 'oddOneOut',
  defaults: wordGameDefaults.oddOneOut,
  schema: wordRulesSchemas.oddOneOut,

  deal: (rules, own, turn, dealt) =>
    own ? refuse('no-custom') : newRound(drawBoard(rules.lang, rules.difficulty, dealt, turn), rules, turn),
  again: newRound,
  wordOf: round => round.subject,
  isLive: round => !round.ended,
  endsAt: round => round.endsAt,

  judge(round, { text }, user) {
    const pick = pickIn(round, text);
    if (pick < 0) return 'not-a-pick';
    // Comes before the check of removed pictures, so a viewer who has voted hears that first,
    // whatever is chosen now.
    if (round.votes.has(user.id)) return 'already-voted';
    if (round.out.includes(pick)) return 'tile-out';
    return {
      round: { ...round, voters: round.voters + 1 },
      // The copied round shares this map with the old one, so the vote must not be written while
      // judging. A vote that the cooldown turns down then leaves no trace and can be given again.
      write: () => round.votes.set(user.id, { user, pick }),
    };
  },

  hint(round, turn) {
    // With the odd one at 2 and place 0 already out, this leaves 1 and 3.
    const wrong = round.tiles.flatMap((_tile, place) =>
      place === round.odd || round.out.includes(place) ? [] : [place],
    );
    // At most one picture is out when another is drawn, so at least two wrong ones are left to
    // choose from.
    return round.out.length >= mostOut ? null : { ...round, out: [...round.out, pickOne(wrong, turn)!] };
  },

  end(round) {
    // Test votes are dropped as soon as one real vote exists. If there are none but test votes,
    // they stay, so that a trial still shows a result.
    const real = withoutTests(round);
    const counted = real.votes.size > 0 ? real : round;
    return { round: { ...counted, ended: true }, scored: rightVoters(counted) };
  },
  withoutTests,

  show(round, { count }) {
    if (!round) return { phase: 'idle', puzzle: 0, tiles: [], endsAt: 0, voters: 0, out: [] };
    const { tiles, endsAt, votes, voters, out, odd, subject, oddSubject, ended } = round;
    if (!ended) return { phase: 'voting', puzzle: count, tiles, endsAt, voters, out: [...out] };
    const right = rightVoters(round);
    // Votes for a picture that a hint took out later are still counted.
    const counts = tiles.map(
      (_tile, place) => [...votes.values()].filter(({ pick }) => pick === place).length,
    );
    return {
      phase: 'revealed',
      puzzle: count,
      tiles,
      endsAt: 0,
      voters,
      out: [...out],
      odd,
      counts,
      subject,
      oddSubject,
      right: right.length,
      ...(right[0] && { firstRight: right[0] }),
    };
  },
});

/**
 * A Map keeps the order of insertion, so the first entry is whoever was right first.
 */
const rightVoters = ({ votes, odd }: OddRound): WordUser[] =>
  [...votes.values()].filter(({ pick }) => pick === odd).map(({ user }) => user);

function withoutTests(round: OddRound): OddRound {
  // `voters` is set anew along with the map, since the two must agree. Without test votes the same
  // object comes back.
  const votes = new Map([...round.votes].filter(([id]) => !isTestViewer({ id })));
  return votes.size < round.votes.size ? { ...round, votes, voters: votes.size } : round;
}

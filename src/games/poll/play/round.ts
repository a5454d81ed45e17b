import { guessOf, plainGuessOf } from '@/core/model/chat/chatRules';
import { withoutGroups } from '@/core/model/chat/typedText';
import { isTrial, type Turn } from '@/core/model/games/gameEngine';
import type { GameGift } from '@/core/model/games/gameEvent';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { shareOut } from '@/core/model/games/sums';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { type PollOption, type PollSetup, type PollState, pollWinner } from '../rules';

export interface PollRound
  extends Pick<PollState, 'id' | 'startedAt' | 'endsAt' | 'endedAt' | 'winner' | 'topWinners' | 'recent'> {
  status: Exclude<PollState['status'], 'idle'>;
  setup: PollSetup;
  /** Of each option: its votes, or the points bet on it, and how many viewers are behind them. */
  votes: readonly number[];
  voters: readonly number[];
  /** By the viewers' ids. */
  ballots: Map<string, Ballot>;
}

/** What a viewer has said, or bet, and sent. */
interface Ballot {
  viewer: GameViewer;
  /** -1 while there are only gifts. */
  option: number;
  /** What the vote weighs, or the points of the bet. */
  amount: number;
  /** The options that gifts have voted for. */
  gifts: readonly number[];
  /** Of each option: what these votes weigh. */
  given?: readonly number[];
}

const mostRecent = 6;
const mostWinners = 5;

export function newRound(setup: PollSetup, turn: Turn): PollRound {
  const none = setup.options.map(() => 0);
  return {
    id: turn.nextId(),
    status: 'open',
    setup,
    votes: none,
    voters: none,
    ballots: new Map(),
    startedAt: turn.now,
    endsAt: setup.seconds > 0 ? turn.now + 1000 * setup.seconds : 0,
    endedAt: 0,
    winner: -1,
    topWinners: [],
    recent: [],
  };
}

export const isUnderWay = (round: PollRound | null): round is PollRound =>
  round?.status === 'open' || round?.status === 'locked';

/** Without a word of its own an option is voted for by its number alone. */
export const keywordOf = ({ keyword }: PollOption, place: number): string => keyword || String(place + 1);

/** What viewers write, as it is compared. */
export const keywordsOf = (options: readonly PollOption[]): string[] =>
  options.map((option, place) => guessOf(keywordOf(option, place)));

/** The option that a word or a number stands for; -1 for none. An option's own word comes before the place of another. */
function optionCalled(text: string, options: readonly PollOption[]): number {
  const keywords = keywordsOf(options);
  // A word can have an emoji of its own, or one that the viewer has put behind it.
  const [written, said] = [guessOf(text), plainGuessOf(text)];
  const place = keywords.indexOf(keywords.includes(written) ? written : said);
  if (written && place >= 0) return place;
  return /^\d$/.test(said) && Number(said) <= options.length ? Number(said) - 1 : -1;
}

export function hearVote(round: PollRound, viewer: GameViewer, text: string, turn: Turn): PollRound {
  const { options, mode, weight } = round.setup;
  if (mode === 'predict') {
    const said = plainGuessOf(text).replace(/\S+$/, withoutGroups);
    const [, choice = '', points = ''] = /^(.+?)\s+(\d{1,8})$/.exec(said) ?? [];
    return bet(round, viewer, optionCalled(choice, options), Number(points), turn);
  }
  const option = optionCalled(text, options);
  if (option < 0 || round.ballots.get(viewer.id)?.option === option) return round;
  const weighs = weight === 'points' && !isTrial(turn, viewer);
  const amount = weighs ? Math.max(1, Math.floor(turn.points.balance(viewer))) : 1;
  return withBallot(round, { viewer, option, amount }, { option, amount }, turn);
}

/** The first bet settles the side; later ones add to it. */
function bet(round: PollRound, viewer: GameViewer, option: number, points: number, turn: Turn): PollRound {
  const { minBet, maxBet } = round.setup;
  const before = round.ballots.get(viewer.id);
  if (option < 0 || (before && before.option !== option) || points < minBet) return round;
  const amount = (before?.amount ?? 0) + points;
  if ((maxBet > 0 && amount > maxBet) || !turn.points.take(viewer, points)) return round;
  return withBallot(round, { viewer, option, amount }, { option, amount: points }, turn);
}

/** Every gift counts, also from somebody who has voted. */
export function hearGift(round: PollRound, viewer: GameViewer, gift: GameGift, turn: Turn): PollRound {
  const { options, mode, giftVotes, giftWeight } = round.setup;
  if (mode !== 'vote' || !giftVotes) return round;
  const name = normalizeGiftName(gift.gift);
  const option = options.findIndex(each => each.gift && normalizeGiftName(each.gift) === name);
  const amount = gift.count * (giftWeight === 'coins' ? gift.coins : 1);
  if (option < 0 || amount <= 0) return round;
  const { gifts = [], given = [] } = round.ballots.get(viewer.id) ?? {};
  const change = {
    viewer,
    gifts: gifts.includes(option) ? gifts : [...gifts, option],
    given: options.map((_, place) => (given[place] ?? 0) + (place === option ? amount : 0)),
  };
  const next = withBallot(round, change, { option, amount }, turn);
  return { ...next, votes: next.votes.map((votes, place) => votes + (place === option ? amount : 0)) };
}

/** Counts anew what a viewer has said; `told` is what the pages hear of it. */
function withBallot(
  round: PollRound,
  change: Partial<Ballot> & Pick<Ballot, 'viewer'>,
  told: { option: number; amount: number },
  { now }: Turn,
): PollRound {
  const before = round.ballots.get(change.viewer.id) ?? { option: -1, amount: 0, gifts: [] };
  const after: Ballot = { ...before, ...change };
  return {
    ...round,
    votes: round.votes.map((votes, place) => votes + said(after, place) - said(before, place)),
    voters: round.voters.map((voters, place) => voters + stands(after, place) - stands(before, place)),
    ballots: round.ballots.set(change.viewer.id, after),
    recent: [{ user: change.viewer, ...told, at: now }, ...round.recent].slice(0, mostRecent),
  };
}

const stands = ({ option, gifts }: Omit<Ballot, 'viewer'>, place: number): number =>
  Number(option === place || gifts.includes(place));
const said = ({ option, amount }: Omit<Ballot, 'viewer'>, place: number): number =>
  option === place ? amount : 0;

/** The same without what the test viewer has said, and has given before the stream. */
export function withoutTests(round: PollRound, turn: Turn): PollRound {
  const tests = [...round.ballots.values()].filter(({ viewer }) => isTestViewer(viewer));
  if (tests.length === 0) return round;
  for (const { viewer } of tests) turn.points.refund(viewer);
  const votes = round.votes.map((sum, place) =>
    tests.reduce((left, ballot) => left - said(ballot, place) - (ballot.given?.[place] ?? 0), sum),
  );
  const isDecided = round.status === 'resolved' && round.setup.mode === 'vote';
  return {
    ...round,
    votes,
    winner: isDecided ? pollWinner(votes) : round.winner,
    voters: round.voters.map((voters, place) =>
      tests.reduce((left, ballot) => left - stands(ballot, place), voters),
    ),
    ballots: new Map([...round.ballots].filter(([id]) => !isTestViewer({ id }))),
    recent: round.recent.filter(({ user }) => !isTestViewer(user)),
    topWinners: round.topWinners.filter(({ user }) => !isTestViewer(user)),
  };
}

/** On air the viewers decide, as soon as one of them has taken part. */
const asDecided = (round: PollRound, turn: Turn): PollRound =>
  turn.onAir && [...round.ballots.keys()].some(id => !isTestViewer({ id }))
    ? withoutTests(round, turn)
    : round;

/** No more votes: a poll has its result, a prediction waits for what happens. */
export function close(open: PollRound, turn: Turn): PollRound {
  const round = asDecided(open, turn);
  if (round.setup.mode === 'predict') return { ...round, status: 'locked' };
  return { ...round, status: 'resolved', winner: pollWinner(round.votes), endedAt: turn.now };
}

/** Those who were right share the whole pot by what they have bet. Was nobody right, all get back what they bet. */
export function resolve(closed: PollRound, winner: number, turn: Turn): PollRound {
  const round = asDecided(closed, turn);
  const right = [...round.ballots.values()].filter(({ option }) => option === winner);
  const pot = round.votes.reduce((sum, points) => sum + points, 0);
  const parts = shareOut(
    pot,
    right.map(({ amount }) => amount),
  );
  const winners = right.map(({ viewer }, place) => ({ user: viewer, won: parts[place]! }));
  for (const { user, won } of winners) turn.points.pay(user, won);
  if (winners.length > 0) turn.points.keepRest();
  else turn.points.refundAll();
  const topWinners = winners.sort((one, other) => other.won - one.won).slice(0, mostWinners);
  return { ...round, status: 'resolved', winner, topWinners, endedAt: turn.now };
}

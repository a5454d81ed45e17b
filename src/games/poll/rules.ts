import type { GameViewer } from '@/core/model/games/gameViewer';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What the poll's parts agree on: the host that plays it, the card on the games page, and the overlay. */

export interface PollOption {
  label: string;
  /** What viewers write to vote for it, besides its number. */
  keyword: string;
  color: string;
  /** The gift that votes for it; empty for none. */
  gift: string;
  giftImage: string;
}

export interface PollSetup {
  question: string;
  options: PollOption[];
  /** `predict`: viewers bet points on what will happen, and the winners share the pot. */
  mode: 'vote' | 'predict';
  /** 0 until the streamer closes it. */
  seconds: number;
  /** Viewers see the stream late: votes count so many seconds longer. */
  lateSec: number;
  /** `points`: a vote weighs as much as the viewer has points. */
  weight: 'one' | 'points';
  giftVotes: boolean;
  /** Whether a gift is one vote, or one for each coin. */
  giftWeight: 'count' | 'coins';
  minBet: number;
  /** 0 for no limit. */
  maxBet: number;
}

/** A prediction in which the most that may be bet is less than the least. */
export const nobodyCanBet = ({ mode, minBet, maxBet }: PollSetup): boolean =>
  mode === 'predict' && maxBet > 0 && maxBet < minBet;

/** The colours of the options, by their places. */
export const pollColors = ['#5b8cff', '#ff3d6e', '#2ee6a0', '#ffc233', '#b26bff', '#ff8a3d'] as const;

export const pollDefaults = translatedOnce((): PollSetup => {
  const option = (place: 0 | 1, label: string): PollOption => ({
    label,
    keyword: String(place + 1),
    color: pollColors[place],
    gift: '',
    giftImage: '',
  });
  return {
    question: translate('מה נשחק עכשיו?'),
    options: [option(0, translate('עוד סיבוב')), option(1, translate('משחק חדש'))],
    mode: 'vote',
    seconds: 60,
    lateSec: 3,
    weight: 'one',
    giftVotes: false,
    giftWeight: 'count',
    minBet: 10,
    maxBet: 0,
  };
});

export const fewestOptions = 2;
export const mostOptions = 6;

/** A further option, for this place counted from 0. */
export const blankPollOption = (place: number): PollOption => ({
  label: '',
  keyword: String(place + 1),
  color: pollColors[place % pollColors.length] ?? '#5b8cff',
  gift: '',
  giftImage: '',
});

export interface PollOptionState extends PollOption {
  /** In a prediction the points bet on it. */
  votes: number;
  voters: number;
}

export interface PollState {
  /** Another number is another round. */
  id: number;
  /** `locked`: nobody can bet any more, and the streamer has yet to say what happened. */
  status: 'idle' | 'open' | 'locked' | 'resolved' | 'cancelled';
  mode: PollSetup['mode'];
  question: string;
  options: PollOptionState[];
  /** Of all options. */
  total: number;
  voters: number;
  startedAt: number;
  /** 0 without a clock. */
  endsAt: number;
  lateMs: number;
  /** 0 while it runs. */
  endedAt: number;
  /** The place of the winning option, or -1. */
  winner: number;
  pot: number;
  /** What points are called. */
  currency: string;
  /** Who won most comes first. */
  topWinners: { user: GameViewer; won: number }[];
  /** The latest votes. */
  recent: { user: GameViewer; option: number; amount: number; at: number }[];
  giftVotes: boolean;
  minBet: number;
  maxBet: number;
  setup: PollSetup;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    poll?: PollState | null;
  }
}

/** The place of the option with the most votes; -1 when several have as many, or nobody has voted. */
export function pollWinner(counts: readonly number[]): number {
  const most = Math.max(0, ...counts);
  const first = counts.indexOf(most);
  return most > 0 && first === counts.lastIndexOf(most) ? first : -1;
}

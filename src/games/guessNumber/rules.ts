import type { GameViewer } from '@/core/model/games/gameViewer';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What the guessing game's parts agree on: the host that plays it, the card on the games page, and the overlay. */

export interface GuessSetup {
  /** `chat`: viewers write numbers. `gift`: they send gifts towards a count. */
  mode: 'chat' | 'gift';
  min: number;
  max: number;
  /** 0 lets the host draw the number. */
  target: number;
  /** Whether viewers are told that the number is higher or lower. */
  hints: boolean;
  /** How many guesses each viewer has; 0 for no limit. */
  perViewer: number;
  /** How long a viewer waits between two guesses. */
  cooldownSec: number;
  followersOnly: boolean;
  /** The gift that counts; empty for any. */
  gift: string;
  giftImage: string;
  giftTarget: number;
  /** `exact`: who goes past the count is out. `atLeast`: the first to reach it wins. */
  win: 'exact' | 'atLeast';
  /** 0 for no limit. */
  seconds: number;
  /** Points for the winner. */
  reward: number;
}

export const guessDefaults: GuessSetup = {
  mode: 'chat',
  min: 1,
  max: 100,
  target: 0,
  hints: true,
  perViewer: 0,
  cooldownSec: 2,
  followersOnly: false,
  gift: '',
  giftImage: '',
  giftTarget: 10,
  win: 'exact',
  seconds: 0,
  reward: 0,
};

export interface GuessEntry {
  user: GameViewer;
  value: number;
  /** What the number is, seen from this guess. */
  hint: 'lower' | 'higher' | 'hit';
  at: number;
}

export interface GuessLeader {
  user: GameViewer;
  /** Gifts sent. */
  count: number;
  /** Went past an exact target. */
  bust: boolean;
}

export interface GuessState {
  /** Another number is another round. */
  id: number;
  /** `ended`: over without a winner. */
  status: 'idle' | 'running' | 'won' | 'ended';
  mode: GuessSetup['mode'];
  min: number;
  max: number;
  /** How many digits the secret number has. */
  digits: number;
  /** What the hints have left of the range. */
  low: number;
  high: number;
  /** How many guesses or gifts have counted. */
  guesses: number;
  last: GuessEntry | null;
  /** Newest first. */
  recent: GuessEntry[];
  /** How close the last guess came: 0 for far, 1 for the number itself. */
  heat: number;
  hints: boolean;
  winner: { user: GameViewer; value: number } | null;
  /** The secret number; 0 until the round is over. */
  target: number;
  startedAt: number;
  /** When the time is up; 0 for no limit. Once the round is over, when that was. */
  endsAt: number;
  gift: string;
  giftImage: string;
  giftTarget: number;
  win: GuessSetup['win'];
  /** Best first. */
  leaders: GuessLeader[];
  setup: GuessSetup;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    guessNumber?: GuessState | null;
  }
}

const heatSteps = [0.2, 0.4, 0.6, 0.8, 1];

/** From 0, ice cold, to 5, the number itself. */
export const heatLevel = (heat: number): number => heatSteps.filter(step => heat >= step).length;

/** By level. */
export const heatWords = translatedOnce((): readonly string[] => [
  translate('קפוא'),
  translate('קר'),
  translate('פושר'),
  translate('חם'),
  translate('רותח'),
  translate('בול!'),
]);

export const isOver = ({ status }: Pick<GuessState, 'status'>): boolean =>
  status === 'won' || status === 'ended';

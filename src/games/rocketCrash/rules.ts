import { shownCommand } from '@/core/model/chat/shownCommand';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { timesPoints } from '@/core/model/games/sums';

/** What the rocket's parts agree on: the host that flies it, the card on the games page, and the overlay. */

export interface RocketSetup {
  /** Boards the rocket; a bet and a multiplier to jump at may follow. */
  join: string;
  jump: string;
  /** `free`: the bets only count in the table of the rounds. */
  stakes: 'free' | 'points';
  /** Of whoever names no amount, and of everybody while nothing is at stake. */
  defaultBet: number;
  minBet: number;
  /** 0 for no limit. */
  maxBet: number;
  /** How long viewers may board. */
  bettingSec: number;
  speed: 'slow' | 'normal' | 'fast';
  /** How early the rocket tends to explode. */
  risk: 'low' | 'normal' | 'wild';
  /** The highest multiplier that a round can reach. */
  maxMult: number;
  /** The least gift that gives a parachute; 0 when gifts do nothing. */
  parachuteCoins: number;
  /** By how much viewers see the stream late: jumps are judged by what they saw. */
  delaySec: number;
  /** The pause between rounds; 0 for one round at each start. */
  autoNextSec: number;
  followersOnly: boolean;
}

export const rocketDefaults: RocketSetup = {
  // untranslated: viewers write it in the chat
  join: '!טוס',
  // untranslated: viewers write it in the chat
  jump: '!קפוץ',
  stakes: 'free',
  defaultBet: 100,
  minBet: 10,
  maxBet: 0,
  bettingSec: 20,
  speed: 'normal',
  risk: 'normal',
  maxMult: 50,
  parachuteCoins: 1,
  delaySec: 3,
  autoNextSec: 10,
  followersOnly: false,
};

/** The commands as viewers and the streamer read them. */
export const shownCommands = ({ join, jump }: Pick<RocketSetup, 'join' | 'jump'>) => ({
  join: shownCommand(join, rocketDefaults.join, '!fly'),
  jump: shownCommand(jump, rocketDefaults.jump, '!jump'),
});

export interface RocketRider {
  user: GameViewer;
  bet: number;
  /** The multiplier at which the rider jumps without a word; 0 for none. */
  auto: number;
  /** The multiplier of the jump; 0 while aboard. */
  jumped: number;
  payout: number;
  /** The bet comes back if the rocket explodes. */
  parachute: boolean;
  /** Went down with the rocket. */
  crashed: boolean;
  /** When the rider boarded; in `jumps`, when the rider jumped. */
  at: number;
}

export interface RocketLeader {
  user: GameViewer;
  /** Over all rounds; below 0 for a loss. */
  profit: number;
  /** The best multiplier. */
  best: number;
}

export interface RocketState {
  /** Another number is another game, of one round or more. */
  id: number;
  /** From 1; 0 before the first. */
  round: number;
  phase: 'idle' | 'betting' | 'flying' | 'crashed';
  bettingEndsAt: number;
  /** 0 until it takes off. */
  launchedAt: number;
  /** In this time the multiplier doubles. */
  doublingMs: number;
  maxMult: number;
  /** Both 0 until it explodes. */
  crashedAt: number;
  crashMult: number;
  delayMs: number;
  /** When the next round begins; 0 when there is none. */
  nextAt: number;
  /** Of many only some. */
  riders: RocketRider[];
  players: number;
  pot: number;
  paid: number;
  /** Who has jumped, the highest first. */
  jumps: RocketRider[];
  board: RocketLeader[];
  stakes: RocketSetup['stakes'];
  /** What points are called. */
  currency: string;
  join: string;
  jump: string;
  parachuteCoins: number;
  setup: RocketSetup;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    rocketCrash?: RocketState | null;
  }
}

/** The multiplier after so long a flight: two decimals, never more than the rocket has reached. */
export const rocketMultiplier = (elapsedMs: number, doublingMs: number): number =>
  elapsedMs <= 0 ? 1 : Math.max(1, Math.floor(100 * 2 ** (elapsedMs / doublingMs)) / 100);

/** What a jump at this multiplier brings, in whole points. */
export const rocketPayout = (bet: number, multiplier: number): number =>
  Math.floor(timesPoints(bet, multiplier));

/** Whether a round is under way or about to come. */
export const isRocketActive = ({ phase, nextAt }: Pick<RocketState, 'phase' | 'nextAt'>): boolean =>
  phase === 'betting' || phase === 'flying' || (phase === 'crashed' && nextAt > 0);

/** A profit as it is shown, with its sign also when it is none. */
export const withSign = (profit: number, format: (value: number) => string): string =>
  `${profit < 0 ? '−' : '+'}${format(Math.abs(profit))}`;

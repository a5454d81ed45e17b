import type { SnipeRules } from '@/core/model/games/snipe';
import { formatDuration } from '@/core/model/text/format';

/** What the throne's parts agree on: the host that plays it, the card on the games page, and the overlay. */

export interface ThroneRules extends SnipeRules {
  /** `endless`: the throne is open the whole stream, and nobody wins. `round`: who sits on it at zero wins. */
  mode: 'endless' | 'round';
  roundSeconds: number;
  /** Only gifts worth so many coins count. */
  minGift: number;
  /** The automations that run for a new king and for the winner of a round; empty for none. */
  onNewKing: string;
  onWin: string;
}

export const throneRulesDefaults: ThroneRules = {
  mode: 'endless',
  roundSeconds: 300,
  minGift: 1,
  snipeOn: true,
  snipeWindowSec: 15,
  snipeAddSec: 20,
  snipeMax: 2,
  onNewKing: '',
  onWin: '',
};

export interface ThroneViewer {
  id: string;
  name: string;
  avatar: string;
  coins: number;
}

/** The throne as pages see it. */
export interface ThroneState {
  mode: ThroneRules['mode'];
  /** `idle`: no round has begun. `snipe`: a round that a late change of king has made longer. */
  phase: 'idle' | 'running' | 'snipe' | 'ended';
  king: ThroneViewer | null;
  /** The king of a round that is over. */
  winner: ThroneViewer | null;
  /** At most four, the most coins first, the king among them. Of equals, who came first stands first. */
  court: ThroneViewer[];
  /** When the king took the throne. */
  since: number;
  /** When the round ends; 0 without one. */
  endsAt: number;
  /** The longest reign so far, also one that still goes on. */
  longest: { name: string; ms: number } | null;
  /** The king before this one. */
  dethroned: ThroneViewer | null;
  /** How many times the throne has changed hands: overlays pass the crown when it rises. */
  handover: number;
  minGift: number;
}

declare module '@/core/model/games/gameGroups' {
  interface ArenaGames {
    throneKing?: ThroneState;
    throneRules?: ThroneRules;
  }
}

export const isRoundOn = ({ mode, phase }: Pick<ThroneState, 'mode' | 'phase'>): boolean =>
  mode === 'round' && (phase === 'running' || phase === 'snipe');

/** Who is seen on the throne: after a round its winner. */
export const seatedViewer = ({
  phase,
  king,
  winner,
}: Pick<ThroneState, 'phase' | 'king' | 'winner'>): ThroneViewer | null =>
  phase === 'ended' ? winner : king;

/** How long somebody has reigned: unlike a countdown, it shows a second only when that second is over. */
export const reignText = (ms: number): string => formatDuration(ms - (ms % 1000));

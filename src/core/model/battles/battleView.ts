import type { BattleCard, BattleResult, BattleSupporter } from './battleEvent';

/** What can be known of a battle at one moment. */
export interface BattleView {
  phase: BattlePhase;
  /** Empty before the first battle. */
  battleId: string;
  /** 0 while it isn't known. */
  endsAt: number;
  /** 0 until it is over. */
  finishedAt: number;
  /** With team-mates: their scores and supporters count as one. */
  ours: BattleSideView | null;
  /** The strongest rival, or team of rivals, which bears the name of the first that was heard of. */
  theirs: BattleSideView | null;
  /** How many more broadcasters take part. */
  others: number;
  /** The one that ends first stands first; there are none unless the battle is live. */
  boosts: BattleBoostView[];
  /** Ours; null while the battle is live. */
  result: BattleResult | null;
  demo: boolean;
}

export type BattlePhase = 'idle' | 'live' | 'finished' | 'punish';

export interface BattleSideView {
  id: string;
  name: string;
  avatar: string;
  /** The one to show. */
  score: number;
  /** The last one that TikTok has told. */
  reported: number;
  basis: ScoreBasis;
  /** The first three supporters. */
  top: BattleSupporter[];
}

/**
 * Where a score comes from. In a fog TikTok may go on telling it (`revealed`); else it is put together from what the
 * supporters have given (`estimate`, at most too high), or the last one that was told (`held`).
 */
export type ScoreBasis = 'live' | 'revealed' | 'estimate' | 'held';

export interface BattleBoostView {
  kind: BoostKind;
  side: 'ours' | 'theirs';
  until: number;
  multiple: number;
  by: string;
}

export type BoostKind = BattleCard | 'challenge' | 'multiplier';

declare module '@/core/model/live/live' {
  interface GamesState {
    battles?: { tiktokBattle?: BattleView };
  }
}

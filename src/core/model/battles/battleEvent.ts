/** What happens in a battle on TikTok, as the host reads it from the room's messages. */
export type BattleEvent = {
  /** In milliseconds. */
  at: number;
  /** Empty for the battle that is going on. */
  battleId: string;
} & (
  | BattleStatusEvent
  | { kind: 'armies'; sides: SideScore[]; teams?: BattleTeams /** This closes the battle. */; end: boolean }
  | BattleCardEvent
  | BattleTaskEvent
  | { kind: 'punishEnd' }
);

interface BattleStatusEvent {
  kind: 'battle';
  /** `live`, `finished`, `punish` or `ended`; TikTok may have others. */
  status: string;
  /** When it is to end; 0 while that isn't known. */
  endsAt: number;
  anchors: BattleAnchor[];
  teams?: BattleTeams;
  sides: SideScore[];
  results: { id: string; result: BattleResult }[];
}

/** A viewer has played a card for a broadcaster. A fog hides that broadcaster's score from the others. */
interface BattleCardEvent {
  kind: 'card';
  card: BattleCard;
  anchorId: string;
  seconds: number;
  /** 0 or 1 for a card that multiplies nothing. */
  multiple: number;
  /** What a `time` card adds to the battle. */
  extraSeconds: number;
  by: string;
}

/** The speed challenge, which is always our own streamer's. */
interface BattleTaskEvent {
  kind: 'task';
  /** `start` and `won`; any other one ends it without a reward. */
  step: string;
  seconds: number;
  multiple: number;
  rewardSeconds: number;
}

/** The ids of the broadcasters who play together. Where nobody does, there are none, or everybody has a team alone. */
export type BattleTeams = readonly (readonly string[])[];

/** A broadcaster who takes part. */
interface BattleAnchor {
  id: string;
  name: string;
  avatar: string;
  roomId: string;
}

export interface SideScore {
  /** The broadcaster's. */
  id: string;
  score: number;
  contributors: BattleSupporter[];
}

export interface BattleSupporter {
  id: string;
  name: string;
  avatar: string;
  score: number;
}

export type BattleResult = 'win' | 'lose' | 'draw';
export type BattleCard = 'fog' | 'glove' | 'time' | 'potion' | 'wave' | 'top' | 'effect';

/**
 * What the boss battle's parts agree on: the host that plays it, the card on the games page, and the overlay. How hits
 * and waves go is in `book.ts`.
 */

export interface BossRules {
  /** HP of wave 1. */
  baseHp: number;
  /** Each wave has so many percent of the HP of the one before. */
  growth: number;
  /** 0 for waves without end. */
  maxWaves: number;
  /** The pause between the fall of a wave and the next one. */
  koSeconds: number;
  dmgPerCoin: number;
  likeDamage: number;
  /** The most that one viewer's likes can do to one wave; 0 for no limit. */
  likeCapPerWave: number;
  /** A gift worth so many coins is a critical hit; 0 for none. */
  critCoins: number;
  /** The damage of a critical hit, in percent of a plain one. */
  critBonus: number;
  /** Empty for the name that the design gives. */
  bossName: string;
  /** Off, no name and no picture of an attacker reaches a page. */
  showAttacker: boolean;
  /** The automation that runs when a wave falls; empty for none. */
  onKill: string;
}

export const bossRulesDefaults: BossRules = {
  baseHp: 5000,
  growth: 140,
  maxWaves: 0,
  koSeconds: 6,
  dmgPerCoin: 1,
  likeDamage: 1,
  likeCapPerWave: 250,
  critCoins: 1000,
  critBonus: 200,
  bossName: '',
  showAttacker: true,
  onKill: '',
};

/** What somebody has done to the present wave. */
export interface BossFighter {
  id: string;
  name: string;
  avatar: string;
  damage: number;
  /** Critical hits. */
  crits: number;
}

export interface BossHitRecord {
  /** Rises by one with every hit of the battle. */
  seq: number;
  kind: 'gift' | 'like' | 'manual';
  /** The HP that it took. */
  damage: number;
  crit: boolean;
  /** The viewer's name; empty when the streamer hit, or attackers are hidden. So is the picture. */
  by: string;
  avatar: string;
  gift?: string;
  image?: string;
  /** What the last blow had beyond the HP that were left. */
  overkill?: number;
  /** By the test viewer. */
  test?: true;
}

export type BossRank = 'normal' | 'elite' | 'champion' | 'nightmare';

/** The battle as pages see it. */
export interface BossState {
  /** Another number is another battle, also after a restart of the host. */
  round: number;
  wave: number;
  maxWaves: number;
  hp: number;
  maxHp: number;
  rank: BossRank;
  /** The wave has fallen and the next one has not risen yet. */
  ko: boolean;
  koAt: number;
  /** When the next wave rises; 0 when there is none to come. */
  respawnAt: number;
  /** The last wave has fallen. */
  cleared: boolean;
  name: string;
  /** At most five, the strongest first. */
  top: BossFighter[];
  /** The last twelve, oldest first. */
  hits: BossHitRecord[];
  /** The number of the newest hit. */
  hitSeq: number;
  /** Who did most to the fallen wave. */
  mvp: BossFighter | null;
  /** Who struck the last blow. */
  killer: Pick<BossFighter, 'name' | 'avatar'> | null;
  /** The HP taken in the whole battle. */
  sessionDamage: number;
  critCoins: number;
}

declare module '@/core/model/games/gameGroups' {
  interface ArenaGames {
    bossBattle?: BossState;
    /** As they are stored; the wave that is fought keeps to the ones it began with. */
    bossRules?: BossRules;
  }
}

const mostHp = 1e12;

export function bossWaveHp({ baseHp, growth }: Pick<BossRules, 'baseHp' | 'growth'>, wave: number): number {
  const hp = Math.round(baseHp * (growth / 100) ** Math.max(0, wave - 1));
  return Math.min(mostHp, Math.max(1, hp));
}

export function bossRank(wave: number): BossRank {
  if (wave >= 8) return 'nightmare';
  if (wave >= 5) return 'champion';
  return wave >= 3 ? 'elite' : 'normal';
}

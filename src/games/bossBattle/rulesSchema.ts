import { z } from 'zod';
import { flag, number, text, whole } from '@/core/model/schemas/fields';
import { type BossRules, bossRulesDefaults as usual } from './rules';

/** Apart from the rules, so that it stays out of what the overlay loads. */
export const bossRulesSchema = z.object({
  baseHp: whole(100, 10_000_000).default(usual.baseHp),
  growth: whole(100, 400).default(usual.growth),
  maxWaves: whole(0, 999).default(usual.maxWaves),
  koSeconds: whole(2, 60).default(usual.koSeconds),
  dmgPerCoin: number(0.1, 100).default(usual.dmgPerCoin),
  likeDamage: number(0, 50).default(usual.likeDamage),
  likeCapPerWave: whole(0, 1_000_000).default(usual.likeCapPerWave),
  critCoins: whole(0, 1_000_000).default(usual.critCoins),
  critBonus: whole(100, 500).default(usual.critBonus),
  bossName: text(24).default(usual.bossName),
  showAttacker: flag.default(usual.showAttacker),
  onKill: text(60).default(usual.onKill),
}) satisfies z.ZodType<BossRules>;

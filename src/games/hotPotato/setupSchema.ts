/*
 * Checks a setup of the bomb game field by field, fills in what is missing from potatoDefaults,
 * and then compares the two fuse lengths with each other.
 */
import { z } from 'zod';
import { chatCommandSchema } from '@/core/model/games/party/setupFields';
import { number, whole } from '@/core/model/schemas/fields';
import { type PotatoSetup, potatoDefaults } from './rules';

const usual = potatoDefaults;

/**
 * The ranges of the two fuses overlap, so each can pass alone and the pair still fail: 40 and 40
 * is refused, 40 and 41 is accepted.
 */
export const potatoSetupSchema = z
  .object({
    pass: chatCommandSchema.default(usual.pass),
    rounds: whole(1, 50).default(usual.rounds),
    minFuseSec: whole(5, 600).default(usual.minFuseSec),
    maxFuseSec: whole(6, 900).default(usual.maxFuseSec),
    holdSec: number(0, 30).default(usual.holdSec),
    activeSec: whole(10, 1800).default(usual.activeSec),
    likeBurnMs: whole(0, 5000).default(usual.likeBurnMs),
    escapeCoins: whole(0, 1_000_000).default(usual.escapeCoins),
    safeSec: whole(0, 600).default(usual.safeSec),
    penalty: whole(0, 1_000_000).default(usual.penalty),
    reward: whole(0, 1_000_000).default(usual.reward),
    pauseSec: whole(2, 120).default(usual.pauseSec),
  })
  .refine(({ minFuseSec, maxFuseSec }) => maxFuseSec > minFuseSec) satisfies z.ZodType<PotatoSetup>;

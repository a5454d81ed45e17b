/*
 * Checks a rocket setup and fills each absent field from `rocketDefaults`. The fields are checked
 * one by one first, then the two bet limits against each other. `satisfies` ties the result to
 * `RocketSetup`, so a field added there without a rule here fails to compile.
 */
import { z } from 'zod';
import { chatCommandSchema } from '@/core/model/games/party/setupFields';
import { flag, number, whole } from '@/core/model/schemas/fields';
import { type RocketSetup, rocketDefaults } from './rules';

const usual = rocketDefaults;

/**
 * The last check sees the defaults already filled in: `maxBet` 5 alone is refused because `minBet`
 * becomes 10, while 10 passes, and so does 0, which means no limit.
 */
export const rocketSetupSchema = z
  .object({
    join: chatCommandSchema.default(usual.join),
    jump: chatCommandSchema.default(usual.jump),
    stakes: z.enum(['free', 'points']).default(usual.stakes),
    defaultBet: whole(1, 1_000_000).default(usual.defaultBet),
    minBet: whole(1, 1_000_000).default(usual.minBet),
    maxBet: whole(0, 10_000_000).default(usual.maxBet),
    bettingSec: whole(5, 300).default(usual.bettingSec),
    speed: z.enum(['slow', 'normal', 'fast']).default(usual.speed),
    risk: z.enum(['low', 'normal', 'wild']).default(usual.risk),
    maxMult: whole(2, 1000).default(usual.maxMult),
    parachuteCoins: whole(0, 1_000_000).default(usual.parachuteCoins),
    delaySec: number(0, 15).default(usual.delaySec),
    autoNextSec: whole(0, 600).default(usual.autoNextSec),
    followersOnly: flag.default(usual.followersOnly),
  })
  .refine(({ minBet, maxBet }) => maxBet === 0 || maxBet >= minBet) satisfies z.ZodType<RocketSetup>;

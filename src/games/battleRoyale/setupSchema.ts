/*
 * Checks a battle's setup field by field and fills in what is left out from the shared defaults,
 * so the form's starting values and the accepted ones come from one place.
 */
import { z } from 'zod';
import { chatCommandSchema } from '@/core/model/games/party/setupFields';
import { flag, whole } from '@/core/model/schemas/fields';
import { type RoyaleSetup, royaleDefaults } from './rules';

const usual = royaleDefaults;

/**
 * Zero is let through where the rules read it as switched off or unlimited, but not for the times,
 * the storm's share or the most shields. The closing `satisfies` makes the build fail when a field
 * of `RoyaleSetup` is missing here.
 */
export const royaleSetupSchema = z.object({
  join: chatCommandSchema.default(usual.join),
  shield: chatCommandSchema.default(usual.shield),
  joinSec: whole(5, 600).default(usual.joinSec),
  roundSec: whole(3, 120).default(usual.roundSec),
  stormPct: whole(5, 80).default(usual.stormPct),
  entry: whole(0, 1_000_000).default(usual.entry),
  reward: whole(0, 1_000_000).default(usual.reward),
  shieldCoins: whole(0, 1_000_000).default(usual.shieldCoins),
  shieldPrice: whole(0, 1_000_000).default(usual.shieldPrice),
  maxShields: whole(1, 20).default(usual.maxShields),
  reviveCoins: whole(0, 1_000_000).default(usual.reviveCoins),
  maxRevives: whole(0, 20).default(usual.maxRevives),
  likesPerLuck: whole(0, 100_000).default(usual.likesPerLuck),
  maxPlayers: whole(0, 5000).default(usual.maxPlayers),
  followersOnly: flag.default(usual.followersOnly),
}) satisfies z.ZodType<RoyaleSetup>;

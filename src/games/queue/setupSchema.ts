/*
 * Describes a valid queue setup and fills absent fields from the same defaults that the card
 * starts with.
 */
import { z } from 'zod';
import { chatCommandSchema, giftName, pictureAddress } from '@/core/model/games/party/setupFields';
import { flag, whole } from '@/core/model/schemas/fields';
import { type QueueSetup, queueDefaults as usual } from './rules';

/**
 * A default replaces only undefined. `satisfies` makes the compiler object when a field no longer
 * fits QueueSetup, yet keeps the exact schema type.
 */
export const queueSetupSchema = z.object({
  join: chatCommandSchema.default(usual.join),
  leave: chatCommandSchema.default(usual.leave),
  max: whole(0, 1000).default(usual.max),
  followersOnly: flag.default(usual.followersOnly),
  skipGift: giftName,
  skipGiftImage: pictureAddress,
  skipCoins: whole(0, 1_000_000).default(usual.skipCoins),
}) satisfies z.ZodType<QueueSetup>;

/*
 * Checks the auction's rules field by field: whole numbers within their limits, and the usual
 * value where one is missing. A tie may add 0 seconds, which turns overtime off.
 */
import { z } from 'zod';
import { whole } from '@/core/model/schemas/fields';
import { snipeFields } from '@/core/model/schemas/snipe';
import { type AuctionExtras, auctionExtrasDefaults as usual } from '../rules';

export const auctionExtrasSchema = z.object({
  ...snipeFields(usual),
  tieOvertimeSec: whole(0, 300).default(usual.tieOvertimeSec),
  minBid: whole(1, 100_000).default(usual.minBid),
}) satisfies z.ZodType<AuctionExtras>;

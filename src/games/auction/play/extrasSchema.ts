import { z } from 'zod';
import { flag, whole } from '@/core/model/schemas/fields';
import { type AuctionExtras, auctionExtrasDefaults as usual } from '../rules';

export const auctionExtrasSchema = z.object({
  snipeOn: flag.default(usual.snipeOn),
  snipeWindowSec: whole(5, 120).default(usual.snipeWindowSec),
  snipeAddSec: whole(5, 120).default(usual.snipeAddSec),
  snipeMax: whole(1, 10).default(usual.snipeMax),
  tieOvertimeSec: whole(0, 300).default(usual.tieOvertimeSec),
  minBid: whole(1, 100_000).default(usual.minBid),
}) satisfies z.ZodType<AuctionExtras>;

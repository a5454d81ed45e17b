import { z } from 'zod';
import { flag, text, whole } from '@/core/model/schemas/fields';
import { type ThroneRules, throneRulesDefaults as usual } from './rules';

/** Apart from the rules, so that it stays out of what the overlay loads. */
export const throneRulesSchema = z.object({
  mode: z.enum(['endless', 'round']).default(usual.mode),
  roundSeconds: whole(30, 7200).default(usual.roundSeconds),
  minGift: whole(1, 100_000).default(usual.minGift),
  snipeOn: flag.default(usual.snipeOn),
  snipeWindowSec: whole(5, 120).default(usual.snipeWindowSec),
  snipeAddSec: whole(5, 120).default(usual.snipeAddSec),
  snipeMax: whole(1, 10).default(usual.snipeMax),
  onNewKing: text(60).default(usual.onNewKing),
  onWin: text(60).default(usual.onWin),
}) satisfies z.ZodType<ThroneRules>;

import { z } from 'zod';
import { text, whole } from '@/core/model/schemas/fields';
import { snipeFields } from '@/core/model/schemas/snipe';
import { type ThroneRules, throneRulesDefaults as usual } from './rules';

/** Apart from the rules, so that it stays out of what the overlay loads. */
export const throneRulesSchema = z.object({
  mode: z.enum(['endless', 'round']).default(usual.mode),
  roundSeconds: whole(30, 7200).default(usual.roundSeconds),
  minGift: whole(1, 100_000).default(usual.minGift),
  ...snipeFields(usual),
  onNewKing: text(60).default(usual.onNewKing),
  onWin: text(60).default(usual.onWin),
}) satisfies z.ZodType<ThroneRules>;

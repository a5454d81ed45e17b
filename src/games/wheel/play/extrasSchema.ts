import { z } from 'zod';
import { mostOptions, type WheelExtras, wheelExtrasDefaults } from '../rules';

/** Only the host checks records: kept apart from the rules, the schema stays out of what the overlay loads. */

export const wheelSliceSchema = z.object({
  weight: z.number().min(0).max(1000).default(1),
  color: z
    .string()
    .regex(/^(#[0-9a-f]{6})?$/i)
    .default(''),
  action: z.string().max(60).default(''),
  payout: z.number().min(0).max(100).default(0),
});

const { spinSeconds, betOn, betMin, betMax, queueMax } = wheelExtrasDefaults;

/** Out of bounds is refused, never mended: the games page waits until its record comes back as it was sent. */
export const wheelExtrasSchema = z.object({
  slices: z.array(wheelSliceSchema).max(mostOptions).default([]),
  spinSeconds: z.int().min(3).max(15).default(spinSeconds),
  betOn: z.boolean().default(betOn),
  betMin: z.int().min(1).max(1_000_000).default(betMin),
  betMax: z.int().min(1).max(10_000_000).default(betMax),
  queueMax: z.int().min(0).max(20).default(queueMax),
}) satisfies z.ZodType<WheelExtras>;

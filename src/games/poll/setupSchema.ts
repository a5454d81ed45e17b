/*
 * Checks a poll setup and fills in what was left out; the question and the options have no
 * default, and satisfies makes the compiler hold the result to PollSetup.
 */
import { z } from 'zod';
import { giftName, lateSeconds, pictureAddress, trimmed } from '@/core/model/games/party/setupFields';
import { color, flag, whole } from '@/core/model/schemas/fields';
import { fewestOptions, mostOptions, type PollSetup, pollColors } from './rules';

const pollOptionSchema = z.object({
  label: trimmed(60, 1),
  keyword: trimmed(20).default(''),
  color: color.default(pollColors[0]),
  gift: giftName,
  giftImage: pictureAddress,
});

/**
 * Each bet limit is checked alone: minBet 10 with maxBet 5 passes, and nobodyCanBet answers for
 * the pair.
 */
export const pollSetupSchema = z.object({
  question: trimmed(200, 1),
  options: z.array(pollOptionSchema).min(fewestOptions).max(mostOptions),
  mode: z.enum(['vote', 'predict']).default('vote'),
  seconds: whole(0, 3600).default(60),
  lateSec: lateSeconds,
  weight: z.enum(['one', 'points']).default('one'),
  giftVotes: flag.default(false),
  giftWeight: z.enum(['count', 'coins']).default('count'),
  minBet: whole(1, 1_000_000).default(10),
  maxBet: whole(0, 10_000_000).default(0),
}) satisfies z.ZodType<PollSetup>;

/*
 * Checks the setup a quiz is started with and fills in what was left out.
 */
import { z } from 'zod';
import { lateSeconds, reward } from '@/core/model/games/party/setupFields';
import { flag, text, whole } from '@/core/model/schemas/fields';
import { type QuizSetup, quizDefaults as usual } from './rules';

/**
 * Only the pack has no default, so a setup without packId is refused. The satisfies clause stops
 * the build when a field no longer fits QuizSetup.
 */
export const quizSetupSchema = z.object({
  packId: text(40),
  count: whole(1, 300).default(usual.count),
  seconds: whole(5, 300).default(usual.seconds),
  lateSec: lateSeconds,
  order: z.enum(['pack', 'random']).default(usual.order),
  mode: z.enum(['score', 'ladder']).default(usual.mode),
  votes: z.enum(['first', 'last']).default(usual.votes),
  speedBonus: flag.default(usual.speedBonus),
  autoReveal: flag.default(usual.autoReveal),
  autoNext: whole(0, 60).default(usual.autoNext),
  reward,
}) satisfies z.ZodType<QuizSetup>;

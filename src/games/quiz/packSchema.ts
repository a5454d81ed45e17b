/*
 * Checks question packs, both complete ones with an id and imported files, with the same rules for
 * the questions.
 */
import { z } from 'zod';
import { trimmed } from '@/core/model/games/party/setupFields';
import { whole } from '@/core/model/schemas/fields';
import type { QuizPack } from './rules';

/**
 * The range of correct alone would let 3 through for three answers, so refine compares it with the
 * number of answers.
 */
const questions = z
  .array(
    z
      .object({
        q: trimmed(200, 1),
        answers: z.array(trimmed(80, 1)).min(2).max(4),
        correct: whole(0, 3),
      })
      .refine(({ answers, correct }) => correct < answers.length, 'correct'),
  )
  .min(1)
  .max(300);
const name = trimmed(60, 1);

export const quizPackSchema = z.object({
  id: z.string().regex(/^[a-z0-9-]{1,40}$/),
  name,
  questions,
}) satisfies z.ZodType<QuizPack>;

/** A file with a pack: its questions, with or without a name. */
export const quizPackImportSchema = z.union([z.object({ name, questions }), questions]);

/*
 * Checks the settings of the word games with one schema for each game. The shared fields are
 * spread into every schema, and the closing `satisfies` holds each result to its type in
 * wordRules, so a required rule added there but not here fails to compile.
 */
import { z } from 'zod';
import { flag, whole } from '../../schemas/fields';
import { type WordGameRules, wordCategories, wordDifficulties } from './wordRules';

const common = {
  lang: z.enum(['he', 'en']),
  command: z.string().max(20),
  requirePrefix: flag,
  followersOnly: flag,
  cooldown: whole(0, 300),
  autoNext: whole(0, 120),
  hintGift: z.object({ on: flag, gift: z.string().max(40), minCoins: whole(0, 1_000_000) }),
  difficulty: z.enum(wordDifficulties),
};
const category = z.enum(['any', ...wordCategories]);
/**
 * When left out it becomes an empty string, which `publicWordConfig` reports as `hasCustom:
 * false`.
 */
const custom = z.string().max(60).default('');

/** What forms and backups may bring. Limits refuse, they never clamp. */
export const wordRulesSchemas = {
  wordle: z.object({ ...common, rows: whole(4, 10), strict: flag, custom }),
  hangman: z.object({ ...common, lives: whole(3, 10), hints: whole(0, 5), category, custom }),
  scramble: z.object({ ...common, seconds: whole(0, 900), hints: whole(0, 5), category, custom }),
  wordChain: z.object({
    ...common,
    minLen: whole(2, 8),
    rescue: flag,
    start: z.string().max(20).default(''),
  }),
  oddOneOut: z.object({ ...common, seconds: whole(10, 120), show: z.enum(['both', 'icons', 'labels']) }),
} satisfies { [Kind in keyof WordGameRules]: z.ZodType<WordGameRules[Kind]> };

/*
 * Checks a bingo card, cell by cell and then as a whole, and fills in defaults for much of what
 * may be left out.
 */
import { z } from 'zod';
import {
  chatCommandSchema,
  giftName,
  pictureAddress,
  reward,
  trimmed,
} from '@/core/model/games/party/setupFields';
import { flag, whole } from '@/core/model/schemas/fields';
import type { BingoCard } from './rules';

/**
 * The need may go up to 100,000 here whatever the kind is; the lower limit for chat cells is kept
 * by the editor alone.
 */
export const bingoCellSchema = z.object({
  label: trimmed(40).default(''),
  kind: z.enum(['manual', 'gift', 'chat']).default('manual'),
  gift: giftName,
  image: pictureAddress,
  need: whole(1, 100_000).default(1),
  word: trimmed(30).default(''),
});

/**
 * The grid must be complete: size 4 passes with 16 cells and fails with 9 or 25. The limit of 25
 * is the largest size squared.
 */
export const bingoCardSchema = z
  .object({
    title: trimmed(60).default(''),
    size: whole(3, 5),
    cells: z.array(bingoCellSchema).max(25),
    free: flag.default(true),
    claim: z.enum(['chat', 'auto']).default('chat'),
    command: chatCommandSchema.default('!bingo'),
    reward,
  })
  .refine(({ size, cells }) => cells.length === size ** 2, 'cells') satisfies z.ZodType<BingoCard>;

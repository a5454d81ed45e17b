/*
 * Checks a round's setup and fills absent fields, mostly from `guessDefaults`. Field limits come
 * first, then two rules that compare fields with each other; `satisfies` makes the compiler hold
 * the result to `GuessSetup`.
 */
import { z } from 'zod';
import { giftName, pictureAddress, reward } from '@/core/model/games/party/setupFields';
import { flag, whole } from '@/core/model/schemas/fields';
import { type GuessSetup, guessDefaults as usual } from './rules';

/**
 * Both closing rules apply in gift mode too. From 10 to 20, a target of 20 passes and 5 fails,
 * while 0 passes whatever the range.
 */
export const guessSetupSchema = z
  .object({
    mode: z.enum(['chat', 'gift']).default(usual.mode),
    min: whole(0, 999_999).default(usual.min),
    max: whole(1, 1_000_000).default(usual.max),
    target: whole(0, 1_000_000).default(usual.target),
    hints: flag.default(usual.hints),
    perViewer: whole(0, 1000).default(usual.perViewer),
    cooldownSec: whole(0, 600).default(usual.cooldownSec),
    followersOnly: flag.default(usual.followersOnly),
    gift: giftName,
    giftImage: pictureAddress,
    giftTarget: whole(1, 100_000).default(usual.giftTarget),
    win: z.enum(['exact', 'atLeast']).default(usual.win),
    seconds: whole(0, 7200).default(usual.seconds),
    reward,
  })
  .refine(({ min, max }) => max > min, 'range')
  .refine(
    ({ min, max, target }) => target === 0 || (target >= min && target <= max),
    'target',
  ) satisfies z.ZodType<GuessSetup>;

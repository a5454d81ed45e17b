/*
 * Names each glow style through `translate`; the `Record` type keeps a style without a label from
 * compiling.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowStyle } from './glowTypes';

export const glowStyleLabels = translatedOnce(
  (): Record<GlowStyle, string> => ({
    theme: translate('של העיצוב'),
    soft: translate('רך'),
    neon: translate('ניאון'),
    strong: translate('חזק'),
    outline: translate('מסגרת'),
    shadow: translate('צל'),
  }),
);

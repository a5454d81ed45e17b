/*
 * Gives the display texts for the shapes, frames and name effects of a viewer's card. Each set is
 * a function to be called where the text is needed.
 */
import type { ScreenCardLook } from '@/core/model/automations/screenLooks';
import { translate, translatedOnce } from '@/core/model/text/translate';

/**
 * The `Record` type makes a new shape without a label a compile error; the sets below work the
 * same way.
 */
export const SHAPE_LABELS = translatedOnce(
  (): Record<ScreenCardLook['shape'], string> => ({
    circle: translate('עיגול'),
    hexagon: translate('משושה'),
    diamond: translate('יהלום'),
    rounded: translate('ריבוע מעוגל'),
    shield: translate('מגן'),
  }),
);

export const FRAME_LABELS = translatedOnce(
  (): Record<ScreenCardLook['frame'], string> => ({
    spin: translate('אור מסתובב'),
    cyber: translate('סייבר'),
    glow: translate('זוהר פועם'),
    solid: translate('מסגרת'),
    none: translate('בלי'),
  }),
);

export const NAME_EFFECT_LABELS = translatedOnce(
  (): Record<ScreenCardLook['nameEffect'], string> => ({
    glow: translate('זוהר'),
    outline: translate('קו מתאר'),
    gradient: translate('מעבר צבע'),
    plain: translate('פשוט'),
  }),
);

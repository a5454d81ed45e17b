/*
 * Holds the ready looks and texts of the file effects, and decides whether a look changes
 * anything. Ready looks are complete records built over the defaults, so applying one leaves no
 * trace of earlier edits. Texts come from functions, called at the time of drawing rather than
 * when the module loads.
 */
import { type MediaFx, mediaFxDefaults } from '@/core/model/automations/screenLooks';
import { translate, translatedOnce } from '@/core/model/text/translate';

/**
 * Without `changes` this gives the plain defaults, which is how the first ready look undoes
 * everything.
 */
const preset = (name: string, changes: Partial<MediaFx> = {}) => ({
  name,
  fx: { ...mediaFxDefaults, ...changes } satisfies MediaFx,
});

/** Ready looks of a file. Each replaces all that was set before. */
export const FX_PRESETS = translatedOnce(() => [
  preset(translate('מקורי')),
  preset(translate('שקוף למחצה'), { opacity: 55 }),
  preset(translate('בלי רקע שחור'), { key: 'black', keyStrength: 55 }),
  preset(translate('בלי מסך ירוק'), { key: 'green', keyStrength: 55 }),
  preset(translate('צבע אחד בולט'), { focus: true, focusRest: 0, focusBoost: 180 }),
  preset(translate('ניאון זוהר'), { saturation: 170, contrast: 115, glow: 16 }),
  preset(translate('רוח רפאים'), {
    opacity: 45,
    saturation: 30,
    brightness: 120,
    glow: 10,
    glowColor: '#9fd8ff',
  }),
]);

export const FX_KEY_LABELS = translatedOnce(
  (): Record<MediaFx['key'], string> => ({
    none: translate('בלי'),
    black: translate('שחור'),
    white: translate('לבן'),
    green: translate('מסך ירוק'),
    blue: translate('מסך כחול'),
  }),
);

/** What each background is found in. */
export const FX_KEY_HINTS = translatedOnce(
  (): Record<Exclude<MediaFx['key'], 'none'>, string> => ({
    black: translate('מתאים לאש, זיקוקים וניצוצות על רקע שחור: השחור נעלם והאור נשאר.'),
    white: translate('לסרטונים על רקע לבן.'),
    green: translate('לסרטון שצולם או נוצר על מסך ירוק.'),
    blue: translate('לסרטון על מסך כחול.'),
  }),
);

/**
 * Taken from the defaults, so a field without a default wouldn't be compared. The comparison is by
 * `===`, which needs simple values: an equal but separate object would count as a change.
 */
const keys = Object.keys(mediaFxDefaults) as (keyof MediaFx)[];

/** Whether the file comes out as it is. Such a look isn't stored. */
export const isPlain = (fx: MediaFx): boolean => keys.every(key => fx[key] === mediaFxDefaults[key]);

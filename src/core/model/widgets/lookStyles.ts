/*
 * Supplies the translated name and hint of each look style, and the look that serves as the
 * default.
 */
import type { LookStyleId, ProfileTheme } from '../data/appData';
import { translate, translatedOnce } from '../text/translate';

/**
 * The `Record` type makes a new `LookStyleId` fail to compile until it has its texts here.
 */
export const lookStyleInfo = translatedOnce(
  (): Record<LookStyleId, { name: string; hint: string }> => ({
    glass: { name: translate('זכוכית'), hint: translate('כרטיסים כהים שקופים למחצה') },
    solid: { name: translate('אטום'), hint: translate('כרטיסים כהים מלאים, הכי קריא') },
    light: { name: translate('בהיר'), hint: translate('כרטיסים לבנים עם טקסט כהה') },
    neon: { name: translate('ניאון'), hint: translate('מסגרת זוהרת בצבע הדגש') },
    clean: { name: translate('נקי'), hint: translate('בלי רקע, רק טקסט עם צל') },
  }),
);

/**
 * `Readonly` guards at compile time only, and this object is shared, so copy it before changing
 * it.
 */
export const defaultLook: Readonly<ProfileTheme> = { style: 'glass', accent: '#ff2d55' };

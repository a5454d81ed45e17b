/*
 * Gives each kind of boost its translated name. The `Record` type demands an entry for every
 * `BoostKind`, so a new kind won't compile without one.
 */
import type { BoostKind } from '../model/battles/battleView';
import { translate, translatedOnce } from '../model/text/translate';

export const battleBoostNames = translatedOnce(
  (): Record<BoostKind, string> => ({
    fog: translate('ערפל'),
    glove: translate('כפפה'),
    time: translate('זמן נוסף'),
    potion: translate('שיקוי'),
    wave: translate('גל'),
    top: translate('בוסט טופ'),
    effect: translate('אפקט'),
    challenge: translate('אתגר מהירות'),
    multiplier: translate('מכפיל'),
  }),
);

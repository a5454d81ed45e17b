/*
 * Puts the status from `vipPlaceStatus` into a sentence for the streamer. The result for a visible
 * place is falsy, so a caller can follow it with `||` and a text of its own, as `testVip` does.
 */
import type { Profile } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { vipPlaceName, vipPlaceStatus } from '@/core/model/viewers/vipRules';
import { placeLongLabel } from '@/core/model/viewers/vipTexts';

/** Why viewers won't see what plays at a place; empty when they will. */
export function placeWarning(profile: Profile | undefined, place: number): string {
  switch (vipPlaceStatus(profile, place)) {
    case 'ok':
      return '';
    case 'hidden':
      return translate(
        '"{0}" מוסתר בפרופיל הפעיל, ולכן הכניסה לא תופיע בשידור.',
        isolateText(vipPlaceName(profile, place)),
      );
    case 'missing':
      // There may be no active profile at all, and then the sentence can't name one.
      return profile
        ? translate(
            'בפרופיל הפעיל "{0}" אין {1}, ולכן הכניסה לא תופיע בשידור.',
            isolateText(profile.name),
            placeLongLabel(place),
          )
        : translate('בפרופיל הפעיל אין {0}, ולכן הכניסה לא תופיע בשידור.', placeLongLabel(place));
  }
}

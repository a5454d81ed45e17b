/*
 * Counts, for each place, the entrances that are switched on there, and names the places whose
 * status isn't 'ok' in one joined sentence inside a notice that links to the studio. When no place
 * has anything to report, it renders nothing.
 */
import { Notice } from '@/core/kit/Notice';
import type { Profile, VipEntry } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { withSemicolons } from '@/core/model/text/withCommas';
import { type PlaceStatus, vipPlaces } from '@/core/model/viewers/vipRules';
import { placeLongLabel } from '@/core/model/viewers/vipTexts';

interface UnshownPlacesProps {
  vips: readonly VipEntry[];
  places: readonly PlaceStatus[];
  profile: Profile | undefined;
}

/** Entrances that are on and would play where the profile on air shows nothing. */
export function UnshownPlaces({ vips, places, profile }: UnshownPlacesProps) {
  const parts = vipPlaces.flatMap(place => {
    const count = vips.filter(({ enabled, screen }) => enabled && screen === place).length;
    // The place number is also the index into `places`, so that array must follow the place
    // numbers. Two enabled entrances on a hidden place give one part with the count 2; if both are
    // switched off the count is 0 and the place is left out.
    if (count === 0 || places[place] === 'ok') return [];
    const name = placeLongLabel(place);
    const entrances = translate('{0} כניסות', count);
    return places[place] === 'hidden'
      ? translate('{0} מוסתר ({1})', name, entrances)
      : translate('אין {0} ({1})', name, entrances);
  });
  if (parts.length === 0) return null;
  const list = withSemicolons(parts);
  return (
    <Notice kind="warn">
      {profile
        ? translate(
            'בפרופיל הפעיל "{0}": {1}. לכן הכניסות האלה לא יופיעו בשידור.',
            isolateText(profile.name),
            list,
          )
        : translate('בפרופיל הפעיל: {0}. לכן הכניסות האלה לא יופיעו בשידור.', list)}{' '}
      <a href="#/studio">{translate('פתח את הסטודיו')}</a>
    </Notice>
  );
}

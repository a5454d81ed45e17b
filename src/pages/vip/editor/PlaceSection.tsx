/*
 * Draws the part of the entrance form for frequency, volume and place. Choices go straight to
 * edit, and the new vip comes back through the props. The places form one radio group made of
 * VipPlaceChip buttons, which also show whether the profile on air has each place. When the chosen
 * place has a problem there, a notice offers the way to the studio through onStudio.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { InputField } from '@/core/forms/InputField';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { Field } from '@/core/kit/controls/Field';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { mediaKindOf } from '@/core/media/rules';
import type { Profile } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { placeStatusText, vipPlaceName, vipPlaceStatus, vipPlaces } from '@/core/model/viewers/vipRules';
import { placeLongLabel, vipFrequencies, vipFrequencyInfo } from '@/core/model/viewers/vipTexts';
import { placeWarning } from '../placeWarning';
import type { VipSectionProps } from './VipEditor';

interface PlaceSectionProps extends VipSectionProps {
  /**
   * The clip's record in the library, or undefined when none is known for its address.
   */
  file: MediaFile | undefined;
  profile: Profile | undefined;
  onStudio: () => void;
}

/** How often, how loud and where. */
export function PlaceSection({ vip, edit, file, profile, onStudio }: PlaceSectionProps) {
  const { frequency, volume, screen, media } = vip;
  const frequencies = vipFrequencyInfo();
  // The entrance keeps its volume from 0 to 1 and the slider works in whole percents. Rounding is
  // needed because 0.29 * 100 gives 28.999999999999996, which has to show as 29. Moving the slider
  // to 35 stores 0.35.
  const percent = Math.round(volume * 100);
  const warning = placeWarning(profile, screen);
  // The kind in the library's record goes first; without a record it is worked out from the
  // address. An image has no sound, so the volume slider is left out for it.
  const isImage = (file?.kind ?? mediaKindOf(media)) === 'image';
  // Takes the place alone, so it can be handed to map below, whose further arguments are ignored.
  const chip = (place: number) => (
    <VipPlaceChip
      key={place}
      place={place}
      profile={profile}
      chosen={place === screen}
      onChoose={() => edit({ screen: place })}
    />
  );
  return (
    <section className="vip-section">
      <h3>{translate('איך ואיפה')}</h3>
      <ChoiceField
        label={translate('כמה פעמים')}
        hint={frequencies[frequency].hint}
        value={frequency}
        options={vipFrequencies.map(value => [value, frequencies[value].name])}
        onChange={next => edit({ frequency: next })}
      />
      {!isImage && (
        <InputField label={translate('עוצמת הקליפ: {0}%', percent)}>
          {id => (
            <input
              id={id}
              type="range"
              min={0}
              max={100}
              value={percent}
              aria-valuetext={`${percent}%`}
              onChange={event => edit({ volume: Number(event.target.value) / 100 })}
            />
          )}
        </InputField>
      )}
      <Field
        label={translate('איפה מתנגן')}
        hint={translate(
          'רכיב כניסות VIP מציג רק כניסות. מסך פעולות מציג אותן בתור, יחד עם האוטומציות של אותו מסך. נקודה ירוקה: הרכיב מוצג בפרופיל הפעיל.',
        )}
      >
        <div
          className="vip-places"
          role="radiogroup"
          aria-label={translate('איפה מתנגן')}
          onKeyDown={event => {
            // The result is used as an index into vipPlaces, so the buttons must stand in the page
            // in the order of that array, with place 0 first. The check is against undefined
            // because index 0 is a real answer. Moving with the keys also chooses the place.
            const to = moveRovingFocus(event, '[role="radio"]');
            if (to !== undefined) edit({ screen: vipPlaces[to] });
          }}
        >
          {chip(0)}
          <div className="vip-screens">
            <span className="muted small">
              <Icon name="monitor" size={15} />
              {translate('מסך פעולות')}
            </span>
            {vipPlaces.slice(1).map(chip)}
          </div>
        </div>
      </Field>
      {warning && (
        <Notice kind="warn">
          {warning}{' '}
          <button type="button" className="vip-link" onClick={onStudio}>
            {vipPlaceStatus(profile, screen) === 'missing'
              ? translate('הוסף אותו בסטודיו')
              : translate('הצג אותו בסטודיו')}
          </button>
        </Notice>
      )}
    </section>
  );
}

interface VipPlaceChipProps {
  place: number;
  profile: Profile | undefined;
  chosen: boolean;
  onChoose: () => void;
}

/**
 * One radio button of the group. Only the chosen one can be reached with Tab, and the arrow keys
 * do the rest through the group's key handler.
 */
function VipPlaceChip({ place, profile, chosen, onChoose }: VipPlaceChipProps) {
  const status = vipPlaceStatus(profile, place);
  // The dot tells the status by its look alone, so the same status is put in words for the tooltip
  // and for screen readers. The aria-label also gives the full name of a place whose button shows
  // just a number.
  const told = placeStatusText(status);
  return (
    <button
      type="button"
      role="radio"
      className="chip vip-place"
      aria-checked={chosen}
      aria-label={`${placeLongLabel(place)}, ${told}`}
      tabIndex={chosen ? 0 : -1}
      data-status={status}
      data-tip={`${vipPlaceName(profile, place)}: ${told}`}
      onClick={onChoose}
    >
      {place === 0 && <Icon name="star" size={15} />}
      {place === 0 ? placeLongLabel(0) : place}
      <span className="vip-dot own-colors" data-status={status} />
    </button>
  );
}

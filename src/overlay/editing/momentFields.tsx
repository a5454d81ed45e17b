/*
 * Adds a sound field to the common setting fields: a media picker and a volume slider, each with
 * its own key. A panel calls it while it renders, with the current widget, and changes leave
 * through `setSetting`.
 */
import { SliderField } from '@/core/forms/SliderField';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { numberOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { settingFields } from './settingFields';

/** The fields of panels for alerts and moments, which may sound. */
export function momentFields(
  widget: SettingsPanelProps['widget'],
  setSetting: SettingsPanelProps['setSetting'],
) {
  const { settings } = widget;
  return {
    ...settingFields(widget, setSetting),
    /** A sound of the media library and how loud it is played, stored from 0 to 1. */
    sound(soundKey: string, volumeKey: string, label: string) {
      // While this is empty the volume slider is left out. Removing a sound doesn't touch the
      // stored volume, which applies again to the next one.
      const sound = stringOr(settings[soundKey], '');
      // Rounding hides floating-point remainders: a stored 0.29 times 100 is slightly below 29.
      // The way back divides, so the slider at 35 stores 0.35.
      const percent = Math.round(numberOr(settings[volumeKey], 0.8) * 100);
      return (
        <>
          <MediaField
            accept="audio"
            label={label}
            value={sound}
            onChange={url => setSetting(soundKey, url)}
            onError={toast.error}
          />
          {sound && (
            <SliderField
              label={translate('עוצמת הצליל')}
              min={0}
              max={100}
              value={percent}
              show={`${percent}%`}
              onChange={next => setSetting(volumeKey, next / 100, true)}
            />
          )}
        </>
      );
    },
  };
}

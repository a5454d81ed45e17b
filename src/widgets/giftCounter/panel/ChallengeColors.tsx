/*
 * Settings section with a colour field for each key of the design. A field stores the streamer's
 * own colour in the widget's settings and falls back to the theme's colour, turned into hex, while
 * that is empty. Once at least one colour is set, a button appears that empties them all.
 */
import { Fragment } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { settingsSetter } from '@/overlay/editing/settingsReset';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import {
  type ColorKey,
  colorKeys,
  type GiftChallengeTheme,
  giftChallengeColorKeys,
  toHexColor,
} from '../themes';

/**
 * Typed as a record over ColorKey, so a new key doesn't compile until it has a label here.
 */
const giftChallengeColorLabels = translatedOnce(
  (): Record<ColorKey, string> => ({
    accent: translate('צבע מוביל (זוהר וחגיגה)'),
    countColor: translate('המספר'),
    targetColor: translate('היעד'),
    titleColor: translate('הכותרת'),
    barStart: translate('תחילת הפס'),
    barEnd: translate('סוף הפס'),
  }),
);

/** The streamer's own colours over those of the design. */
export function ChallengeColors({
  theme,
  ...panel
}: Pick<SettingsPanelProps, 'widget' | 'setSetting' | 'setSettings'> & { theme: GiftChallengeTheme }) {
  const { widget, setSetting } = panel;
  const { color } = settingFields(widget, setSetting);
  // An empty string counts as not set, which is also what `clear` writes, so the button goes away
  // after its own click.
  const isChanged = colorKeys.some(key => widget.settings[key]);
  // Writes all keys in a single call, as one object of empty strings, rather than one change per
  // colour.
  const clear = () => settingsSetter(panel)(Object.fromEntries(colorKeys.map(key => [key, ''])));
  return (
    <SettingsSection open title={translate('צבעים')}>
      <p className="small muted">{translate('ריק: הצבע של העיצוב')}</p>
      {colorKeys.map(key => (
        <Fragment key={key}>
          {color(key, giftChallengeColorLabels()[key], {
            fallback: toHexColor(theme[giftChallengeColorKeys[key]]),
          })}
        </Fragment>
      ))}
      {isChanged && (
        <div className="row">
          <Button size="sm" variant="ghost" onClick={clear}>
            {translate('החזר את כל הצבעים של העיצוב')}
          </Button>
        </div>
      )}
    </SettingsSection>
  );
}

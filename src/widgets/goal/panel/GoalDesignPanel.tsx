/*
 * Builds the part of the goal's settings that concerns its looks, top to bottom: design, font,
 * text size, thickness, title, numbers and countdown. The stored settings decide which fields
 * appear, so a change written through setSetting can bring in or remove others once the widget
 * comes back with it. Options that belong to one design or to the target live in components of
 * their own, which get the same widget and setter.
 */
import { SelectField } from '@/core/forms/SelectField';
import { stringOr } from '@/core/model/text/format';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { goalFont, goalFonts } from '../goalFonts';
import { goalSettings, goalThickness } from '../settings';
import { DesignChoice } from './DesignChoice';
import { HeartOptions } from './HeartOptions';
import { TargetOptions } from './TargetOptions';
import { VerticalOptions } from './VerticalOptions';

/** How a goal looks, writes its numbers and behaves around its target. */
export function GoalDesignPanel(panel: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { toggle, slider, seg } = tableFields(goalSettings, panel);
  // Goes to the design tiles and the target options, so both work from the same metric, 'likes'
  // where none is stored.
  const metric = stringOr(settings.metric, 'likes');
  const design = stringOr(settings.design, 'bar');
  // Designs without an entry in goalThickness get undefined here, and with it no thickness slider.
  // Each entry is a settings table of its own, which is why the slider below is made from it and
  // not from goalSettings.
  const thickness = Object.entries(goalThickness).find(([name]) => name === design)?.[1];
  const upright = design === 'vertical' || design === 'pill';
  // Read through the table and not from the raw settings, so that an unset value counts as its
  // default when fields are shown or hidden. With a countdown the target options go, since such a
  // goal doesn't grow.
  const { countdown, showNumbers } = readSettings(goalSettings, settings);
  return (
    <>
      <DesignChoice {...panel} metric={metric} />
      <SelectField
        label={translate('גופן')}
        value={goalFont(settings)}
        onChange={font => setSetting('font', font)}
      >
        {goalFonts.map(font => (
          <option key={font} value={font} style={{ fontFamily: `"${font}"` }}>
            {font}
          </option>
        ))}
      </SelectField>
      {slider('textSize', translate('גודל הטקסט'), {
        step: 5,
        // Keeps the number and its percent sign in left-to-right order within the Hebrew panel.
        show: value => isolateLtr(`${value}%`),
      })}
      <GlowLookLink />
      {thickness &&
        tableFields(thickness, panel).slider(
          'thickness',
          upright ? translate('עובי המד') : translate('עובי הפס'),
          { max: design === 'bar' ? 24 : 16 },
        )}
      {toggle('showTitle', translate('הצג כותרת'))}
      {design === 'vertical' && <VerticalOptions {...panel} />}
      {design === 'heartme' && <HeartOptions {...panel} />}
      {toggle('showNumbers', translate('הצג מספרים'))}
      {showNumbers &&
        seg('numbers', translate('כתיבת המספרים'), [
          ['full', '65,000'],
          ['short', '65K'],
        ])}
      {toggle(
        'countdown',
        translate('ספירה לאחור'),
        translate('מציג כמה נשאר עד היעד, והמד מתרוקן במקום להתמלא'),
      )}
      {!countdown && <TargetOptions {...panel} metric={metric} />}
    </>
  );
}

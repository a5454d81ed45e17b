import { SelectField } from '@/core/forms/SelectField';
import { stringOr } from '@/core/model/text/format';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { goalFont, goalFonts } from '../goalFonts';
import { DesignChoice } from './DesignChoice';
import { HeartOptions } from './HeartOptions';
import { TargetOptions } from './TargetOptions';
import { VerticalOptions } from './VerticalOptions';

/** How thick the meters usually are, and how thick they may become. */
const thickness: Record<string, [usual: number, most: number]> = {
  vertical: [4, 16],
  pill: [3, 16],
  line: [3, 16],
  bar: [10, 24],
};

/** How a goal looks, writes its numbers and behaves around its target. */
export function GoalDesignPanel(panel: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { toggle, slider, seg } = settingFields(widget, setSetting);
  const metric = stringOr(settings.metric, 'likes');
  const design = stringOr(settings.design, 'bar');
  const thick = thickness[design];
  const upright = design === 'vertical' || design === 'pill';
  const countdown = settings.countdown === true;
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
        fallback: 100,
        min: 50,
        max: 250,
        step: 5,
        show: value => isolateLtr(`${value}%`),
      })}
      <GlowLookLink />
      {thick &&
        slider('thickness', upright ? translate('עובי המד') : translate('עובי הפס'), {
          fallback: thick[0],
          min: 1,
          max: thick[1],
        })}
      {toggle('showTitle', translate('הצג כותרת'))}
      {design === 'vertical' && <VerticalOptions {...panel} />}
      {design === 'heartme' && <HeartOptions {...panel} />}
      {toggle('showNumbers', translate('הצג מספרים'))}
      {settings.showNumbers !== false &&
        seg('numbers', translate('כתיבת המספרים'), {
          options: [
            ['full', '65,000'],
            ['short', '65K'],
          ],
          fallback: 'full',
        })}
      {toggle('countdown', translate('ספירה לאחור'), {
        description: translate('מציג כמה נשאר עד היעד, והמד מתרוקן במקום להתמלא'),
        fallback: false,
      })}
      {!countdown && <TargetOptions {...panel} metric={metric} />}
    </>
  );
}

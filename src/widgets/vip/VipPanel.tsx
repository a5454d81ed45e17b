/*
 * Offers the switch for the caption and tells how many entrances play in this widget. The number
 * is counted from the stored VIPs on each render, and a sentence of its own takes its place when
 * it is zero.
 */
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function VipPanel({ widget, data, setSetting }: SettingsPanelProps) {
  const { toggle } = settingFields(widget, setSetting);
  // All others are played on the action screen that they name.
  const shownHere = data.vips.filter(({ enabled, screen }) => enabled && screen === 0).length;
  return (
    <>
      {toggle('showText', translate('הצג טקסט עם שם הצופה'), {
        description: translate('ההודעה שהגדרת לכל צופה, מתחת לסרטון'),
      })}
      <p className="small muted">
        {shownHere > 0
          ? translate('{0} כניסות פעילות מוצגות ברכיב הזה.', shownHere)
          : translate('עוד אין כניסות VIP שמוצגות כאן.')}
      </p>
    </>
  );
}

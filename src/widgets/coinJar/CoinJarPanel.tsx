import { useCallback } from 'react';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { HighlightReset } from '@/overlay/editing/HighlightReset';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { jarColor, jarVessel } from './settings';
import { VesselPicker } from './VesselPicker';

export default function CoinJarPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text, toggle, coins } = settingFields(widget, setSetting, stringOr);
  const vessel = jarVessel(widget.settings);
  const pick = useCallback((id: string) => setSetting('theme', id), [setSetting]);
  return (
    <>
      {text('title', translate('כותרת'), { fallback: translate('צנצנת המטבעות'), max: 200 })}
      <VesselPicker value={vessel} onPick={pick} />
      <HexColorField
        label={translate('צבע')}
        value={jarColor(widget.settings)}
        onChange={color => setSetting('color', color, true)}
      />
      {toggle('showTotal', translate('הצג סה״כ מטבעות מתחת לצנצנת'))}
      {vessel === 'volcano'
        ? coins('eruptAt', translate('התפרצות כל'), {
            fallback: 1000,
            min: 10,
            hint: translate('הלבה עולה עם כל מתנה, והר הגעש מתפרץ בכל פעם שהסכום עובר את המספר הזה'),
          })
        : toggle('shatter', translate('צנצנת מלאה מתנפצת'), {
            description: translate('כשהצנצנת מתמלאת היא מתנפצת, המטבעות נשפכים וצנצנת חדשה נופלת למקום'),
          })}
      <HighlightReset highlight="jar" label={translate('רוקן את הצנצנת')} done={translate('הצנצנת רוקנה')} />
    </>
  );
}

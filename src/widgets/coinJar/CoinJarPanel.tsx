/*
 * Lets the streamer set up the coin jar. What is shown is read from the widget's settings through
 * the same helpers that the view uses, so both fall back to the same defaults, and each change
 * goes out through `setSetting`. The chosen vessel also decides which field follows: the volcano
 * has a number of coins, the others a switch for breaking.
 */
import { useCallback } from 'react';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { HighlightReset } from '@/overlay/editing/HighlightReset';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { coinJarSettings, jarColor, jarVessel } from './settings';
import { VesselPicker } from './VesselPicker';

export default function CoinJarPanel({ widget, setSetting }: SettingsPanelProps) {
  // The title is free text and goes through `stringOr`; the fields below take their defaults from
  // `coinJarSettings`.
  const { text } = settingFields(widget, setSetting, stringOr);
  const { toggle, number } = tableFields(coinJarSettings, { widget, setSetting });
  // An unknown or missing theme counts as the jar here, so the switch for breaking appears.
  const vessel = jarVessel(widget.settings);
  // Kept the same between renders, as `VesselPicker` asks of its `onPick`.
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
        ? number('eruptAt', translate('התפרצות כל'), {
            min: 10,
            unit: translate('מטבעות¦unit'),
            hint: translate('הלבה עולה עם כל מתנה, והר הגעש מתפרץ בכל פעם שהסכום עובר את המספר הזה'),
          })
        : toggle(
            'shatter',
            translate('צנצנת מלאה מתנפצת'),
            translate('כשהצנצנת מתמלאת היא מתנפצת, המטבעות נשפכים וצנצנת חדשה נופלת למקום'),
          )}
      <HighlightReset highlight="jar" label={translate('רוקן את הצנצנת')} done={translate('הצנצנת רוקנה')} />
    </>
  );
}

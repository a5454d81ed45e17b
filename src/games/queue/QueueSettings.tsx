import { SliderField } from '@/core/forms/SliderField';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { queueParty } from './party';
import { mostRows, queueSettings } from './settings';

/** Sets up how the queue looks on the stream. Its rules are on the games page. */
export default function QueueSettings({ widget, setSetting }: SettingsPanelProps) {
  const { rows } = queueSettings(widget.settings);
  const { toggle } = settingFields(widget, setSetting);
  return (
    <GameLookPanel widget={widget} setSetting={setSetting} game={queueParty}>
      <SliderField
        label={translate('כמה שורות מוצגות')}
        min={1}
        max={mostRows}
        value={rows}
        show={String(rows)}
        onChange={count => setSetting('rows', count, true)}
      />
      {toggle('showNotes', translate('מה הצופה כתב אחרי הפקודה'), {
        description: translate('למשל "!join פורטנייט" מציג "פורטנייט" ליד השם'),
      })}
    </GameLookPanel>
  );
}

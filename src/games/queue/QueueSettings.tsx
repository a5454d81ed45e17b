/*
 * Adds the queue's own controls, how many rows and whether notes show, to the look panel that it
 * fills in for this game.
 */
import { translate } from '@/core/model/text/translate';
import { tableFields } from '@/overlay/editing/tableFields';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { queueParty } from './party';
import { queueSettings } from './settings';

/** Sets up how the queue looks on the stream. Its rules are on the games page. */
export default function QueueSettings({ widget, setSetting }: SettingsPanelProps) {
  // Both controls are bound to queueSettings, so the names given to them below have to be keys of
  // that table.
  const { slider, toggle } = tableFields(queueSettings, { widget, setSetting });
  return (
    <GameLookPanel widget={widget} setSetting={setSetting} game={queueParty} hasNoWinner>
      {slider('rows', translate('כמה שורות מוצגות'))}
      {toggle(
        'showNotes',
        translate('מה הצופה כתב אחרי הפקודה'),
        translate('למשל "!join פורטנייט" מציג "פורטנייט" ליד השם'),
      )}
    </GameLookPanel>
  );
}

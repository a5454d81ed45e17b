import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { quizParty } from './party';

/** Sets up how the quiz looks on the stream. Its questions are on the games page. */
export default function QuizSettings({ widget, setSetting }: SettingsPanelProps) {
  const { toggle } = settingFields(widget, setSetting);
  return (
    <GameLookPanel
      widget={widget}
      setSetting={setSetting}
      game={quizParty}
      holdLabel={translate('כמה זמן הטבלה הסופית נשארת')}
    >
      {toggle('showBoard', translate('טבלת מובילים בסוף'), {
        description: translate('חמשת הצופים עם הכי הרבה נקודות'),
      })}
    </GameLookPanel>
  );
}

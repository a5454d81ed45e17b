/*
 * The settings panel of the poll widget: the shared look panel of the games, with a toggle for
 * percentages and a note about one theme added inside it.
 */
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { momentTheme } from '@/overlay/looks/registerThemes';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { pollParty } from './party';
import { pollThemes } from './themes';

/** Sets up how polls and predictions look on the stream. They are run on the games page. */
export default function PollSettings(props: SettingsPanelProps) {
  const { widget, setSetting } = props;
  const { toggle } = settingFields(widget, setSetting);
  // The note depends on the theme that momentTheme picks from the table, not on the stored setting
  // itself. It is there for 'versus' alone, whose layout changes with the number of options.
  return (
    <GameLookPanel {...props} game={pollParty} holdLabel={translate('כמה זמן התוצאה נשארת')}>
      {toggle('showPercent', translate('אחוזים'), {
        description: translate('כבוי: מספר הקולות במקום אחוזים'),
      })}
      {momentTheme(pollThemes(), widget.settings.theme).id === 'versus' && (
        <p className="small dim">
          {translate('ראש בראש מצייר מסך מפוצל כשיש שתי אפשרויות; עם יותר אפשרויות הוא מציג שורות.')}
        </p>
      )}
    </GameLookPanel>
  );
}

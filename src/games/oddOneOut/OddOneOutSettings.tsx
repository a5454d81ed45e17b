/*
 * The settings panel of the odd-one-out widget: the shared panel of the word games with two
 * toggles of its own. Their keys are the ones that the overlay reads with boolSetting, so a key
 * must change in both places.
 */
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';

export default function OddOneOutSettings({ widget, setSetting }: SettingsPanelProps) {
  return (
    <WordLookPanel
      kind="oddOneOut"
      {...{ widget, setSetting }}
      nameHint={translate('מי ניחש נכון ראשון')}
      toggles={[
        {
          key: 'showVoters',
          title: translate('כמה הצביעו'),
          hint: translate('רק המספר. החלוקה נחשפת רק בסוף, כדי שהצ׳אט לא ילך אחרי הרוב'),
        },
        { key: 'showTimer', title: translate('שעון ופס זמן') },
      ]}
    />
  );
}

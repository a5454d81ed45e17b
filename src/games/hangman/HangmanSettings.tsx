/*
 * Fills the look panel that the word games share with what is particular to hangman: the hint
 * about the name and two switches. `widget` and `setSetting` are passed on as they came, and
 * nothing is stored here.
 */
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';

export default function HangmanSettings({ widget, setSetting }: SettingsPanelProps) {
  return (
    <WordLookPanel
      kind="hangman"
      {...{ widget, setSetting }}
      nameHint={translate('מי מצא את האות האחרונה')}
      toggles={[
        {
          key: 'showMisses',
          title: translate('אותיות שגויות'),
          hint: translate('כל טעות, גם ניחוש מילה שגוי, כדי שכולם יבינו למה ירדו חיים'),
        },
        {
          key: 'showCategory',
          title: translate('הנושא'),
          hint: translate('למשל "חיות" – רמז קטן לצ׳אט'),
        },
      ]}
    />
  );
}

/*
 * Gives the scramble widget its settings by handing the shared panel for word games a hint for the
 * names and two switches of its own. The keys of the switches must match those that the overlay
 * reads, where both count as on until set.
 */
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';

export default function ScrambleSettings({ widget, setSetting }: SettingsPanelProps) {
  return (
    <WordLookPanel
      kind="scramble"
      {...{ widget, setSetting }}
      nameHint={translate('מי פתר ראשון, ותוך כמה זמן')}
      toggles={[
        { key: 'showCategory', title: translate('הנושא') },
        { key: 'showTimer', title: translate('שעון ופס זמן'), hint: translate('כשיש לסיבוב הגבלת זמן') },
      ]}
    />
  );
}

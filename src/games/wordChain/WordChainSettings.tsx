/*
 * Builds the settings panel of the word chain: the look options it takes from WordLookPanel, one
 * toggle for the record, and a slider for how many earlier words stay on the board.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';
import { chainSettings } from './settings';

export default function WordChainSettings({ widget, setSetting }: SettingsPanelProps) {
  // The slider is drawn from chainSettings, the same table that the board reads its number of
  // links through, so a change of range there reaches both.
  const { slider } = tableFields(chainSettings, { widget, setSetting });
  return (
    <WordLookPanel
      kind="wordChain"
      {...{ widget, setSetting }}
      nameHint={translate('מי הוסיף כל מילה')}
      toggles={[
        { key: 'showBest', title: translate('השיא'), hint: translate('השרשרת הארוכה ביותר עד היום') },
      ]}
      extraKeys={['links']}
    >
      <SettingsSection title={translate('השרשרת')}>
        {slider('links', translate('מילים קודמות על הלוח'))}
      </SettingsSection>
    </WordLookPanel>
  );
}

/*
 * Lets the streamer set how many points each action of a viewer earns on the engagement board. A
 * table of actions, labels and limits is turned into sliders, whose keys and defaults come from
 * the engagement rules.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type EngagementAction, engagementWeightDefaults, engagementWeightKeys } from '../engagement';

/**
 * Built on call, not while the module loads, as the labels need translating. The third entry is
 * the slider's maximum; the fourth is its step, 1 where left out. Coins go by halves, so a gift of
 * 3 coins at 0.5 is worth 1.5 points before any rounding.
 */
const engagementPointRows = translatedOnce(
  (): readonly [action: EngagementAction, label: string, max: number, step?: number][] => [
    ['like', translate('נקודות ללייק'), 10],
    ['chat', translate('נקודות להודעה (פעם ב־10 שניות)'), 20],
    ['share', translate('נקודות לשיתוף (פעם ב־10 שניות)'), 50],
    ['follow', translate('נקודות למעקב (פעם בשידור)'), 100],
    ['sub', translate('נקודות למנוי (פעם בשידור)'), 200],
    ['coin', translate('נקודות לכל מטבע במתנות'), 10, 0.5],
  ],
);

/** What each thing that viewers do is worth. */
export function EngagementOptions({ widget, setSetting }: SettingsPanelProps) {
  const { toggle, slider } = settingFields(widget, setSetting);
  return (
    <SettingsSection title={translate('ניקוד מעורבות')} open>
      <p className="small muted">
        {translate(
          'כל פעולה של צופה שווה נקודות. הודעות ושיתופים נספרים פעם ב־10 שניות לכל צופה, כדי שהצפה לא תנצח.',
        )}
      </p>
      {engagementPointRows().map(([action, label, max, step = 1]) => (
        <div key={action}>
          {slider(engagementWeightKeys[action], label, {
            fallback: engagementWeightDefaults[action],
            min: 0,
            max,
            step,
          })}
        </div>
      ))}
      {toggle('showBreakdown', translate('אייקונים של מה שהצופה עשה'), {
        description: translate('❤ 💬 ↗ ➕ ליד השם'),
      })}
    </SettingsSection>
  );
}

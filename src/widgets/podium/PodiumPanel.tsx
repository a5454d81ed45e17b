/*
 * Offers the settings of the podium: its design, what is ranked and whether scores show.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/**
 * The design options must stay within podiumDesigns, because podiumDesign names circles as the
 * fallback for other values. For the metric only the exact word likes ranks by likes; anything
 * else ranks by coins.
 */
export default function PodiumPanel({ widget, setSetting }: SettingsPanelProps) {
  const { seg, toggle } = settingFields(widget, setSetting, stringOr);
  return (
    <>
      {seg('design', translate('עיצוב'), {
        options: [
          ['circles', translate('עיגולים')],
          ['steps', translate('במה')],
          ['strip', translate('שורה אחת')],
          ['spotlight', translate('זרקור')],
        ],
      })}
      {seg('metric', translate('מה מדרגים'), {
        options: [
          ['coins', translate('מטבעות')],
          ['likes', translate('לייקים')],
        ],
      })}
      {toggle('showScore', translate('להראות את הניקוד'), {
        description: translate('כמה מטבעות או לייקים לכל אחד'),
      })}
    </>
  );
}

import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/** Which rankings take turns, and for how long each. */
export function CombinedOptions({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { toggle, number } = settingFields(widget, setSetting);
  const seconds = { fallback: 7, min: 3, max: 120, unit: translate('שנ׳') };
  return (
    <>
      <p className="small muted">{translate('מה מתחלף בלינק המשולב, וכמה שניות כל אחד (לפחות שניים)')}</p>
      {toggle('showLikes', translate('לייקים'))}
      {number('likesSec', translate('שניות ללייקים'), seconds)}
      {toggle('showGifts', translate('מתנות'))}
      {number('giftsSec', translate('שניות למתנות'), seconds)}
      {toggle('showShares', translate('שיתופים'), { fallback: false })}
      {number('sharesSec', translate('שניות לשיתופים'), seconds)}
    </>
  );
}

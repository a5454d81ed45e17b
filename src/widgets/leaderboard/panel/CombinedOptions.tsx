/*
 * Lets the streamer switch likes, gifts and shares on or off in the combined board and set the
 * seconds for each.
 */
import { translate } from '@/core/model/text/translate';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { rotationSettings } from '../rules';

/** Which rankings take turns, and for how long each. */
export function CombinedOptions(panel: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  // Defaults and limits come from rotationSettings, which rotationPlan reads too, so fields and
  // board agree: seconds start at 7 and run from 3 to 120.
  const { toggle, number } = tableFields(rotationSettings, panel);
  const seconds = { unit: translate('שנ׳') };
  return (
    <>
      <p className="small muted">{translate('מה מתחלף בלינק המשולב, וכמה שניות כל אחד (לפחות שניים)')}</p>
      {toggle('showLikes', translate('לייקים'))}
      {number('likesSec', translate('שניות ללייקים'), seconds)}
      {toggle('showGifts', translate('מתנות'))}
      {number('giftsSec', translate('שניות למתנות'), seconds)}
      {toggle('showShares', translate('שיתופים'))}
      {number('sharesSec', translate('שניות לשיתופים'), seconds)}
    </>
  );
}

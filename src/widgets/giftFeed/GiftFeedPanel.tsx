/*
 * Draws the editor's settings for the gift feed: a theme picker, two buttons that try out a gift,
 * and sections of fields. The field helpers come from `tableFields`, which gets the table
 * `giftFeedSettings` and the panel's props, so a field needs only its key and its words. The
 * buttons touch no setting: they send a simulated gift event.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { giftFeedSettings } from './settings';
import { giftFeedThemes } from './themes';

export default function GiftFeedPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The first argument of each helper is a key of `giftFeedSettings`; renaming one there means
  // renaming it here.
  const { toggle, slider, coins } = tableFields(giftFeedSettings, panel);
  // Shared by `merge` and `hideAfter`, which are both kept in seconds; `readGiftFeed` multiplies
  // them by 1000.
  const seconds = { show: inSeconds };
  return (
    <>
      <ThemePicker widget={widget} themes={giftFeedThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton label={translate('נסה ורד')} onClick={() => sendGift('Rose', 1, 5)} />
        <TestButton label={translate('נסה מתנה גדולה')} onClick={() => sendGift('Lion', 29_999, 1)} />
      </ButtonRow>

      <SettingsSection open title={translate('מה מוצג')}>
        {slider('lines', translate('כמה שורות'))}
        {coins('minCoins', translate('מתנות מ-'), translate('שליחה זולה מזה לא תופיע'))}
        {slider('merge', translate('איחוד רצף'), {
          ...seconds,
          hint: translate('אותה מתנה מאותו צופה בתוך הזמן הזה מתאחדת לשורה אחת: ורד ×5 ועוד ×3 הופכים ל-×8.'),
        })}
        {slider('hideAfter', translate('שורה נעלמת אחרי'), {
          ...seconds,
          hint: translate('0 משאיר את השורות עד שמתנות חדשות דוחקות אותן.'),
        })}
      </SettingsSection>

      <SettingsSection open title={translate('מתנות גדולות')}>
        {coins('bigCoins', translate('מתנה גדולה מ-'), translate('שורה כזו מודגשת וזוהרת'))}
        {toggle(
          'anim',
          translate('האנימציה של TikTok למתנה גדולה'),
          translate('מתנגנת פעם אחת מעל השורה, כשהיא קיימת במחשב'),
        )}
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {slider('size', translate('גודל'), { show: inPercent })}
      </SettingsSection>
    </>
  );
}

/**
 * `void` drops the result, so a click waits for nothing. With the default `bigCoins` of 1000, a
 * Lion at 29,999 is big and five Roses are not, so the two buttons show both kinds of row.
 */
const sendGift = (gift: string, coins: number, count: number) =>
  void simulateEvent({ type: 'gift', user: testViewer(), gift, coins, count });

import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { GiftAnimMap } from './GiftAnimMap';
import { giftMotionModes, topGiftPreset, topGiftRoundPresets } from './themes';
import { topGiftFields } from './topGiftFields';

type Panel = Pick<SettingsPanelProps, 'widget' | 'setSetting'>;

/** The gift on the card, and what is there before the first one. */
export function GiftSection({ widget, setSetting }: Panel) {
  const { settings } = widget;
  const { toggle } = topGiftFields(widget, setSetting);
  return (
    <SettingsSection open title={translate('המתנה והאנימציה')}>
      {toggle('giftEnabled', translate('הצג את המתנה'))}
      {settings.giftEnabled !== false && <GiftFields widget={widget} setSetting={setSetting} />}
      {toggle('showDefaultState', translate('הצג כרטיס ממתין לפני המתנה הראשונה'), {
        description: translate('כבוי: לא רואים כלום עד שמישהו שולח מתנה'),
      })}
      {settings.showDefaultState !== false && (
        <MediaField
          accept="visual"
          label={translate('תמונה לכרטיס הממתין (לא חובה)')}
          value={stringOr(settings.defaultGiftImage, '')}
          onChange={url => setSetting('defaultGiftImage', url)}
          onError={toast.error}
        />
      )}
    </SettingsSection>
  );
}

function GiftFields({ widget, setSetting }: Panel) {
  const { settings } = widget;
  const { toggle, seg, slider } = topGiftFields(widget, setSetting);
  const percent = (value: number) => `${value}%`;
  return (
    <>
      {/* Stored the other way round. */}
      <SwitchRow
        title={translate('אנימציות מתנה')}
        description={translate(
          'האנימציה המלאה של המתנה מ-TikTok מתנגנת בכרטיס כל עוד היא בראש. כבה כדי להציג תמונה סטטית ולחסוך במעבד.',
        )}
        checked={settings.staticGiftImages !== true}
        onChange={moving => setSetting('staticGiftImages', !moving)}
      />
      {settings.staticGiftImages !== true &&
        seg('giftMotion', translate('תנועת המתנה'), {
          options: giftMotionModes(),
          fallback: 'saver',
          hint: translate(
            'חסכוני: האנימציה מתנגנת חצי דקה כשמתנה עולה לראש, ואחר כך פעם בעשרים שניות. תמיד מונפש: בלי הפסקה, וזה עולה יותר מעבד בלייב סטודיו.',
          ),
        })}
      {toggle('avatarFlipEnabled', translate('היפוך לתמונת השולח'), {
        description: translate('הכרטיס מסתובב מדי פעם ומציג את מי ששלח'),
      })}
      {toggle('burstEnabled', translate('פיצוץ כשמתנה חדשה עוברת לראש'))}
      {!topGiftRoundPresets.includes(topGiftPreset(settings).id) &&
        toggle('roundGift', translate('מתנה עגולה'), {
          description: translate('המתנה נחתכת לעיגול מושלם בכל עיצוב, מה שלא תהיה הצורה שלה'),
          fallback: false,
        })}
      {slider('giftSize', translate('גודל המתנה'), { fallback: 220, min: 60, max: 600 })}
      {slider('giftOpacity', translate('שקיפות'), { fallback: 90, min: 0, max: 100, show: percent })}
      {slider('giftYOffset', translate('מיקום לגובה'), { fallback: 0, min: -100, max: 200 })}
      {seg('giftDisplay', translate('איך מוצגת מתנה חדשה'), {
        options: [
          ['card', translate('כמו עכשיו')],
          ['tiktok', translate('כמו ב-TikTok')],
        ],
        fallback: 'card',
      })}
      {settings.giftDisplay === 'tiktok' && (
        <>
          <p className="small muted">
            {translate(
              'מתנה חדשה שעולה לראש מנגנת קודם את האנימציה המלאה של TikTok על כל המסך (למשל האריה רץ ושואג), ואז הכרטיס נכנס.',
            )}
          </p>
          {toggle('tiktokSound', translate('עם הצליל של TikTok'))}
          {settings.tiktokSound !== false &&
            slider('tiktokVolume100', translate('עוצמה'), { fallback: 80, min: 0, max: 100, show: percent })}
        </>
      )}
      <GiftAnimMap stored={settings.giftAnims} onChange={anims => setSetting('giftAnims', anims)} />
    </>
  );
}

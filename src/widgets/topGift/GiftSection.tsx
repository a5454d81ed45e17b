/*
 * Lays out the settings for the gift on the card: whether it shows, how it moves, its size and
 * place, how a new one arrives, and the waiting card. GiftSection holds the two main switches and
 * opens GiftFields beneath the first while the gift is on. Values are read from the widget's
 * settings and each control writes back through setSetting, so nothing is kept in state here. A
 * field that gets hidden keeps its stored value and has it again when it returns.
 */
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent } from '@/overlay/editing/sliderValues';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { GiftAnimMap } from './GiftAnimMap';
import { giftSettings, sizeSettings } from './settings';
import { giftMotionModes, topGiftPreset, topGiftRoundPresets } from './themes';
import { topGiftFields } from './topGiftFields';

type Panel = Pick<SettingsPanelProps, 'widget' | 'setSetting'>;

/** The gift on the card, and what is there before the first one. */
export function GiftSection({ widget, setSetting }: Panel) {
  // Compared with false and not tested for truth: a widget that has never stored the setting
  // counts as on. The same holds for the waiting card and TikTok's sound, and it has to agree with
  // the defaults of the table, or a switch and the fields beneath it would contradict each other.
  const { settings } = widget;
  const { toggle } = tableFields(giftSettings, { widget, setSetting });
  return (
    <SettingsSection open title={translate('המתנה והאנימציה')}>
      {toggle('giftEnabled', translate('הצג את המתנה'))}
      {settings.giftEnabled !== false && <GiftFields widget={widget} setSetting={setSetting} />}
      {toggle(
        'showDefaultState',
        translate('הצג כרטיס ממתין לפני המתנה הראשונה'),
        translate('כבוי: לא רואים כלום עד שמישהו שולח מתנה'),
      )}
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

/**
 * Several fields depend on others. The choice of motion needs moving gifts, the round switch is
 * left out for the designs in topGiftRoundPresets, and sound and volume need the "tiktok" way of
 * arriving. Volume also goes away when the sound is off. With no staticGiftImages stored, the
 * animation switch shows as on; turning it off stores true, and the choice of motion disappears.
 */
function GiftFields({ widget, setSetting }: Panel) {
  const { settings } = widget;
  // Three sets of controls, because the keys live in different places: giftMotion goes through
  // topGiftFields, size and height through sizeSettings, and the others through giftSettings. A
  // new field has to use the set whose table has its key.
  const { seg } = topGiftFields(widget, setSetting);
  const sizes = tableFields(sizeSettings, { widget, setSetting });
  const gift = tableFields(giftSettings, { widget, setSetting });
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
          hint: translate(
            'חסכוני: האנימציה מתנגנת חצי דקה כשמתנה עולה לראש, ואחר כך פעם בעשרים שניות. תמיד מונפש: בלי הפסקה, וזה עולה יותר מעבד בלייב סטודיו.',
          ),
        })}
      {gift.toggle(
        'avatarFlipEnabled',
        translate('היפוך לתמונת השולח'),
        translate('הכרטיס מסתובב מדי פעם ומציג את מי ששלח'),
      )}
      {gift.toggle('burstEnabled', translate('פיצוץ כשמתנה חדשה עוברת לראש'))}
      {!topGiftRoundPresets.includes(topGiftPreset(settings).id) &&
        gift.toggle(
          'roundGift',
          translate('מתנה עגולה'),
          translate('המתנה נחתכת לעיגול מושלם בכל עיצוב, מה שלא תהיה הצורה שלה'),
        )}
      {sizes.slider('giftSize', translate('גודל המתנה'))}
      {gift.slider('giftOpacity', translate('שקיפות'), { show: inPercent })}
      {sizes.slider('giftYOffset', translate('מיקום לגובה'), { min: -100, max: 200 })}
      {gift.seg('giftDisplay', translate('איך מוצגת מתנה חדשה'), [
        ['card', translate('כמו עכשיו')],
        ['tiktok', translate('כמו ב-TikTok')],
      ])}
      {settings.giftDisplay === 'tiktok' && (
        <>
          <p className="small muted">
            {translate(
              'מתנה חדשה שעולה לראש מנגנת קודם את האנימציה המלאה של TikTok על כל המסך (למשל האריה רץ ושואג), ואז הכרטיס נכנס.',
            )}
          </p>
          {gift.toggle('tiktokSound', translate('עם הצליל של TikTok'))}
          {settings.tiktokSound !== false &&
            gift.slider('tiktokVolume100', translate('עוצמה'), { show: inPercent })}
        </>
      )}
      <GiftAnimMap stored={settings.giftAnims} onChange={anims => setSetting('giftAnims', anims)} />
    </>
  );
}

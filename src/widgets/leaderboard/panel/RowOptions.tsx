/*
 * Chooses which parts of the board and its rows are visible, from title and crowns to names and
 * scores. Nearly all are plain toggles on a setting; the bar is an effect that the design may
 * preset.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { DesignOptionProps } from './DesignOptionProps';
import { EffectSwitch } from './EffectSwitch';

/**
 * Takes the design along with the panel because EffectSwitch needs it to tell whether the bar is
 * on while the streamer has not decided.
 */
export function RowOptions(panel: DesignOptionProps) {
  const { toggle } = settingFields(panel.widget, panel.setSetting);
  // The trophy names its fallback, so it is off until switched on.
  return (
    <SettingsSection title={translate('מה מוצג')} open>
      {toggle('showTitle', translate('כותרת'))}
      {toggle('showTrophy', translate('גביע ליד הכותרת'), { fallback: false })}
      {toggle('showCrown', translate('כתרים לשלושת הראשונים'), { description: translate('זהב, כסף וארד') })}
      {toggle('highlightTop3', translate('הדגשה לשלושת הראשונים'))}
      {toggle('showRank', translate('מספר המקום'))}
      {toggle('showAvatar', translate('תמונת פרופיל'))}
      {toggle('showUsername', translate('שם'))}
      {toggle('showValue', translate('ניקוד'))}
      {toggle('showMetricIcon', translate('אייקון ליד הניקוד'), {
        description: translate('לב ללייקים, מטבע למתנות'),
      })}
      {toggle('formatNumbers', translate('מספרים מקוצרים'), { description: translate('12.4K במקום 12,400') })}
      <EffectSwitch
        {...panel}
        effect="bar"
        title={translate('פס יחסי למוביל')}
        description={translate('כמה חסר לכל אחד כדי להשיג את הראשון')}
      />
    </SettingsSection>
  );
}

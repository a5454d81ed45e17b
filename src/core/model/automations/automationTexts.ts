/** The words of the automation vocabulary. */

import { translate, translatedOnce } from '../text/translate';
import type { AutomationAudience, TriggerType } from './automations';

export interface TriggerInfo {
  name: string;
  hint: string;
  /** Empty for a trigger that takes no value. */
  valueLabel: string;
}

export const triggerInfo = translatedOnce(
  (): Record<TriggerType, TriggerInfo> => ({
    gift_any: { name: translate('מתנה כלשהי'), hint: translate('כל מתנה שנשלחת'), valueLabel: '' },
    gift_named: {
      name: translate('מתנה מסוימת'),
      hint: translate('לפי שם המתנה'),
      valueLabel: translate('שם המתנה (למשל Rose)'),
    },
    gift_min: {
      name: translate('מתנה בשווי'),
      hint: translate('מתנה מפעילה רק את המדרגה הגבוהה שהגיעה אליה'),
      valueLabel: translate('לפחות מטבעות'),
    },
    follow: { name: translate('עוקב חדש'), hint: translate('מישהו התחיל לעקוב'), valueLabel: '' },
    share: { name: translate('שיתוף'), hint: translate('השידור שותף'), valueLabel: '' },
    like: {
      name: translate('לייקים'),
      hint: translate('כל כמות לייקים'),
      valueLabel: translate('כל כמה לייקים'),
    },
    chat: {
      name: translate('הודעה בצ׳אט'),
      hint: translate('כל הודעה, או הודעה שמכילה מילה'),
      valueLabel: translate('מכילה (לא חובה)'),
    },
    command: {
      name: translate('פקודה בצ׳אט'),
      hint: translate('למשל \u200e!dance'),
      valueLabel: translate('הפקודה'),
    },
    join: {
      name: translate('כניסה לשידור'),
      hint: translate('צופה נכנס (TikTok לא מדווח על כל כניסה בחדר עמוס)'),
      valueLabel: '',
    },
    first_activity: {
      name: translate('פעילות ראשונה'),
      hint: translate('ההודעה, הלייק או המתנה הראשונים של צופה בשידור'),
      valueLabel: '',
    },
    subscribe: { name: translate('מנוי'), hint: translate('מנוי חדש'), valueLabel: '' },
    treasure: { name: translate('תיבת אוצר'), hint: translate('צופה הפיל תיבת אוצר בשידור'), valueLabel: '' },
    goal: {
      name: translate('יעד הושג'),
      hint: translate('כשאחד היעדים מגיע למטרה'),
      valueLabel: translate('איזה יעד'),
    },
    interval: {
      name: translate('כל כמה דקות'),
      hint: translate('בזמן שידור, פעם בכמה דקות'),
      valueLabel: translate('כל כמה דקות'),
    },
  }),
);

export const audienceLabels = translatedOnce(
  (): Record<AutomationAudience, string> => ({
    all: translate('כולם'),
    followers: translate('עוקבים'),
    subscribers: translate('מנויים'),
    moderators: translate('מנחים (מודים)'),
    top_gifter: translate('מלך המתנות של השידור'),
    users: translate('צופים מסוימים'),
  }),
);

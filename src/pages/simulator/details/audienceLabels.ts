/*
 * Gives a display name to each audience that an automation can have. The Record type makes a
 * missing label a compile error when an audience is added.
 */
import type { AutomationAudience } from '@/core/model/automations/automations';
import { translate, translatedOnce } from '@/core/model/text/translate';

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

/** The words of the automations: what each trigger, audience and step is called, and the order in which they are offered. */

import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '../text/translate';
import type { AutomationAudience } from './automations';
import { stepKinds } from './steps';
import { triggerKinds } from './triggers';

const infosOf = <Type extends string, Info>(kinds: Readonly<Record<Type, { info(): Info }>>) =>
  translatedOnce(
    () =>
      Object.fromEntries(
        Object.entries<{ info(): Info }>(kinds).map(([type, kind]) => [type, kind.info()]),
      ) as Record<Type, Info>,
  );
export const triggerInfo = infosOf(triggerKinds);
export const actionInfo = infosOf(stepKinds);

export interface AudienceInfo {
  icon: IconName;
  name: string;
  hint: string;
  /** As the sentence of a rule says it; empty where it says nothing, or the viewers' own names. */
  shortName: string;
}

export const audienceInfo = translatedOnce(
  (): Record<AutomationAudience, AudienceInfo> => ({
    all: { icon: 'users', name: translate('כולם'), hint: translate('כל מי שבשידור'), shortName: '' },
    followers: {
      icon: 'heart',
      name: translate('עוקבים'),
      hint: translate('רק מי שעוקב אחריך'),
      shortName: translate('עוקבים'),
    },
    subscribers: {
      icon: 'star',
      name: translate('מנויים'),
      hint: translate('Super Fans בלבד'),
      shortName: translate('מנויים'),
    },
    moderators: {
      icon: 'lock',
      name: translate('מודים'),
      hint: translate('המנחים של השידור'),
      shortName: translate('מודים'),
    },
    top_gifter: {
      icon: 'crown',
      name: translate('מלך המתנות'),
      hint: translate('מי שנתן הכי הרבה בשידור'),
      shortName: translate('מלך המתנות'),
    },
    users: { icon: 'user', name: translate('צופים מסוימים'), hint: translate('שמות שתבחר'), shortName: '' },
  }),
);

export interface Placeholder {
  /** What is put into the text; the same in every language, since stored texts hold it. */
  token: string;
  hint: string;
}

/** Offered for the address of a webhook. */
export const webhookPlaceholders = translatedOnce((): readonly Placeholder[] => [
  { token: '{nickname}', hint: translate('שם הצופה') },
  { token: '{username}', hint: translate('שם המשתמש (@)') },
  { token: '{giftname}', hint: translate('שם המתנה') },
  { token: '{coins}', hint: translate('מטבעות') },
  { token: '{repeatcount}', hint: translate('כמות') },
  { token: '{comment}', hint: translate('ההודעה') },
]);

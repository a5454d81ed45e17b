/*
 * Holds the rules between the form for a new sound alert and the automation stored for it.
 * `missingIn` tells whether a form is complete, `newSoundAlert` turns it into a rule with a single
 * sound step, and other functions read such a rule back for display. The table of triggers serves
 * both directions: its names go into stored names and titles, and its labels decide which triggers
 * ask for a value. `newSoundAlert` checks nothing itself, so a form should pass `missingIn` first.
 */
import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import { triggerInfo } from '@/core/model/automations/automationTexts';
import { soundAlertGroup } from '@/core/model/automations/rule';
import type { TriggerType } from '@/core/model/automations/triggers';
import { plainSigns } from '@/core/model/chat/typedText';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { translate, translatedOnce } from '@/core/model/text/translate';

/**
 * `valueLabel` does two jobs: its presence marks a trigger that takes a value, and its text is
 * quoted when that value is missing.
 */
export interface SoundAlertTrigger {
  trigger: TriggerType;
  name: string;
  hint: string;
  /** What its value is; missing where it takes none. */
  valueLabel?: string;
}

/**
 * To be called as a function, since the texts depend on the language. Rules can carry triggers
 * that are not listed here, so a lookup may find nothing.
 */
export const soundAlertTriggers = translatedOnce((): readonly SoundAlertTrigger[] => [
  { trigger: 'follow', name: translate('עוקב חדש'), hint: translate('מישהו התחיל לעקוב') },
  { trigger: 'share', name: translate('שיתוף'), hint: translate('השידור שותף') },
  { trigger: 'subscribe', name: translate('מנוי'), hint: translate('מנוי חדש') },
  { trigger: 'gift_any', name: translate('מתנה כלשהי'), hint: translate('כל מתנה שנשלחת') },
  {
    trigger: 'gift_min',
    name: translate('מתנה בשווי'),
    hint: translate('מתנה מפעילה רק את המדרגה הגבוהה שהגיעה אליה'),
    valueLabel: translate('לפחות מטבעות'),
  },
  {
    trigger: 'gift_named',
    name: translate('מתנה מסוימת'),
    hint: translate('לפי שם המתנה'),
    valueLabel: translate('שם המתנה (למשל Rose)'),
  },
  {
    trigger: 'like',
    name: translate('לייקים'),
    hint: translate('כל כמות לייקים'),
    valueLabel: translate('כל כמה לייקים'),
  },
  {
    trigger: 'command',
    name: translate('פקודה בצ׳אט'),
    hint: translate('למשל \u200e!dance'),
    valueLabel: translate('הפקודה'),
  },
  {
    trigger: 'chat',
    name: translate('הודעה בצ׳אט'),
    hint: translate('כל הודעה, או הודעה שמכילה מילה'),
    valueLabel: translate('מכילה (לא חובה)'),
  },
  {
    trigger: 'join',
    name: translate('כניסה לשידור'),
    hint: translate('צופה נכנס (TikTok לא מדווח על כל כניסה בחדר עמוס)'),
  },
  {
    trigger: 'first_activity',
    name: translate('פעילות ראשונה'),
    hint: translate('ההודעה, הלייק או המתנה הראשונים של צופה בשידור'),
  },
]);

/**
 * True for the two triggers whose value is an amount, of coins or of likes.
 */
export const isCounted = (trigger: TriggerType): boolean => trigger === 'gift_min' || trigger === 'like';

/** Coins and likes are counted from 1, and what is no number would stand for one that the streamer doesn't know. */
export const countIn = (typed: string): string => plainSigns(typed).replace(/\D/g, '').replace(/^0+/, '');

export interface SoundAlertForm {
  trigger: TriggerType;
  value: string;
  /** The sound's address; empty while none is chosen. */
  url: string;
  /** From 0 to 1. */
  volume: number;
}

/** What keeps the alert from being added, in words; null when nothing does. */
export function missingIn({ trigger, value, url }: SoundAlertForm): string | null {
  // The sound is checked first, so a form that lacks both sound and value is told about the sound
  // only.
  if (!url) return translate('בחר צליל');
  const label = soundAlertTriggers().find(each => each.trigger === trigger)?.valueLabel;
  // A value is demanded where the trigger has a label, except for `chat`, whose word is optional.
  // Spaces alone count as empty: `command` with " " gives the message that quotes the command's
  // label.
  return label && trigger !== 'chat' && !value.trim() ? translate('מלא את "{0}"', label) : null;
}

export function newSoundAlert({ trigger, value: typed, url, volume }: SoundAlertForm): AutomationRule {
  // Trimmed before both uses, so that name and value agree: " 100 " is stored as "100", and the
  // name ends in a single space and 100. An empty value adds nothing to the name, not even the
  // space.
  const value = typed.trim();
  // The fields after the spread replace the defaults of the new automation, so they have to stay
  // below it.
  return {
    ...newAutomation(soundAlertGroup),
    // Sentences to be read bring marks of direction with them, which don't belong into a stored name.
    name: withoutDirectionMarks(translate('צליל: {0}{1}', nameOf(trigger), value && ` ${value}`)),
    trigger,
    value,
    actions: [{ ...defaultActionOf('sound'), url, volume }],
  };
}

/**
 * Falls back on the general names for triggers that the form doesn't offer, such as `interval` on
 * an automation that was moved into the group.
 */
const nameOf = (trigger: TriggerType): string =>
  soundAlertTriggers().find(each => each.trigger === trigger)?.name ?? triggerInfo()[trigger].name;

/**
 * Worded from trigger and value at each call instead of taken from the stored name, so it follows
 * the current language and later edits of the rule.
 */
export function soundAlertTitle({ trigger, value }: Pick<AutomationRule, 'trigger' | 'value'>): string {
  // Some triggers have no value, and `chat` may go without; the sentences below would be left with
  // a gap.
  if (!value) return nameOf(trigger);
  switch (trigger) {
    case 'gift_min':
      return translate('מתנה של {0}+ מטבעות', value);
    case 'like':
      return translate('כל {0} לייקים', value);
    case 'gift_named':
      return translate('מתנה: {0}', value);
    default:
      return `${nameOf(trigger)}: ${value}`;
  }
}

/** The step that makes an alert heard; streamers may have added others. */
export const soundStepOf = ({ actions }: Pick<AutomationRule, 'actions'>): AutomationAction | undefined =>
  actions.find(({ type }) => type === 'sound') ?? actions[0];

import { entryList } from '@/core/forms/entryList';
import { saveAndTell } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import { newId } from '@/core/model/data/ids';
import { copiedName } from '@/core/model/text/copiedName';
import { firstStrongDirection, isolateSignedWords, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';

/** What can be done with the stored rules, apart from editing one. */

export const longestRuleName = 80;

const saveFailure = (message = ''): string =>
  message.includes('webhook')
    ? translate('השמירה נכשלה: כתובת ה-Webhook צריכה להתחיל ב-http:// או https://')
    : translate('השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');

export const ruleList = entryList<AutomationRule>(
  change => saveSection('automations', change, { atOnce: true }),
  { newest: 'last', failure: saveFailure },
);

/** A name of the streamer's to be read: a command or a tag in it keeps its sign before the word. */
export const shownName = (name: string): string => isolateSignedWords(name, firstStrongDirection(name));

export const shownTitle = (rule: AutomationRule): string => shownName(ruleTitle(rule));

/** What still fits into a line of a window or toast. */
const longestUnbroken = 30;

/** A name of the streamer's inside a sentence. */
export const nameInText = (name: string): string =>
  name.length > longestUnbroken ? isolateText(name) : isolateNoWrap(name);

/** The same for a sentence that comes with its names whole: a long one may be torn apart. */
export const breakLongNames = (sentence: string): string =>
  sentence.replace(/\u2068[^\u2069]+\u2069/g, name =>
    name.length > longestUnbroken ? name.replaceAll('\u00a0', ' ') : name,
  );

export const titleInText = (rule: AutomationRule): string => nameInText(shownTitle(rule));

export const switchRule = (rule: AutomationRule, enabled: boolean): Promise<boolean> =>
  ruleList.change(
    rule.id,
    { enabled },
    { done: translate(enabled ? '"{0}" פעיל' : '"{0}" כבוי', titleInText(rule)) },
  );

export const moveRule = (rule: AutomationRule, group: string): Promise<boolean> =>
  ruleList.change(
    rule.id,
    { group },
    { done: translate('"{0}" עברה לקבוצה "{1}"', titleInText(rule), nameInText(group)) },
  );

export const deleteRule = (rule: AutomationRule): Promise<boolean> =>
  ruleList.remove(rule.id, {
    done: translate('"{0}" נמחק', titleInText(rule)),
    undo: { done: translate('האקשן חזר') },
  });

/** Puts a copy behind the rule; null when it couldn't be saved. */
export async function copyRule(rule: AutomationRule): Promise<AutomationRule | null> {
  const copy = { ...rule, id: newId('a'), name: copiedName(ruleTitle(rule), longestRuleName) };
  const saved = await ruleList.add(copy, {
    after: rule.id,
    done: translate('נוצר עותק. הוא פתוח לעריכה'),
  });
  return saved ? copy : null;
}

export const switchAllRules = (enabled: boolean): Promise<boolean> =>
  saveAndTell<boolean>(
    change => saveSection('automationsEnabled', change, { atOnce: true }),
    () => enabled,
    {
      done: enabled ? translate('האקשנים פעילים') : translate('כל האקשנים כבויים. שום תגובה לא תרוץ בשידור'),
      failure: translate('השינוי לא נשמר. ודא שהאפליקציה פועלת ונסה שוב.'),
    },
  );

/** Empties the action screens. */
export async function stopNow(): Promise<void> {
  const { ok } = await api.stopAll();
  if (ok) toast(translate('כל מה שמוצג במסכים נעצר והתור התרוקן'));
  else toast.error(translate('העצירה נכשלה'));
}

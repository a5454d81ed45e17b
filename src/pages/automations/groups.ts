import { saveAndTell, type Telling } from '@/core/forms/tellSaved';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { askNewFolder } from '@/core/media/details/askNewFolder';
import type { AutomationRule } from '@/core/model/automations/automations';
import { normalizeGroup } from '@/core/model/automations/checkRule';
import { groupLabel } from '@/core/model/automations/rule';
import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { nameInText, ruleList } from './ruleList';

/** The groups of the rule list. One is there as long as a rule names it, or it has a colour. */

export type GroupColors = AppData['groupColors'];

export const firstGroupColor = '#47b8ff';

/** As they are shown: those with rules first. */
export const groupNames = (rules: readonly AutomationRule[], colors: GroupColors): string[] => [
  ...new Set([...rules.map(groupLabel), ...Object.keys(colors)]),
];

export const saveColors = (
  change: (colors: GroupColors) => GroupColors,
  telling?: Telling,
): Promise<boolean> =>
  saveAndTell<GroupColors>(each => saveSection('groupColors', each, { atOnce: true }), change, telling);

/** The rules of one group change, whatever else has come into the list meanwhile. */
const saveRulesOf = (
  name: string,
  fields: Partial<AutomationRule>,
  telling: Telling = {},
): Promise<boolean> =>
  saveAndTell<AutomationRule[]>(
    ruleList.save,
    rules => rules.map(rule => (groupLabel(rule) === name ? { ...rule, ...fields } : rule)),
    { failure: ruleList.failure, ...telling },
  );

export const switchGroup = (name: string, enabled: boolean): Promise<boolean> =>
  saveRulesOf(
    name,
    { enabled },
    {
      done: translate(enabled ? 'כל הקבוצה "{0}" פעילה' : 'כל הקבוצה "{0}" כובתה', nameInText(name)),
      undo: { failure: ruleList.failure },
    },
  );

const askName = (title: string): Promise<string | null> =>
  askNewFolder(title, { label: translate('קבוצה'), confirmLabel: translate('שמור') });

/** `names` are the groups that there are. */
export async function createGroup(names: readonly string[]): Promise<void> {
  const name = await askName(translate('קבוצה חדשה'));
  if (!name) return;
  if (names.includes(name)) {
    toast.error(translate('כבר יש קבוצה בשם הזה'));
    return;
  }
  await saveColors(colors => ({ ...colors, [name]: firstGroupColor }), {
    done: translate('הקבוצה "{0}" נוצרה. העבר אליה אקשנים או צור בה אקשן חדש', nameInText(name)),
  });
}

/** With the name of another group the two become one. */
export async function renameGroup(name: string): Promise<void> {
  const next = await askName(translate('שם חדש לקבוצה "{0}"', nameInText(name)));
  if (!next || next === name || !(await saveRulesOf(name, { group: next }))) return;
  await saveColors(({ [name]: color, ...others }) => (color ? { ...others, [next]: color } : others), {
    done: translate('שם הקבוצה שונה ל"{0}"', nameInText(next)),
  });
}

/** Its rules go to the group of those without one. */
export async function dissolveGroup(name: string, rules: number): Promise<void> {
  const agreed = await confirm({
    title: translate('לפרק את הקבוצה "{0}"?', nameInText(name)),
    body: rules
      ? translate('{0} האקשנים שבה יעברו לקבוצה "כללי". שום אקשן לא נמחק.', formatHe(rules))
      : translate('הקבוצה ריקה.'),
    confirmLabel: translate('פרק'),
    danger: true,
  });
  if (!agreed || (rules > 0 && !(await saveRulesOf(name, { group: normalizeGroup('') })))) return;
  await saveColors(({ [name]: _, ...others }) => others, {
    done: translate('הקבוצה "{0}" פורקה', nameInText(name)),
  });
}

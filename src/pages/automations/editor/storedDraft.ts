import { windowStore } from '@/core/browser/storage';
import type { OpenEntry } from '@/core/forms/useEntryDraft';
import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import { actionKinds } from '@/core/model/automations/steps';
import { triggerTypes } from '@/core/model/automations/triggers';
import { isSameJson } from '@/core/model/data/mergeEdits';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { isRecord, parseRecord } from '@/core/model/data/parseRecord';

/** The open editor's unsaved changes, kept while the page is loaded anew or another one is looked at. */

const storageKey = 'tavro-desk.automations.draft';

interface EditorState {
  draft: AutomationRule;
  isNew: boolean;
  /** The rule without these changes. */
  baseline: AutomationRule;
  showErrors: boolean;
}

/** As text, in which a rule that is on equals one that is off: the switch is no unsaved change. */
const baselineOf = (rule: AutomationRule): string => JSON.stringify({ ...rule, enabled: true });

export function storeDraft({ baseline, ...state }: EditorState): void {
  windowStore.writeJson(storageKey, { ...state, baseline: baselineOf(baseline) });
}

export function forgetDraft(): void {
  windowStore.write(storageKey, null);
}

/** The rule to open the editor with, and the changes in it; null when there are none. */
export function readStoredDraft(): OpenEntry<AutomationRule> | null {
  try {
    const { draft, baseline, isNew } = windowStore.readRecord(storageKey) ?? {};
    const rule = readRule(draft);
    if (!rule || typeof baseline !== 'string') return null;
    const without = readRule(parseRecord(baseline));
    const before = without?.id === rule.id ? without : null;
    const changed = Object.entries(rule).filter(
      ([field, value]) => !before || !isSameJson(value, before[field as keyof AutomationRule]),
    );
    // A stored rule is switched in the list itself.
    const unsaved = Object.fromEntries(changed.filter(([field]) => isNew === true || field !== 'enabled'));
    return { entry: before ?? rule, unsaved };
  } catch {
    return null;
  }
}

function readRule(stored: unknown): AutomationRule | null {
  if (!isRecord(stored)) return null;
  const { id, trigger, actions } = stored;
  if (typeof id !== 'string' || !triggerTypes.includes(trigger as never) || !Array.isArray(actions))
    return null;
  return { ...newAutomation(), ...stored, id, actions: actions.flatMap(readStep) };
}

const readStep = (step: unknown): AutomationAction[] =>
  isRecord(step) && actionKinds.includes(step.type as never)
    ? [{ ...defaultActionOf(step.type as AutomationAction['type']), ...step }]
    : [];

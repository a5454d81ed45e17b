import { isRecord } from '@/core/model/data/parseRecord';
import { cutText, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { type Fields, fieldsOf, listOf } from './fields';
import type { ForeignStep } from './foreignSetup';
import { readSteps } from './readSteps';

/** What something does, apart from what sets it off. */
export interface ForeignAction {
  name: string;
  steps: ForeignStep[];
  fields: Fields;
}

export const longestName = 100;
export const nameOf = (fields: Fields): string => cutText(fields.text('name', 'title', 'label'), longestName);

/** The actions of an export, which events and timers name by their ids. */
export function readActions(sources: readonly unknown[], skipped: string[]) {
  const actions = new Map<string, ForeignAction>();
  const used = new Set<ForeignAction>();

  function read(source: unknown): ForeignAction {
    const fields = fieldsOf(source);
    const name = nameOf(fields);
    return { name, fields, steps: readSteps(source, name, reason => skipped.push(reason)) };
  }

  for (const source of sources) {
    const action = read(source);
    for (const id of [action.fields.text('id', 'guid', 'uuid', 'actionid'), action.name])
      if (id && !actions.has(id)) actions.set(id, action);
  }

  function find(reference: unknown): ForeignAction | null {
    const id = isRecord(reference) ? fieldsOf(reference).text('id', 'actionid', 'name') : String(reference);
    const known = actions.get(id);
    if (known) used.add(known);
    if (known || !isRecord(reference)) return known ?? null;
    // It may also stand where it is used.
    const own = read(reference);
    return own.steps.length > 0 ? own : null;
  }

  return {
    read,

    /** Those that an event names in one of these fields and that still exist; null when it names none. */
    namedIn(source: unknown, ...names: string[]): ForeignAction[] | null {
      const references = names.flatMap(name => listOf(fieldsOf(source).any(name)));
      return references.length > 0 ? references.map(find).filter(action => action !== null) : null;
    },

    tellUnused(): void {
      for (const action of new Set(actions.values())) {
        if (used.has(action)) continue;
        skipped.push(translate('{0}: שום אירוע לא מפעיל את הפעולה הזו', isolateText(action.name)));
      }
    },
  };
}

import { useState } from 'react';
import type { OperationResult } from '../model/data/result';
import { translate } from '../model/text/translate';
import { keepUnsaved, readUnsaved } from '../saving/unsaved';
import { type Failure, tellSaved } from './tellSaved';
import { changesOf, type Edits, type EditsOptions, useEdits } from './useEdits';

export interface Draft<Value extends object> extends Omit<Edits<Value>, 'latest' | 'hold'> {
  /** A save is under way. */
  busy: boolean;
  /** Tells how it went in a toast, and answers whether it went well. */
  save: (options?: SaveOptions<Value>) => Promise<boolean>;
}

interface SaveOptions<Value> {
  /** Tidies the record; the form shows the result at once. */
  normalize?: (value: Value) => Value;
  success?: string;
  failure?: Failure;
}

/**
 * The unsaved changes of a form that edits one stored record and saves it with a button. They are held until the host
 * has taken them, and with `keepAs` for as long as the window is open.
 *
 * `send` gets the record, and for those who save over a newer one the change alone. Forms of the application data
 * use `useSectionDraft`.
 */
export function useDraft<Value extends object>(
  stored: Value,
  send: (value: Value, change: (current: Value) => Value) => Promise<OperationResult>,
  options: EditsOptions<Value> = {},
): Draft<Value> {
  const { keepAs } = options;
  const [saves, setSaves] = useState(0);
  const { latest, hold, ...edits } = useEdits(stored, options, saves > 0);
  return {
    ...edits,
    busy: saves > 0,
    async save({ normalize, success = translate('נשמר'), failure } = {}) {
      const { stored: current, edits: held } = latest.current;
      const edited = { ...current, ...held };
      const record = normalize ? normalize(edited) : edited;
      const kept = Object.fromEntries(Object.keys(held).map(key => [key, record[key as keyof Value]]));
      const changes = { ...kept, ...changesOf(current, record) } as Partial<Value>;
      hold(changes);
      setSaves(count => count + 1);
      const result = await send(record, newest => ({ ...newest, ...changes }));
      setSaves(count => count - 1);
      // The streamer may have left the page, and nobody else would let them go.
      if (result.ok && keepAs && readUnsaved(keepAs) === changes) keepUnsaved(keepAs, undefined);
      return tellSaved(result, {
        done: success,
        failure: failure ?? translate('השמירה נכשלה. בדוק את הערכים ונסה שוב.'),
      });
    },
  };
}

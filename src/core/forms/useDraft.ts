import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { OperationResult } from '../model/data/result';
import { translate } from '../model/text/translate';
import { type Failure, tellSaved } from './tellSaved';

export interface Draft<Value extends object> {
  /** What the form shows and edits: the stored record with the changes that aren't saved yet. */
  value: Value;
  /** There are such changes. */
  dirty: boolean;
  /** The changed fields alone: what to keep for a form that is opened again. */
  changes: Partial<Value>;
  /** A save is under way. */
  busy: boolean;
  /** Replaces whole fields, lists too. */
  edit: (fields: Partial<Value>) => void;
  discard: () => void;
  /** Tells how it went in a toast, and answers whether it went well. */
  save: (options?: SaveOptions<Value>) => Promise<boolean>;
}

export interface SaveOptions<Value> {
  /** Tidies the record; the form shows the result at once. */
  normalize?: (value: Value) => Value;
  success?: string;
  failure?: Failure;
}

/**
 * The unsaved changes of a form that edits one stored record and saves it with a button. Only the edited fields are
 * held: whatever else changes in the stored record meanwhile shows in the form and is never undone by its save. They
 * are held until the host has taken them.
 *
 * `send` gets the record, and for those who save over a newer one the change alone. Forms of the application data
 * use `useSectionDraft`.
 */
export function useDraft<Value extends object>(
  stored: Value,
  send: (value: Value, change: (current: Value) => Value) => Promise<OperationResult>,
  /** Changes from before, which weren't saved. */
  unsaved: Partial<Value> = {},
): Draft<Value> {
  const [edits, setEdits] = useState(unsaved);
  const [saves, setSaves] = useState(0);
  // An edit and a save in one handler must know of each other, before anything is drawn.
  const latest = useRef({ stored, edits });
  useLayoutEffect(() => {
    latest.current.stored = stored;
  });
  const hold = (next: Partial<Value>) => {
    latest.current.edits = next;
    setEdits(next);
  };

  const open = useMemo(() => changesOf(stored, { ...stored, ...edits }), [stored, edits]);
  const dirty = Object.keys(open).length > 0;
  const value = useMemo(() => (dirty ? { ...stored, ...open } : stored), [stored, open, dirty]);

  // What the stored record has caught up with is let go, and follows it again; at once, or it would take along what is
  // typed meanwhile. During a save it may show what the host refuses yet.
  useLayoutEffect(() => {
    if (saves === 0 && Object.keys(open).length < Object.keys(edits).length) hold(open);
  });

  return {
    value,
    dirty,
    changes: open,
    busy: saves > 0,
    edit: fields => hold({ ...latest.current.edits, ...fields }),
    discard: () => hold({}),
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
      return tellSaved(result, {
        done: success,
        failure: failure ?? translate('השמירה נכשלה. בדוק את הערכים ונסה שוב.'),
      });
    },
  };
}

/** The fields that differ, by their stored text; one that is gone is there as `undefined`. */
function changesOf<Value extends object>(stored: Value, next: Value): Partial<Value> {
  const keys = new Set([...Object.keys(stored), ...Object.keys(next)]) as Set<keyof Value>;
  const changed = [...keys].filter(key => JSON.stringify(stored[key]) !== JSON.stringify(next[key]));
  return Object.fromEntries(changed.map(key => [key, next[key]])) as Partial<Value>;
}

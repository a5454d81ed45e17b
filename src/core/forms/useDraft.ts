import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { toast } from '../kit/toast';
import type { OperationResult } from '../model/data/result';
import { translate } from '../model/text/translate';

export interface Draft<Value extends object> {
  /** What the form shows and edits: the stored record with the changes that aren't saved yet. */
  value: Value;
  /** There are such changes. */
  dirty: boolean;
  /** A save is under way. */
  busy: boolean;
  /** Replaces whole fields, lists too. */
  edit: (fields: Partial<Value>) => void;
  discard: () => void;
  /** Tells how it went in a toast, and answers whether it went well. */
  save: (options?: SaveOptions<Value>) => Promise<boolean>;
}

interface SaveOptions<Value> {
  /** Tidies the record; the form shows the result at once. */
  normalize?: (value: Value) => Value;
  success?: string;
  failure?: string;
}

/**
 * The unsaved changes of a form that edits one stored record and saves it with a button. Only the edited fields are
 * held: whatever else changes in the stored record meanwhile shows in the form and is never undone by its save.
 *
 * `send` gets the record, and for those who save over a newer one the change alone. Forms of the application data
 * use `useSectionDraft`.
 */
export function useDraft<Value extends object>(
  stored: Value,
  send: (value: Value, change: (current: Value) => Value) => Promise<OperationResult>,
): Draft<Value> {
  const [edits, setEdits] = useState<Partial<Value>>({});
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
  // typed meanwhile.
  useLayoutEffect(() => {
    if (Object.keys(open).length < Object.keys(edits).length) hold(open);
  });

  return {
    value,
    dirty,
    busy: saves > 0,
    edit: fields => hold({ ...latest.current.edits, ...fields }),
    discard: () => hold({}),
    async save({ normalize, success = translate('נשמר'), failure } = {}) {
      const edited = { ...latest.current.stored, ...latest.current.edits };
      const record = normalize ? normalize(edited) : edited;
      const changes = changesOf(latest.current.stored, record);
      hold(changes);
      setSaves(count => count + 1);
      const { ok } = await send(record, current => ({ ...current, ...changes }));
      setSaves(count => count - 1);
      if (ok) toast(success);
      else toast.error(failure ?? translate('השמירה נכשלה. בדוק את הערכים ונסה שוב.'));
      return ok;
    },
  };
}

/** The fields that differ, by their stored text; one that is gone is there as `undefined`. */
function changesOf<Value extends object>(stored: Value, next: Value): Partial<Value> {
  const keys = new Set([...Object.keys(stored), ...Object.keys(next)]) as Set<keyof Value>;
  const changed = [...keys].filter(key => JSON.stringify(stored[key]) !== JSON.stringify(next[key]));
  return Object.fromEntries(changed.map(key => [key, next[key]])) as Partial<Value>;
}

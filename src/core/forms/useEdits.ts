import { type RefObject, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { fillGaps } from '../model/data/fillGaps';
import { isRecord } from '../model/data/parseRecord';
import { keepUnsaved, readUnsaved } from '../saving/unsaved';

export interface EditsOptions<Value> {
  /**
   * Under this name the changes outlive the form: they are there again after a look at another page, and after a
   * reload. One name for each form of the dashboard.
   */
  keepAs?: string;
  /** A password or key, which a reload doesn't bring back: it isn't written down. */
  secret?: keyof Value;
  /** Changes from before, which weren't saved. */
  unsaved?: Partial<Value>;
}

export interface Edits<Value extends object> {
  /** The stored record with the changes that aren't saved yet. */
  value: Value;
  /** There are such changes. */
  dirty: boolean;
  /** The changed fields alone. */
  changes: Partial<Value>;
  /** As it is by now, within a handler too. */
  latest: RefObject<{ stored: Value; edits: Partial<Value> }>;
  /** Replaces all changes. */
  hold: (edits: Partial<Value>) => void;
  /** Replaces whole fields, lists too. */
  edit: (fields: Partial<Value>) => void;
  discard: () => void;
}

/**
 * What a form has changed in a stored record. Only the edited fields are held: whatever else changes in the stored
 * record meanwhile shows in the form, and isn't undone when it is sent.
 */
export function useEdits<Value extends object>(
  stored: Value,
  { keepAs, secret, unsaved }: EditsOptions<Value> = {},
  /** The stored record may show what the host refuses yet. */
  saving = false,
): Edits<Value> {
  const [edits, setEdits] = useState<Partial<Value>>(() => ({ ...readEdits(keepAs, stored), ...unsaved }));
  // An edit and a save in one handler must know of each other, before anything is drawn.
  const latest = useRef({ stored, edits });
  useLayoutEffect(() => {
    latest.current.stored = stored;
  });
  const hold = (next: Partial<Value>) => {
    latest.current.edits = next;
    setEdits(next);
    if (keepAs) keepEdits(keepAs, next, secret);
  };

  const open = useMemo(() => changesOf(stored, { ...stored, ...edits }), [stored, edits]);
  const dirty = Object.keys(open).length > 0;
  const value = useMemo(() => (dirty ? { ...stored, ...open } : stored), [stored, open, dirty]);

  // What the stored record has caught up with is let go, and follows it again; at once, or it would take along what is
  // typed meanwhile.
  useLayoutEffect(() => {
    if (!saving && Object.keys(open).length < Object.keys(edits).length) hold(open);
  });

  return {
    value,
    dirty,
    changes: open,
    latest,
    hold,
    edit: fields => hold({ ...latest.current.edits, ...fields }),
    discard: () => hold({}),
  };
}

/** The fields that differ, by their stored text; one that is gone is there as `undefined`. */
export function changesOf<Value extends object>(stored: Value, next: Value): Partial<Value> {
  const keys = new Set([...Object.keys(stored), ...Object.keys(next)]) as Set<keyof Value>;
  const changed = [...keys].filter(key => JSON.stringify(stored[key]) !== JSON.stringify(next[key]));
  return Object.fromEntries(changed.map(key => [key, next[key]])) as Partial<Value>;
}

function keepEdits<Value extends object>(name: string, edits: Partial<Value>, secret?: keyof Value): void {
  const { [secret as keyof Value]: _, ...written } = edits;
  const orNothing = (fields: object) => (Object.keys(fields).length > 0 ? fields : undefined);
  keepUnsaved(name, orNothing(edits), orNothing(written) ?? null);
}

/** An older build may have kept a field that has become another one since. */
function readEdits<Value extends object>(name: string | undefined, stored: Value): Partial<Value> {
  const kept = name && readUnsaved(name);
  if (!isRecord(kept)) return {};
  const before = stored as Record<string, unknown>;
  const usable = Object.entries(kept).filter(
    ([key, value]) => before[key] === undefined || kindOf(value) === kindOf(before[key]),
  );
  return Object.fromEntries(
    usable.map(([key, value]) => [key, fillGaps(value, before[key])]),
  ) as Partial<Value>;
}

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

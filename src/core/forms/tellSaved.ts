import { toast } from '../kit/windows/toast';
import { changeBetween, isSameJson } from '../model/data/mergeEdits';
import type { OperationResult } from '../model/data/result';
import { translate } from '../model/text/translate';
import type { Change } from '../saving/saveQueue';

/** Saves a change of the newest stored value, such as `change => saveSection('deck', change, { atOnce: true })`. */
export type Save<Value> = (change: Change<Value>) => Promise<OperationResult>;

/** What the streamer reads when it failed; the host's own words are handed in. */
export type Failure = string | ((message: string | undefined) => string);

export interface Telling {
  /** Told when it went well; nothing is without it. */
  done?: string;
  failure?: Failure;
  /** Puts a button into that toast that takes the change back; here is what to tell of the way back. */
  undo?: Omit<Telling, 'undo'>;
  /** Called when it went well. */
  whenDone?: () => void;
}

/** Tells in a toast how a save went, and answers whether it went well. */
export function tellSaved(
  { ok, message, later }: OperationResult,
  { done, failure = translate('השמירה נכשלה. נסה שוב.'), whenDone, undo }: Telling,
  takeBack?: () => void,
): boolean {
  if (!ok) {
    // Nothing is wrong with what the streamer wrote.
    if (later && message) toast.error(message);
    else toast.error(typeof failure === 'function' ? failure(message) : failure);
    return false;
  }
  const action = undo && takeBack && { label: translate('בטל'), run: takeBack, undoes: true };
  if (done) toast(done, { action });
  whenDone?.();
  return true;
}

/**
 * Saves a change and tells how it went. Taking it back leaves alone what others have changed since; `back` is for
 * changes that know a better way.
 */
export async function saveAndTell<Value>(
  save: Save<Value>,
  change: Change<Value>,
  telling: Telling = {},
  back?: Change<Value>,
): Promise<boolean> {
  let undoing: Change<Value> = current => current;
  const result = await save(current => {
    const next = change(current);
    // It may run again over a value that has it already.
    if (telling.undo && !isSameJson(current, next)) undoing = back ?? changeBetween(next, current);
    return next;
  });
  return tellSaved(result, telling, () => void saveAndTell(save, undoing, telling.undo));
}

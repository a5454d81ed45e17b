import { recentlyActed } from '@/core/host/viewOnly';
import { translate } from '@/core/model/text/translate';
import { createPageStore } from '../pageStore';

export type ToastKind = 'ok' | 'err' | 'info';

export interface ToastAction {
  label: string;
  run: () => void;
  /** It takes back what was done, and Ctrl+Z does the same. */
  undoes?: boolean;
}

export interface ToastEntry {
  id: number;
  text: string;
  kind: ToastKind;
  action?: ToastAction;
  /** Dismissed, and on its way out. */
  leaving: boolean;
}

interface ToastOptions {
  kind?: ToastKind;
  action?: ToastAction;
}

const mostToasts = 4;
const displayMs = 3200;
/** Long enough to read the text, decide and reach the button. */
const displayWithActionMs = 6000;
const leaveMs = 220;

/** Oldest first. */
export const toasts = createPageStore<readonly ToastEntry[]>([]);
let lastId = 0;

function show(text: string, { kind = 'ok', action }: ToastOptions = {}): void {
  const entry: ToastEntry = { id: ++lastId, text: translate(text), kind, action, leaving: false };
  // Told twice, as after a double click, it is one toast that begins anew. Each action has a toast of its own.
  const isRepeated = (other: ToastEntry) =>
    !action && !other.action && other.text === entry.text && other.kind === kind;
  const others = toasts.get().filter(other => !isRepeated(other));
  toasts.set([...others.slice(1 - mostToasts), entry]);
  runTime(entry.id, action ? displayWithActionMs : displayMs);
}

/** When each of them goes. */
const ends = new Map<number, { at: number; timer: ReturnType<typeof setTimeout> }>();

function runTime(id: number, left: number): void {
  ends.set(id, { at: performance.now() + left, timer: setTimeout(() => dismissToast(id), left) });
}

/** Stops a toast's time until the answer is called. */
export function holdToast(id: number): (() => void) | undefined {
  const end = ends.get(id);
  if (!end) return undefined;
  clearTimeout(end.timer);
  const left = end.at - performance.now();
  return () => runTime(id, left);
}

export function dismissToast(id: number): void {
  clearTimeout(ends.get(id)?.timer);
  ends.delete(id);
  if (!toasts.get().some(entry => entry.id === id && !entry.leaving)) return;
  toasts.set(toasts.get().map(entry => (entry.id === id ? { ...entry, leaving: true } : entry)));
  setTimeout(() => toasts.set(toasts.get().filter(entry => entry.id !== id)), leaveMs);
}

/** Tells in passing how something went. Texts come translated; what the host answers may still be a source text. */
export const toast = Object.assign(show, {
  error: (text: string): void => {
    if (!recentlyActed()) show(text, { kind: 'err' });
  },
  info: (text: string): void => show(text, { kind: 'info' }),
});

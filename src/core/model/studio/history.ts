import { changeBetween, isSameJson } from '../data/mergeEdits';
import type { StudioDoc } from './studioDoc';

/** The steps that can be undone and done again. Each keeps whole documents, which share everything they don't change. */
export interface StudioHistory {
  undo: readonly Step[];
  redo: readonly Step[];
  /** The key of the last change and when it was; null when the next one begins a step in any case. */
  last: { key: string; at: number } | null;
}

interface Step {
  before: StudioDoc;
  after: StudioDoc;
}

export const emptyHistory: StudioHistory = { undo: [], redo: [], last: null };

const mostSteps = 100;
/** Typed letters and held arrow keys that follow each other so quickly are one step. */
const sameStepMs = 900;

export function recordStep(
  { undo, last }: StudioHistory,
  before: StudioDoc,
  after: StudioDoc,
  key: string | undefined,
  now: number,
): StudioHistory {
  const open = undo.at(-1);
  const continues =
    key !== undefined &&
    last?.key === key &&
    now - last.at < sameStepMs &&
    // Another window may have changed something in between, and that is not to be undone.
    isSameJson(open?.after, before);
  const step = { before: continues ? open!.before : before, after };
  const earlier = continues ? undo.slice(0, -1) : undo;
  return {
    undo: [...earlier, step].slice(-mostSteps),
    redo: [],
    last: key === undefined ? null : { key, at: now },
  };
}

interface Travel {
  history: StudioHistory;
  doc: StudioDoc;
}

/**
 * Takes back what the last step did, and nothing that came from elsewhere since. A step of which nothing is left, as
 * another window has deleted the widget, is passed over. Null when there is none.
 */
export function undoStep(history: StudioHistory, doc: StudioDoc): Travel | null {
  const step = history.undo.at(-1);
  if (!step) return null;
  const undone = { undo: history.undo.slice(0, -1), redo: [step, ...history.redo], last: null };
  const back = changeBetween(step.after, step.before)(doc);
  return isSameJson(back, doc)
    ? (undoStep(undone, doc) ?? { history: undone, doc })
    : { history: undone, doc: back };
}

export function redoStep(history: StudioHistory, doc: StudioDoc): Travel | null {
  const [step, ...redo] = history.redo;
  if (!step) return null;
  const redone = { undo: [...history.undo, step], redo, last: null };
  const again = changeBetween(step.before, step.after)(doc);
  return isSameJson(again, doc)
    ? (redoStep(redone, doc) ?? { history: redone, doc })
    : { history: redone, doc: again };
}

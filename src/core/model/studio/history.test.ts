/*
 * Checks undo and redo in the studio. Steps are recorded from a document before and after an edit,
 * with an optional key and a time that decide whether an edit joins the last step. Undoing is then
 * tried on documents that have changed in the meantime.
 */
import { expect, test } from 'vitest';
import { newWidget } from '../widgets/newWidget';
import { emptyHistory, recordStep, redoStep, type StudioHistory, undoStep } from './history';
import type { StudioDoc } from './studioDoc';

const widget = newWidget('text');
const named = (name: string, accent = '#ffffff'): StudioDoc => ({
  widgets: [{ ...widget, name }],
  theme: { style: 'glass', accent },
});
const nameIn = ({ widgets }: StudioDoc) => widgets.map(({ name }) => name).join();

/** Types a letter after each pause, under its key. */
function type(edits: [pause: number, key?: string][], history: StudioHistory = emptyHistory) {
  // Pauses add up to a running clock, and each edit starts from the text that the last one left.
  let now = 0;
  let text = '';
  return edits.reduce((past, [pause, key]) => {
    now += pause;
    const before = named(text);
    text += 'x';
    return recordStep(past, before, named(text), key, now);
  }, history);
}

// The long run lasts 2000 ms and is still one step, so it is the pause since the last letter that
// counts, not the time since the first. Edits without a key stay apart even at the same moment.
test.each<[string, [number, string?][], number]>([
  [
    'quick letters',
    [
      [0, 'a'],
      [800, 'a'],
    ],
    1,
  ],
  [
    'a pause',
    [
      [0, 'a'],
      [1000, 'a'],
    ],
    2,
  ],
  [
    'a long run of quick letters',
    [
      [0, 'a'],
      [500, 'a'],
      [500, 'a'],
      [500, 'a'],
      [500, 'a'],
    ],
    1,
  ],
  [
    'another field in between',
    [
      [0, 'a'],
      [100, 'b'],
      [100, 'a'],
    ],
    3,
  ],
  ['a drag in between', [[0, 'a'], [100], [100, 'a']], 3],
  ['drags', [[0], [0]], 2],
])('%s make steps of their own or go on with the last one', (_, edits, steps) => {
  expect(type(edits).undo).toHaveLength(steps);
});

test('a hundred steps are kept, and go both ways until something new is done', () => {
  let history = type(Array.from({ length: 101 }, () => [0]));
  let doc = named('x'.repeat(101));
  for (let undone = 0; undone < 100; undone++) ({ history, doc } = undoStep(history, doc)!);
  // Of 101 steps the oldest, from no text to `x`, was dropped, so undoing ends at `x`.
  expect(nameIn(doc)).toBe('x');
  expect(undoStep(history, doc)).toBeNull();
  ({ history, doc } = redoStep(history, doc)!);
  expect(nameIn(doc)).toBe('xx');
  expect(recordStep(history, doc, named('new'), undefined, 0).redo).toEqual([]);
});

test('typing after an undo is a new step', () => {
  const { history, doc } = undoStep(
    type([
      [0, 'a'],
      [100, 'a'],
    ]),
    named('xx'),
  )!;
  // Both letters were one step, so the undo leaves none, and the edit 100 ms later counts as the
  // first.
  expect(recordStep(history, doc, named('y'), 'a', 200).undo).toHaveLength(1);
});

test('what another window has changed since is not undone, nor joined to a run of letters', () => {
  const history = type([[0, 'a']]);
  const { doc } = undoStep(history, named('x', '#000000'))!;
  // Only the name goes back; the accent set elsewhere stays.
  expect(doc).toEqual(named('', '#000000'));
  // The key and the 10 ms would allow joining, but the document before this edit isn't the one
  // that the last step left.
  expect(recordStep(history, named('x', '#000000'), named('xy', '#000000'), 'a', 10).undo).toHaveLength(2);
});

test('a step of which nothing is left is passed over', () => {
  const history = recordStep(type([[0]]), named('x'), { ...named('x'), widgets: [] }, undefined, 0);
  const renamed = recordStep(history, named('x'), named('gone'), undefined, 0);
  // The rename finds no widget to act on, so the same call goes on to the removal and brings the
  // widget back. Both steps move to `redo`.
  const { doc, history: rest } = undoStep(renamed, { ...named(''), widgets: [] })!;
  expect(nameIn(doc)).toBe('x');
  expect(rest.redo).toHaveLength(2);
});

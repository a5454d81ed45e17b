// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '../kit/windows/toast';
import { entryList } from './entryList';
import { type EntryDraft, type OpenEntry, useEntryDraft } from './useEntryDraft';

interface Rule {
  id: string;
  on: boolean;
  name?: string;
}

/** What the host has, and what the page shows: a change at once, until the host refuses it. */
let stored: Rule[];
let shown: Rule[];
let refuses: boolean;
/**
 * The host answers once this is settled. A test that has to look at the time in between puts a
 * pending promise here.
 */
let answered: Promise<void>;
let root: Root;
let opened: OpenEntry<Rule>;
let draft: EntryDraft<Rule>;

/**
 * A host in memory: the change is shown first, then stored or dropped once the answer is there.
 */
const rules = entryList<Rule>(
  async change => {
    shown = change(stored);
    draw();
    await answered;
    // The change runs a second time, on what is stored by now, so it must return a new list and
    // leave its argument alone.
    if (!refuses) stored = change(stored);
    shown = stored;
    draw();
    return { ok: !refuses, message: 'full' };
  },
  { newest: 'first', failure: message => `refused: ${message}` },
);

/**
 * Draws nothing and only hands the draft out. `draft` is replaced at each render, so it has to be
 * read anew after every step.
 */
function Editor() {
  draft = useEntryDraft(rules, shown, opened);
  return null;
}
/**
 * The key gives each entry an editor of its own, so no edits pass from one to the next. Until
 * something is opened, nothing is drawn.
 */
const draw = () => act(() => root.render(opened && <Editor key={opened.entry.id} />));
const open = (entry: OpenEntry<Rule>) => {
  opened = entry;
  draw();
};

/**
 * One letter for each entry, a capital when it is on: the start is "aBcd".
 */
const ids = () => stored.map(({ id, on }) => (on ? id.toUpperCase() : id)).join('');
const lastToast = () => toasts.get().at(-1)!;
const undo = () => act(async () => lastToast().action!.run());

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.createElement('main'));
  stored = shown = [...'abcd'].map(id => ({ id, on: id === 'b' }));
  refuses = false;
  answered = Promise.resolve();
  opened = undefined as unknown as typeof opened;
  toasts.set([]);
});
afterEach(() => {
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

test('a new entry stands on top, a copy behind its source, and a deleted one comes back to its place', async () => {
  await rules.add({ id: 'x', on: false });
  await rules.add({ id: 'y', on: false }, { after: 'b' });
  await rules.add({ id: 'z', on: false }, { after: 'gone' });
  // "x" goes on top, "y" behind "b", and "z" on top as well, since its source isn't there.
  expect(ids()).toBe('zxaBycd');

  await rules.remove('c', { done: 'deleted', undo: { done: 'back' } });
  await rules.remove('d');
  await rules.change('a', { on: true });
  expect(ids()).toBe('zxABy');
  await undo();
  // The toast of "c" is still the last, as the two changes after it asked for none. Its old
  // neighbour "d" is gone, so "c" ends up last.
  expect([ids(), lastToast().text]).toEqual(['zxABy' + 'c', 'back']);
});

test('switching several is taken back for each as it was', async () => {
  await rules.change(['a', 'b', 'c'], { on: true }, { done: 'on', undo: {} });
  await rules.add({ id: 'x', on: true });
  await rules.change('d', { name: 'new' });
  expect(ids()).toBe('XABCd');
  toasts.set(toasts.get().slice(0, 1));
  await undo();
  // "a" and "c" go off again while "b", which was on before, stays on. The new "x" and the name
  // given to "d" since then are kept.
  expect([ids(), stored.at(-1)!.name]).toEqual(['XaBcd', 'new']);
});

test('a refused change is told in the words of its list', async () => {
  refuses = true;
  expect(await rules.remove('a', { done: 'deleted', undo: {} })).toBe(false);
  // The list is as before, and the toast of the failure offers nothing to undo.
  expect([ids(), lastToast().text, lastToast().action]).toEqual(['aBcd', 'refused: full', undefined]);
});

test('an editor lies over the newest stored entry and saves only what was edited in it', async () => {
  open({ entry: stored[0]! });
  expect([draft.isNew, draft.dirty]).toEqual([false, false]);
  act(() => draft.edit({ name: 'mine' }));
  await rules.change('a', { on: true });
  // `on` comes from the change made outside the editor, `name` from the edit.
  expect(draft.value).toEqual({ id: 'a', on: true, name: 'mine' });
  await act(() => draft.save());
  expect([stored[0], draft.dirty]).toEqual([{ id: 'a', on: true, name: 'mine' }, false]);

  // Deleted in another window: what the editor shows can be saved again.
  await rules.remove('a');
  expect([draft.isNew, draft.value.name]).toEqual([true, 'mine']);
});

test('a new entry that the host refuses stays new, with all that was typed', async () => {
  open({ entry: { id: 'n', on: false }, after: 'b', unsaved: { name: 'typed before' } });
  expect([draft.isNew, draft.dirty, draft.value.name]).toEqual([true, true, 'typed before']);
  refuses = true;
  let answer = () => {};
  answered = new Promise(resolve => {
    answer = resolve;
  });
  let saved: Promise<boolean>;
  // Not awaited, because saving can't end before `answer` is called.
  act(() => {
    saved = draft.save();
  });
  // The new entry is in the list already, but the draft counts as new until the host has agreed.
  expect([shown.length, draft.isNew]).toEqual([5, true]);
  answer();
  await act(() => saved);
  expect([draft.isNew, draft.changes, ids(), lastToast().text]).toEqual([
    true,
    { name: 'typed before' },
    'aBcd',
    'refused: full',
  ]);
  refuses = false;
  await act(() => draft.save({ normalize: rule => ({ ...rule, name: 'typed' }) }));
  // The draft is clean although the stored name isn't the typed one, and "n" still lands behind
  // "b", where it was opened.
  expect([draft.isNew, draft.dirty, stored[2]]).toEqual([
    false,
    false,
    { id: 'n', on: false, name: 'typed' },
  ]);
});

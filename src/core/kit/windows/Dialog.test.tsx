// @vitest-environment happy-dom
import { act, useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NumberField } from '../controls/NumberField';
import { ConfirmHost } from './ConfirmHost';
import { confirm, pendingConfirm } from './confirm';
import { Dialog } from './Dialog';

/**
 * Made anew for each test, along with fake timers, since closing a dialog takes time.
 */
let root: Root;
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // The pending question lives in a store outside React and would otherwise still be open in the
  // next test.
  act(() => pendingConfirm.get()?.answer(false));
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Inputs have no text content, so they are told apart by their label.
 */
const focused = () =>
  document.activeElement?.textContent || document.activeElement?.getAttribute('aria-label');
const press = (key: string, options = {}) =>
  act(() => {
    // Sent from the focused element and bubbling, as a real key press is. A synthetic key has no
    // default action, so any move of the focus is the dialog's own doing.
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, ...options }));
  });
/**
 * The async variant also lets promises settle between timers, which is why some tests wait for 0
 * ms.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const ask = (options: Parameters<typeof confirm>[0]) => {
  // A spy in place of the promise shows that a question is still unanswered, which awaiting it
  // could not.
  const answer = vi.fn();
  act(() => void confirm(options).then(answer));
  return answer;
};

test('a question is answered at once by its buttons, and no by Escape when the dialog has faded', async () => {
  act(() => root.render(<ConfirmHost />));
  const first = ask({ title: 'start?' });
  expect(focused()).toBe('אישור');
  await act(async () => (document.activeElement as HTMLElement).click());
  expect(first).toHaveBeenCalledWith(true);

  const second = ask({ title: 'delete?', danger: true });
  expect(focused()).toBe('ביטול');
  press('Escape');
  // The second Escape falls into the fade: it must neither answer twice nor start the time again.
  // No answer comes at 169 ms, and exactly one at 170.
  press('Escape');
  await wait(169);
  expect(second).not.toHaveBeenCalled();
  await wait(1);
  expect(second.mock.calls).toEqual([[false]]);
  expect(document.querySelector('[role="dialog"]')).toBeNull();
});

test('a new question takes the place of the open one, which counts as declined', async () => {
  const opener = document.body.appendChild(document.createElement('button'));
  opener.textContent = 'opener';
  opener.focus();
  act(() => root.render(<ConfirmHost />));
  const first = ask({ title: 'start?' });
  // On its way out already: the late close must not answer the new question.
  press('Escape');
  const second = ask({ title: 'delete?', danger: true });
  // Well past the 170 ms of the fade, so a close left over from the first question would have
  // shown by now.
  await wait(500);
  expect(first.mock.calls).toEqual([[false]]);
  expect(second).not.toHaveBeenCalled();
  expect(focused()).toBe('ביטול');
  await act(async () => (document.activeElement as HTMLElement).click());
  // The focus goes back to what had it before the first question, not to a button of the dialog
  // that was replaced.
  expect(focused()).toBe('opener');
  opener.remove();
});

test('a question is declined when its page is left', async () => {
  act(() => root.render(<ConfirmHost />));
  const answer = ask({ title: 'delete all?', danger: true });
  await act(async () => void dispatchEvent(new Event('hashchange')));
  // There is no waiting here: leaving the page answers without the fade.
  expect(answer.mock.calls).toEqual([[false]]);
  expect(document.querySelector('[role="dialog"]')).toBeNull();
});

/**
 * An editor whose closing depends on a second dialog above it, with the host beside it rather than
 * inside, so that the question outlives neither rule nor focus of its own.
 */
function Editor() {
  const [open, setOpen] = useState(true);
  return (
    <>
      {open && (
        <Dialog
          title="editor"
          mayClose={() => confirm({ title: 'leave?' })}
          onClose={() => setOpen(false)}
          typingKeepsOpen
          footer={close => (
            <button type="button" onClick={close}>
              cancel
            </button>
          )}
        >
          <input aria-label="name" />
        </Dialog>
      )}
      <ConfirmHost />
    </>
  );
}

test('an editor asks before anything of it moves, also when its own button closes it', async () => {
  act(() => root.render(<Editor />));
  // Dialogs that are fading out are still in the document, so they are left out by their class.
  const titles = () =>
    Array.from(document.querySelectorAll('.modal-backdrop:not(.closing) h2'), h2 => h2.textContent);
  const cancel = () => document.querySelector('.modal-foot button') as HTMLElement;
  // The key belongs to the field that is being written in.
  press('Escape');
  // A whole fade is waited for, or a closing that had wrongly begun could go unnoticed.
  await wait(170);
  expect(titles()).toEqual(['editor']);
  cancel().focus();
  press('Escape');
  await wait(0);
  expect(titles()).toEqual(['editor', 'leave?']);
  // Keys belong to the question alone.
  press('Escape');
  await wait(170);
  // Declining leaves the editor open and hands the focus back to the button that had it.
  expect([titles(), focused()]).toEqual([['editor'], 'cancel']);
  await act(async () => cancel().click());
  // The question isn't marked as dangerous, so its focused button is the one that says yes.
  await act(async () => (document.activeElement as HTMLElement).click());
  // Both are on their way out at once but still in the document; only after the fade are they
  // gone.
  expect(titles()).toEqual([]);
  await wait(170);
  expect(document.querySelector('.modal')).toBeNull();
});

test('closes by a press beside it, but not by the second half of the double click that opened it', async () => {
  const onClose = vi.fn();
  act(() => root.render(<Dialog title="t" onClose={onClose} />));
  const beside = document.querySelector('.modal-backdrop')!;
  // Pairs of the event's click count and how often the dialog should have closed by then: a count
  // of 2 is ignored, a count of 1 closes.
  for (const [detail, closed] of [
    [2, 0],
    [1, 1],
  ]) {
    const pressed = new MouseEvent('mousedown', { bubbles: true, cancelable: true, detail });
    act(() => void beside.dispatchEvent(pressed));
    expect(pressed.defaultPrevented, 'or the page beneath gets the keyboard').toBe(true);
    await wait(170);
    expect(onClose).toHaveBeenCalledTimes(closed!);
  }
});

/**
 * Closing is free only while the amount is 1. If the typed number didn't reach the state before
 * `mayClose` runs, the dialog would take the amount as unchanged and no question would come.
 */
function AmountEditor() {
  const [amount, setAmount] = useState(1);
  return (
    <Dialog title="amount" mayClose={() => amount === 1 || confirm({ title: 'leave?' })} onClose={() => {}}>
      <NumberField label="amount" value={amount} onChange={setAmount} whenLeft />
    </Dialog>
  );
}

test.each(['Escape', 'a press beside it'])(
  'a number that nobody has heard of yet is asked for, too: %s',
  async way => {
    act(() => root.render(<AmountEditor />));
    const input = document.querySelector('input')!;
    input.focus();
    act(() => {
      // React keeps track of the value set through the element itself and would drop the event as
      // no change; the prototype's setter goes round that.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, '25');
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
    const beside = document.querySelector('.modal-backdrop')!;
    if (way === 'Escape') press(way);
    else
      act(() => void beside.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true })));
    await wait(0);
    expect(pendingConfirm.get()?.title).toBe('leave?');
  },
);

test('Tab goes round inside, and the focus returns to where it was', () => {
  const opener = document.body.appendChild(document.createElement('button'));
  opener.textContent = 'opener';
  opener.focus();
  act(() =>
    root.render(
      <Dialog title="t" onClose={() => {}} footer={<button type="button">last</button>}>
        <input aria-label="first" />
        <button type="button" disabled>
          off
        </button>
      </Dialog>,
    ),
  );
  expect(focused()).toBe('first');
  // The close button comes first in the round and this one last; the disabled one between them is
  // passed over.
  (document.querySelector('.modal-foot button') as HTMLElement).focus();
  press('Tab');
  expect(focused()).toBe('סגור');
  press('Tab', { shiftKey: true });
  expect(focused()).toBe('last');
  // Removed from outside instead of closed, and the focus must still go back.
  act(() => root.render(null));
  expect(focused()).toBe('opener');
  opener.remove();
});

test('a choice that opens it has the keyboard where it stands, so that no arrow key changes it from the start', () => {
  act(() =>
    root.render(
      <Dialog title="button" onClose={() => {}}>
        <button type="button" tabIndex={-1}>
          clip
        </button>
        <button type="button" tabIndex={0}>
          timer
        </button>
      </Dialog>,
    ),
  );
  // The first button is out of the Tab order, so the focus goes to the one with `tabIndex` 0, the
  // current choice of the group.
  expect(focused()).toBe('timer');
});

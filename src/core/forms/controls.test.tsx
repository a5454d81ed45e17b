// @vitest-environment happy-dom
import { act, type ReactNode, useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NumberField } from '../kit/controls/NumberField';
import { Dialog } from '../kit/windows/Dialog';
import { GiftPicker } from './GiftPicker';
import { InputField } from './InputField';
import { MenuButton } from './MenuButton';
import { ScreenPicker } from './ScreenPicker';
import { TemplateTextInput } from './TemplateTextInput';
import { TextField } from './TextField';
import { TextInput } from './TextInput';
import { UsersInput } from './UsersInput';

let root: Root;
/** What the owner of the shown control has now. */
let value: unknown;
/**
 * What the stubbed host finds, by the exact text of the search; a text without an entry finds
 * nobody.
 */
let viewers: Record<string, { id: string; name: string }[]>;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Every request is answered from `viewers` by its `q`. The base is there only so that a relative
  // address can be parsed.
  vi.stubGlobal('fetch', async (address: string) =>
    Response.json({ viewers: viewers[new URL(address, 'http://host').searchParams.get('q')!] ?? [] }),
  );
  // Set before anything is drawn, so that the timers of the controls are fake ones too and move
  // only with `wait`.
  vi.useFakeTimers();
  viewers = {};
  // The container has to be in the document, or its elements couldn't take the focus that `press`
  // relies on.
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // Unmounting comes first, while the nodes are still in the document and the timers still fake,
  // so that the cleanup of the controls finds both.
  act(() => root.unmount());
  document.body.replaceChildren();
  // Undoes the direction that the test of the screens gives the page.
  document.body.removeAttribute('style');
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

interface OwnerProps<Value> {
  start: Value;
  draw: (value: Value, keep: (next: Value) => void) => ReactNode;
}

/**
 * Holds the value as a parent would and copies it out at each render. So `value` is what came back
 * to the control, not just what it reported.
 */
function Owner<Value>({ start, draw }: OwnerProps<Value>) {
  const [held, keep] = useState(start);
  value = held;
  return draw(held, next => keep(next));
}

function show<Value>(start: Value, draw: OwnerProps<Value>['draw']): void {
  act(() => root.render(<Owner start={start} draw={draw} />));
}

/**
 * The `!` only satisfies the types: an element that isn't there comes back as null, and some tests
 * expect just that.
 */
const find = <Found extends HTMLElement = HTMLElement>(selector: string) =>
  document.querySelector<Found>(selector)!;
const texts = (selector: string) =>
  Array.from(document.querySelectorAll(selector), each => each.textContent!.trim());
/**
 * The asynchronous form lets promises settle between the timers, which the answers of the stubbed
 * `fetch` need.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const click = (element: HTMLElement) => act(() => element.click());
const press = (key: string) =>
  act(() => {
    // The key goes to whatever has the focus, so a test must focus something first. Such an event
    // has no effect of its own: Backspace deletes no character and Tab moves no focus, so what
    // happens is the work of the handlers.
    document.activeElement!.dispatchEvent(
      new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }),
    );
  });
function type(text: string): void {
  const field = find<HTMLInputElement>('input');
  act(() => {
    field.focus();
    // React puts a setter of its own on the element to remember the last value. Going through the
    // prototype's setter passes it by, so that React sees a difference and calls `onChange`. The
    // text is replaced as a whole, and setting the same text again reports nothing.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
}

const users = (start: string, suggestions: string[] = []) =>
  show(start, (held, keep) => <UsersInput value={held} onChange={keep} suggestions={suggestions} />);

test.each([
  ['', '@Dana.Levi', 'Enter', 'dana.levi'],
  ['', 'dana,', '', 'dana'],
  ['dana', 'noam, @DANA  יעל_1', '', 'dana,noam,יעל_1'],
  ['@Dana, NOAM', '🎉x🎉 ', '', 'dana,noam,x'],
  ['dana', '🎉 , ', '', 'dana'],
  ['dana,noam', '', 'Backspace', 'dana'],
])('names of viewers: %j and typing %j %s make %j', (start, typed, key, names) => {
  users(start);
  type(typed);
  if (key) press(key);
  expect([value, find<HTMLInputElement>('input').value]).toEqual([names, '']);
});

test('viewers are offered as they fit what is typed, the known ones first and nobody twice', async () => {
  viewers = {
    da: [
      { id: 'dana', name: 'Dana' },
      { id: 'noam', name: 'Noam Dayan' },
      { id: 'yoda', name: '' },
    ],
  };
  // "yoda" is chosen already, so it is never offered, though the host finds it.
  users('yoda', ['@DANA', 'Adam', 'daniel']);
  type('@da');
  // Before the host answers, only the caller's names with "da" in them are there, in their given
  // order; the "@" isn't part of the search.
  expect(texts('[role="option"] small')).toEqual(['@dana', '@adam', '@daniel']);
  await wait(140);
  expect(texts('[role="option"] small')).toEqual(['@dana', '@noam', '@adam', '@daniel']);

  // Its own answer isn't there yet, and Enter must not take somebody of the one before.
  type('day');
  // Of the answer for "da" only "Noam Dayan" has "day" in it, and none of the caller's names does.
  expect(texts('[role="option"] small')).toEqual(['@noam']);
  type('dani');
  press('Enter');
  expect(value).toBe('yoda,daniel');
});

test('a key held down empties the text and stops at the names, and a word stays unfinished in another window', () => {
  users('dana,noam');
  // The field is empty already, so this only gives it the focus.
  type('');
  act(() => {
    // `repeat` is what tells a held key from a new press, which would remove "noam".
    const held = { key: 'Backspace', bubbles: true, repeat: true };
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', held));
  });
  expect(value).toBe('dana,noam');
  type('yae');
  // The window loses the focus; the field remains its active element.
  act(() => void document.activeElement!.dispatchEvent(new FocusEvent('focusout', { bubbles: true })));
  expect([value, find<HTMLInputElement>('input').value]).toEqual(['dana,noam', 'yae']);
  // Now the field really gives up the focus within the page, and the word is taken as a name.
  act(() => find('input').blur());
  expect(value).toBe('dana,noam,yae');
});

test('an open list or menu takes Escape before the dialog around it, and Tab from a menu stays in the dialog', async () => {
  const closed = vi.fn();
  show('', (held, keep) => (
    <Dialog title="" onClose={closed}>
      <UsersInput value={held} onChange={keep} suggestions={['dana']} />
      <MenuButton label="more" items={[{ icon: 'x', label: 'a', run: () => {} }]}>
        more
      </MenuButton>
    </Dialog>
  ));
  type('da');
  press('Escape');
  expect(find('[role="listbox"]')).toBeNull();
  act(() => find('[aria-haspopup="menu"]').focus());
  press('ArrowDown');
  // The menu opened by the arrow key has taken the focus, so the next Escape is sent from inside
  // it.
  expect(document.activeElement?.getAttribute('role')).toBe('menuitem');
  press('Escape');
  expect(document.activeElement).toBe(find('[aria-haspopup="menu"]'));
  press('ArrowDown');
  act(() => find('[role="menuitem"]').click());
  expect(document.activeElement).toBe(find('[aria-haspopup="menu"]'));
  press('ArrowDown');
  press('Tab');
  // The menu is gone and the focus is on the dialog's close button. The event itself moves
  // nothing, so the handlers have put it there.
  expect([document.activeElement?.className, find('[role="menu"]')]).toEqual([
    expect.stringContaining('modal-close'),
    null,
  ]);
  // Time passes before the check, so that a close with a delay would be noticed as well.
  await wait(1000);
  expect(closed).not.toHaveBeenCalled();
  // With no list or menu open any more, the same key reaches the dialog.
  press('Escape');
  await wait(1000);
  expect(closed).toHaveBeenCalled();
});

test('Escape gives up the search for a gift, and then closes the dialog around it', async () => {
  const closed = vi.fn();
  show('Rose', (held, keep) => (
    <Dialog title="" onClose={closed}>
      <GiftPicker value={held} onChange={keep} gifts={gifts} />
    </Dialog>
  ));
  type('li');
  press('Escape');
  await wait(1000);
  // The search text gives way to the chosen gift, the value was never touched, and the dialog is
  // still open.
  expect([value, find<HTMLInputElement>('input').value, closed.mock.calls.length]).toEqual([
    'Rose',
    'Rose',
    0,
  ]);
  press('Escape');
  await wait(1000);
  expect(closed).toHaveBeenCalled();
});

test.each([
  ['rtl', 'ArrowLeft', 'ArrowRight'],
  ['ltr', 'ArrowRight', 'ArrowLeft'],
])('in a page that runs %s, %s chooses the next screen', (direction, next, previous) => {
  document.body.style.direction = direction;
  show(1, (held, keep) => <ScreenPicker value={held} onChange={keep} screens={new Map()} count={8} />);
  find('[tabindex="0"]').focus();
  // Each key goes to the screen that the one before has focused, so the focus must follow the
  // choice. From 1 the steps are 2, 3, back to 1, round to 8, round to 1, and up to 8 again; "x"
  // changes nothing.
  const chosen = [next, 'ArrowDown', 'Home', previous, next, 'ArrowUp', 'x'].map(key => {
    press(key);
    return value;
  });
  expect(chosen).toEqual([2, 3, 1, 8, 1, 8, 8]);
});

test('a place goes where the text is being written, and to the end before that', async () => {
  const places = [{ token: '{name}', hint: 'the viewer' }];
  show('hello you', (held, keep) => (
    <TemplateTextInput id="t" value={held} onChange={keep} placeholders={places} multiline />
  ));
  const area = find<HTMLTextAreaElement>('textarea');
  // A caret at 0 in a field that was never focused doesn't count, so the place is added at the
  // end.
  area.setSelectionRange(0, 0);
  click(find('button'));
  await wait(50);
  expect(value).toBe('hello you{name}');
  expect(document.activeElement).toBe(area);

  // Characters 6 to 9 are "you". The place replaces them, and the caret ends behind its six
  // characters, at 12.
  area.setSelectionRange(6, 9);
  click(find('button'));
  await wait(50);
  expect(value).toBe('hello {name}{name}');
  expect([area.selectionStart, area.selectionEnd]).toEqual([12, 12]);
});

/**
 * Stands below a test that uses it, which works because tests run only after the whole module has
 * been evaluated. The order differs from the one the picker shows: Rosa and Rose for one coin,
 * then Lion.
 */
const gifts = [
  { id: 7, name: 'Lion', coins: 29999, image: 'lion.png' },
  { id: 2, name: 'Rose', coins: 1, image: '' },
  { id: 3, name: 'Rosa', coins: 1, image: '' },
];
const giftNames = () => texts('[role="option"] .gifts-name');

test('gifts are found by a part of their name, and one that is named in full stands among all', () => {
  show('', (held, keep) => <GiftPicker id="g" value={held} onChange={keep} gifts={gifts} />);
  expect(giftNames()).toEqual(['Rosa', 'Rose', 'Lion']);
  type('ros');
  // A part of a name narrows the list but isn't reported as a value.
  expect([giftNames(), value]).toEqual([['Rosa', 'Rose'], '']);
  type(' rose ');
  // With the blanks and the case ignored this is the full name of a gift: it is chosen, and the
  // list shows all three again.
  expect([giftNames().length, texts('[aria-selected="true"] .gifts-name'), value]).toEqual([
    3,
    ['Rose'],
    'Rose',
  ]);
  expect(find('#g-msg')).toBeNull();
  press('ArrowDown');
  press('End');
  click(document.activeElement as HTMLElement);
  expect(value).toBe('Lion');
  type('My Gift');
  // A name like no gift empties the list but is kept as the value, with a note tied to the field.
  expect([
    giftNames(),
    value,
    find('#g').getAttribute('aria-describedby'),
    find('#g-msg').textContent,
  ]).toEqual([
    [],
    'My Gift',
    'g-msg',
    'המתנה לא ברשימה. היא תופעל רק אם השם כתוב בדיוק כמו ב-TikTok (באנגלית).',
  ]);
});

test('what is searched for is never taken for a gift, and a gift comes with its id and picture', () => {
  const chosen = vi.fn();
  show('Rose', (held, keep) => (
    <>
      <GiftPicker
        value={held}
        gifts={gifts}
        all="Any gift"
        onChange={(name, gift) => {
          chosen(name, gift?.id, gift?.image);
          keep(name);
        }}
      />
      <button type="button" id="save">
        Save
      </button>
    </>
  ));
  type('lio');
  act(() => find('#save').focus());
  // Leaving the field in the middle of a search brings back the chosen name without any report.
  expect([find<HTMLInputElement>('input').value, chosen.mock.calls]).toEqual(['Rose', []]);
  // A slip of the hand makes a name that nothing is like, and is taken back.
  type('liox');
  type('lio');
  act(() => find('#save').focus());
  expect(find<HTMLInputElement>('input').value).toBe('Rose');
  // Forgets what the slip reported, so that only the two clicks below are counted.
  chosen.mockClear();
  type('lio');
  click(find('[role="option"]'));
  click(find('.gifts-line'));
  // The line for any gift is reported as an empty name without a gift.
  expect(chosen.mock.calls).toEqual([
    ['Lion', 7, 'lion.png'],
    ['', undefined, undefined],
  ]);
  expect(texts('[aria-selected="true"]')).toEqual(['Any gift']);
});

// Text without letters, such as "123", leaves the decision to the placeholder, and without one the
// field runs rtl. Names in braces and tags don't count: "Thanks {שם}" is ltr by its first word,
// "[b]שלום[/b] Noa" rtl.
test.each([
  ['', undefined, 'rtl'],
  ['', '@username', 'ltr'],
  ['', '!dance, או משפט', 'rtl'],
  ['123', 'USD', 'ltr'],
  ['{name} תודה', 'Rose', 'rtl'],
  ['Thanks {שם}', 'שלום', 'ltr'],
  ['[b]שלום[/b] Noa', 'Rose', 'rtl'],
])('a field with %j and the placeholder %j runs %s', (text, placeholder, direction) => {
  show(text, (held, keep) => <TextInput value={held} onChange={keep} placeholder={placeholder} />);
  expect(find('input').dir).toBe(direction);
});

// A line without letters has no say, so the emoji between two Hebrew lines leaves rtl. Only lines
// that disagree give "auto", and an empty text follows the placeholder.
test.each([
  ['', 'rtl'],
  ['[b]{top_gifter}[/b] מוביל/ה את השידור', 'rtl'],
  ['[color=#ff3d6e]{name}[/color] is the best', 'ltr'],
  ['שלום\n🎉\nתודה', 'rtl'],
  ['שלום\nHello', 'auto'],
])('a field for several lines with %j runs %s', (text, direction) => {
  show(text, (held, keep) => <TextInput value={held} onChange={keep} placeholder="שלום" rows={2} />);
  expect(find('textarea').dir).toBe(direction);
});

test('a control is named and marked by the field around it', () => {
  show('', (held, keep) => (
    <>
      <TextField label="Name" error="Write a name" value={held} onChange={keep} suggestions={['Noa']} />
      <InputField label="Seconds" hint="At most 60">
        <NumberField value={5} onChange={() => {}} />
      </InputField>
    </>
  ));
  // Follows the links as a screen reader would, from the label to the input and on to its note.
  // Ids made by `useId` can hold characters that a "#" selector doesn't take, hence the attribute
  // selectors.
  const told = Array.from(document.querySelectorAll('label'), label => {
    const input = find(`[id="${label.htmlFor}"]`);
    const note = find(`[id="${input.getAttribute('aria-describedby')}"]`);
    return [label.textContent, input.tagName, input.getAttribute('aria-invalid'), note.textContent];
  });
  // Only an error marks the input as wrong; a hint is tied to it in the same way but leaves
  // `aria-invalid` out.
  expect(told).toEqual([
    ['Name', 'INPUT', 'true', 'Write a name'],
    ['Seconds', 'INPUT', null, 'At most 60'],
  ]);
});

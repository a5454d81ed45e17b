// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConfirmHost } from '@/core/kit/windows/ConfirmHost';
import { toasts } from '@/core/kit/windows/toast';
import { LiveClient, useLiveState } from '@/core/live/liveClient';
import type { AutomationRule } from '@/core/model/automations/automations';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import Automations from './page';

/** A host that stores what it is sent, and the page as the frame draws it. */
let root: Root;
/**
 * The element that React draws into, new for each test.
 */
let place: HTMLElement;
let client: LiveClient;
/**
 * What the pretend host holds. Tests read it to see what was really saved.
 */
let stored: AppData;

/**
 * The id doubles as the name, so cards can be found and lists compared by it.
 */
const rule = (id: string, fields: Partial<AutomationRule> = {}): AutomationRule => ({
  ...newAutomation(),
  id,
  name: id,
  ...fields,
});

/**
 * Merges the changed sections and sends the whole data to the client as a message, so the page
 * learns of its own saves and of foreign changes in the same way.
 */
const store = (change: Partial<AppData>) => {
  stored = { ...stored, ...change };
  client.receive(JSON.stringify({ t: 'data', data: stored }));
};
/** What another window has stored. */
const tell = (change: Partial<AppData>) => act(async () => store(change));

/**
 * `ConfirmHost` stands beside the page because the questions before deleting or dissolving appear
 * there.
 */
function Page() {
  const live = useLiveState(client);
  return (
    <>
      <Automations live={live} data={live.data!} />
      <ConfirmHost />
    </>
  );
}
const draw = () => act(async () => root.render(<Page />));

async function open(rules: AutomationRule[], more: Partial<AppData> = {}): Promise<void> {
  // Data must be stored before the first drawing, since `Page` takes `live.data` for granted.
  store({ automations: rules, ...more });
  await draw();
}

beforeEach(() => {
  // Tells React that updates are wrapped in `act`; without it React warns about the environment.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // A bare event target can be created and listened to but brings no messages; they come through
  // `client.receive`.
  vi.stubGlobal('WebSocket', EventTarget);
  vi.stubGlobal('fetch', async (path: string, { method = 'GET', body }: RequestInit = {}) => {
    const section = path.match(/\/api\/config\/(\w+)/)?.[1];
    // A PUT replaces the section named in the path and is sent back as new data. For example,
    // '/api/config/automations' sets `stored.automations`.
    if (method === 'PUT' && section) store({ [section]: JSON.parse(String(body)) });
    const answer = path.includes('/api/media')
      ? { files: [] }
      : path.includes('/api/gifts')
        ? { gifts: [] }
        : {};
    return new Response(JSON.stringify({ ok: true, ...answer }));
  });
  // Drafts and toasts outlive a page, so they are cleared lest one test open with the leftovers of
  // another.
  sessionStorage.clear();
  localStorage.clear();
  toasts.set([]);
  stored = defaultAppData();
  client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(() => {
  act(() => root.unmount());
  place.remove();
  vi.unstubAllGlobals();
});

/**
 * An aria-label goes before the text. Direction marks are removed, so tests can write names
 * plainly.
 */
const named = (element: Element) =>
  withoutDirectionMarks(element.getAttribute('aria-label') ?? element.textContent ?? '').trim();
/** The last one lies on top. */
const find = (name: string, selector = 'button'): HTMLElement => {
  // The whole name must match, so 'מחק' does not find 'מחק את האקשן'.
  const found = [...document.querySelectorAll<HTMLElement>(selector)].filter(each => named(each) === name);
  if (found.length === 0) throw new Error(`There is no ${selector} called ${name}`);
  return found.at(-1)!;
};
/** The editor opens in a task of its own. */
const press = (element: HTMLElement) =>
  act(async () => {
    element.click();
    await new Promise(done => setTimeout(done));
  });
const click = (name: string, selector?: string) => press(find(name, selector));
const type = (input: Element, text: string) =>
  act(async () => {
    const kind = input instanceof HTMLTextAreaElement ? HTMLTextAreaElement : HTMLInputElement;
    // React watches the value through a setter on the element itself. Calling the prototype's
    // setter goes past it, so the input event is seen as a real change. The setter must belong to
    // the element's own kind, hence the choice above.
    Object.getOwnPropertyDescriptor(kind.prototype, 'value')!.set!.call(input, text);
    input.dispatchEvent(new Event('input', { bubbles: true }));
  });
const field = (label: string): HTMLInputElement => {
  // Goes from the exact label text to the control by its id, so it finds text areas as well,
  // despite the type.
  const found = [...document.querySelectorAll('label')].find(each => each.textContent === label);
  return document.getElementById(found!.htmlFor) as HTMLInputElement;
};
const edit = async (name: string) => {
  const card = [...place.querySelectorAll('.rule-card')].find(
    each => each.querySelector('h3')!.textContent === name,
  )!;
  await press([...card.querySelectorAll('button')].find(each => each.textContent === 'ערוך')!);
};
/**
 * Lets 250 ms of real time pass inside `act`, so that timed work after a dialog is done before the
 * page is checked.
 */
const settled = () => act(() => new Promise(done => setTimeout(done, 250)));
const lastToast = () => toasts.get().at(-1)!;

/** The list as it is seen: groups with their rules. */
const list = () =>
  [...place.querySelectorAll('.rule-group:not([hidden])')].map(group =>
    [
      named(group),
      ...[...group.querySelectorAll('li:not([hidden]) h3')].map(title => title.textContent),
    ].join(' '),
  );

test('rules stand in their groups, and are found by what they do, for whom and on what', async () => {
  const groupColors = { empty: '#ff0000', 'gifts #1': '#00ff00' };
  await open(
    [
      rule('a', { group: ' gifts #1 ', trigger: 'gift_named', value: 'Rose' }),
      rule('b', { group: '' }),
      rule('c', { group: 'gifts #1', audience: 'users', users: 'noa,dana' }),
      rule('d', { actions: [{ ...defaultActionOf('webhook'), url: 'http://localhost:5730/' }] }),
    ],
    { groupColors },
  );
  // ' gifts #1 ' and 'gifts #1' are one group, as blanks around the name do not count. Rules
  // without a group stand under the general one, and 'empty' shows although only its colour is
  // stored.
  expect(list()).toEqual(['gifts #1 a c', 'כללי b d', 'empty']);
  const search = place.querySelector('input[type=search]')!;
  // The search looks at trigger values, viewer names and the addresses in steps, whatever the
  // case. Blanks alone are no search, and a real one also hides the empty group.
  for (const [query, found] of [
    ['rose', ['gifts #1 a']],
    ['DANA', ['gifts #1 c']],
    ['localhost:5730', ['כללי d']],
    ['  ', ['gifts #1 a c', 'כללי b d', 'empty']],
    ['nothing', []],
  ] as const) {
    await type(search, query);
    // The query stands on both sides so that a failure names it.
    expect([query, list()]).toEqual([query, found]);
  }
  expect(place.textContent).toContain('לא נמצאו אקשנים');
});

test('a group is switched, taken back rule by rule, renamed into another one and dissolved', async () => {
  const states = () => stored.automations.map(({ id, group, enabled }) => `${id} ${group} ${enabled}`);
  await open(
    [rule('a', { group: 'x' }), rule('b', { group: 'x', enabled: false }), rule('c', { group: 'y' })],
    {
      groupColors: { x: '#ff0000' },
    },
  );
  await click('כל האקשנים בקבוצה x', '[role=switch]');
  // The group was partly on, so its switch turns the rest on: only 'b' changes.
  expect(states()).toEqual(['a x true', 'b x true', 'c y true']);
  // Taken before the next change, so it is the undo of the group switch that runs later.
  const { run } = lastToast().action!;
  await tell({ automations: [...stored.automations, rule('d', { group: 'x' })] });
  await act(async () => run());
  // Undo sets back only 'b', the rule it had changed. Putting the whole old list back would lose
  // 'd', which arrived in between.
  expect(states()).toEqual(['a x true', 'b x false', 'c y true', 'd x true']);

  await act(async () => place.querySelector<HTMLElement>('[aria-label="שנה שם לקבוצה"]')!.click());
  await type(document.querySelector('[role=dialog] input')!, 'y');
  await click('שמור');
  await settled();
  // The new name belongs to a group that exists, so both become one, and the colour of 'x' moves
  // to 'y'.
  expect([list(), stored.groupColors]).toEqual([['y a b c d'], { y: '#ff0000' }]);

  await click('פרק את הקבוצה (האקשנים נשארים)');
  await click('פרק');
  await settled();
  // Dissolving keeps the rules, moves them to the general group and removes the stored colour.
  expect([list(), stored.groupColors]).toEqual([['כללי a b c d'], {}]);
});

test('the editor keeps what each trigger was set to, and lets go of ids with the name they may belong to', async () => {
  await open([
    rule('a', { trigger: 'gift_named', value: 'Rose', audience: 'users', users: 'noa,dana', uids: '7,8' }),
  ]);
  await edit('a');
  const trigger = (start: string) =>
    act(async () =>
      [...document.querySelectorAll<HTMLElement>('[role=radio]')]
        .find(each => each.textContent!.startsWith(start))!
        .click(),
    );
  await trigger('לייקים');
  // A trigger that was not used before starts with its own default, not with 'Rose'.
  expect(field('כל כמה לייקים').value).toBe('100');
  await trigger('עוקב חדש');
  await trigger('מתנה מסוימת');
  // The gift is still there after two other triggers were chosen in between.
  expect(field('איזו מתנה').value).toBe('Rose');
  await click('הסר את @noa');
  await click('שמור');
  // Nothing tells which of the ids 7 and 8 belongs to the removed name, so both go, though 'dana'
  // stays.
  expect(stored.automations).toMatchObject([
    { trigger: 'gift_named', value: 'Rose', users: 'dana', uids: '' },
  ]);
});

test('a refused save opens the steps that lack something, leads to the first, and follows the corrections', async () => {
  const actions = [
    defaultActionOf('alert'),
    defaultActionOf('timer'),
    { ...defaultActionOf('chat'), text: '' },
  ];
  await open([rule('a', { actions, trigger: 'command', value: '!x' })]);
  await edit('a');
  const steps = () =>
    [...document.querySelectorAll('.step-toggle')].map(each => each.getAttribute('aria-expanded'));
  expect(steps()).toEqual(['false', 'false', 'false']);
  // A blank command counts as missing, which makes two faults together with the empty chat text.
  await type(field('הפקודה'), ' ');
  await click('שמור');
  // Only the third step lacks something and opens. The focus goes to the command, the first of the
  // two faults.
  expect([steps(), document.activeElement]).toEqual([['false', 'false', 'true'], field('הפקודה')]);
  expect(document.querySelector('.modal-foot')!.textContent).toContain('2 דברים לתקן');
  await type(field('הפקודה'), '!dance');
  await type(field('מה הבוט יכתוב'), 'hi');
  // The message goes away while typing, without another save; the stored rule still has its old
  // command.
  expect(document.querySelector('.modal-foot')!.textContent).not.toContain('לתקן');
  expect(stored.automations[0]!.value).toBe('!x');
  await click('שמור');
  expect(stored.automations).toMatchObject([{ value: '!dance', actions: [{}, {}, { text: 'hi' }] }]);
});

test('the switch of an open rule is no unsaved change, and a deleted rule comes back with one click', async () => {
  await open([rule('a'), rule('b'), rule('c')]);
  await edit('b');
  await click('האקשן פעיל', '[role=switch]');
  // The switch is stored at once and is not part of the draft, so there is nothing left to save.
  expect([stored.automations[1]!.enabled, find('שמור').hasAttribute('disabled')]).toEqual([false, true]);
  await type(field('שם'), 'typed');
  expect(find('שמור').hasAttribute('disabled')).toBe(false);

  await click('מחק את האקשן');
  await click('ביטול');
  await settled();
  // Cancelling the question returns to the editor with the typed name still in it.
  expect(field('שם').value).toBe('typed');
  await click('מחק את האקשן');
  await click('מחק');
  await settled();
  expect(stored.automations.map(({ id }) => id)).toEqual(['a', 'c']);
  await act(async () => lastToast().action!.run());
  // The rule comes back between its old neighbours, not at the end.
  expect(stored.automations.map(({ id }) => id)).toEqual(['a', 'b', 'c']);
});

test('unsaved changes are there again after a reload, unless what was kept makes no sense', async () => {
  const key = 'tavro-desk.automations.draft';
  await open([rule('a', { cooldown: 1 })]);
  await edit('a');
  await type(field('שם'), 'typed');
  // A draft that the page itself wrote serves as the pattern for the damaged ones below.
  const kept = JSON.parse(sessionStorage.getItem(key)!);
  expect(kept).toMatchObject({
    isNew: false,
    draft: { id: 'a', name: 'typed' },
    baseline: expect.any(String),
  });

  const reload = async (state: unknown) => {
    act(() => root.unmount());
    // Written after the old page is gone, so that page cannot overwrite it. Text is stored as it
    // stands, because encoding '{' would make it valid JSON.
    sessionStorage.setItem(key, typeof state === 'string' ? state : JSON.stringify(state));
    root = createRoot(place);
    await draw();
    return document.querySelector('.rule-editor') !== null;
  };
  const { draft } = kept;
  // Each case spoils one thing: the JSON itself, the type of the baseline, the trigger, the list
  // of steps or the type of the id. Any of them must leave the editor closed.
  for (const broken of [
    '{',
    { ...kept, baseline: 1 },
    { ...kept, draft: { ...draft, trigger: 'dance' } },
    { ...kept, draft: { ...draft, actions: null } },
    { ...kept, draft: { ...draft, id: 7 } },
  ])
    expect([broken, await reload(broken)]).toEqual([broken, false]);

  // Another window has set the pause meanwhile.
  await tell({ automations: [rule('a', { cooldown: 9 })] });
  // Only the sound step is of a known kind. The other two are dropped without losing the draft,
  // and the fields it lacks are filled from the defaults.
  const steps = [{ type: 'sound', url: '/media/a.mp3' }, { type: 'dance' }, null];
  expect(await reload({ ...kept, draft: { ...draft, actions: steps } })).toBe(true);
  expect(lastToast().text).toBe('השינויים שלא נשמרו באקשן חזרו לעורך');
  await click('שמור');
  // The draft changed only the name, so the pause of 9 from the other window survives instead of
  // the 1 that the draft began with.
  expect(stored.automations).toEqual([
    rule('a', {
      name: 'typed',
      cooldown: 9,
      actions: [{ ...defaultActionOf('sound'), url: '/media/a.mp3' }],
    }),
  ]);
  // Saving also removes the kept draft, or it would open again at the next reload.
  expect(sessionStorage.getItem(key)).toBeNull();
});

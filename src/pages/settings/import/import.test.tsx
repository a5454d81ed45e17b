// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import type { HostMessage } from '@/core/model/live/live';
import type {
  ImportPreview,
  ImportResult,
  ImportSource,
  ImportStatus,
} from '@/core/model/service/tikfinityImport';
import ImportCard from './ImportCard';

/**
 * Made anew before each test, except for the function that sends statuses, which is set by open()
 * and so can't be used before it.
 */
let root: Root;
let place: HTMLElement;
let tell: (status: ImportStatus) => void;
/** What the host answers, by the end of the path. */
let answers: Record<string, unknown>;
/**
 * Stands in for the host and records each request. Only the last part of the path picks the
 * answer, so a path ending in '/preview' gets answers.preview. A path without a prepared answer
 * gets an empty object.
 */
const asked = vi.fn((path: string, _body?: string) => answers[path.slice(path.lastIndexOf('/') + 1)] ?? {});

const idle: ImportStatus = { phase: 'idle', done: 0, total: 0, current: '' };

// The order counts: the global stubs and the idle answer must be there before a test opens the
// card, because it asks for the status as soon as it is mounted.
beforeEach(async () => {
  // Tells React that act() is in use here; without it React warns about updates made in tests.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', async (path: string, options?: { body?: string }) =>
    Response.json(await asked(path, options?.body)),
  );
  // The mock is shared by the whole module, so calls from an earlier test would otherwise still be
  // counted.
  asked.mockClear();
  answers = { status: { status: idle } };
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(() => {
  // Unmounted first, so effects are cleaned up while the element and the stubbed globals still
  // exist.
  act(() => root.unmount());
  place.remove();
  vi.unstubAllGlobals();
});

/**
 * Mounts the card with a client that has just the three methods used here. Its state never
 * changes, so whatever a test sees change comes from messages or from answers to requests.
 */
async function open(): Promise<void> {
  const listeners = new Set<(message: HostMessage) => void>();
  const client = {
    getState: () => initialLiveState,
    subscribe: () => () => {},
    onMessage: (listener: (message: HostMessage) => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as LiveClient;
  // Sends a status to all listeners as the host would, inside act() so the page is up to date when
  // it returns.
  tell = status =>
    act(() => {
      for (const listener of listeners) listener({ t: 'import', status });
    });
  // The async form also lets the first status request finish before the test goes on.
  await act(async () => root.render(<ImportCard client={client} />));
}

async function chooseFiles(...files: File[]): Promise<void> {
  const input = place.querySelector<HTMLInputElement>('input[type=file]')!;
  // A script can't freely fill the file list of a real input, so an own property hides it. It has
  // to be configurable, because some tests choose files more than once on the same input.
  Object.defineProperty(input, 'files', { value: files, configurable: true });
  // A plain property in place of the element's own accessor: assigning to it can't affect the
  // files set above.
  Object.defineProperty(input, 'value', { value: '', writable: true, configurable: true });
  await act(async () => {
    input.dispatchEvent(new Event('change', { bubbles: true }));
    // Their texts come one after the other.
    await new Promise(resolve => setTimeout(resolve, 20));
  });
}

const buttons = () => [...place.querySelectorAll('button')];
/**
 * Finds the first button that contains the text, or undefined, which tests use to show that a
 * button is absent.
 */
const button = (text: string) => buttons().find(({ textContent }) => textContent!.includes(text));
const click = (element: HTMLElement | undefined) => act(async () => element!.click());
const none = { automations: 0, vips: 0, sounds: 0, timers: 0, media: 0, viewers: 0 };
/**
 * Builds a profile from only the counts that matter to a test, the rest being 0. The key doubles
 * as profile name and, with an ending, as file name: 'a' gives 'a.tfc'.
 */
const source = (key: string, counts: object, settings: ImportSource['settings'] = []): ImportSource => ({
  ...{ key, file: `${key}.tfc`, profile: key, settings },
  counts: { ...none, ...counts },
});
/**
 * The ok flag and the token are needed as well as the preview, since the form treats an answer
 * without any one of them as an error.
 */
const previewOf = (...sources: ImportSource[]) => {
  const preview: ImportPreview = { sources, errors: [], updates: 0, conflicts: [], skipped: [] };
  return { ok: true, token: 'token', preview };
};
const file = new File(['{}'], 'a.tfc');

test('only what is chosen and there can be imported', async () => {
  await open();
  answers.preview = previewOf(
    source('a', { automations: 2, vips: 1 }),
    source('b', { timers: 4, viewers: 9 }),
  );
  await chooseFiles(file);
  const start = () => button('ייבא ')!;
  const flip = (name: string) =>
    click(place.querySelector<HTMLElement>(`[role=switch][aria-label*="${name}"]`)!);
  // 2 automations, 1 VIP entry and 4 timers make 7. The 9 viewers aren't items.
  expect([start().textContent, start().disabled]).toEqual(['ייבא 7 פריטים', false]);
  await flip('פרופיל a');
  await flip('טיימרים');
  // Without profile a, 3 items go, and without timers the other 4. The button stays enabled
  // because the viewers of profile b are still wanted.
  expect([start().textContent, start().disabled]).toEqual(['ייבא 0 פריטים', false]);
  await flip('נקודות הצופים');
  // Now nothing is left that is both present and chosen.
  expect(start().disabled).toBe(true);
  await flip('נקודות הצופים');
  await click(start());
  const [path, body] = asked.mock.lastCall!;
  // The choice is sent as it stands, not narrowed to what the profiles hold: vips is true although
  // profile b has none. Matching loosely leaves room for the other fields of the body.
  expect([path, JSON.parse(body!)]).toMatchObject([
    '/api/import/tikfinity',
    { token: 'token', choice: { sources: ['b'], timers: false, vips: true }, folder: '', download: true },
  ]);
  await flip('פרופיל b');
  expect(start().disabled).toBe(true);

  // Settings alone are enough to start. Choosing files again also switches all parts back on, so
  // nothing from the flips above lingers.
  answers.preview = previewOf(source('a', {}, ['points']));
  await chooseFiles(file);
  expect([start().textContent, start().disabled]).toEqual(['ייבא 0 פריטים', false]);
  // A valid answer without any profile still gives a preview, but nothing to start.
  answers.preview = previewOf();
  await chooseFiles(file);
  expect(start().disabled).toBe(true);
});

test('a file that is too large is named and not sent, and a wrong one says why', async () => {
  await open();
  const large = new File([], 'large.tfc');
  // One byte above the limit, claimed by a property so that no such amount of memory has to be
  // filled.
  Object.defineProperty(large, 'size', { value: 26_214_401 });
  // Drops the status request made on opening, so the check below sees only what choosing files
  // causes.
  asked.mockClear();
  await chooseFiles(file, large);
  expect(place.querySelector('[role=alert]')!.textContent).toContain('large.tfc');
  // One file that is too large stops the whole selection, including the small one beside it.
  expect(asked).not.toHaveBeenCalled();
  answers.preview = { ok: false, message: 'no such thing' };
  await chooseFiles(file);
  expect(place.querySelector('[role=alert]')!.textContent).toBe('no such thing');
  expect(button('ייבא ')).toBeUndefined();
});

test('an import that runs already is shown, can be cancelled only before it saves, and leaves the form as it was', async () => {
  // Set before opening, as the card asks for the status when it mounts. This is how an import that
  // began earlier is found.
  answers.status = { status: { ...idle, phase: 'media' } };
  await open();
  const bar = () => place.querySelector('[role=progressbar]')?.getAttribute('aria-valuenow');
  // The status has a total of 0, which counts as 100 percent. Cancelling is offered while media is
  // moved.
  expect([bar(), Boolean(button('בטל ייבוא'))]).toEqual(['100', true]);
  tell({ phase: 'saving', done: 1, total: 3, current: '' });
  // 1 of 3 rounds to 33, and the button to cancel is gone once saving has begun.
  expect([bar(), button('בטל ייבוא')]).toEqual(['33', undefined]);
  tell({ ...idle, phase: 'cancelled' });
  expect(place.textContent).toContain('הייבוא בוטל');

  answers.preview = previewOf(source('a', { vips: 1 }));
  await chooseFiles(file);
  // Choosing files forgets how the last import ended.
  expect(place.textContent).not.toContain('הייבוא בוטל');
  const result: ImportResult = {
    ...{ vips: 1, automations: 0, copied: 0, downloaded: 0, reused: 0, sounds: 0, timers: 0, viewers: 0 },
    ...{ settings: [], missing: 0, skipped: ['left out'], screensAdded: [] },
  };
  tell({ ...idle, phase: 'done', result });
  expect([...place.querySelectorAll('li')].map(item => item.textContent)).toEqual(['left out']);
  await click(button('ייבוא נוסף'));
  // The form is still filled after the import: the preview with its single VIP entry is back
  // without choosing files again. One item has its own wording, without a number.
  expect(button('ייבא ')!.textContent).toBe('ייבא פריט אחד');
});

// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { PadButton, PadView } from '@/core/model/deck/padView';
import deckPage from '../../deck.html?raw';
import { PadApp } from './PadApp';
import { fetchPadState, pressPadButton, readDeckKey } from './padApi';
import { setLastPadLanguage, setPadLanguage } from './padLanguage';
import { firstState, hasMoved, isOffline, nextState, pageTurn, readPageIndex } from './rules';

// Hoisted code runs before the imports, so a module that reads the build id while it loads already
// finds b1.
vi.hoisted(() => vi.stubEnv('TAVRO_BUILD_ID', 'b1'));

/**
 * The later spread wins, so a test names only the fields that matter to it.
 */
const button = (id: string, fields: Partial<PadButton> = {}): PadButton => ({
  ...{ id, label: id, icon: '', color: '', image: '', broken: false },
  ...fields,
});
/**
 * Three slots: a button that works, an empty one and a broken one. A view given in `more` replaces
 * this one whole, so it must bring its own rows and pages.
 */
const viewOf = (version: string, more: Partial<PadView> = {}): PadView => ({
  version,
  view: {
    rows: 4,
    pages: [{ id: 'p', name: '', buttons: [button('a'), null, button('gone', { broken: true })] }],
  },
  enabled: true,
  ...more,
});

/** What the host answers; null when it isn't there. */
let answer: (path: string) => { status?: number; headers?: Record<string, string>; body?: unknown } | null;
/**
 * The requests in the order in which they were made, also those that get no answer. It is emptied
 * before each test.
 */
const asked: { path: string; headers: Record<string, string>; body: unknown }[] = [];
let root: Root | undefined;
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Polls, time-outs and marks now move only when a test advances the clock.
  vi.useFakeTimers();
  localStorage.clear();
  asked.length = 0;
  vi.stubGlobal('fetch', async (path: string, { headers, body, signal }: RequestInit = {}) => {
    asked.push({ path, headers: headers as Record<string, string>, body });
    const given = answer(path);
    // A host that isn't there never settles the request by itself: it fails when padRequest aborts
    // it after 4000 ms, so tests of silence have to pass that time.
    if (!given)
      return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('abort'))));
    // A string goes out as it stands, so that a body can be something other than JSON. The same
    // object serves as the response's options, from which status and headers are taken.
    return new Response(typeof given.body === 'string' ? given.body : JSON.stringify(given.body), given);
  });
});
// The page is unmounted while the fake clock is still in place, so its cleanups clear the timers
// that they set there.
afterEach(() => {
  act(() => root?.unmount());
  root = undefined;
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Each call appends a new element that stays in the document afterwards, so tests search in the
 * returned element. Only the last root is unmounted after the test.
 */
const show = (key: string | null, first: Parameters<typeof firstState>[1]) => {
  const place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
  act(() => root!.render(<PadApp deckKey={key} first={first} />));
  return place;
};
/**
 * The async advance lets promises settle between timers, and act applies the state changes that
 * they cause.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

// A failure is offline even with a good deck in its body, since the status is looked at first.
// `same` wins over a view that comes along with it, and a JSON null is no record.
test.each<[string, { status?: number; body?: unknown } | null, string]>([
  ['nobody', null, 'offline'],
  ['another key', { status: 401, body: 'none' }, 'badkey'],
  ['a failure', { status: 500, body: viewOf('1') }, 'offline'],
  ['a page', { body: '<html>' }, 'offline'],
  ['null', { body: null }, 'offline'],
  ['no change', { body: { ...viewOf('1'), same: true } }, 'same'],
  ['no version', { body: { view: { pages: [] } } }, 'offline'],
  ['no pages', { body: { version: '1', view: {} } }, 'offline'],
  ['the deck', { body: viewOf('1') }, 'state'],
])('the state, answered by %s, reads as it should', async (_, given, kind) => {
  answer = () => given;
  const result = fetchPadState('k', 'a b');
  // Only the row without an answer needs these 4000 ms; the others have settled before.
  await vi.advanceTimersByTimeAsync(4000);
  expect((await result).kind).toBe(kind);
  expect(asked[0]).toMatchObject({ path: '/pad/api/state?v=a%20b', headers: { 'x-deck-key': 'k' } });
});

test('a press succeeds by what the host says, and its key comes from the address that was scanned', async () => {
  // Status 200 alone is no success: without `ok: true` in the body the press has failed, with an
  // empty message.
  answer = () => ({ status: 200, body: {} });
  expect(await pressPadButton('k', 'a', 'away')).toEqual({
    ok: false,
    message: '',
    stale: false,
    badKey: false,
  });
  // The two are read apart: `ok` comes from the body and `stale` from the 404, so both can be true
  // at once.
  answer = () => ({ status: 404, body: { ok: true, message: 'x' } });
  expect(await pressPadButton('k', 'a', 'away')).toEqual({
    ok: true,
    message: 'x',
    stale: true,
    badKey: false,
  });
  expect(asked[1]!.body).toBe('{"id":"a"}');
  answer = () => null;
  const late = pressPadButton('k', 'a', 'away');
  await vi.advanceTimersByTimeAsync(4000);
  expect(await late).toMatchObject({ ok: false, message: 'away' });

  expect(readDeckKey()).toBeNull();
  // The key in the address is stored on reading, so it is still found when the address has lost
  // it.
  history.replaceState(null, '', '?k=new');
  expect(readDeckKey()).toBe('new');
  history.replaceState(null, '', '?');
  expect(readDeckKey()).toBe('new');
});

test('one failed poll is nothing, the second takes the deck offline, and a lost key ends it all', () => {
  const ready = firstState('k', { kind: 'state', state: viewOf('1') });
  const once = nextState(ready, { kind: 'offline' });
  const twice = nextState(once, { kind: 'offline' });
  // The count goes 0, 1, 2, and offline begins at 2.
  expect([ready, once, twice].map(isOffline)).toEqual([false, false, true]);
  // One answer sets the count from 2 back to 0 at once, not step by step.
  expect(nextState(twice, { kind: 'same' })).toEqual(ready);
  // The very same object comes back, so React has nothing to draw anew after a quiet poll.
  expect(nextState(ready, { kind: 'same' })).toBe(ready);
  // A first request that failed counts as two failures, so the page is offline from the start.
  expect(isOffline(firstState('k', { kind: 'offline' }))).toBe(true);
  const lost = nextState(twice, { kind: 'badkey' });
  expect(nextState(lost, { kind: 'same' }).status).toBe('badkey');
  expect(['5', null, 'x', undefined, '-1'].map(readPageIndex)).toEqual([5, 0, 0, 0, 0]);
});

test('a finger presses where it stays, and turns the page where it goes far enough sideways', () => {
  // The reach is 14 and must be exceeded: (10, 10) is about 14.1 away, although neither direction
  // alone is.
  expect([hasMoved(14, 0), hasMoved(15, 0), hasMoved(10, 10)]).toEqual([false, true, true]);
  // Across, down, writing direction, turn. 71 is more than 1.5 × 40 = 60 but less than 1.5 × 50 =
  // 75, so the second row turns nothing; the third fails because 70 must be exceeded.
  const turns: [number, number, string, number][] = [
    [71, 40, 'rtl', 1],
    [71, 50, 'rtl', 0],
    [70, 0, 'rtl', 0],
    [-71, 0, 'rtl', -1],
    [-71, 0, 'ltr', 1],
    [71, 0, 'ltr', -1],
  ];
  for (const [dx, dy, dir, turn] of turns) expect(pageTurn(dx, dy, dir)).toBe(turn);
});

test('two fingertips on one button press it once, and on two buttons each of them', async () => {
  const buttons = [button('a'), button('b')];
  answer = () => ({ body: { ok: true } });
  const page = show('k', {
    kind: 'state',
    state: viewOf('1', { view: { rows: 4, pages: [{ id: 'p', name: '', buttons }] } }),
  });
  const cells = [...page.querySelectorAll('.pk')];
  // There is no layout to measure here, so the x coordinate is simply the index of the cell.
  document.elementFromPoint = x => cells[x]!;
  const finger = (type: string, pointerId: number, place: number) =>
    act(async () => {
      const where = { bubbles: true, pointerId, clientX: place, pointerType: 'touch' };
      cells[place]!.dispatchEvent(new PointerEvent(type, where));
    });
  const pressed = async (...places: [number, number]) => {
    asked.length = 0;
    // Both fingers go down before either goes up, so their touches overlap. The position in the
    // list serves as the pointer id.
    for (const type of ['pointerdown', 'pointerup'])
      for (const [id, place] of places.entries()) await finger(type, id, place);
    return asked.map(({ body }) => body);
  };
  expect(await pressed(0, 0)).toEqual(['{"id":"a"}']);
  expect(await pressed(0, 1)).toEqual(['{"id":"a"}', '{"id":"b"}']);
});

test('a press is called by the same name until it has had its answer, and says how long it may wait', async () => {
  const press = async () => {
    const pressing = pressPadButton('k', 'a', 'away');
    await vi.advanceTimersByTimeAsync(4000);
    await pressing;
    const { 'x-deck-press': name, 'x-deck-until': until } = asked.at(-1)!.headers;
    // The helper lets 4000 ms pass after pressing. Taking them off again counts `until` from the
    // moment of the press.
    return { name, until: Number(until) - (Date.now() - 4000) };
  };
  const hear = async (ahead: number) => {
    // The host's time is given as the phone's own plus `ahead`, so a slow answer is one with a
    // smaller lead.
    answer = () => ({ body: { same: true }, headers: { 'x-deck-time': String(Date.now() + ahead) } });
    await fetchPadState('k', '');
  };
  // The host's clock is an hour ahead, and the quickest answer took 20 ms.
  for (const late of [300, 20, 900]) await hear(3_600_000 - late);
  answer = () => null;
  // Neither press is answered, so the second takes over the name that the first left behind.
  const [first, second] = [await press(), await press()];
  answer = () => ({ body: { ok: true } });
  const third = await press();
  // The third press still carries the old name, because it is sent before its answer can end it.
  expect([second, third]).toEqual([first, first]);
  // The greatest of the three leads counts, 3,599,980, plus the 4000 ms that a press may wait:
  // 3,603,980.
  expect(first.until).toBe(3_600_000 - 20 + 4000);
  expect((await press()).name).not.toBe(first.name);
  // The host has begun anew, and its clock with it.
  await hear(-50);
  // The lead of -50 is more than 5000 below the greatest, so the old leads are dropped and 3950
  // remains.
  expect((await press()).until).toBe(4000 - 50);
});

test('the page says why there is no deck, and asks only while there is a key', async () => {
  answer = () => ({ status: 401 });
  const unpaired = show(null, null);
  expect(unpaired.textContent).toContain('הסטרים דק של TAVRO');
  // Time enough for three polls, had there been a key.
  await pass(5000);
  expect(asked).toHaveLength(0);
  // The next call of show overwrites the root, so this one would otherwise stay mounted.
  act(() => root!.unmount());

  const page = show('k', { kind: 'offline' });
  expect(page.textContent).toContain('אין חיבור ל-TAVRO');
  // The host answers, but with no page to show: the notice changes from no connection to
  // connecting.
  answer = () => ({ body: viewOf('1', { view: { rows: 4, pages: [] } }) });
  await pass(1500);
  expect(page.textContent).toContain('מתחבר ל-TAVRO…');
  answer = () => ({ body: viewOf('2', { enabled: false }) });
  await pass(1500);
  expect(page.querySelector('.pad-banner')?.textContent).toContain('הסטרים דק כבוי ב-TAVRO');
  // A single page needs nothing to switch between pages.
  expect(page.querySelector('.pad-tabs, .pad-dots')).toBeNull();
  answer = () => ({ status: 401 });
  await pass(1500);
  expect(page.textContent).toContain('קוד הגישה הוחלף');
  const count = asked.length;
  // Six polls would fit in here; a replaced key has ended them for good.
  await pass(10_000);
  expect(asked).toHaveLength(count);
});

test('the page under the finger stays while others are added before it, and gives its place away when it is deleted', async () => {
  // Each page has one button named after it, so the first button found tells which page is shown.
  const shows = (...ids: string[]) =>
    viewOf(ids.join(), {
      view: { rows: 4, pages: ids.map(id => ({ id, name: id, buttons: [button(`on ${id}`)] })) },
    });
  // Index 5 is past the end of two pages and is cut to the last, so the test starts on b.
  localStorage.setItem('tavro.pad.page', '5');
  const page = show('k', { kind: 'state', state: shows('a', 'b') });
  const becomes = async (...ids: string[]) => {
    answer = () => ({ body: shows(...ids) });
    await pass(1500);
    return page.querySelector<HTMLElement>('.pk')!.dataset.id;
  };
  // Page b is found by its id, first in place 2 and then in place 0.
  expect([await becomes('new', 'a', 'b', 'c'), await becomes('b', 'a')]).toEqual(['on b', 'on b']);
  // With b gone the index decides. Getting c and not a shows that the index had not followed b to
  // place 0.
  expect(await becomes('a', 'c')).toBe('on c');
});

test('a picture that could not be had is asked for again, and shows no broken one meanwhile', async () => {
  const view = {
    rows: 4,
    pages: [{ id: 'p', name: '', buttons: [button('a', { image: '/pad/picture/a.png' })] }],
  };
  // The polls bring no new view, so the picture has to come back without one.
  answer = () => ({ body: { same: true } });
  const page = show('k', { kind: 'state', state: viewOf('1', { view }) });
  act(() => void page.querySelector('.pk img')!.dispatchEvent(new Event('error')));
  expect(page.querySelector('.pk img')).toBeNull();
  await pass(5000);
  expect(page.querySelector('.pk img')).not.toBeNull();
});

test('a page that began without the host speaks its language as soon as it is there', async () => {
  // No version is known yet, so the first deck sets the language in place instead of loading the
  // page anew.
  show('k', { kind: 'offline' });
  answer = () => ({ body: viewOf('1', { lang: 'en' }) });
  await pass(1500);
  // The dictionary comes by a dynamic import, which advancing the fake clock alone doesn't wait
  // for.
  await vi.dynamicImportSettled();
  expect([document.documentElement.lang, document.documentElement.dir]).toEqual(['en', 'ltr']);
  // The language outlives the test, so it is put back for those that follow.
  await setPadLanguage('he');
});

test('a phone whose key was replaced is told so in the language that it had', async () => {
  // Storage was cleared before the test, so this call changes nothing and the page stays in
  // Hebrew.
  await setLastPadLanguage();
  expect(document.documentElement.lang).toBe('he');
  await setPadLanguage('en');
  // Emptied so that only the next call can bring the language back, from storage.
  document.documentElement.lang = '';
  await setLastPadLanguage();
  expect(document.documentElement.lang).toBe('en');
  expect(show('old', { kind: 'badkey' }).textContent).toContain('access code');
  await setPadLanguage('he');
});

test('a page that is kept for weeks loads anew for another language, and once for a new build', async () => {
  const reload = vi.spyOn(location, 'reload').mockImplementation(() => {});
  onTestFinished(() => reload.mockRestore());
  show('k', { kind: 'state', state: viewOf('1') });
  answer = () => ({ body: viewOf('2', { build: 'b1' }) });
  await pass(1500);
  expect(reload).not.toHaveBeenCalled();
  answer = () => ({ body: viewOf('3', { build: 'b2' }) });
  // Three polls all tell of b2, yet the page is loaded anew once.
  await pass(4500);
  expect(reload).toHaveBeenCalledOnce();
  answer = () => ({ body: viewOf('4', { lang: 'en' }) });
  await pass(1500);
  expect(reload).toHaveBeenCalledTimes(2);
});

test('a page that has lost a part of its program on the way begins anew once the host answers', async () => {
  const reload = vi.spyOn(location, 'reload').mockImplementation(() => {});
  onTestFinished(() => reload.mockRestore());
  // The inline script of the page is cut out of its HTML and run by itself; the app isn't shown in
  // this test.
  new Function(/<script>([\s\S]*?)<\/script>/.exec(deckPage)![1]!)();
  const fail = (part: string) =>
    document.body.appendChild(document.createElement(part)).dispatchEvent(new Event('error'));
  answer = () => ({ body: '' });
  // A lost picture is no lost part of the program: nothing is asked.
  fail('img');
  await pass(5000);
  expect(asked).toHaveLength(0);
  fail('script');
  await pass(2000);
  expect([asked.length, reload.mock.calls.length]).toEqual([1, 1]);
});

test('the version last heard of goes along, and a stale press asks at once', async () => {
  answer = () => ({ body: { same: true } });
  const page = show('k', { kind: 'state', state: viewOf('7') });
  await pass(1500);
  expect(asked.at(-1)!.path).toBe('/pad/api/state?v=7');

  const press = (id: string) =>
    act(() => {
      const cell = page.querySelector(`[data-id="${id}"]`)!;
      cell.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    });
  const mark = (id: string) => page.querySelector<HTMLElement>(`[data-id="${id}"]`)!.dataset.mark;
  await press('gone');
  // A broken button gets its mark and message on the phone itself; the one request counted below
  // is the poll.
  expect([mark('gone'), page.querySelector('.pad-toast')?.textContent]).toEqual([
    'err',
    'הכפתור לא מחובר לשום דבר. ערוך אותו ב-TAVRO.',
  ]);
  expect(asked).toHaveLength(1);

  answer = path => (path.includes('press') ? { status: 404, body: {} } : { body: viewOf('8') });
  await press('a');
  // No time passes, but the answers that are waiting get through.
  await pass(0);
  expect(mark('a')).toBe('err');
  expect(page.querySelector('.pad-toast')?.textContent).toBe('הפעולה נכשלה');
  // The 404 makes the page ask at once, still with version 7, as the new deck hasn't come yet.
  expect(asked.map(({ path }) => path).slice(1)).toEqual(['/pad/api/press', '/pad/api/state?v=7']);
  await pass(900);
  expect([mark('a'), mark('gone')]).toEqual([undefined, undefined]);
  // A message stays longer than the mark, and no longer than it has to.
  expect(page.querySelector('.pad-toast')).not.toBeNull();
  // 2600 ms after the press the message has gone too.
  await pass(1700);
  expect(page.querySelector('.pad-toast')).toBeNull();

  await press('gone');
  answer = () => ({ body: { ok: true } });
  await press('a');
  await pass(0);
  // The success clears the message of the failed press before its time is up.
  expect([mark('a'), page.querySelector('.pad-toast')]).toEqual(['ok', null]);
});

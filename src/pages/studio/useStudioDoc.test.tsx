// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { LiveClient, useLive } from '@/core/live/liveClient';
import type { AppData, Profile } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newProfile } from '@/core/model/data/newRecords';
import type { StudioDoc } from '@/core/model/studio/studioDoc';
import type { StudioEdit } from './contract';
import { useStudioDoc } from './useStudioDoc';

let root: Root;
let client: LiveClient;
/**
 * Replaced whenever Page renders, so a test has to read from `studio` again after each change.
 */
let studio: StudioEdit;
/**
 * The host's own copy of the data: the faked fetch saves into it, and tell passes it on to the
 * client.
 */
let stored: AppData;
/** What the page has sent; a host that is away answers nothing that can be read. */
let sent: Profile[];
let host: 'there' | 'away';

function Page() {
  studio = useStudioDoc(client, useLive(client, state => state.data)!);
  return null;
}

/**
 * Plays a push from the host. The change is merged at the top level only, so `profiles` is
 * replaced as a whole list, and the client then receives all the data.
 */
const tell = (change: Partial<AppData>) => {
  stored = { ...stored, ...change };
  client.receive(JSON.stringify({ t: 'data', data: stored }));
};

beforeEach(() => {
  // Saving waits on timers, so the tests move the clock by hand.
  vi.useFakeTimers();
  // React warns about the use of `act` where this flag isn't set.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // A bare EventTarget connects to nothing, so the client hears only what tell gives it.
  vi.stubGlobal('WebSocket', EventTarget);
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    if (host === 'away') throw new TypeError('no connection');
    const profile: Profile = JSON.parse(String(body));
    sent.push(profile);
    // The saved profile is pushed back before the request is answered, so the client also meets
    // its own edit coming from the host.
    tell({ profiles: stored.profiles.map(each => (each.id === profile.id ? profile : each)) });
    return new Response('{"ok":true}');
  });
  sent = [];
  host = 'there';
  stored = { ...defaultAppData(), profiles: [newProfile('first'), newProfile('second')] };
  stored.activeProfileId = stored.profiles[0]!.id;
  client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
  // Has to come before the render, as Page counts on the data being there.
  tell({});

  root = createRoot(document.body);
  act(() => root.render(<Page />));
});
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Moves the clock and lets promises settle on the way, so `wait(0)` is enough for a request that
 * is sent without delay.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Copies the document and its theme, so that one kept from earlier stays as it was and can be
 * compared with.
 */
const paint = (accent: string) => (doc: StudioDoc) => ({ ...doc, theme: { ...doc.theme, accent } });
const commit = (accent: string, key?: string) => act(() => studio.commit(paint(accent), key));
const accent = () => studio.doc.theme.accent;
const state = () => [studio.canUndo, studio.canRedo, studio.saveState];

test('changes of a burst are saved together, and what changes nothing is no step', async () => {
  // The same object is recognised by identity, the clone on the next line by its content.
  act(() => studio.commit(doc => doc));
  act(() => studio.commit(doc => structuredClone(doc)));
  await wait(1000);
  expect([sent, state()]).toEqual([[], [false, false, 'saved']]);

  // The second commit follows within the saving delay. The data shows it at once, nothing is sent
  // after 240 ms, and by 260 ms a single request has gone out with '#000002'.
  commit('#000001');
  commit('#000002');
  expect(client.getState().data!.profiles[0]!.theme.accent).toBe('#000002');
  await wait(240);
  expect([sent, state()]).toEqual([[], [true, false, 'saving']]);
  await wait(20);
  expect(sent.map(({ theme }) => theme.accent)).toEqual(['#000002']);
  expect(state()).toEqual([true, false, 'saved']);
});

test('a drag is shown, and becomes one step or none', async () => {
  const { doc } = studio;
  act(() => studio.beginGesture(doc));
  for (const step of ['#000001', '#000002']) act(() => studio.drawGesture(paint(step)(doc)));
  expect([studio.view.theme.accent, studio.doc]).toEqual(['#000002', doc]);
  // Ended without a final document, the drag is dropped and the view falls back to `doc`.
  act(() => studio.endGesture());
  expect([studio.view, ...state()]).toEqual([doc, false, false, 'saved']);

  act(() => studio.beginGesture(doc));
  act(() => studio.drawGesture(paint('#000003')(doc)));
  // Another window renames the profile and deletes a widget meanwhile.
  const [first, second] = stored.profiles as [Profile, Profile];
  act(() => tell({ profiles: [{ ...first, name: 'new', widgets: first.widgets.slice(1) }, second] }));
  expect(studio.view.theme.accent).toBe('#000003');
  // The final document still has the deleted widget and the old name's profile behind it, but it
  // differs from the start of the drag in the accent alone. Only that is applied, so the rename
  // and the deletion stay.
  act(() => studio.endGesture(paint('#000004')(doc)));
  await wait(300);
  expect(sent).toEqual([
    { ...first, name: 'new', widgets: first.widgets.slice(1), theme: { ...first.theme, accent: '#000004' } },
  ]);
  // Takes back the accent only; the widget deleted elsewhere doesn't return.
  act(() => void studio.undo());
  expect([accent(), studio.doc.widgets, ...state()]).toEqual([
    first.theme.accent,
    first.widgets.slice(1),
    false,
    true,
    'saving',
  ]);
});

test('during a drag nothing before it is taken back', () => {
  commit('#000001');
  act(() => studio.beginGesture(studio.doc));
  // There is a step to undo, but it is refused while the drag is open and can be taken once the
  // drag has ended.
  expect(studio.undo()).toBe(false);
  expect(accent()).toBe('#000001');
  act(() => studio.endGesture());
  act(() => void studio.undo());
  expect(state()).toEqual([false, true, 'saving']);
});

test('what has changed between a press and its first step stays', async () => {
  const { doc } = studio;
  const [first, second] = stored.profiles as [Profile, Profile];
  // The accent changes after `doc` was taken, so the drag below starts from a document that is
  // already out of date.
  act(() => tell({ profiles: [{ ...first, theme: { ...first.theme, accent: '#000001' } }, second] }));
  const { widgets } = doc;
  act(() => studio.beginGesture(doc));
  act(() => studio.endGesture({ ...doc, widgets: widgets.slice(1) }));
  expect(studio.doc).toEqual({ theme: { ...doc.theme, accent: '#000001' }, widgets: widgets.slice(1) });
  act(() => void studio.undo());
  expect(studio.doc).toEqual({ theme: { ...doc.theme, accent: '#000001' }, widgets });
});

test('another profile begins without a past, and what is asked back goes where it was', async () => {
  commit('#000001');
  // Kept from while the first profile is open, to show below that it goes on editing that one.
  const { commit: commitToFirst } = studio;
  act(() => tell({ activeProfileId: stored.profiles[1]!.id }));
  expect([studio.profile!.name, ...state()]).toEqual(['second', false, false, 'saved']);
  // No time has to pass: leaving a profile sends its waiting edits at once.
  await wait(0);
  expect(sent.map(({ name, theme }) => [name, theme.accent])).toEqual([['first', '#000001']]);

  commit('#000002');
  act(() => commitToFirst(paint('#000003')));
  await wait(300);
  // Each edit lands in the profile its commit was made for, whichever one is open.
  expect(stored.profiles.map(({ theme }) => theme.accent)).toEqual(['#000003', '#000002']);
  expect(state()).toEqual([true, false, 'saved']);
});

test('a drag ends when its profile is left, and nothing of it is shown later', async () => {
  // Taken before the profile is left, as a drag still under way would hold them.
  const { doc, drawGesture, endGesture } = studio;
  commit('#000001');
  await wait(300);
  act(() => studio.beginGesture(studio.doc));
  act(() => drawGesture(paint('#000002')(doc)));
  const [first, second] = stored.profiles as [Profile, Profile];
  act(() => tell({ activeProfileId: second.id }));
  // Does nothing, because the profile of this drag isn't open.
  act(() => endGesture(paint('#000003')(doc)));
  act(() => tell({ activeProfileId: first.id }));
  // Does nothing either: coming back began a new session, without the drag and without the earlier
  // step, hence no undo below.
  act(() => endGesture(paint('#000003')(doc)));
  expect([studio.view.theme.accent, accent(), ...state()]).toEqual([
    '#000001',
    '#000001',
    false,
    false,
    'saved',
  ]);
});

test('what can’t be saved is told, kept, and saved once the host is back', async () => {
  host = 'away';
  commit('#000000');
  await wait(300);
  expect([accent(), ...state()]).toEqual(['#000000', true, false, 'error']);
  commit('#000001');
  await wait(300);
  // Two saves have failed, yet there is one toast, since the same message isn't added while it is
  // still shown.
  expect(toasts.get().map(({ text }) => text)).toEqual(['השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.']);

  const renamed = vi.fn();
  act(() => void studio.rename('new').then(renamed));
  await wait(0);
  // The rename is answered as failed but is kept, and goes out later together with the accent.
  expect(renamed.mock.calls).toEqual([[expect.objectContaining({ ok: false })]]);
  host = 'there';
  // No new edit is needed: data arriving from the host is enough to have the waiting edits sent
  // again.
  await act(async () => tell({}));
  await wait(0);
  expect(stored.profiles[0]).toMatchObject({ name: 'new', theme: { accent: '#000001' } });
  expect(state()).toEqual([true, false, 'saved']);
});

test('leaving the page sends what still waits', async () => {
  commit('#000001');
  // Takes Page away but keeps the root, which afterEach still has to unmount.
  act(() => root.render(null));
  await wait(0);
  expect(sent).toHaveLength(1);
});

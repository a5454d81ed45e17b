/*
 * Drives the saving of sections and profiles against a faked host. Each `fetch` is parked in
 * `requests` until the test answers it, while `tell` hands the page data as the host would send
 * it. The two are independent, so a test chooses whether the answer, the data or a change from
 * another window comes first. The first tests save the `giveaway` section; those under `profiles`
 * add steps, which are gathered, kept after a failure and carried over to the next page.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { LiveClient } from '../live/liveClient';
import type { AppData, Profile } from '../model/data/appData';
import { defaultAppData } from '../model/data/defaultAppData';
import { changeBetween } from '../model/data/mergeEdits';
import { newWidget } from '../model/widgets/newWidget';
import { carryProfileEdits, editProfile, profileSaving, saveProfile, sendProfileEdits } from './profileSaver';
import { onSaveState } from './saveQueue';
import { saveSection } from './sectionSaver';

/** A host that stores a section when the test lets it, and then tells the page. */
let requests: {
  sent: unknown;
  outlivesPage: boolean;
  answer: (ok: boolean | 'away', more?: object) => Promise<void>;
}[];
/**
 * Queues are kept per client, so the new one that each test gets starts without edits from the
 * test before.
 */
let client: LiveClient;
/**
 * What the host has. Answering a request doesn't change it: a test that wants a change stored has
 * to `tell` it as well.
 */
let stored: AppData;

const tell = (change: Partial<AppData>) => {
  stored = { ...stored, ...change };
  client.receive(JSON.stringify({ t: 'data', data: stored }));
};
const shown = () => client.getState().data!.giveaway;

beforeEach(() => {
  requests = [];
  stored = { ...defaultAppData(), giveaway: { keyword: 'win', winners: 1 } };
  vi.stubGlobal('location', { protocol: 'http:', host: 'localhost' });
  // A bare `EventTarget` takes listeners but fires nothing by itself, so messages reach the client
  // through `receive` alone.
  vi.stubGlobal('WebSocket', EventTarget);
  vi.stubGlobal('fetch', (_: string, options: RequestInit) => {
    return new Promise(resolve => {
      requests.push({
        sent: JSON.parse(String(options.body)),
        outlivesPage: options.keepalive === true,
        answer: async (ok, more) => {
          // 'away' is answered with text that isn't JSON, as if something other than the host had
          // replied.
          resolve(new Response(ok === 'away' ? 'not TAVRO' : JSON.stringify({ ok, ...more })));
          // Waiting for a timer lets the queue finish its work on the answer, so the next request
          // is already in `requests` when this returns.
          await new Promise(done => setTimeout(done));
        },
      });
    });
  });
  client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
  tell({});
});
afterEach(() => vi.unstubAllGlobals());

const keyword = (word: string) => (now: AppData['giveaway']) => ({ ...now, keyword: word });
const winners = (count: number) => (now: AppData['giveaway']) => ({ ...now, winners: count });

it('sends quick changes one after another, each on top of the one before', async () => {
  const first = saveSection('giveaway', keyword('luck'), { atOnce: true });
  const second = saveSection('giveaway', winners(3), { atOnce: true });
  expect(shown()).toEqual({ keyword: 'luck', winners: 3 });
  expect(requests.map(({ sent }) => sent)).toEqual([{ keyword: 'luck', winners: 1 }]);

  // Data of before the change must not make it flicker.
  tell({ soundsEnabled: false });
  // The data still said 'win' and 1; both unsaved edits are laid over it again.
  expect(shown()).toEqual({ keyword: 'luck', winners: 3 });
  await requests[0]!.answer(true);
  expect(requests[1]!.sent).toEqual({ keyword: 'luck', winners: 3 });
  await requests[1]!.answer(true);
  expect([await first, await second]).toEqual([{ ok: true }, { ok: true }]);
  expect(shown()).toEqual({ keyword: 'luck', winners: 3 });
});

it('takes back only the change that was refused', async () => {
  const first = saveSection('giveaway', keyword(''), { atOnce: true });
  saveSection('giveaway', winners(3), { atOnce: true });
  await requests[0]!.answer(false);
  expect((await first).ok).toBe(false);
  expect(shown()).toEqual({ keyword: 'win', winners: 3 });
  // The second change is made from what is stored, 'win', and not from the refused empty keyword
  // that the page showed when it was written.
  expect(requests[1]!.sent).toEqual({ keyword: 'win', winners: 3 });

  tell({ giveaway: { keyword: 'new', winners: 1 } });
  await requests[1]!.answer(false);
  expect(shown()).toEqual({ keyword: 'new', winners: 1 });
});

it('builds on what the host told last, even when that came before the answer', async () => {
  saveSection('giveaway', winners(3), { atOnce: true });
  // This data equals the value being sent, so the queue marks it as arrived. Otherwise the later
  // answer would put `{ win, 3 }` back over the other window's keyword.
  tell({ giveaway: { keyword: 'win', winners: 3 } });
  tell({ giveaway: { keyword: 'other window', winners: 3 } });
  await requests[0]!.answer(true);
  expect(shown().keyword).toBe('other window');
});

it('makes a change anew from what another window has stored in the same moment', async () => {
  const saved = saveSection('giveaway', winners(3), { atOnce: true });
  // With `newest` in the answer the edit isn't given up: the queue takes that value as stored and
  // runs the same change on it. `saved` settles only after the second request.
  await requests[0]!.answer(false, { newest: { keyword: 'theirs', winners: 1 } });
  expect(requests[1]!.sent).toEqual({ keyword: 'theirs', winners: 3 });
  await requests[1]!.answer(true);
  expect(await saved).toEqual({ ok: true });
  expect(shown()).toEqual({ keyword: 'theirs', winners: 3 });
});

it('shows a change only once it is stored, unless asked to', async () => {
  const saved = saveSection('giveaway', winners(3));
  expect(shown().winners).toBe(1);
  await requests[0]!.answer(true);
  expect((await saved).ok).toBe(true);
  expect(shown().winners).toBe(3);
});

describe('profiles', () => {
  const profile = () => client.getState().data!.profiles[0]!;
  const host = () => stored.profiles[0]!;
  const names = (of: Profile) => of.widgets.map(widget => widget.name).join();
  const tellProfile = (change: Partial<Profile>) => tell({ profiles: [{ ...host(), ...change }] });
  const add = (name: string) => {
    // Made once, outside the change, because a change can run several times and a widget made
    // inside would get a new id at each run.
    const widget = { ...newWidget('text'), name };
    return (now: Profile) => ({ ...now, widgets: [...now.widgets, widget] });
  };
  const move = (x: number) => (now: Profile) => {
    const [first, ...rest] = now.widgets;
    const { portrait, landscape } = first!.rect;
    return { ...now, widgets: [{ ...first!, rect: { portrait: { ...portrait, x }, landscape } }, ...rest] };
  };
  const place = (of: Profile) => of.widgets[0]?.rect.portrait.x;
  /** The next request, answered as a host that stores it would. */
  const store = async () => {
    // Steps wait 250 ms before they go out, so the request may not be there yet. Taking it out
    // leaves `requests` with the unanswered ones.
    const request = await vi.waitUntil(() => requests.shift());
    tellProfile(request.sent as Profile);
    await request.answer(true);
  };

  beforeEach(() => tellProfile({ widgets: [{ ...newWidget('text'), name: 'a' }] }));

  it('keep all of three quick additions', async () => {
    const saves = ['b', 'c', 'd'].map(name => saveProfile(host().id, add(name)));
    for (const _ of saves) await store();
    expect(await Promise.all(saves)).toEqual([{ ok: true }, { ok: true }, { ok: true }]);
    expect(names(host())).toBe('a,b,c,d');
  });

  it('take many steps in one request, between those of another window, and undo only their own', async () => {
    const { id } = host();
    const before = profile();
    // The three steps merge into one open edit, from the first place to 30, which is why a single
    // request is enough.
    for (const x of [10, 20, 30]) editProfile(id, move(x));
    expect(place(profile())).toBe(30);
    const after = profile();
    // The other window has added a widget before the steps are sent.
    tellProfile(add('theirs')(host()));
    expect([names(profile()), place(profile())]).toEqual(['a,theirs', 30]);
    await store();
    expect([names(host()), place(host()), requests.length]).toEqual(['a,theirs', 30, 0]);

    // Neither version holds the widget 'theirs', so the difference between them is the move alone
    // and the undo leaves that widget in place.
    editProfile(id, changeBetween(after, before));
    void sendProfileEdits(id);
    await store();
    expect([names(host()), place(host())]).toEqual(['a,theirs', place(before)]);
  });

  it.each([
    ['is away', 'away', {}],
    ['has no room on its disk', false, { later: true }],
  ] as const)('keep the steps while the host %s, and send them when it is back', async (_, ok, more) => {
    const { id } = host();
    const states: string[] = [];
    const stop = onSaveState(() => states.push(profileSaving(id)));
    editProfile(id, move(15));
    const sent = sendProfileEdits(id);
    await requests.shift()!.answer(ok, more);
    expect(await sent).toMatchObject({ ok: false });
    // A step that failed because the host couldn't take it stays open, so this one joins it and
    // both go out in one request.
    editProfile(id, add('b'));
    expect([names(profile()), place(profile())]).toEqual(['a,b', 15]);

    // Any data from the host releases such steps at once, without waiting for the retry.
    tellProfile({ name: 'ערב' });
    await store();
    expect([host().name, names(host()), place(host())]).toEqual(['ערב', 'a,b', 15]);
    // Listeners hear changes of state only: the step, the failure, the next step, the success.
    expect(states).toEqual(['saving', 'error', 'saving', 'saved']);
    stop();
  });

  it('try again by themselves, as nobody tells when there is room again', async () => {
    const { id } = host();
    vi.useFakeTimers();
    editProfile(id, move(15));
    await vi.advanceTimersByTimeAsync(300);
    // Not awaited, as `answer` ends with a timer that stands still until the fake clock is moved.
    // The 10 seconds then cover the retry after 5.
    void requests.shift()!.answer(false, { later: true });
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    await store();
    expect(place(host())).toBe(15);
  });

  it('let what is written after a refused step through', async () => {
    const { id } = host();
    const before = place(host());
    editProfile(id, move(500));
    void sendProfileEdits(id);
    await requests.shift()!.answer(false);
    // The refused move isn't open any more, so this becomes an edit of its own. Both are sent
    // again: the move is refused once more, and the widget is then added to the stored profile
    // without it.
    editProfile(id, add('b'));
    void sendProfileEdits(id);
    await requests.shift()!.answer(false);
    await store();
    expect([names(host()), place(host()), place(profile())]).toEqual(['a,b', before, before]);
  });

  it('show what the host has, once it has refused a step and told so', async () => {
    const { id } = host();
    editProfile(id, move(500));
    void sendProfileEdits(id);
    await requests.shift()!.answer(false);
    expect([place(profile()), profileSaving(id)]).toEqual([500, 'error']);
    // Data without any change is enough to drop the refused step.
    tell({});
    expect(place(profile())).toBe(place(host()));
    expect(requests).toEqual([]);
  });

  it('leave with the page that is closed, and wait for the next one where the host never got them', async () => {
    const kept = new Map<string, string>();
    const goes: Record<string, () => void> = {};
    vi.stubGlobal('addEventListener', (type: string, listener: () => void) => {
      goes[type] = listener;
    });
    vi.stubGlobal('window', {
      localStorage: {
        getItem: (key: string) => kept.get(key) ?? null,
        setItem: (key: string, text: string) => kept.set(key, text),
        removeItem: (key: string) => kept.delete(key),
      },
    });
    const { id } = host();
    carryProfileEdits(client);
    editProfile(id, move(15));
    // The page goes within the 250 ms, so nothing has been sent yet and one request leaves, marked
    // to outlive the page.
    goes.pagehide!();
    expect(requests.map(({ sent, outlivesPage }) => [place(sent as Profile), outlivesPage])).toEqual([
      [15, true],
    ]);

    const inVain = sendProfileEdits(id);
    await requests.pop()!.answer('away');
    await inVain;
    requests = [];
    // Set without `tell`, so the old page doesn't hear of the new name; the carried move has to be
    // merged into it.
    stored = { ...stored, profiles: [{ ...host(), name: 'ערב' }] };
    client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
    carryProfileEdits(client);
    tell({});
    await store();
    expect([host().name, place(host()), kept.size]).toEqual(['ערב', 15, 0]);
  });

  it('answer at once for one that another window has deleted', async () => {
    const { id } = host();
    editProfile(id, move(15));
    tell({ profiles: [{ ...host(), id: 'p_other' }] });
    // With the profile gone there is nothing to apply a change to, so the queue fails both edits
    // without a request and doesn't keep the step for later.
    expect(await sendProfileEdits(id)).toMatchObject({ ok: false });
    expect(await saveProfile(id, add('b'))).toMatchObject({ ok: false });
    expect(requests).toEqual([]);
  });
});

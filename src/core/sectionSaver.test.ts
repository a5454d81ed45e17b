/*
 * Runs saveSection against a LiveClient whose network is faked, so that each test decides when and
 * how the host replies. A save becomes a fetch that waits in `requests` until its `answer` is
 * called, while `tell` delivers the host's data as a message of its own. The tests compare what
 * was sent with what the page shows in between. A test must answer all its requests, or the
 * section's queue stays behind with the old client.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LiveClient } from './liveClient';
import type { AppData } from './model/data/appData';
import { defaultAppData } from './model/data/defaultAppData';
import { saveSection } from './sectionSaver';

/** A host that stores a section when the test lets it, and then tells the page. */
let requests: { sent: unknown; answer: (ok: boolean) => Promise<void> }[];
let client: LiveClient;
let stored: AppData;

/**
 * Accepting a save doesn't change `stored`: until a test tells the new section, the host goes on
 * sending the old one.
 */
const tell = (change: Partial<AppData>) => {
  stored = { ...stored, ...change };
  client.receive(JSON.stringify({ t: 'data', data: stored }));
};
const shown = () => client.getState().data!.giveaway;

beforeEach(() => {
  requests = [];
  stored = { ...defaultAppData(), giveaway: { keyword: 'win', winners: 1 } };
  vi.stubGlobal('location', { protocol: 'http:', host: 'localhost' });
  vi.stubGlobal('WebSocket', EventTarget);
  vi.stubGlobal('fetch', (_: string, options: RequestInit) => {
    return new Promise(resolve => {
      requests.push({
        sent: JSON.parse(String(options.body)),
        answer: async ok => {
          resolve(new Response(JSON.stringify({ ok })));
          // Resolving only starts a chain of promises. The timer lets it run out, so the edit is
          // settled and the next request sent before the test goes on.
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
  // The second change ran again from the stored { win, 1 }, so nothing of the refused keyword is
  // in it.
  expect(requests[1]!.sent).toEqual({ keyword: 'win', winners: 3 });

  tell({ giveaway: { keyword: 'new', winners: 1 } });
  await requests[1]!.answer(false);
  expect(shown()).toEqual({ keyword: 'new', winners: 1 });
});

it('builds on what the host told last, even when that came before the answer', async () => {
  saveSection('giveaway', winners(3), { atOnce: true });
  tell({ giveaway: { keyword: 'win', winners: 3 } });
  // The message before this one matched what was sent and marked it as arrived. Otherwise the
  // answer would put the sent value back over this newer keyword.
  tell({ giveaway: { keyword: 'other window', winners: 3 } });
  await requests[0]!.answer(true);
  expect(shown().keyword).toBe('other window');
});

it('shows a change only once it is stored, unless asked to', async () => {
  const saved = saveSection('giveaway', winners(3));
  expect(shown().winners).toBe(1);
  await requests[0]!.answer(true);
  expect((await saved).ok).toBe(true);
  expect(shown().winners).toBe(3);
});

/*
 * Runs the phone deck from end to end: real HTTP requests go to a test host, while its clock moves
 * on when a test says so. Before each test a new host starts and hands out its key. The tests then
 * store a deck as the dashboard does, ask as a phone does, and compare the answers with what the
 * player and the stop handlers were given. Timing matters throughout: deadlines, retries and the
 * closing of the door happen only after the clock has been passed on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeckButton } from '@/core/model/deck/deck';
import type { PadView } from '@/core/model/deck/padView';
import type { Playable } from '@/core/model/events/plays';
import data from '../data/domain';
import media from '../media/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import deck from './domain';

let host: TestHost;
let key = '';
beforeEach(async () => {
  // Has to come before the host starts, since the port is read once, when the deck is set up. Port
  // 0 lets the system pick a free one, and as the text '0' isn't empty, it doesn't fall back to
  // the usual port.
  vi.stubEnv('TAVRO_DECK_PORT', '0');
  host = await startTestHost({ data, media, deck });
  // Asking for the info makes the key if there is none yet. `pad` sends this one unless told
  // otherwise, even after a test has renewed it.
  key = (await host.ask('GET', '/api/deck/info')).key as string;
});
afterEach(async () => {
  vi.unstubAllEnvs();
  await host.stop();
});

const button = (id: string, fields: Partial<DeckButton> = {}): DeckButton => ({
  id,
  kind: 'stop',
  target: '',
  label: id,
  icon: '',
  color: '#e11d48',
  image: '',
  screen: 1,
  volume: 1,
  seconds: 0,
  ...fields,
});

const save = (buttons: (DeckButton | null)[], enabled = true) =>
  host.ask('PUT', '/api/config/deck', { enabled, rows: 4, pages: [{ id: 'p', name: '', buttons }] });

/** As a phone asks, through the door to the network when it is open. */
async function pad(path: string, body?: unknown, ownKey = key, more: Record<string, string> = {}) {
  // The port is 0 while the door is closed, and then the request goes to the program's own port.
  const port = host.context.networkDoor.port || host.port;
  // Only a body left out makes this a GET. A `null` is sent as JSON in a POST, which is how the
  // tests call the stop route.
  const response = await fetch(`http://127.0.0.1:${port}${path}`, {
    method: body === undefined ? 'GET' : 'POST',
    headers: { 'x-deck-key': ownKey, ...more },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  // A missing header gives 0 here, so the time means something only in answers to the state
  // request.
  const time = Number(response.headers.get('x-deck-time'));
  return { status: response.status, answer: text ? JSON.parse(text) : null, time };
}
const state = async (known = ''): Promise<PadView> =>
  (await pad(`/pad/api/state?v=${encodeURIComponent(known)}`)).answer;
/**
 * In latin1 each character becomes one byte. As UTF-8, the `\x89` at the start would turn into two
 * and spoil the PNG signature.
 */
const upload = async (name: string, begin = '\x89PNG\r\n\x1a\n'): Promise<string> => {
  const headers = { 'x-filename': name, 'x-folder': '' };
  const options = { method: 'POST', headers, body: Buffer.from(begin, 'latin1') };
  const answer = await fetch(`http://localhost:${host.port}/api/media`, options);
  return ((await answer.json()) as { url: string }).url;
};

test('a phone gets the deck once, and again after each change of what it shows', async () => {
  const url = await upload('a.png');
  const clip = button('clip', { kind: 'media', target: url, image: url });
  await save([button('a'), null, clip, button('gone', { kind: 'automation', target: 'a1' })]);
  const first = await state();
  expect(first).toMatchObject({ enabled: true, onAir: false, lang: 'he', view: { rows: 4 } });
  const shown = first.view.pages[0]!.buttons;
  // Four places were saved, and the view fills the rest of the page with `null`.
  expect(shown).toHaveLength(32);
  expect(shown.slice(0, 5).map(each => each && [each.id, each.broken])).toEqual([
    ['a', false],
    null,
    ['clip', false],
    ['gone', true],
    null,
  ]);
  expect(await state(first.version)).toEqual({ same: true });
  // The connection to the room is broken, and the stream goes on.
  const room = {
    current: null,
    onAir: true,
    gifts: { gifts: [], fromTikTok: false },
    onBattle: () => {},
    onRemoved: () => {},
  };
  host.context.services.offer('room', room);
  expect(await state(first.version)).toMatchObject({ onAir: true });

  // The picture is there for whoever has its address from the deck, and no other file is.
  const image = shown[2]!.image;
  const door = `http://127.0.0.1:${host.context.networkDoor.port}`;
  expect((await fetch(door + image)).status).toBe(200);
  const other = await upload('b.png');
  // Three addresses that must fail: the picture without its signature, the signature of a.png put
  // on b.png, and the plain library address. `slice(7)` cuts off `/media/`, leaving the file's
  // name.
  for (const refused of [image.replace(/s=.*/, ''), image.replace(url.slice(7), other.slice(7)), other])
    expect((await fetch(door + refused)).ok, refused).toBe(false);

  await host.ask('DELETE', url.replace('/media/', '/api/media/'));
  const second = await state(first.version);
  expect(second.view.pages[0]!.buttons[2]).toMatchObject({ broken: true, image: '' });
  await save([button('a')], false);
  expect(await state(second.version)).toMatchObject({ enabled: false });
});

test('what comes after the phone has given it up does nothing, and a press that is sent again plays once', async () => {
  const stopped = vi.fn();
  host.context.stopping.onStop(stopped);
  await save([button('a')]);
  const press = (more: Record<string, string>) => pad('/pad/api/press', { id: 'a' }, key, more);
  const { time } = await pad('/pad/api/state');
  const inTime = { 'x-deck-until': String(time + 4000) };
  // One millisecond past the deadline of `time + 4000`, so both requests get 408 before they reach
  // the stop handlers.
  host.clock.pass(4001);
  expect([(await press(inTime)).status, (await pad('/pad/api/stop', null, key, inTime)).status]).toEqual([
    408, 408,
  ]);
  expect(stopped).not.toHaveBeenCalled();

  const until = { 'x-deck-until': String(time + 8000) };
  // Three presses with two names: the repeated '1' gets the same answer as the first but doesn't
  // run the button, so the handlers are called twice.
  for (const name of ['1', '1', '2'])
    expect((await press({ ...until, 'x-deck-press': name })).answer).toEqual({ ok: true });
  expect(stopped).toHaveBeenCalledTimes(2);
  host.clock.pass(15_000);
  // By now the name '1' has been forgotten and counts as a new press. Without `x-deck-until` the
  // deadline is NaN, and no time is later than that, so the press is let through.
  await press({ 'x-deck-press': '1' });
  expect(stopped).toHaveBeenCalledTimes(3);
});

test('a press runs its button, and says in words why it did not', async () => {
  const played: Playable[] = [];
  for (const what of ['rule', 'entrance', 'clip', 'sound', 'speech', 'spin', 'time'] as const)
    host.context.player.offer(what, playable => {
      played.push({ what, ...playable } as Playable);
      return what === 'spin' ? host.context.refuse('הפעולה נכשלה') : { ok: true };
    });
  // Never settles, like a program that has stopped answering.
  host.context.player.offer('scene', () => new Promise(() => {}));
  const stopped = vi.fn();
  host.context.stopping.onStop(stopped);
  const video = await upload('a.mp4', '\0\0\0\x20ftypisom');
  const picture = await upload('a.png');
  const sound = await upload('a.mp3', 'ID3 a sound');
  await save([
    button('rule', { kind: 'automation', target: 'a1' }),
    button('vip', { kind: 'vip', target: 'v1' }),
    button('video', { kind: 'media', target: video, screen: 3, volume: 0.5 }),
    button('picture', { kind: 'media', target: picture }),
    button('sound', { kind: 'sound', target: sound, volume: 0.2 }),
    button('speech', { kind: 'tts', target: 'hello' }),
    button('time', { kind: 'timer', seconds: 90 }),
    button('wheel', { kind: 'wheel' }),
    button('scene', { kind: 'obs', target: 'Pause' }),
    button('stop'),
  ]);
  const press = async (id: string) => (await pad('/pad/api/press', { id })).answer;
  for (const id of ['rule', 'vip', 'video', 'picture', 'sound', 'speech', 'time'])
    expect(await press(id), id).toEqual({ ok: true });
  expect(played).toMatchObject([
    { what: 'rule', id: 'a1', viewer: null },
    { what: 'entrance', id: 'v1' },
    { what: 'clip', url: video, screen: 3, volume: 0.5, duration: 0 },
    { what: 'clip', url: picture, duration: 5 },
    { what: 'sound', url: sound, volume: 0.2 },
    { what: 'speech', text: 'hello' },
    { what: 'time', seconds: 90 },
  ]);
  expect(await press('wheel')).toEqual({ ok: false, message: 'הפעולה נכשלה' });
  // With sounds muted the press is refused before it gets to the player, which the count of
  // `played` confirms further down.
  host.context.data.update('soundsEnabled', false);
  expect(await press('sound')).toMatchObject({ ok: false, message: expect.stringContaining('מושתקים') });
  expect(await press('stop')).toEqual({ ok: true });
  expect((await pad('/pad/api/stop', null)).answer).toEqual({ ok: true });
  expect(stopped).toHaveBeenCalledTimes(2);

  // A program that doesn't answer: the phone has to hear of it before it gives up.
  const waiting = press('scene');
  // The request arrives over a real connection, so it isn't known when its timer starts. Passing a
  // second at each try gets there in any case; `null` wins the race as long as the press is
  // unanswered.
  await vi.waitFor(() => {
    host.clock.pass(1000);
    return expect(Promise.race([waiting, Promise.resolve(null)])).resolves.not.toBeNull();
  });
  expect(await waiting).toMatchObject({ ok: false, message: expect.stringContaining('OBS') });

  // What an automation has called is slow to answer: it has begun, and is not to be called again.
  host.context.player.offer('rule', () => new Promise(() => {}));
  const calling = press('rule');
  await vi.waitFor(() => {
    host.clock.pass(1000);
    return expect(Promise.race([calling, Promise.resolve(null)])).resolves.toEqual({ ok: true });
  });

  expect(await pad('/pad/api/press', { id: 'other' })).toMatchObject({ status: 404, answer: { ok: false } });
  await save([button('rule', { kind: 'automation', target: 'a1' })], false);
  for (const [path, body] of [
    ['/pad/api/press', { id: 'rule' }],
    ['/pad/api/stop', null],
  ] as const)
    expect((await pad(path, body)).answer).toEqual({ ok: false, message: expect.stringMatching(/./) });
  // Seven successful plays and the refused spin make eight. The later `rule` handler records
  // nothing. The two stops are the button and the stop route, and nothing was added while the deck
  // was off.
  expect([played.length, stopped.mock.calls.length]).toEqual([8, 2]);
  // Files are those of the library, and nothing else that an address can lead to.
  for (const target of [
    'https://example.com/x.mp4',
    'file:///etc/passwd',
    '/media/gone.mp4',
    video.slice(7),
  ]) {
    for (const kind of ['media', 'sound'] as const)
      expect(await host.ask('POST', '/api/deck/try', button('x', { kind, target }))).toMatchObject({
        ok: false,
      });
  }
  // The editor tries a button out also while the deck is off.
  expect(await host.ask('POST', '/api/deck/try', button('x', { kind: 'tts', target: 'hi' }))).toEqual({
    ok: true,
  });
  expect(await host.ask('POST', '/api/deck/try', { kind: 'tts' })).toMatchObject({ ok: false });
});

test('only the current key opens the deck, and guessing is slow', async () => {
  await save([button('a')]);
  expect(Buffer.from(key, 'base64url').length).toBeGreaterThanOrEqual(16);
  // Neither another page of this computer nor a phone gets to see it.
  const stranger = await fetch(`http://localhost:${host.port}/api/deck/info`);
  // A plain fetch doesn't count as the dashboard, unlike `host.ask`, so the answer holds no key.
  expect(await stranger.json()).toEqual({ ok: false });
  const renewed = await host.ask('POST', '/api/deck/key');
  expect(renewed).toMatchObject({ ok: true, urls: [expect.stringContaining(`/pad?k=${renewed.key}`)] });
  for (const [path, body] of [
    ['/pad/api/state'],
    ['/pad/api/press', { id: 'a' }],
    ['/pad/api/stop', null],
  ] as const)
    expect((await pad(path, body)).status).toBe(401);
  // The whole text has to match: neither an empty key nor the right one with a letter added gets
  // in.
  for (const wrong of ['', `${renewed.key}x`])
    expect((await pad('/pad/api/state', undefined, wrong)).status).toBe(401);
  let answered = false;
  // Five wrong keys were answered by now without the clock moving. This sixth one is held back
  // until time passes.
  const guess = pad('/pad/api/state', undefined, 'x').then(({ status }) => {
    answered = true;
    return status;
  });
  // The right key is checked before any waiting, so a phone that has it isn't slowed down by wrong
  // guesses from the same address.
  expect((await pad('/pad/api/state', undefined, renewed.key as string)).status).toBe(200);
  expect(answered).toBe(false);
  host.clock.pass(3000);
  expect(await guess).toBe(401);
});

test('phones get in only while the deck is on, and hear that it was switched off', async () => {
  const { networkDoor } = host.context;
  const isOpen = async () => (await host.ask('GET', '/api/deck/info')).open;
  expect([networkDoor.port, await isOpen()]).toEqual([0, false]);
  await save([]);
  // Saving doesn't wait for the door, which opens on its own afterwards, so the test has to keep
  // asking.
  await vi.waitFor(async () => expect(await isOpen()).toBe(true));
  await save([], false);
  // The door closes 5000 ms after the deck goes off. At 4000 a phone can still learn of it, and
  // the 1000 further down complete the time.
  host.clock.pass(4000);
  expect(await state()).toMatchObject({ enabled: false });
  expect(networkDoor.port).not.toBe(0);
  host.clock.pass(1000);
  await vi.waitFor(() => expect(networkDoor.port).toBe(0));

  // Another program has the port, and gives it back.
  const open = vi.spyOn(networkDoor, 'open').mockResolvedValueOnce({ ok: false });
  await save([]);
  await vi.waitFor(async () =>
    expect(await host.ask('GET', '/api/deck/info')).toMatchObject({
      open: false,
      error: expect.stringMatching(/./),
    }),
  );
  // The retry is set only once the refusal has come back, together with the error. Passing the
  // clock before the error was seen could miss it.
  host.clock.pass(5000);
  await vi.waitFor(async () =>
    expect(await host.ask('GET', '/api/deck/info')).toMatchObject({ open: true, error: '' }),
  );
  expect(open).toHaveBeenCalledTimes(2);
});

// @vitest-environment happy-dom
import { act, type ReactNode, StrictMode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GiftAnimOverlay, giftAnimClip, restLoop, tiktokAnimId, useGiftAnimBox, useGiftAnimState } from '.';
import { readCropBox } from './rules';

/**
 * The lower part of a 720 by 1280 video: 512 + 768 is exactly 1280 and 0 + 720 exactly 720, so
 * moving or widening it by one pixel takes it outside.
 */
const box = { x: 0, y: 512, w: 720, h: 768, vw: 720, vh: 1280 };
/**
 * Each is 32 characters long, as `isAnimId` wants. What the module learned about an animation
 * outlives a test, so `bloom` and `gale` belong to the one test that counts the requests of an
 * unknown animation.
 */
const [roar, bloom, gale] = ['a1', 'b2', 'c3'].map(pair => pair.repeat(16)) as [string, string, string];

let root: Root;
/** What the host answers to each address; null stands for a host that is away. */
let host: Record<string, object | null>;
const asked = vi.fn();

// The fake clock also drives `Date.now`, by which the age of a remembered lookup is measured.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  asked.mockReset();
  host = {};
  // An address without an entry gets a 404, which ends as `missing`, while null makes the request
  // itself fail, which counts as `pending`.
  vi.stubGlobal('fetch', async (address: string) => {
    asked(address);
    const answer = host[address];
    if (answer === null) throw new TypeError('Failed to fetch');
    return answer ? Response.json(answer) : new Response(null, { status: 404 });
  });
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
// The views go first, while the fake clock still holds their timers.
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Strict mode subscribes, unsubscribes and subscribes again on mounting. The counts below hold
 * because an entry that is `busy` isn't asked for a second time.
 */
const show = (children: ReactNode) => act(async () => root.render(<StrictMode>{children}</StrictMode>));
/**
 * The async variant lets promises settle between timers; each next request is timed only after the
 * previous answer has come.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const text = () => document.body.textContent;
const videos = () => Array.from(document.querySelectorAll('video'), video => video.getAttribute('src') ?? '');

/**
 * Prints the state, then the top of the card's part if there is one: `ready512 ` or just `ready `.
 */
function Known({ id }: { id: string }) {
  const state = useGiftAnimState(id);
  const known = useGiftAnimBox(id);
  return `${state}${known ? known.y : ''} `;
}

test('all views of an animation wait together for the host to prepare it', async () => {
  const address = `/api/gift-anim/${roar}.json`;
  host[address] = null;
  await show([<Known key="one" id={roar} />, <Known key="other" id={roar} />]);
  expect(text()).toBe('pending pending ');
  host[address] = { state: 'pending' };
  // Asked at 0, 0.8, 2.3, 4.8, 8.8 and 14.8 seconds, then every 8.
  await pass(30_800);
  // Eight for both views together: the last two fall at 22.8 and 30.8 seconds.
  expect(asked).toHaveBeenCalledTimes(8);

  // A part 800 wide doesn't fit into a video 720 wide, so it is read as no box and the asking goes
  // on although the state is `ready`.
  host[address] = { state: 'ready', box: { ...box, w: 800 } };
  await pass(8000);
  expect(text()).toBe('ready ready ');
  host[address] = { state: 'ready', box };
  await pass(1000);
  expect(text()).toBe('ready512 ready512 ');
  // With state and box known the answer lasts: nine requests up to the faulty box and one for the
  // good one.
  await pass(600_000);
  expect(asked).toHaveBeenCalledTimes(10);
});

test('a missing animation is asked for four times; a ready one without a card’s part ten times more', async () => {
  await show(<Known id={bloom} />);
  await pass(600_000);
  expect(text()).toBe('missing ');
  expect(asked).toHaveBeenCalledTimes(4);

  host[`/api/gift-anim/${gale}.json`] = { state: 'ready' };
  await show(<Known id={gale} />);
  await pass(600_000);
  // One request that finds it `ready`, then ten made only for the box.
  expect(asked).toHaveBeenCalledTimes(4 + 11);
  // Not an id, so it never becomes part of an address: nothing is asked and the state stays null.
  await show(<Known id="../settings" />);
  expect(text()).toBe('null ');
  expect(asked).toHaveBeenCalledTimes(4 + 11);
});

test('a gift’s animation plays once over its card, for nine seconds at most', async () => {
  // The name is cut to 80 characters: of the 25 repetitions given below, 20 are sent.
  const lookup = `/api/gift-anim/lookup?gift=${'Lion'.repeat(20)}`;
  host[lookup] = { md5: roar, manual: false };
  host[`/api/gift-anim/${roar}.json`] = { state: 'ready', box };
  const overlay = (play: number) => <GiftAnimOverlay gift={'Lion'.repeat(25)} play={play} />;
  await show(overlay(0));
  expect(asked).not.toHaveBeenCalled();

  await show(overlay(7));
  expect(videos()).toEqual([`/api/gift-anim/${roar}.webm?card=1`]);
  // No `loadeddata` is sent here, so the nine seconds run out even for a video that never shows a
  // frame: still there at 8.9, gone at 9.1.
  await pass(8900);
  expect(videos()).toHaveLength(1);
  await pass(200);
  expect(videos()).toEqual([]);

  await show(overlay(8));
  expect(videos()).toHaveLength(1);
  act(() => {
    document.querySelector('video')!.dispatchEvent(new Event('error'));
  });
  expect(videos()).toEqual([]);
  // The second play used the remembered answer, which is kept for five minutes once an animation
  // was found.
  expect(asked.mock.calls.filter(([address]) => address === lookup)).toHaveLength(1);
});

test('a running play may go on to its end, and tells whether there is something to see', async () => {
  host['/api/gift-anim/lookup?gift=Whale'] = { md5: roar, manual: false };
  host[`/api/gift-anim/${roar}.json`] = { state: 'ready', box };
  const playing = vi.fn();
  const overlay = (play: number) => <GiftAnimOverlay gift="Whale" play={play} goOn onPlaying={playing} />;
  const video = () => document.querySelector('video')!;
  await show(overlay(1));
  // Kept to compare by identity: a restarted play could show the same address in a new element.
  const first = video();
  expect(playing).not.toHaveBeenCalled();
  act(() => void first.dispatchEvent(new Event('loadeddata')));
  for (const play of [2, 3, 4]) await show(overlay(play));
  expect(video()).toBe(first);
  expect(playing.mock.lastCall).toEqual([true]);

  act(() => void first.dispatchEvent(new Event('ended')));
  expect([videos(), playing.mock.lastCall]).toEqual([[], [false]]);
  await show(overlay(5));
  expect(videos()).toHaveLength(1);
});

test('a gift that had no animation is looked up again when it comes after a minute', async () => {
  // Each wait adds to the one before: at 59 seconds the miss still counts, at 61 it is older than
  // `missedMs`.
  for (const [wait, lookups] of [
    [0, 1],
    [59_000, 1],
    [2000, 2],
  ] as const) {
    await pass(wait);
    await show(<GiftAnimOverlay gift="Rose" play={1 + wait} />);
    expect(asked).toHaveBeenCalledTimes(lookups);
  }
});

test('a looping video rests after a while', () => {
  const video = document.createElement('video');
  const play = vi.spyOn(video, 'play').mockResolvedValue();
  const pause = vi.spyOn(video, 'pause').mockReturnValue();
  // No media is loaded, so the length is set by hand; the frame to rest on is worked out from it.
  Object.defineProperty(video, 'duration', { value: 4 });
  const loop = restLoop(video);
  expect(video.loop).toBe(true);
  vi.advanceTimersByTime(30_000);
  // The end of the window only switches looping off; the rest begins when the running play ends.
  expect([video.loop, loop.resting()]).toEqual([false, false]);

  video.dispatchEvent(new Event('ended'));
  // Half of four seconds is the frame at 2.
  expect([loop.resting(), video.currentTime, pause.mock.calls.length]).toEqual([true, 2, 1]);
  vi.advanceTimersByTime(20_000);
  expect([loop.resting(), video.currentTime, play.mock.calls.length]).toEqual([false, 0, 1]);

  video.dispatchEvent(new Event('ended'));
  // Stopped during a rest: the timer that would play again must be gone, and looping is back on.
  loop.stop();
  vi.advanceTimersByTime(60_000);
  expect([video.loop, play.mock.calls.length]).toEqual([true, 1]);
});

test('cuts the card’s part out of the whole video', () => {
  // Without a box the default part is used. At 93.75% of the width, (100 - 93.75) / 2 leaves
  // 3.125% on either side.
  const { clip, video } = giftAnimClip(null, 1);
  expect(clip).toMatchObject({ left: '3.125%', top: '0%', width: '93.75%', height: '100%' });
  expect(Number.parseFloat(String(video.top))).toBeCloseTo(-66.67);
  expect(Number.parseFloat(String(video.height))).toBeCloseTo(166.67);
  // In a wide card the height decides.
  expect(giftAnimClip(box, 2).clip).toMatchObject({ width: '46.875%', height: '100%' });
  // Nothing, a negative edge, a bottom at 513 + 768 = 1281, and a size given as text.
  for (const wrong of [null, { ...box, x: -1 }, { ...box, y: 513 }, { ...box, vw: '720' }])
    expect(readCropBox(wrong)).toBe(null);
  expect([`tt:${roar}`, roar, 'tt:roar', null].map(tiktokAnimId)).toEqual([roar, null, null, null]);
});

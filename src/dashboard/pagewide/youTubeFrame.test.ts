// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { YouTubeFrame } from './youTubeFrame';

const origin = 'https://www.youtube.com';
/**
 * Both the receiver of commands and the source of messages, since the player ignores whatever
 * comes from another window.
 */
const contentWindow = { postMessage: vi.fn() };
/**
 * Stands in the place of replaceWith, by which the player loads its frame again.
 */
const load = vi.fn();
const onReady = vi.fn();
const onEnded = vi.fn();
const onSilent = vi.fn();
let player: YouTubeFrame;

const say = (message: unknown, from = origin) =>
  window.dispatchEvent(
    new MessageEvent('message', {
      data: JSON.stringify(message),
      origin: from,
      source: contentWindow as unknown as Window,
    }),
  );
const state = (info: number) => say({ event: 'onStateChange', info });
/** What the player was told since the last look. */
const commands = () => {
  const told = contentWindow.postMessage.mock.calls.map(([text, to]) => {
    expect(to).toBe(origin);
    const { event, func, args } = JSON.parse(text);
    // A command becomes one line, such as "loadVideoById v1"; a greeting has no func and is known
    // by its event.
    return func ? [func, ...args].join(' ') : event;
  });
  contentWindow.postMessage.mockClear();
  return told;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  const frame = { contentWindow, replaceWith: load };
  player = new YouTubeFrame(frame as unknown as HTMLIFrameElement, { onReady, onEnded, onSilent });
});
afterEach(() => {
  // Takes the message listener off the window, or this player would hear the next test's messages
  // too.
  player.close();
  vi.useRealTimers();
});

test('greets until the player answers, and hears nobody else', () => {
  // Greeted every 250 ms, so twice in 500.
  vi.advanceTimersByTime(500);
  expect(commands()).toEqual(['listening', 'listening']);
  say({ event: 'onReady' }, 'https://example.com');
  expect(onReady).not.toHaveBeenCalled();
  // Any message from the right window and origin counts as the answer, not just onReady.
  say({ event: 'initialDelivery', info: {} });
  expect(onReady).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(1000);
  expect(commands()).toEqual(['addEventListener onStateChange', 'addEventListener onError']);
});

test('a player that couldn’t be loaded while the network was gone is loaded again until it answers', () => {
  // 70,000 / 250 makes 280 greetings, with a reload at the 120th and the 240th.
  vi.advanceTimersByTime(70_000);
  expect(load).toHaveBeenCalledTimes(2);
  say({ event: 'onReady' });
  vi.advanceTimersByTime(70_000);
  expect(load).toHaveBeenCalledTimes(2);
});

test('loads each song once, pauses it, and tells its end once', () => {
  say({ event: 'onReady' });
  commands();
  player.play({ uid: 's1', videoId: 'v1' }, true);
  // The same uid isn't loaded again, so only playVideo is added.
  player.play({ uid: 's1', videoId: 'v1' }, false);
  expect(commands()).toEqual(['loadVideoById v1', 'pauseVideo', 'playVideo']);
  state(1);
  state(0);
  // The end is reported a second time in another form; the first report has already reset begun.
  say({ event: 'infoDelivery', info: { playerState: 0 } });
  expect(onEnded.mock.calls).toEqual([['s1']]);

  // The same video under a new uid is a new item.
  player.play({ uid: 's2', videoId: 'v1' }, false);
  // Still about the song before.
  state(0);
  expect(onEnded).toHaveBeenCalledTimes(1);
  // An error ends the item even though it never began.
  say({ event: 'onError', info: 150 });
  expect(onEnded).toHaveBeenLastCalledWith('s2');

  commands();
  player.stop();
  player.stop();
  expect(commands()).toEqual(['stopVideo']);
});

test('passes over a song that never begins, but not one after the other', () => {
  const minute = 60_000;
  say({ event: 'onReady' });
  player.play({ uid: 's1', videoId: 'v1' }, false);
  state(1);
  // The timer of 25 seconds runs out here, but the song has begun, so nothing happens.
  vi.advanceTimersByTime(minute);
  player.play({ uid: 's2', videoId: 'v2' }, true);
  // The song before, until the next one is loaded.
  state(1);
  state(-1);
  // A paused item has no timer and can wait for any time.
  vi.advanceTimersByTime(minute);
  expect(onEnded).not.toHaveBeenCalled();
  player.play({ uid: 's2', videoId: 'v2' }, false);
  // Neither playing nor ended: this state leaves the timer running.
  state(3);
  vi.advanceTimersByTime(minute);
  expect(onEnded.mock.calls).toEqual([['s2']]);

  player.play({ uid: 's3', videoId: 'v3' }, false);
  // The second silence in a row: instead of ending s3, the player forgets it and calls onReady, so
  // that s3 can be loaded again.
  vi.advanceTimersByTime(minute);
  expect(onSilent).toHaveBeenCalledOnce();
  // It is tried again until the network is back, and told of once.
  expect(onReady).toHaveBeenCalledTimes(2);
  commands();
  player.play({ uid: 's3', videoId: 'v3' }, false);
  expect(commands()).toContain('loadVideoById v3');
  // A slow line gets time for it.
  vi.advanceTimersByTime(40_000);
  expect(onReady).toHaveBeenCalledTimes(2);
  // After two silences the limit is doubled to 50 seconds: 40 weren't enough, 60 are.
  vi.advanceTimersByTime(20_000);
  expect(onReady).toHaveBeenCalledTimes(3);
  expect(onSilent).toHaveBeenCalledOnce();
  player.play({ uid: 's3', videoId: 'v3' }, false);
  // Playing sets the count of silences back to 0, so s4 is again a first silence, passed over
  // after 25 seconds without a new warning.
  state(1);
  player.play({ uid: 's4', videoId: 'v4' }, false);
  state(-1);
  vi.advanceTimersByTime(minute);
  expect(onEnded.mock.calls).toEqual([['s2'], ['s4']]);
  expect(onSilent).toHaveBeenCalledOnce();
});

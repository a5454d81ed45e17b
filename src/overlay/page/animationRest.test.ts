// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { HostMessage, Song } from '@/core/model/live/live';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { isResting } from '@/core/time/motion';
import { tellPageAway } from '@/core/time/pageHidden';
import type { RestingAnimation } from './AnimationRest';
import { installAnimationRest } from './installAnimationRest';

/** An animation that runs by the page's clock until its rate is 0. */
function begin(timing: EffectTiming = {}, mark?: string) {
  const target = document.body.appendChild(document.createElement('i'));
  if (mark) target.setAttribute(mark, '');
  let [since, time, rate] = [performance.now(), 0, 1];
  const now = () => time + rate * (performance.now() - since);
  const animation = {
    playState: 'running' as AnimationPlayState,
    effect: {
      target,
      getTiming: () => ({ iterations: Number.POSITIVE_INFINITY, duration: 1000, delay: 0, ...timing }),
    } as unknown as KeyframeEffect,
    get currentTime() {
      return now();
    },
    set currentTime(value: number) {
      [since, time] = [performance.now(), value];
    },
    get playbackRate() {
      return rate;
    },
    set playbackRate(value) {
      [since, time, rate] = [performance.now(), now(), value];
    },
  };
  running.push(animation);
  target.dispatchEvent(new Event('animationstart', { bubbles: true }));
  return { animation, target };
}

let running: RestingAnimation[];
let forget: () => void;
let say: (message: HostMessage) => void;
const stats = (change: Partial<StatsRecord>) => say({ t: 'stats', stats: { ...emptyLiveStats, ...change } });
const pass = (ms: number) => vi.advanceTimersByTime(ms);

beforeEach(() => {
  vi.useFakeTimers();
  running = [];
  document.getAnimations = () => running as unknown as Animation[];
  const listen = vi.spyOn(document, 'addEventListener');
  installAnimationRest({
    onMessage: listener => {
      say = listener;
      return () => {};
    },
  });
  // A page keeps its rest for good; here the next test brings another.
  forget = () => {
    for (const [type, listener, options] of listen.mock.calls)
      document.removeEventListener(type, listener, options);
    listen.mockRestore();
  };
});
afterEach(() => {
  forget();
  vi.useRealTimers();
  document.body.innerHTML = '';
});

test('endless decorations move by steps, and stand still after 45 quiet seconds', () => {
  const { animation } = begin();
  const scrolling = begin({}, 'data-tells').animation;
  const ending = begin({ iterations: 3 }).animation;
  pass(1000);
  expect(Math.abs(animation.currentTime - 1000)).toBeLessThan(60);
  expect([animation, scrolling, ending].map(each => each.playbackRate)).toEqual([0, 1, 1]);

  pass(44_500);
  const stood = animation.currentTime;
  pass(30_000);
  expect(animation.currentTime - stood).toBeLessThan(5000);
  expect(scrolling.currentTime).toBeCloseTo(75_500, -1);
  const still = animation.currentTime;
  const late = begin().animation;
  pass(1000);
  expect([animation.currentTime, late.playbackRate]).toEqual([still, 0]);
  expect(late.currentTime).toBeCloseTo(0, 0);

  say({
    t: 'alert',
    alert: { id: 1, kind: 'follow', user: { id: '', name: '', avatar: '' }, text: '', coins: 0 },
  });
  pass(500);
  expect(Math.abs(animation.currentTime - still - 500)).toBeLessThan(60);
});

test('each comes to rest as it looked when it began, if it gets there soon', () => {
  const animations = [
    begin({ duration: 7000 }),
    begin({ duration: 3500, direction: 'alternate' }),
    begin({ duration: 4000, delay: 1500 }),
    begin({ duration: 4000, delay: -1500 }),
    begin({ duration: 60_000 }),
  ].map(({ animation }) => animation);
  const times = () => animations.map(({ currentTime }) => Math.round(Number(currentTime) / 100) / 10);
  pass(54_000);
  const rest = [49, 49, 45.5, 48, 45];
  expect(times()).toEqual(rest);
  // Only the look at what has begun goes on.
  expect(vi.getTimerCount()).toBe(1);
  pass(600_000);
  expect(times()).toEqual(rest);
});

test('an event on the way to rest lets everything go on, and a hidden page finds its way afterwards', () => {
  const { animation } = begin({ duration: 7000 });
  pass(47_000);
  stats({ coins: 1 });
  stats({ coins: 2 });
  pass(3000);
  expect(Math.abs(animation.currentTime - 50_000)).toBeLessThan(60);

  pass(43_000);
  tellPageAway(true);
  const left = animation.currentTime;
  pass(600_000);
  expect(animation.currentTime).toBe(left);
  tellPageAway(false);
  pass(60);
  expect(animation.currentTime - left).toBeLessThan(100);
  pass(10_000);
  expect(animation.currentTime).toBeCloseTo(98_000, 0);
});

test('only what viewers give and do wakes the page', () => {
  const { animation } = begin();
  const wakes = (change: Partial<StatsRecord>) => {
    pass(60_000);
    const still = animation.currentTime;
    stats(change);
    pass(1000);
    return animation.currentTime !== still;
  };
  expect([{ coins: 5 }, { coins: 5, likes: 9, viewers: 3 }, { coins: 6 }].map(wakes)).toEqual([
    false,
    false,
    true,
  ]);
});

test('a page rests as one, but never while music plays', () => {
  const music = (current: Song | null, paused = false) =>
    say({ t: 'music', music: { current, queue: [], paused, volume: 60 } });
  const song: Song = { uid: '1', videoId: '', title: 'Shir', seconds: 200, by: 'noa', byName: 'Noa' };
  pass(60_000);
  expect(isResting()).toBe(true);
  music(song);
  expect(isResting()).toBe(false);
  pass(180_000);
  expect(isResting()).toBe(false);
  music(song, true);
  pass(60_000);
  expect(isResting()).toBe(true);
  say({ t: 'demo', target: 'text' });
  expect(isResting()).toBe(false);
});

test('a widget that stops its own animation finds it where it stopped', () => {
  const { animation } = begin();
  pass(1000);
  animation.playState = 'paused';
  const stopped = animation.currentTime;
  pass(1000);
  expect(animation.currentTime).toBe(stopped);
  animation.playState = 'running';
  pass(500);
  expect(Math.abs(animation.currentTime - stopped - 500)).toBeLessThan(60);
});

test('nothing ticks for animations that have gone', () => {
  const { animation, target } = begin();
  pass(1000);
  expect(vi.getTimerCount()).toBe(2);
  target.remove();
  running = [];
  pass(100);
  expect(vi.getTimerCount()).toBe(1);
  expect(animation.playbackRate).toBe(0);
});

/*
 * Checks the fountain's rules and motions with plain numbers, without painting anything. Time is
 * passed in as an argument, and chance is fixed wherever the outcome depends on it. The samples
 * run on real chance, as their sum has to hold whatever comes up.
 */
import { expect, test } from 'vitest';
import { LikeScheduler } from './LikeScheduler';
import { easeOutCubic, keyframes } from './motion/keyframes';
import { motions } from './motion/motions';
import { newParticle } from './particle';
import { ComboDetector, heartColor, heartPalette, heartsForLikes, viewerColor } from './rules';
import { sampleLikeBursts } from './samples';
import { likeFountainSettings } from './settings';
import { likeFountainThemeIds } from './themes';

test('settings of any age give a fountain that works', () => {
  const read = (settings: Record<string, unknown>) => likeFountainSettings(settings);
  expect(read({})).toMatchObject({ theme: 'classic', rise: 0.9, duration: 3.2, combo: true, avatars: 0.25 });
  // Text that holds a number counts as one, and what can't be used falls back to its default.
  // Speed 10 gives (5200 - 4000) / 1000 = 1.2 seconds.
  expect(read({ size: '30', speed: 10, spawn: 'up', color1: 'red', combo: null })).toMatchObject({
    size: 30,
    duration: 1.2,
    spawn: 'random',
    color1: '#ff3b6f',
    combo: true,
  });
  // Numbers out of range move to the nearest end: speed 0 becomes 1, hence 4.8 seconds.
  expect(read({ size: 200, theme: 'constructor', comboAt: 5, speed: 0 })).toMatchObject({
    size: 80,
    theme: 'classic',
    comboAt: 10,
    duration: 4.8,
  });
});

test.each([
  [1, 1, 1],
  [1, 5, 1],
  [7, 5, 7],
  [1000, 10, 50],
  [0, 5, 0],
  [-3, 5, 0],
  [Number.NaN, 5, 0],
])('%s likes at density %s send %s hearts', (likes, density, hearts) => {
  // One like at density 1 comes to 0.2, which rounds to 0 and is raised to 1. A thousand at
  // density 10 would be 2000 and stop at 50.
  expect(heartsForLikes(likes, density)).toBe(hearts);
});

test('a viewer has one colour in every stream, and some designs have their own', () => {
  const colors = { theme: 'classic', colorMode: 'viewer', color1: '#111111', color2: '#222222' } as const;
  const first = () => 0;
  expect(['noa', 'נועה', ''].map(viewer => heartColor(colors, viewer, Math.random))).toEqual([
    viewerColor('noa'),
    viewerColor('נועה'),
    viewerColor('anyone'),
  ]);
  // The published hash of "a" is 0xe40c292c.
  expect(viewerColor('a')).toBe(heartPalette[0xe40c292c % 13]);
  // The petals' own palette goes before the viewer's colour, but not before a colour the streamer
  // chose, as the next line shows.
  expect(heartColor({ ...colors, theme: 'sakura' }, 'noa', first)).toBe('#ffc7dc');
  expect(heartColor({ ...colors, theme: 'sakura', colorMode: 'one' }, 'noa', first)).toBe('#111111');
  expect(heartColor({ ...colors, theme: 'ghost', colorMode: 'random' }, 'noa', first)).toBe('#ffffff');
  // 0.5 isn't below one half, so the second colour is taken.
  expect(heartColor({ ...colors, colorMode: 'two' }, 'noa', () => 0.5)).toBe('#222222');
});

test('many likes within two and a half seconds burst, and then not again for four', () => {
  const burstsOf = (...hits: [at: number, likes: number][]) => {
    const detector = new ComboDetector();
    return hits.map(([at, likes]) => detector.add(at, likes, 100));
  };
  // 110 likes by 2000 burst and bring quiet until 6000. The 200 at 5900 set off nothing but still
  // count, so a single like at 6000 is enough.
  expect(burstsOf([0, 60], [2000, 50], [5900, 200], [6000, 1])).toEqual([false, true, false, true]);
  // By 3000 the first 60 are out of the window, and 50 are too few.
  expect(burstsOf([0, 60], [3000, 50])).toEqual([false, false]);
});

test('hearts come over time, and in a flood every second one goes', () => {
  const line = new LikeScheduler<string>();
  const due = (now: number, most = 99) => {
    const list: string[] = [];
    line.drain(now, most, list);
    return list.join('');
  };
  line.setMaxWaiting(6);
  line.add(0, 3, 3000, 'a');
  line.add(0, 1, 3000, 'b');
  // Three hearts over 3000 ms: the first at once, none more by 999, both others by 2100. With room
  // for one, `b` waits for the next call.
  expect([due(0, 1), due(0, 1), due(999), due(2100)]).toEqual(['a', 'b', '', 'aa']);

  line.add(4000, 4, 400, 'c');
  line.add(4000, 9, 200, 'd');
  expect(line.size).toBe(6);
  line.add(4000, 9, 0, 'e');
  expect(line.size).toBe(6);
  // Each viewer still has a heart after the thinning; the order between viewers is left open.
  expect(due(9000)).toMatch(/^(?=.*c)(?=.*d)(?=.*eee)/);
  expect([line.size, due(9000)]).toEqual([0, '']);
});

test('values go from point to point', () => {
  // Times and values alternate. Having 0.5 twice makes a jump: the value arrives at 10 and goes on
  // from 20, so 0.75 gives 10 again. Outside the path the nearest end holds.
  const path = [0.2, 5, 0.5, 10, 0.5, 20, 1, 0];
  expect([0, 0.2, 0.35, 0.5, 0.75, 2].map(t => keyframes(t, path))).toEqual([5, 5, 7.5, 10, 10, 0]);
  // Halfway, the easing gives 1 - 0.5 ** 3 = 0.875 of 8.
  expect(keyframes(0.5, [0, 0, 1, 8], easeOutCubic)).toBe(7);
});

test.each(likeFountainThemeIds)('a heart of the design %s rises out of sight', theme => {
  const heart = { ...newParticle(), size: 20, rise: 100, drift: 10, seed: 0.7, phase: 4 };
  const at = (t: number) => {
    motions[theme](heart, t, 3 * t);
    // Motions write into the one heart, so each moment needs a copy; otherwise all three would
    // show the last.
    return { ...heart };
  };
  const [start, middle, end] = [at(0), at(0.5), at(1)];
  expect(Math.abs(start.x)).toBeLessThan(25);
  // Up is negative. `toBe` tells 0 from -0, so `y` itself has to start as -0.
  expect(-start.y).toBe(0);
  expect(-middle.y).toBeGreaterThan(30);
  expect(-end.y).toBeGreaterThan(90);
  expect(middle.alpha).toBeGreaterThan(0.4);
  expect([start.alpha, end.alpha].map(alpha => Math.round(alpha * 1000))).toEqual([0, 0]);
});

test('samples add up', () => {
  for (const likes of [0.5, 1, 40, 100_000]) {
    const bursts = sampleLikeBursts(likes);
    // Half a like still counts as one.
    expect(bursts.reduce((sum, { count }) => sum + count, 0)).toBe(Math.max(1, Math.floor(likes)));
    expect(bursts.length).toBeLessThanOrEqual(40);
  }
});

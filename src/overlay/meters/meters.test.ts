/*
 * Checks gain counting, colour shading and the choice of heart themes as plain functions, with the
 * time passed in instead of read from a clock.
 */
import { expect, test } from 'vitest';
import { firstGain, nextGain } from './gainPulse';
import { customHeartTheme, heartThemeOf } from './heart/heartThemes';
import { shadeColor } from './shadeColor';

test('gains that come close together are told as one', () => {
  let state = firstGain(10);
  // Feeds the next value into the kept state and returns the gain only if the pulse number went
  // up.
  const rise = (value: number, now: number) => {
    const { n } = state;
    state = nextGain(state, value, now);
    return state.n > n ? state.gain : null;
  };
  expect(rise(13, 1000)).toBe(3);
  // The 2 gained here is held back and told with the next 1, as 3.
  expect(rise(15, 1200)).toBeNull();
  expect(rise(16, 1350)).toBe(3);
  // A fall tells nothing but becomes the new base: 14 - 12 = 2.
  expect(rise(12, 2000)).toBeNull();
  expect(rise(14, 2001)).toBe(2);
});

// 'abc' lacks six digits, so the fallback colour is shaded; an amount of 2 counts as 1.
test.each([
  ['#FF3D2E', 0, '#ff3d2e'],
  ['000000', 1, '#ffffff'],
  ['#ff3d2e', 2, '#ffffff'],
  ['abc', 0.5, '#ff9e97'],
  ['#ff3d2e', -0.5, '#801f17'],
])('shades %s by %d', (color, amount, shaded) => {
  expect(shadeColor(color, amount)).toBe(shaded);
});

test('a heart in a colour of its own has text that can be read on it', () => {
  expect(customHeartTheme('#ffe27a').pillText).toBe('#141018');
  expect(customHeartTheme('#0b72d4').pillText).toBe('#ffffff');
  const ids = [heartThemeOf('ocean', ''), heartThemeOf('custom', '#123456'), heartThemeOf('custom', 'red')];
  expect(ids.map(({ id }) => id)).toEqual(['ocean', 'custom', 'tiktok']);
});

/*
 * Checks that stored settings, however incomplete or odd, are read as usable options, and that the
 * glow follows the style. Values go through the same two steps here: the glow is resolved first,
 * then handed to the options.
 */
import { expect, test } from 'vitest';
import { resolveGlow } from '@/overlay/looks';
import { fireworksOptions } from './settings';

const read = (settings: Record<string, unknown>) =>
  fireworksOptions(settings, resolveGlow({ kind: 'fireworks', settings }));

test('settings of any age give fireworks that fly', () => {
  expect(read({})).toMatchObject({
    style: 'classic',
    textColor: 'rainbow',
    volume: 50,
    maxAtOnce: 2,
    glow: [],
  });
  // Numbers beyond a range are pulled to its end and numeric text is read, while other text gives
  // the default.
  expect(
    read({ volume: 2, maxAtOnce: 9, textColor: '#FFAA00', rocketSpeed: '0.7', giftSize: 'big' }),
  ).toMatchObject({
    volume: 100,
    maxAtOnce: 5,
    textColor: '#FFAA00',
    rocketSpeed: 0.7,
    giftSize: 320,
  });
  // The name toString exists on every plain object, so a careless lookup would accept it as a
  // style.
  expect(
    read({ volume: 0.3, textColor: 'red', style: 'toString', showName: null, enableSound: false }),
  ).toMatchObject({
    volume: 30,
    textColor: 'rainbow',
    style: 'classic',
    showName: true,
    enableSound: false,
  });
});

test('the name glows in the colour of the style once the streamer switches the glow on', () => {
  const colorOf = (settings: Record<string, unknown>) =>
    resolveGlow({ kind: 'fireworks', settings: { 'lk.glowOn': true, ...settings } }).colors[0];
  expect(['heart', 'rider', 'other'].map(style => colorOf({ style }))).toEqual([
    '#ff3d6e',
    '#47b8ff',
    '#ffd36b',
  ]);
  expect(read({ 'lk.glowOn': true, 'lk.glowTarget': 'text' }).glow).not.toEqual([]);
});

// Zero counts as not set and gives 100, but 0.4 is raised to the least value, 1.
test.each([
  [undefined, 100],
  [0, 100],
  ['many', 100],
  [0.4, 1],
  ['250', 250],
])('with the least gift set to %s it takes %s coins', (minCoins, coins) => {
  expect(read({ minCoins }).minCoins).toBe(coins);
});

/*
 * Checks the rules of the support link without drawing it: the service behind an address, the mark
 * for an icon, and the times at which the link is seen.
 */
import { expect, test } from 'vitest';
import { showCycle, supportMark, supportPlatform } from './rules';

// The first address names two services, and PayPal wins by standing earlier in the table.
// 'rabbit.co.il' ends like bit's address, but the letter before 'bit' is neither a dot nor a
// slash.
test.each([
  ['https://PayPal.me/patreon', 'PayPal'],
  ['KO-FI.com/noa', 'Ko-fi'],
  ['buymeacoffee.com/noa', 'Buy Me a Coffee'],
  ['https://bmc.link/noa', 'Buy Me a Coffee'],
  ['www.bit.co.il/noa', 'bit'],
  ['https://bitpay.co.il/app/me', 'bit'],
  ['rabbit.co.il', undefined],
  ['example.com/tip', undefined],
])('%s leads to %s', (address, name) => expect(supportPlatform(address)?.name).toBe(name));

test('only an automatic mark takes the colours of the service', () => {
  const mark = (icon: unknown, link = 'ko-fi.com/noa') => {
    const { glyph, platform } = supportMark({ icon }, link);
    return [glyph, platform?.color];
  };
  expect(mark('auto')).toEqual(['☕', '#ff5e5b']);
  expect(mark('auto', 'example.com')).toEqual(['♥', undefined]);
  expect(mark('star')).toEqual(['★', undefined]);
  expect(mark('none')).toEqual(['', undefined]);
  expect(mark('rocket')).toEqual(['♥', undefined]);
});

test('comes and goes, with a pause however short the rhythm is', () => {
  const at = (second: number, every: number, stay: number) => {
    const { shown, restMs } = showCycle(1000 * second, every, stay);
    return [shown, restMs / 1000];
  };
  // Of a period of 180 seconds the first 12 are shown, so the pause at second 12 lasts 168.
  expect([0, 11, 12, 179, 180].map(second => at(second, 180, 12))).toEqual([
    [true, 12],
    [true, 1],
    [false, 168],
    [false, 1],
    [true, 12],
  ]);
  // A stay of 12 doesn't fit a rhythm of 10, so the period becomes 12 + 5 = 17 seconds.
  expect([12, 17].map(second => at(second, 10, 12))).toEqual([
    [false, 5],
    [true, 12],
  ]);
  // A clock that was set back.
  expect(at(-3600, 180, 12)).toEqual([true, 12]);
});

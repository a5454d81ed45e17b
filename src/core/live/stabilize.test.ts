/*
 * Checks that `stabilize` returns the new value's content while reusing each old object that is
 * equal, at any depth tried here.
 */
import { expect, test } from 'vitest';
import { stabilize } from './stabilize';

test('what is equal keeps its identity, and only that', () => {
  const top = [{ user: { id: 'noa' }, coins: 5 }];
  const old = { likes: 1, top, last: { gift: null }, gallery: undefined };
  const copy = <T>(value: T): T => structuredClone(value);
  expect(stabilize(old, copy(old))).toBe(old);
  expect(stabilize(undefined, old)).toBe(old);

  const next = stabilize(old, { ...copy(old), likes: 2 });
  expect(next).toEqual({ ...old, likes: 2 });
  expect(next.top).toBe(top);

  const longer = stabilize(top, [...copy(top), { user: { id: 'dana' }, coins: 1 }]);
  expect(longer).toHaveLength(2);
  expect(longer[0]).toBe(top[0]);

  const chat = [
    { id: 1, text: 'a' },
    { id: 2, text: 'b' },
  ];
  // Without its first entry the list shifts by one, yet id 2 is still found at its old place 1. Id
  // 3 has the same text but stays itself.
  const moved = stabilize(chat, [...copy(chat).slice(1), { id: 3, text: 'b' }]);
  expect(moved[0]).toBe(chat[1]);
  expect(moved).toEqual([chat[1], { id: 3, text: 'b' }]);
  expect(stabilize(chat, copy(chat).reverse())).toEqual([chat[1], chat[0]]);

  // These pairs are nearly alike, so the strict comparison also tells an undefined key from a
  // missing one.
  for (const [before, after] of [
    [{ a: 1, b: 2 }, { a: 1 }],
    [{ a: undefined }, { b: undefined }],
    [{ 0: 'x' }, ['x']],
    [['x'], []],
    [null, {}],
    [{}, null],
  ])
    expect(stabilize(before, after)).toStrictEqual(after);
});

/*
 * Runs three-way merges on small values and compares the outcome with what should be stored. Lists
 * of records are written as strings, one letter per record, which keeps the table of orders
 * readable. The other tests cover nested records, undoing through `changeBetween`, and values that
 * can't be merged piece by piece.
 */
import { expect, test } from 'vitest';
import { changeBetween, isSameJson, mergeEdits } from './mergeEdits';

const list = (ids: string) => [...ids].map(id => ({ id }));

test.each<[what: string, base: string, mine: string, theirs: string, result: string]>([
  ['two additions at the end', 'ab', 'abx', 'aby', 'abyx'],
  ['two additions at the front', 'ab', 'xab', 'yab', 'xyab'],
  ['several additions at one place', 'ab', 'axzb', 'ayb', 'ayxzb'],
  ['the first ones of all', '', 'x', 'y', 'yx'],
  ['an addition behind what the other side deleted', 'abc', 'abxc', 'ac', 'axc'],
  ['deletions on both sides', 'abcd', 'acd', 'abc', 'ac'],
  ['my new order with their addition', 'abc', 'cab', 'abcy', 'cyab'],
  ['their new order with my addition', 'abc', 'abcx', 'cab', 'cxab'],
  ['two new orders', 'abc', 'bac', 'acb', 'bac'],
  ['a deletion that is undone', 'ac', 'abc', 'acy', 'abcy'],
])('of a list: %s', (_, base, mine, theirs, result) => {
  const merged = mergeEdits(list(base), list(mine), list(theirs));
  expect(merged.map(({ id }) => id).join('')).toBe(result);
});

test('records are merged to their depth, and unchanged ones stay the same objects', () => {
  const goal = { id: 'goal', rect: { x: 1, y: 1 }, settings: { title: 'a', steps: ['1', '2'] } };
  const chat = { id: 'chat', rect: { x: 5, y: 5 }, settings: {} };
  const base = { name: 'ערב', widgets: [goal, chat] };
  const mine = { name: 'ערב', widgets: [{ ...goal, rect: { x: 9, y: 1 } }, chat] };
  // The clone shares no object with `base`, so unchanged parts must be recognised by content, not
  // by identity.
  const theirs = structuredClone({
    name: 'לילה',
    widgets: [{ ...goal, rect: { x: 1, y: 7 }, settings: { steps: ['3'] } }, chat],
  });
  const merged = mergeEdits(base, mine, theirs);
  expect(merged).toEqual({
    name: 'לילה',
    widgets: [{ id: 'goal', rect: { x: 9, y: 7 }, settings: { steps: ['3'] } }, chat],
  });
  expect(merged.widgets[1]).toBe(theirs.widgets[1]);

  // The drag undone, over what has happened since, by one who knows only of widgets.
  const undone = changeBetween({ widgets: mine.widgets }, { widgets: base.widgets })(merged);
  // Undoing sets `x` back from 9 to 1, but `y` stays 7, since that came from the other side.
  // Neither version given to `changeBetween` has a `name`, so the stored one stays.
  expect([undone.name, undone.widgets[0]!.rect]).toEqual(['לילה', { x: 1, y: 7 }]);
});

test('what both changed is as I left it, and nothing is made up', () => {
  expect(mergeEdits({ on: true }, { on: false }, { on: true })).toEqual({ on: false });
  // Strings have no `id`, so the list is one value and mine wins whole.
  expect(mergeEdits(['a', 'b', 'c'], ['b', 'a', 'c'], ['a', 'c', 'b'])).toEqual(['b', 'a', 'c']);
  expect(mergeEdits<object>({ a: 1 }, {}, { a: 1, b: 2 })).toEqual({ b: 2 });
  // `JSON.parse` makes `__proto__` a field of the object's own, where an object literal would set
  // the prototype. Both names must come through the merge as plain fields, and the inherited
  // `constructor` of `{}` must not pass for a base value.
  const named = (value: string) => JSON.parse(`{"__proto__": "${value}", "constructor": "${value}"}`);
  expect(Object.entries(mergeEdits({}, named('#fff'), { a: 1 }))).toEqual([
    ['a', 1],
    ['__proto__', '#fff'],
    ['constructor', '#fff'],
  ]);
  expect(isSameJson({ a: undefined, b: [1, { c: 2 }] }, { b: [1, { c: 2 }] })).toBe(true);
  // Fields that are undefined count as absent, which leaves none against one.
  expect(isSameJson({ a: undefined }, { b: undefined, c: 1 })).toBe(false);
});

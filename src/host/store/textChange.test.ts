/*
 * Checks `changeOf`, `changed` and `cutText` together: a later text has to come back exactly from
 * the old parts and the change, and only a limited number of parts may be given as text.
 */
import { expect, test } from 'vitest';
import { changed, changeOf, cutText } from './textChange';

const textOf = (records: readonly (readonly [id: number, points: number])[]) =>
  JSON.stringify({ list: records.map(([id, points]) => ({ id, points })), end: 1 });

test('a text comes out of its change again, and what stayed the same is not said again', () => {
  const before = Array.from({ length: 60 }, (_, id) => [id, 0] as const);
  const next = Array.from({ length: 60 }, (_, id) => [id, id > 20 && id < 24 ? 1 : 0] as const);
  // Reversing says two parts anew: the first also carries the opening `{"list":[`, the last the
  // closing `],`, so neither matches its old self.
  const cases: [what: string, after: (readonly [number, number])[], said: number][] = [
    ['neighbours', next, 3],
    ['a new one at the front, the last one gone', [[99, 0], ...before.slice(0, -1)], 3],
    ['some taken out, others changed', next.filter(([id]) => id % 10 !== 5), 4],
    ['another order', [...before].reverse(), 2],
    ['nothing left', [], 1],
  ];
  const old = cutText(textOf(before));
  for (const [what, after, said] of cases) {
    const text = textOf(after);
    const change = changeOf(old, cutText(text));
    expect(changed(old, change).join(''), what).toBe(text);
    expect(change.filter(part => typeof part === 'string').length, what).toBeLessThanOrEqual(said);
  }
});

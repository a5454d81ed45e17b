/*
 * Raises forty names by random amounts in a list of five, and compares it with a full sort of the
 * same values.
 */
import { expect, test } from 'vitest';
import { type TopList, topList } from './topList';

test('holds the same few as sorting everyone would, the earlier one first among equals', () => {
  const top = topList<string>(5);
  const values = new Map<string, { value: number; reached: number }>();
  let seed = 7;
  const random = (below: number) => {
    seed = (seed * 16807) % 2147483647;
    return seed % below;
  };
  for (let step = 1; step <= 3000; step++) {
    const name = `viewer ${random(40)}`;
    const amount = random(3);
    const old = values.get(name)?.value ?? 0;
    if (amount > 0) values.set(name, { value: old + amount, reached: step });
    // With an amount of 0 the value stays as it was, and the name must keep its place among
    // equals.
    top.raise(name, old + amount);
  }
  const sorted = [...values].sort(([, a], [, b]) => b.value - a.value || a.reached - b.reached);
  const highest = sorted.slice(0, 5).map(([item, { value }]) => [item, value]);
  const rowsOf = ({ rows }: TopList<string>) => rows.map(({ item, value }) => [item, value]);
  expect(rowsOf(top)).toEqual(highest);

  // Taken up again in any order.
  const again = topList<string>(5);
  // Sorted by name, the calls no longer come in the order of time, so only the turn given with
  // each can settle equals.
  for (const [name, { value, reached }] of [...values].sort()) again.raise(name, value, reached);
  expect(rowsOf(again)).toEqual(highest);
});

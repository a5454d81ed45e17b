/*
 * Checks that limits are found through a default and on a refined object, that a lone minimum is
 * read, and that a text field gives an empty range.
 */
import { expect, test } from 'vitest';
import { z } from 'zod';
import { number, whole } from '../model/schemas/fields';
import { rangeOf } from './rangeOf';

test('a number goes as far as the schema of its record lets it, whatever else that asks for', () => {
  const schema = z
    .object({ count: whole(2, 30).default(5), speed: number(0, 1), least: z.int().min(1), name: z.string() })
    .refine(({ name }) => name);
  expect(rangeOf(schema, 'count')).toEqual({ min: 2, max: 30 });
  expect(rangeOf(schema, 'speed')).toEqual({ min: 0, max: 1 });
  expect(rangeOf(schema, 'least').min).toBe(1);
  expect(rangeOf(schema, 'name')).toEqual({});
});

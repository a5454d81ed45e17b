import { z } from 'zod';

interface Range {
  min?: number;
  max?: number;
}

/** How far a number may go, as its schema has it: the host takes nothing else. */
export function rangeOfNumber(field: unknown): Range {
  if (field instanceof z.ZodDefault) return rangeOfNumber(field.unwrap());
  if (!(field instanceof z.ZodNumber)) return {};
  return { min: field.minValue ?? undefined, max: field.maxValue ?? undefined };
}

/** The same for one number of a record. */
export const rangeOf = <Shape extends object>({ shape }: { shape: Shape }, name: keyof Shape): Range =>
  rangeOfNumber(shape[name]);

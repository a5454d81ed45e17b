import { z } from 'zod';

/** How far a number may go, as the schema of its record has it: the host takes nothing else. */
export function rangeOf<Shape extends object>(
  { shape }: { shape: Shape },
  name: keyof Shape,
): { min?: number; max?: number } {
  let field: unknown = shape[name];
  while (field instanceof z.ZodDefault) field = field.unwrap();
  if (!(field instanceof z.ZodNumber)) return {};
  return { min: field.minValue ?? undefined, max: field.maxValue ?? undefined };
}

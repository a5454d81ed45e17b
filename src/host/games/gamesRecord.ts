import { isRecord } from '@/core/model/data/parseRecord';
import type { GamesPart } from '@/core/model/games/gameEngine';

/** The games' parts of the live state as one. Several give fields of the same record, such as the arena's rules. */
export function joinParts(parts: readonly GamesPart[]): GamesPart {
  return parts.reduce((whole, part) => joined(whole, part) as GamesPart, {});
}

function joined(whole: unknown, part: unknown): unknown {
  if (!isRecord(whole) || !isRecord(part)) return part;
  const result = { ...whole };
  for (const key in part) result[key] = joined(whole[key], part[key]);
  return result;
}

import { type OwnTexts, ownTexts } from '@/core/model/data/ownTexts';
import { inHebrew } from '../language/speak';
import type { Engines } from './engines';

/** Reads by game what the engines themselves write into its record, as it is told in the language of now. */
export function gameTexts(engines: Engines): () => ReadonlyMap<string, OwnTexts> {
  const write = () => [...engines].map(([kind, { texts }]) => [kind, texts?.()] as const);
  const hebrew = new Map(inHebrew(write));
  return () => new Map(write().map(([kind, told]) => [kind, ownTexts(hebrew.get(kind), told)]));
}

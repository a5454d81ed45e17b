/*
 * Types `pageParts.mjs`; `findParts` asks for so few facts that a test can pass plain objects.
 */
import type { Plugin } from 'vite';

interface ModuleFacts {
  importedIds: readonly string[];
  dynamicallyImportedIds: readonly string[];
  code?: string | null;
}

export const starts: readonly string[];
export function pageParts(): Plugin;
export function findParts(ids: string[], infoOf: (id: string) => ModuleFacts): Map<string, string | null>;

/*
 * Feeds `nameFaults` a small made-up project, as a map from paths to sources, and compares the
 * whole list of faults, order included.
 */
import { expect, test } from 'vitest';
import { nameFaults } from './names.mjs';

test('names that only some systems tell apart, or take for the same, are faults', () => {
  const files = new Map([
    ['src/text/RichText.tsx', "import { runs } from './richText';\nimport './RichText.css';"],
    ['src/text/richText.ts', ''],
    ['src/text/RichText.css', ''],
    ['src/text/RichText.test.tsx', "import { RichText } from '@/text/RichText';\nvi.mock('./clock');"],
    ['src/text/Clock.ts', "import('../Text/Label');\nimport { z } from 'zod';"],
    ['src/text/Label.tsx', ''],
  ]);
  // Clashes come first, as imports are looked up only once all names are known. `@/text/RichText`
  // becomes `src/text/RichText`, which matches exactly, and `zod` has no target, so neither is a
  // fault.
  expect(nameFaults(files)).toEqual([
    'src/text/richText.ts: Windows takes it for src/text/RichText.tsx',
    'src/text/RichText.tsx: imports ./richText: only Windows finds src/text/RichText.tsx by that name',
    'src/text/RichText.test.tsx: imports ./clock: only Windows finds src/text/Clock.ts by that name',
    'src/text/Clock.ts: imports ../Text/Label: only Windows finds src/text/Label.tsx by that name',
  ]);
});

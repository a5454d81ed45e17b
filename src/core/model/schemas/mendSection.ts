import type { z } from 'zod';
import type { AppData } from '../data/appData';
import { completeSection } from '../data/completeSection';
import { schemas, valueAt } from './checkSection';

type Path = readonly PropertyKey[];
type Parts = Record<PropertyKey, unknown>;
type Issue = z.core.$ZodIssue;

/** A part that is wrong may lie in another one that is wrong as well. */
const mostRounds = 5;

/**
 * A stored section as the program can work with it: wherever something of another type stands, or a word that only a
 * newer version knows, pages couldn't be drawn, and there is the usual value instead. The very same value when nothing is
 * wrong with it.
 */
export function mendSection<S extends keyof AppData>(
  section: S,
  stored: AppData[S],
  defaults: AppData[S],
): AppData[S] {
  let value = stored;
  for (let round = 0; round < mostRounds; round++) {
    // Each start does it once: to compile the schemas for it would take longer.
    const issues = schemas[section].safeParse(value, { jitless: true }).error?.issues ?? [];
    const wrong = issues.filter(({ code }) => code === 'invalid_type' || code === 'invalid_value');
    // From the end, so that the places of the others stay what they are.
    const mended = wrong
      .toReversed()
      .reduce<unknown>((whole, issue) => withoutFault(section, whole, issue), value);
    if (mended === value) break;
    value = completeSection(section, mended ?? defaults, defaults);
  }
  return value;
}

function withoutFault(section: keyof AppData, whole: unknown, issue: Issue): unknown {
  const { path } = issue;
  const field = path.at(-1);
  const owner = path.slice(0, -1);
  const isWord = issue.code === 'invalid_value' && typeof valueAt(whole, path) === 'string';
  if (isWord && (field === 'kind' || field === 'type')) {
    // Pages and overlays pass over widgets that they don't know. Keys of the deck leave their place empty.
    if (section === 'profiles' || section === 'links') return whole;
    return changeAt(whole, owner, () => (section === 'deck' ? null : undefined));
  }
  const filled = changeAt(whole, path, before => readAs(before, issue));
  // Or it would go off on the stream at something that the streamer never chose.
  return isWord && field === 'trigger' ? changeAt(filled, [...owner, 'enabled'], () => false) : filled;
}

/** A part that becomes undefined is gone, to be filled in. */
function changeAt(whole: unknown, [step, ...rest]: Path, change: (before: unknown) => unknown): unknown {
  if (step === undefined) return change(whole);
  if (typeof whole !== 'object' || whole === null) return whole;
  const before = (whole as Parts)[step];
  const next = changeAt(before, rest, change);
  if (next === before) return whole;
  if (Array.isArray(whole))
    return next === undefined ? whole.toSpliced(Number(step), 1) : whole.with(Number(step), next);
  const { [step]: _, ...others } = whole as Parts;
  return next === undefined ? others : { ...whole, [step]: next };
}

/** A number that was written as a text is one again, and the other way round. */
function readAs(value: unknown, issue: Issue): unknown {
  const expected = issue.code === 'invalid_type' ? issue.expected : undefined;
  if (expected === 'string' && typeof value === 'number') return String(value);
  const isNumber = typeof value === 'string' && value.trim() !== '' && Number.isFinite(Number(value));
  return expected === 'number' && isNumber ? Number(value) : undefined;
}

import type { z } from 'zod';
import type { AppData } from '../data/appData';
import { completeSection } from '../data/completeSection';
import { schemas, valueAt } from './checkSection';

type Path = readonly PropertyKey[];
type Parts = Record<PropertyKey, unknown>;

/** A part that is wrong may lie in another one that is wrong as well. */
const mostRounds = 5;

/**
 * A stored section as the program can work with it: with the usual value wherever something of another type stands,
 * which would keep pages from being drawn. Words that only a newer version knows stay. The very same value when nothing
 * is wrong with it.
 */
export function mendSection<S extends keyof AppData>(
  section: S,
  stored: AppData[S],
  defaults: AppData[S],
): AppData[S] {
  let value = stored;
  for (let round = 0; round < mostRounds; round++) {
    const wrong = (schemas[section].safeParse(value).error?.issues ?? []).filter(issue =>
      isOfAnotherType(issue, valueAt(value, issue.path)),
    );
    if (wrong.length === 0) break;
    // From the end, so that the places of the others stay what they are.
    const mended = wrong
      .toReversed()
      .reduce<unknown>((whole, issue) => mendAt(whole, issue.path, issue), value);
    value = completeSection(section, mended ?? defaults, defaults);
  }
  return value;
}

type Issue = z.core.$ZodIssue;

const isOfAnotherType = ({ code }: Issue, value: unknown): boolean =>
  code === 'invalid_type' || (code === 'invalid_value' && typeof value !== 'string');

/** Without the part at that place, which is then filled in; a number that was written as a text is one again. */
function mendAt(whole: unknown, [step, ...rest]: Path, issue: Issue): unknown {
  if (step === undefined) return undefined;
  if (typeof whole !== 'object' || whole === null) return whole;
  const before = (whole as Parts)[step];
  const next = rest.length > 0 ? mendAt(before, rest, issue) : readAs(before, issue);
  if (next === before) return whole;
  if (Array.isArray(whole))
    return next === undefined ? whole.toSpliced(Number(step), 1) : whole.with(Number(step), next);
  const { [step]: _, ...others } = whole as Parts;
  return next === undefined ? others : { ...whole, [step]: next };
}

function readAs(value: unknown, issue: Issue): unknown {
  if (issue.code !== 'invalid_type') return undefined;
  if (
    issue.expected === 'number' &&
    typeof value === 'string' &&
    value.trim() &&
    Number.isFinite(Number(value))
  )
    return Number(value);
  return issue.expected === 'string' && typeof value === 'number' ? String(value) : undefined;
}

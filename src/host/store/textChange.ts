/** How a text came out of the one before it: its new parts, and for the others where they stood. */
export type TextChange = (string | readonly [from: number, count: number])[];

/**
 * A text of JSON cut after each record in it. Most of a list stays as it was, whether something was added to it, fell out
 * of it or changed in its middle.
 */
export function cutText(text: string): string[] {
  const parts: string[] = [];
  let from = 0;
  for (let comma = text.indexOf(','); comma !== -1; comma = text.indexOf(',', comma + 1)) {
    const before = text.charCodeAt(comma - 1);
    if (before !== closingBrace && before !== closingBracket) continue;
    parts.push(text.slice(from, comma + 1));
    from = comma + 1;
  }
  parts.push(text.slice(from));
  return parts;
}

const closingBrace = '}'.charCodeAt(0);
const closingBracket = ']'.charCodeAt(0);

export function changeOf(before: readonly string[], after: readonly string[]): TextChange {
  const change: TextChange = [];
  let places: Map<string, number> | null = null;
  /** Where the part is expected that comes next. */
  let next = 0;
  let count = 0;
  const endRun = () => {
    if (count > 0) change.push([next - count, count]);
    count = 0;
  };
  for (const [index, part] of after.entries()) {
    if (before[next] !== part) {
      endRun();
      const isInPlace = isInItsPlace(before, next, after, index);
      places ??= isInPlace ? null : new Map(before.map((known, place) => [known, place]));
      const place = isInPlace ? undefined : places?.get(part);
      if (place === undefined) {
        change.push(part);
        if (isInPlace) next++;
        continue;
      }
      next = place;
    }
    next++;
    count++;
  }
  endRun();
  return change;
}

export function changed(before: readonly string[], change: TextChange): string[] {
  return change.flatMap(part =>
    typeof part === 'string' ? [part] : before.slice(part[0], part[0] + part[1]),
  );
}

/** In a storm neighbours have changed as well, and to look up where all parts stood would take longer than the rest. */
const neighbours = 8;

/** Whether what follows shows that the part is another one in the place of the former. */
function isInItsPlace(
  before: readonly string[],
  place: number,
  after: readonly string[],
  index: number,
): boolean {
  if (before[place + 1] === after[index + 1]) return true;
  const end = Math.min(neighbours, before.length - place - 1, after.length - index - 1);
  for (let away = 2; away <= end; away++) if (before[place + away] === after[index + away]) return true;
  return false;
}

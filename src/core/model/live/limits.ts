/** Once a stream, once a day, or after a pause in milliseconds; 0 is no limit. */
export type Limit = 'stream' | 'day' | number;

/** When something last happened, in which stream, and under which limit. */
export interface Happening {
  at: number;
  stream: number;
  limit: Limit;
}

/** Where the last happenings stand, by their keys; a `Map` will do. */
export interface Happenings {
  get(key: string): Happening | undefined;
  set(key: string, happening: Happening): unknown;
}

export interface Moment {
  now: number;
  stream: number;
}

/** An evening's stream often goes on after midnight, and its day with it. */
const dayEndsMs = 5 * 60 * 60 * 1000;
const dayOf = (time: number): string => new Date(time - dayEndsMs).toDateString();

export function mayHappen(last: Happening | undefined, limit: Limit, { now, stream }: Moment): boolean {
  if (!last) return true;
  if (limit === 'stream') return last.stream !== stream;
  if (limit === 'day') return dayOf(last.at) !== dayOf(now);
  // Also when the computer's clock was set back: nobody waits until it is that late again.
  return Math.abs(now - last.at) >= limit;
}

/** Whether all of these may happen; if so, and unless they are only `asked` for, they count as having happened now. */
export function passLimits(
  happenings: Happenings,
  limits: Readonly<Record<string, Limit>>,
  moment: Moment,
  asked = false,
): boolean {
  const entries = Object.entries(limits);
  if (!entries.every(([key, limit]) => mayHappen(happenings.get(key), limit, moment))) return false;
  for (const [key, limit] of asked ? [] : entries) {
    if (limit !== 0) happenings.set(key, { at: moment.now, stream: moment.stream, limit });
  }
  return true;
}

/** Once a stream, once a day, or after a pause in milliseconds; 0 is no limit. */
export type Limit = 'stream' | 'day' | number;

/** When something last happened, in which stream, and under which limit. */
export interface Happening {
  at: number;
  stream: number;
  limit: Limit;
  /** The gift streak that it belonged to. */
  streak?: string;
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

export interface PassOptions {
  /** Finds the same answer, and uses nothing up. */
  test?: boolean;
  /** The gifts of one streak pass as one: what let the first through lets the others through, and pauses begin anew. */
  streak?: string;
}

/** Whether all of these may happen; if so, they count as having happened now. */
export function passLimits(
  happenings: Happenings,
  limits: Readonly<Record<string, Limit>>,
  moment: Moment,
  { test, streak }: PassOptions = {},
): boolean {
  const entries = Object.entries(limits);
  const isFree = ([key, limit]: [string, Limit]) => {
    const last = happenings.get(key);
    return (streak !== undefined && last?.streak === streak) || mayHappen(last, limit, moment);
  };
  if (!entries.every(isFree)) return false;
  for (const [key, limit] of test ? [] : entries) {
    if (limit !== 0) happenings.set(key, { at: moment.now, stream: moment.stream, limit, streak });
  }
  return true;
}

/**
 * By how much the host's clock was ahead of the phone's when each of its latest answers came, less the time that the
 * answer was on its way: so the greatest is the truest. A sleeping phone's own clock goes on.
 */
const leads: number[] = [];
const latest = 10;
/** The phone waits less than that for an answer: one that seems to be later comes from a clock that has begun anew. */
const longestWayMs = 5000;

export function hearHostTime(told: string | null): void {
  if (told === null) return;
  const lead = Number(told) - Date.now();
  if (lead < Math.max(...leads) - longestWayMs) leads.length = 0;
  leads.push(lead);
  if (leads.length > latest) leads.shift();
}

/** What the host's clock shows in so many milliseconds; NaN while that isn't known. */
export const hostTimeIn = (ms: number): number =>
  leads.length > 0 ? Math.max(...leads) + Date.now() + ms : Number.NaN;

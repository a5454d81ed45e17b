import type { TimelineSample } from '@/core/model/live/stats';

export const sampleEveryMs = 30_000;
/** Timers run a little late or early; without this, every other sample would miss its turn. */
export const sampleSlackMs = 1000;
/**
 * Four hours in full, then one sample in five minutes, and ever fewer on a stream of days: else its curve outweighs all
 * else that is sent.
 */
const fullSamples = 480;
const thinnedMs = 5 * 60_000;
const mostSamples = 1000;

export function addSample(timeline: TimelineSample[], sample: TimelineSample): void {
  timeline.push(sample);
  const place = timeline.length - fullSamples - 1;
  const [older, leaving] = [timeline[place - 1], timeline[place]];
  if (older && leaving && leaving.t - older.t < thinnedMs - 10 * sampleSlackMs) timeline.splice(place, 1);
  if (timeline.length > mostSamples) timeline.splice(leastMissed(timeline, place), 1);
}

/**
 * The computer's clock was set back by so much: the curve goes on from where it was. Where the clock had only been ahead
 * for a while, what was taken before has its right time.
 */
export function setBackTimeline(timeline: readonly TimelineSample[], ms: number): void {
  const leap = timeline.findLastIndex(({ t }, place) => t - (timeline[place - 1]?.t ?? t) >= ms);
  for (const sample of timeline.slice(Math.max(0, leap))) sample.t -= ms;
}

/** Of the samples before that place the one that has its neighbours the nearest, but never the beginning. */
function leastMissed(timeline: readonly TimelineSample[], end: number): number {
  const gapAt = (place: number) => timeline[place + 1]!.t - timeline[place - 1]!.t;
  let found = 1;
  for (let place = 2; place < end; place++) if (gapAt(place) < gapAt(found)) found = place;
  return found;
}

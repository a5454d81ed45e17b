import type { TimelineSample } from '@/core/model/live/stats';

export interface CountedLikes {
  likes: number;
  /** The test viewer's part of them. */
  tested?: { likes: number };
  /**
   * Those of the live room, from its beginning: all of them, and those that came with an event or before any. Missing
   * before the room has told of any; null where what it has had by then belongs to no part of the count.
   */
  roomLikes?: { sum: number; heard: number } | null;
}

/**
 * Counts the likes that no event tells of: with each event the room says how many it has had in all by then. The event
 * itself brings its `count`. Answers how many those are; fewer than none where they had been counted already.
 */
export function countUnheard(
  figures: CountedLikes,
  timeline: readonly TimelineSample[],
  count: number,
  total: number,
): number {
  const before = Math.max(0, total - count);
  let unheard = 0;
  if (figures.roomLikes === undefined) {
    unheard = Math.max(0, before - figures.likes + (figures.tested?.likes ?? 0));
    // They were there before we came in, and no curve starts at 0.
    for (const sample of timeline) sample.likes += unheard;
  }
  const known = figures.roomLikes ?? { sum: before, heard: before };
  const heard = known.heard + count;
  // Messages may overtake one another, and the room's own sum may fall: ours never does.
  const sum = Math.max(known.sum, heard, total);
  unheard += sum - known.sum - count;
  figures.roomLikes = { sum, heard };
  figures.likes += unheard;
  return unheard;
}

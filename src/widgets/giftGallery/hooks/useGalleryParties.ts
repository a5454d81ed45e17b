/*
 * Keeps a queue of celebrations and hands out the first of them. Each change of the rows or of the
 * moment is compared with the moment before it, and whatever newParties finds goes to the end of
 * the queue under a fresh id. A timer removes the first entry after celebrateMs, which brings the
 * next one forward.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useSeenAgain } from '@/overlay/time/useSeenAgain';
import { type GalleryMoment, type GalleryParty, galleryMoment, mostParties, newParties } from '../rules';
import type { GallerySettings } from '../settings';

interface Gallery
  extends Omit<GalleryMoment, 'holders'>,
    Pick<GallerySettings, 'celebrates' | 'celebrateMs'> {
  /**
   * Only a change of it counts, and that empties the queue; the value itself isn't used.
   */
  stopAt: number | undefined;
}

/** What is celebrated just now; one thing after another. */
export function useGalleryParties(
  rows: readonly GoalProgress[],
  { period, complete, testing, celebrates, celebrateMs, stopAt }: Gallery,
): GalleryParty | null {
  const [parties, setParties] = useState<readonly GalleryParty[]>([]);
  const before = useRef<GalleryMoment | null>(null);
  const lastId = useRef(0);

  useLayoutEffect(() => {
    const now = galleryMoment(rows, { period, complete, testing });
    const news = celebrates ? newParties(before.current, now, rows) : [];
    // Kept up to date even with celebrations off, so that switching them on doesn't bring up what
    // happened meanwhile.
    before.current = now;
    if (news.length === 0) return;
    const added = news.map(party => ({ ...party, id: ++lastId.current }));
    // Past mostParties the oldest drop out, even the one being shown; the timer then starts anew
    // for whichever comes first.
    setParties(waiting => [...waiting, ...added].slice(-mostParties));
  }, [rows, period, complete, testing, celebrates]);

  useEffect(() => {
    if (!celebrates) setParties([]);
  }, [celebrates]);
  useOnChange(stopAt, () => setParties([]));
  useSeenAgain(() => setParties([]));

  const [party = null] = parties;
  // The timer hangs on the id and not on the list, so parties that queue up behind the first don't
  // restart its time.
  const id = party?.id;
  useEffect(() => {
    if (id === undefined) return;
    const timer = setTimeout(() => setParties(all => all.filter(each => each.id !== id)), celebrateMs);
    return () => clearTimeout(timer);
  }, [id, celebrateMs]);
  return party;
}

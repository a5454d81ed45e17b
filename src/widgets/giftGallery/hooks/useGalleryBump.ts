import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { firstRise } from '../rules';

/** Somebody has just sent more of a gift. */
export interface GalleryBump {
  id: number;
  key: string;
  added: number;
}

const bumpMs = 1400;

/** The newest rise, for as long as it is shown. Before the first figures come, nothing can be new: `known`. */
export function useGalleryBump(rows: readonly GoalProgress[], known: boolean): GalleryBump | null {
  const [bump, setBump] = useState<GalleryBump | null>(null);
  const before = useRef<ReadonlyMap<string, number> | null>(null);
  const lastId = useRef(0);

  // Before the paint: the gift that comes to the front for it mustn't be preceded by a flash of another one.
  useLayoutEffect(() => {
    const rise = before.current && firstRise(before.current, rows);
    before.current = known ? new Map(rows.map(({ key, sent }) => [key, sent])) : null;
    if (rise) setBump({ ...rise, id: ++lastId.current });
  }, [rows, known]);

  useEffect(() => {
    if (!bump) return;
    const timer = setTimeout(() => setBump(null), bumpMs);
    return () => clearTimeout(timer);
  }, [bump]);
  return bump;
}

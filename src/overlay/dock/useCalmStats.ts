import { useEffect, useState } from 'react';
import type { LiveClient } from '@/core/liveClient';
import type { StatsRecord } from '@/core/model/stats';

const pauseMs = 250;

/** The stream's statistics, a few times a second: in a busy chat they change with every line, and each costs a frame. */
export function useCalmStats(client: LiveClient): StatsRecord {
  const [stats, setStats] = useState(() => client.getState().stats);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let takenAt = Number.NEGATIVE_INFINITY;
    const take = () => {
      timer = undefined;
      takenAt = performance.now();
      setStats(client.getState().stats);
    };
    const follow = () => {
      timer ??= setTimeout(take, takenAt + pauseMs - performance.now());
    };
    follow();
    const stop = client.subscribe(follow);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [client]);
  return stats;
}

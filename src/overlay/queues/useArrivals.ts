import { useCallback, useEffect, useRef, useState } from 'react';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { pushCapped } from './queue';
import { type QueuedEvent, useFront } from './useFront';

interface ArrivalOptions {
  /** How many may be on show and waiting. */
  cap: number;
  /** The view's own: when the streamer stops everything, who is on show and who waits goes. */
  stopAt: number | undefined;
}

const justNowMs = 1000;

/**
 * Shows whoever comes newly to a place that holds only the latest, such as `stats.last.follow`, one after another. Who is
 * there at first is old news, and so is who comes back there after a test viewer; undefined says that nothing is known yet.
 * `repeat` is for test viewers, in whom nothing changes when they come again: it shows the latest once more if that is one.
 */
export function useArrivals<T extends { id: string }>(
  latest: T | null | undefined,
  showMs: number,
  { cap, stopAt }: ArrivalOptions,
): { current: QueuedEvent<T> | null; repeat: () => void } {
  const [queue, setQueue] = useState<QueuedEvent<T>[]>([]);
  const seen = useRef(latest);
  /** In whose place a test viewer may stand for a while; undefined while nobody was seen there. */
  const replaced = useRef(latest && isTestViewer(latest) ? undefined : latest);
  const last = useRef({ serial: 0, at: Number.NEGATIVE_INFINITY });

  const show = useCallback(
    (item: T) => {
      const serial = last.current.serial + 1;
      last.current = { serial, at: performance.now() };
      setQueue(waiting => pushCapped(waiting, { item, serial }, cap));
    },
    [cap],
  );
  useEffect(() => {
    const before = seen.current;
    seen.current = latest;
    const isTest = Boolean(latest && isTestViewer(latest));
    const known = replaced.current;
    const isBack =
      !isTest && before && isTestViewer(before) && (known === undefined || known?.id === latest?.id);
    if (!isTest) replaced.current = latest;
    if (latest && before !== undefined && latest !== before && !isBack) show(latest);
  }, [latest, show]);
  const current = useFront(queue, setQueue, { showMs, stopAt });

  const repeat = useCallback(() => {
    const viewer = seen.current;
    // The same event is told in several ways, and the latest may come after the others.
    if (viewer && isTestViewer(viewer) && performance.now() - last.current.at > justNowMs) show(viewer);
  }, [show]);
  return { current, repeat };
}

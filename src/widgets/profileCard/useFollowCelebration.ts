import { useCallback, useEffect, useRef, useState } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { useOnChange } from '@/overlay/queues/useOnChange';

export interface Celebration {
  user: ChatUser;
  /** Another one for each celebration. */
  serial: number;
}

const celebrateMs = 2200;

/** The follower who has just come; whoever follows meanwhile takes the place. */
export function useFollowCelebration(
  stats: StatsRecord,
  { enabled, demoAt }: { enabled: boolean; demoAt: number | undefined },
): Celebration | null {
  const [current, setCurrent] = useState<Celebration | null>(null);
  const begin = useCallback(
    (user: ChatUser) => setCurrent(before => ({ user, serial: (before?.serial ?? 0) + 1 })),
    [],
  );
  const [over, setOver] = useState(0);
  useEffect(() => {
    if (!current) return;
    const timer = setTimeout(() => setOver(current.serial), celebrateMs);
    return () => clearTimeout(timer);
  }, [current]);

  const seen = useRef<{ id: string; follows: number } | null>(null);
  const isKnown = stats !== emptyLiveStats;
  const { follows } = stats;
  const { follow } = stats.last;
  useEffect(() => {
    if (!isKnown) return;
    const before = seen.current;
    seen.current = { id: follow?.id ?? '', follows };
    // A new stream counts from 0 again, and its last follower is still that of the stream before.
    // After a test viewer, who was there before is back.
    const isOther = before !== null && follow?.id !== before.id && !isTestViewer(before);
    const isNew = before !== null && (isOther || follows > before.follows);
    if (follow && isNew && enabled) begin(follow);
  }, [isKnown, follow, follows, enabled, begin]);
  useOnChange(demoAt, () => {
    if (enabled) begin({ id: 'test', name: translate('צופה חדש'), avatar: '' });
  });
  return current && current.serial !== over ? current : null;
}

import { useEffect, useRef, useState } from 'react';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { useOnChange } from '@/overlay/queues/useOnChange';
import type { TimerDelta } from '../rules';
import { mergeTimerPlate, type TimerPlate } from './plates';

/** The newest change that has set something in motion. */
type TimerKick = Pick<TimerDelta, 'id' | 'seconds'>;

interface Told {
  deltas: readonly TimerDelta[];
  /** The highest id so far. */
  seen: number;
  plate: TimerPlate | null;
  plateSince: number;
  kick: TimerKick;
}

/** Later than that it is old news, as on an overlay that was away. */
const newsMs = 6000;
/** Gifts may come without a pause all evening, and one plate for them would credit the last viewer with hours. */
const longestPlateMs = 10_000;
const none: readonly TimerDelta[] = [];

const newestOf = (deltas: readonly TimerDelta[], seen = 0): number =>
  deltas.reduce((newest, { id }) => Math.max(newest, id), seen);

function withDelta(told: Told, delta: TimerDelta): Told {
  const now = Date.now();
  const plate = mergeTimerPlate(now - told.plateSince < longestPlateMs ? told.plate : null, delta, now);
  return {
    ...told,
    plate,
    plateSince: plate.key === told.plate?.key ? told.plateSince : now,
    kick: { id: delta.id, seconds: delta.seconds },
  };
}

function withNews(told: Told, deltas: readonly TimerDelta[]): Told {
  const fresh = deltas
    .filter(({ id, at }) => id > told.seen && Date.now() - at < newsMs)
    .sort((one, other) => one.id - other.id);
  return fresh.reduce(withDelta, { ...told, deltas, seen: newestOf(deltas, told.seen) });
}

/** What the overlay tells of the changes that come while it is there. */
export function useTimerPlates(deltas: readonly TimerDelta[] = none, demoAt?: number) {
  const [told, setTold] = useState<Told>(() => ({
    deltas,
    seen: newestOf(deltas),
    plate: null,
    plateSince: 0,
    kick: { id: 0, seconds: 0 },
  }));
  // While drawing, since the digits have to know of the change in the moment when they begin to move.
  const current = deltas === told.deltas ? told : withNews(told, deltas);
  if (current !== told) setTold(current);

  const { plate, kick } = current;
  useEffect(() => {
    if (!plate) return;
    const timer = setTimeout(() => setTold(now => ({ ...now, plate: null })), plate.until - Date.now());
    return () => clearTimeout(timer);
  }, [plate]);

  const demoMs = useTimerDemo(demoAt, delta => setTold(now => withDelta(now, delta)));
  return { plate, kick, demoMs };
}

/** Time comes and goes again, on this overlay alone: the real clock is none of its business. */
function useTimerDemo(demoAt: number | undefined, tell: (delta: TimerDelta) => void): number {
  const [offset, setOffset] = useState(0);
  const steps = useRef<ReturnType<typeof setTimeout>[]>([]);
  const cancel = () => steps.current.forEach(clearTimeout);

  useOnChange(demoAt, () => {
    cancel();
    // The host's ids are above 0.
    const id = -Date.now();
    const { name, avatar } = sampleViewer();
    const step = (delta: Pick<TimerDelta, 'id' | 'seconds' | 'trigger' | 'gift'>, offsetMs: number) => {
      setOffset(offsetMs);
      tell({ ...delta, at: Date.now(), user: { name, avatar } });
    };
    step({ id, seconds: 90, trigger: 'gift', gift: 'Rose' }, 90_000);
    steps.current = [
      setTimeout(() => step({ id: id - 1, seconds: -30, trigger: 'chat' }, 60_000), 3600),
      setTimeout(() => setOffset(0), 8000),
    ];
  });
  useEffect(() => () => steps.current.forEach(clearTimeout), []);
  return offset;
}

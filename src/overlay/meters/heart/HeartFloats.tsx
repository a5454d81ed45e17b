/*
 * Keeps a short list of recent gains, each with its own end time. One effect appends a float when
 * a new pulse object arrives; the other runs a timer for the oldest alone, and its removal passes
 * the timer on to the next.
 */
import { useEffect, useState } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import type { GainPulse } from '../gainPulse';

const floatMs = 1300;
const mostFloats = 5;

interface Float extends GainPulse {
  left: number;
  until: number;
}

/** What has come, floating up from the heart. */
export function HeartFloats({ pulse }: { pulse: GainPulse }) {
  const [floats, setFloats] = useState<readonly Float[]>([]);
  useEffect(() => {
    if (pulse.n === 0) return;
    const float = { ...pulse, left: 58 + 22 * Math.random(), until: Date.now() + floatMs };
    // A sixth float pushes out the oldest before its time.
    setFloats(now => [...now, float].slice(-mostFloats));
  }, [pulse]);
  const [oldest] = floats;
  useEffect(() => {
    if (!oldest) return;
    // Counted from `until`, so a float that has waited behind another gets only the time it has
    // left, not a fresh 1300 ms.
    const timer = setTimeout(() => setFloats(([, ...later]) => later), oldest.until - Date.now());
    return () => clearTimeout(timer);
  }, [oldest]);
  return floats.map(({ n, gain, left }) => (
    <b key={n} className="hm-float" data-noglow="" style={{ left: `${left}%` }}>
      +{formatNumber(gain)}
    </b>
  ));
}

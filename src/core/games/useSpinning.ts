import { useEffect, useState } from 'react';

interface Spin {
  /** Another number is another spin. */
  id: number;
  durationMs: number;
}

const usualDurationMs = 5500;

/**
 * Whether the wheel turns at the moment. A spin that was there when the card opened counts as over, and what else is
 * told of a spin while it lasts neither prolongs nor ends it.
 */
export function useSpinning(spin: Spin | null): boolean {
  const id = spin?.id;
  const durationMs = spin?.durationMs ?? usualDurationMs;
  const [settled, setSettled] = useState(id);
  const spinning = id !== undefined && id !== settled;
  useEffect(() => {
    if (!spinning) return;
    const timer = setTimeout(() => setSettled(id), durationMs);
    return () => clearTimeout(timer);
  }, [spinning, id, durationMs]);
  return spinning;
}

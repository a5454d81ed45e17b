import { useLayoutEffect, useRef, useState } from 'react';

export interface GainPulse {
  /** Counts the pulses: a decoration keyed by it starts anew with each. */
  n: number;
  /** How much has come since the pulse before. */
  gain: number;
}

interface GainState extends GainPulse {
  /** The number that was last seen, and the one from which the next gain counts. */
  value: number;
  base: number;
  at: number;
}

const shortestPauseMs = 350;

export const firstGain = (value: number): GainState => ({ n: 0, gain: 0, value, base: value, at: 0 });

/** What comes too soon after a pulse is counted with the next one; what falls is never a gain. */
export function nextGain(state: GainState, value: number, now: number, pauseMs = shortestPauseMs): GainState {
  if (!(value > state.value)) return { ...state, value, base: value === state.value ? state.base : value };
  if (now - state.at < pauseMs) return { ...state, value };
  return { n: state.n + 1, gain: value - state.base, value, base: value, at: now };
}

const none: GainPulse = { n: 0, gain: 0 };

interface GainOptions {
  enabled?: boolean;
  /** For what takes longer than a moment, and must not begin anew with every like. */
  pauseMs?: number;
  /** What the number tells of: when that becomes something else, a higher number is no gain. */
  scene?: string;
}

/** Follows a number that is drawn, and pulses when it rises; never for what is there at first. */
export function useGainPulse(
  value: number,
  { enabled = true, pauseMs, scene = '' }: GainOptions = {},
): GainPulse {
  const [pulse, setPulse] = useState(none);
  const last = useRef({ state: firstGain(value), scene });
  useLayoutEffect(() => {
    if (!Number.isFinite(value)) return;
    const { state, scene: before } = last.current;
    const counts = enabled && scene === before;
    const next = counts ? nextGain(state, value, Date.now(), pauseMs) : { ...state, value, base: value };
    last.current = { state: next, scene };
    if (next.n !== state.n) setPulse({ n: next.n, gain: next.gain });
  }, [value, enabled, pauseMs, scene]);
  return pulse;
}

import { useEffect, useState } from 'react';

/** A windowful, and what a frame or two can take. */
const atOnce = 12;
const perFrame = 40;

/**
 * How many entries of a long list to draw: those in sight at once, and more with each frame. A deferred value would begin
 * anew with every figure that the stream sends meanwhile, and come to an end only seconds later.
 */
export function useDrawnCount(total: number): number {
  const [count, setCount] = useState(atOnce);
  // Entries that a search has taken away are drawn anew, so they too come back step by step.
  const drawn = Math.min(count, Math.max(total, atOnce));
  if (drawn !== count) setCount(drawn);
  useEffect(() => {
    if (drawn >= total) return;
    const frame = requestAnimationFrame(() => setCount(drawn + perFrame));
    return () => cancelAnimationFrame(frame);
  }, [drawn, total]);
  return drawn;
}

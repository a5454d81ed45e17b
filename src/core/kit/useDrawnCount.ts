import { useEffect, useState } from 'react';

/** A windowful, and what a frame or two can take. */
const atOnce = 12;
const perFrame = 40;

/**
 * How many entries of a long list to draw: those in sight at once, and more with each frame. A deferred value would begin
 * anew with every figure that the stream sends meanwhile, and come to an end only seconds later.
 */
export function useDrawnCount(total: number): number {
  const [{ count, of }, setDrawn] = useState({ count: atOnce, of: total });
  // Many that come at once, such as those that a search had left out, are drawn step by step too. A few join those that
  // are there: one in the middle would push the last entry out of the page for a moment, and the keyboard out of it.
  const more = total - of;
  const kept = count >= of && more <= atOnce ? Math.max(count, total) : count;
  const drawn = more > perFrame ? Math.max(atOnce, Math.min(count, of)) : kept;
  if (of !== total) setDrawn({ count: Math.min(drawn, Math.max(total, atOnce)), of: total });
  useEffect(() => {
    if (drawn >= total) return;
    const frame = requestAnimationFrame(() => setDrawn({ count: drawn + perFrame, of: total }));
    return () => cancelAnimationFrame(frame);
  }, [drawn, total]);
  return drawn;
}

type Ease = (t: number) => number;

export const linearEase: Ease = t => t;
export const easeOutCubic: Ease = t => 1 - (1 - t) ** 3;
export const easeInOutQuad: Ease = t => (t < 0.5 ? 2 * t * t : 1 - (2 - 2 * t) ** 2 / 2);

/** A value that goes from point to point: the list holds a time and a value, a time and a value, and so on. */
export function keyframes(t: number, points: readonly number[], ease: Ease = linearEase): number {
  if (points.length < 4 || t <= points[0]!) return points[1]!;
  for (let at = 2; at < points.length; at += 2) {
    const time = points[at]!;
    if (time < t) continue;
    const [before, from, to] = [points[at - 2]!, points[at - 1]!, points[at + 1]!];
    const share = time > before ? (t - before) / (time - before) : 1;
    return from + (to - from) * ease(share);
  }
  return points.at(-1)!;
}

/** Fades in until the one time and out from the other. */
export const alphaEnvelope = (t: number, fadedIn: number, fadesOut: number): number =>
  t < fadedIn ? Math.max(0, t / fadedIn) : t > fadesOut ? Math.max(0, (1 - t) / (1 - fadesOut)) : 1;

import { createContext, useContext, useEffect, useMemo, useState } from 'react';
import { flushSync } from 'react-dom';

/** In a frame no widget begins after this; two thirds of it are left for what somebody does on the page. */
const frameShareMs = 5;
/** After all have had a turn they rest so many times as long as it took, however slow the computer is. */
const restShare = 3;

/**
 * Lets the widgets of a full stage take up new figures one after another. Forty at once would hold up whoever drags
 * something on the page around them, and on a slow computer they would never end.
 */
export class Turns {
  readonly #waiting = new Map<object, () => void>();
  #isComing = false;
  #spentMs = 0;
  #restsUntil = 0;

  /** Whoever waits already keeps the place. */
  wait(who: object, take: () => void): void {
    this.#waiting.set(who, take);
    if (this.#isComing) return;
    this.#isComing = true;
    const restMs = this.#restsUntil - performance.now();
    if (restMs > 0) setTimeout(() => requestAnimationFrame(this.#next), restMs);
    else requestAnimationFrame(this.#next);
  }

  leave(who: object): void {
    this.#waiting.delete(who);
  }

  #next = (): void => {
    const begun = performance.now();
    let passedMs = 0;
    for (const [who, take] of this.#waiting) {
      if (passedMs >= frameShareMs) break;
      this.#waiting.delete(who);
      flushSync(take);
      passedMs = performance.now() - begun;
    }
    this.#spentMs += passedMs;
    this.#isComing = this.#waiting.size > 0;
    if (this.#isComing) {
      requestAnimationFrame(this.#next);
      return;
    }
    this.#restsUntil = performance.now() + this.#spentMs * restShare;
    this.#spentMs = 0;
  };
}

export const TurnsContext = createContext<Turns | null>(null);

/** The parts as of the widget's last turn; the newest ones where nobody has to wait. */
export function useInTurn<Parts extends object>(parts: Parts): Parts {
  const turns = useContext(TurnsContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the object around them is a new one with each drawing
  const newest = useMemo(() => parts, Object.values(parts));
  const [shown, setShown] = useState(newest);
  useEffect(() => {
    if (newest !== shown) turns?.wait(setShown, () => setShown(newest));
  }, [turns, newest, shown]);
  useEffect(() => () => turns?.leave(setShown), [turns]);
  return turns ? shown : newest;
}

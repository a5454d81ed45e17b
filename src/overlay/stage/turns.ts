import { createContext, useContext, useEffect, useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import { isPageHidden } from '@/core/time/pageHidden';

/** After a frame no widget begins later than this: the time belongs to what somebody does on the page. */
const frameShareMs = 3;
/** After all have had a turn, figures rest so many times as long as it took, however slow the computer is. */
const figuresRest = 8;
/** A page that nobody sees gets no frames, and goes on so often without them. */
const withoutFramesMs = 1000;

/**
 * Lets the widgets of a full stage take up what is new one after another. Forty at once would hold up whoever drags
 * something on the page around them, and on a slow computer they would never end. Where nobody can see them they still
 * follow: once the page is seen again, all that has come meanwhile would be news to them.
 */
export class Turns {
  readonly #waiting = new Map<object, () => void>();
  #isComing = false;
  #spentMs = 0;
  #restsUntil = 0;

  constructor(private readonly restShare = figuresRest) {}

  /** Whoever waits already keeps the place. */
  wait(who: object, take: () => void): void {
    this.#waiting.set(who, take);
    if (this.#isComing) return;
    this.#isComing = true;
    const restMs = this.#restsUntil - performance.now();
    if (restMs > 0) setTimeout(this.#askForFrame, restMs);
    else this.#askForFrame();
  }

  leave(who: object): void {
    this.#waiting.delete(who);
  }

  #askForFrame = (): void => {
    const frame = requestAnimationFrame(() => {
      clearTimeout(instead);
      // Not within the frame: whoever drags something waits for that.
      setTimeout(this.#next);
    });
    const instead = setTimeout(() => {
      cancelAnimationFrame(frame);
      this.#next();
    }, withoutFramesMs);
  };

  #next = (): void => {
    const begun = performance.now();
    let passedMs = 0;
    for (const [who, take] of this.#waiting) {
      if (passedMs >= frameShareMs && !isPageHidden()) break;
      this.#waiting.delete(who);
      flushSync(take);
      passedMs = performance.now() - begun;
    }
    this.#spentMs += passedMs;
    this.#isComing = this.#waiting.size > 0;
    if (this.#isComing) {
      this.#askForFrame();
      return;
    }
    this.#restsUntil = performance.now() + this.#spentMs * this.restShare;
    this.#spentMs = 0;
  };
}

export interface StageTurns {
  figures: Turns;
  /** What the host plays doesn't wait for the figures. */
  plays: Turns;
}

export const newStageTurns = (): StageTurns => ({ figures: new Turns(), plays: new Turns(0) });

export const TurnsContext = createContext<StageTurns | null>(null);

/**
 * The parts as of the widget's last turn; the newest ones where nobody has to wait. Another `cue` brings them at once:
 * what a stop ends must not come after it.
 */
export function useInTurn<Parts extends object>(which: keyof StageTurns, parts: Parts, cue: string): Parts {
  const turns = useContext(TurnsContext)?.[which];
  // biome-ignore lint/correctness/useExhaustiveDependencies: the object around them is a new one with each drawing
  const newest = useMemo(() => parts, Object.values(parts));
  const [taken, setTaken] = useState({ parts: newest, cue });
  const shown = turns && taken.cue === cue ? taken.parts : newest;
  if (turns && taken.cue !== cue) setTaken({ parts: newest, cue });
  useEffect(() => {
    if (newest === shown) turns?.leave(setTaken);
    else turns?.wait(setTaken, () => setTaken({ parts: newest, cue }));
  }, [turns, newest, shown, cue]);
  useEffect(() => () => turns?.leave(setTaken), [turns]);
  return shown;
}

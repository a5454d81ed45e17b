/** What the rest needs of an animation; the browser's own has it all. */
export type RestingAnimation = Pick<Animation, 'currentTime' | 'playState' | 'playbackRate' | 'effect'>;

/** An animation whose round takes longer to end stops where it is. */
const longestWayMs = 8000;
/** A hair behind the seam of two rounds: on it, rounding could show the end of the old one. */
const behindSeamMs = 0.1;

interface Held {
  /** The time at which its own time was 0. */
  start: number;
  /** Its own time at which it comes to rest. */
  restsAt: number;
  stands: boolean;
}

/**
 * Holds the endless animations of an overlay and moves them on itself, some 24 times a second in place of every
 * frame of the display. While nothing happens on the stream each stands as it looked when it began, so that nothing
 * stops half way. Animations that end are left alone, and so is whatever stands in an element with `data-tells`: text
 * that scrolls by must be read to its end, and the last seconds of a countdown must not freeze.
 */
export class AnimationRest {
  readonly #held = new Map<RestingAnimation, Held>();
  #resting = false;
  /** Whether any is still on its way to where it rests. */
  #arriving = false;

  constructor(
    private readonly list: () => RestingAnimation[],
    private readonly now: () => number,
  ) {}

  /** Whether there is anything to move. */
  get moving(): boolean {
    return this.#resting ? this.#arriving : this.#held.size > 0;
  }

  /** Takes hold of the endless animations that have begun. */
  hold(): void {
    const begun = this.list().filter(
      animation => !this.#held.has(animation) && animation.playState === 'running' && isDecoration(animation),
    );
    for (const animation of begun)
      this.#held.set(animation, {
        start: this.#startOf(animation),
        // What begins on a quiet stream goes back to its beginning.
        restsAt: this.#resting ? roundOf(animation).begins : Number.POSITIVE_INFINITY,
        stands: false,
      });
    // Not paused: a widget that stops its animation by its styles must still be able to.
    for (const animation of begun) animation.playbackRate = 0;
  }

  step(): void {
    const now = this.now();
    const due: [RestingAnimation, time: number][] = [];
    this.#arriving = false;
    for (const [animation, held] of this.#held) {
      const { playState } = animation;
      if (playState === 'idle' || !targetOf(animation)?.isConnected) this.#held.delete(animation);
      else if (held.stands) continue;
      else if (playState === 'running') {
        const time = now - held.start;
        held.stands = time >= held.restsAt;
        if (!held.stands) this.#arriving = true;
        due.push([animation, Math.min(time, held.restsAt)]);
      } else held.start = this.#startOf(animation);
    }
    // Apart from the reading: at each reading after a change the browser works out all styles anew.
    for (const [animation, time] of due) animation.currentTime = time;
  }

  /** Lets each go on to the end of its round, and no further. */
  rest(): void {
    if (this.#resting) return;
    this.#resting = true;
    for (const [animation, held] of this.#held) held.restsAt = restingTime(animation);
  }

  wake(): void {
    if (!this.#resting) return;
    this.#resting = false;
    for (const held of this.#held.values()) {
      held.restsAt = Number.POSITIVE_INFINITY;
      held.stands = false;
    }
    this.resume();
  }

  /** After a stop everything goes on from the picture at which it stood. */
  resume(): void {
    for (const [animation, held] of this.#held) held.start = this.#startOf(animation);
  }

  #startOf(animation: RestingAnimation): number {
    return this.now() - Number(animation.currentTime ?? 0);
  }
}

function restingTime(animation: RestingAnimation): number {
  const time = Number(animation.currentTime ?? 0);
  const { begins, lasts } = roundOf(animation);
  const end = begins + Math.max(0, Math.ceil((time - begins) / lasts)) * lasts;
  return end - time <= longestWayMs ? end : time;
}

/**
 * One that goes there and back has its round behind it when it is back. A delay below 0 begins an animation in the
 * middle, as its styles want it to look at first, and there it rests as well.
 */
function roundOf(animation: RestingAnimation): { begins: number; lasts: number } {
  const { delay = 0, duration, direction } = animation.effect?.getTiming() ?? {};
  const lasts = Number(duration) * (direction?.startsWith('alternate') ? 2 : 1);
  return { begins: Math.max(0, delay) + behindSeamMs, lasts: lasts || 1 };
}

const targetOf = (animation: RestingAnimation): Element | null =>
  (animation.effect as KeyframeEffect | null)?.target ?? null;

const isDecoration = (animation: RestingAnimation): boolean =>
  animation.effect?.getTiming().iterations === Number.POSITIVE_INFINITY &&
  !targetOf(animation)?.closest('[data-tells]');

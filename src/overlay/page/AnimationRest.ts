/** What the rest needs of an animation; the browser's own has it all. */
export type RestingAnimation = Pick<Animation, 'currentTime' | 'playState' | 'playbackRate' | 'effect'>;

/**
 * Holds the endless animations of an overlay and moves them on itself, some 24 times a second in place of every
 * frame of the display, or not at all while nothing happens on the stream. Animations that end are left alone, and
 * so is whatever stands in an element with `data-tells`: text that scrolls by must be read to its end, and the last seconds of
 * a countdown must not freeze.
 */
export class AnimationRest {
  /** For each held animation the time at which its own time was 0. */
  readonly #held = new Map<RestingAnimation, number>();
  #resting = false;

  constructor(
    private readonly list: () => RestingAnimation[],
    private readonly now: () => number,
  ) {}

  /** Whether there is anything to move. */
  get moving(): boolean {
    return !this.#resting && this.#held.size > 0;
  }

  /** Takes hold of the endless animations that have begun. */
  hold(): void {
    const begun = this.list().filter(
      animation => !this.#held.has(animation) && animation.playState === 'running' && isDecoration(animation),
    );
    for (const animation of begun) this.#anchor(animation);
    // Not paused: a widget that stops its animation by its styles must still be able to.
    for (const animation of begun) animation.playbackRate = 0;
  }

  step(): void {
    const now = this.now();
    const due: [RestingAnimation, time: number][] = [];
    for (const [animation, start] of this.#held) {
      const { playState } = animation;
      if (playState === 'idle' || !targetOf(animation)?.isConnected) this.#held.delete(animation);
      else if (this.#resting) continue;
      else if (playState === 'running') due.push([animation, now - start]);
      else this.#anchor(animation);
    }
    // Apart from the reading: at each reading after a change the browser works out all styles anew.
    for (const [animation, time] of due) animation.currentTime = time;
  }

  rest(): void {
    this.#resting = true;
  }

  wake(): void {
    if (!this.#resting) return;
    this.#resting = false;
    this.resume();
  }

  /** After a stop everything goes on from the picture at which it stood. */
  resume(): void {
    for (const animation of this.#held.keys()) this.#anchor(animation);
  }

  #anchor(animation: RestingAnimation): void {
    this.#held.set(animation, this.now() - Number(animation.currentTime ?? 0));
  }
}

const targetOf = (animation: RestingAnimation): Element | null =>
  (animation.effect as KeyframeEffect | null)?.target ?? null;

const isDecoration = (animation: RestingAnimation): boolean =>
  animation.effect?.getTiming().iterations === Number.POSITIVE_INFINITY &&
  !targetOf(animation)?.closest('[data-tells]');

/** What the rest needs of an animation; the browser's own has it all. */
export type RestingAnimation = Pick<Animation, 'currentTime' | 'playState' | 'playbackRate' | 'effect'>;

/**
 * Holds the endless animations of an overlay and moves them on itself, some 24 times a second in place of every
 * frame of the display, or not at all while nothing happens on the stream. Animations that end are left alone, and
 * so is whatever carries `data-scrolls`: text that scrolls by must be read to its end, and smoothly.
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
    for (const animation of this.list()) {
      if (this.#held.has(animation) || animation.playState !== 'running' || !isDecoration(animation))
        continue;
      this.#anchor(animation);
      // Not paused: a widget that stops its animation by its styles must still be able to.
      animation.playbackRate = 0;
    }
  }

  step(): void {
    const now = this.now();
    for (const [animation, start] of this.#held) {
      if (animation.playState === 'idle' || !targetOf(animation)?.isConnected) this.#held.delete(animation);
      else if (this.#resting) continue;
      else if (animation.playState === 'running') animation.currentTime = now - start;
      else this.#anchor(animation);
    }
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
  !targetOf(animation)?.hasAttribute('data-scrolls');

import { type FrameLoop, type FrameStep, isPaused, startFrameLoop, watchPaused } from '@/core/time/frameLoop';
import { whenSeenAgain } from '@/overlay/time/useSeenAgain';
import { type CanvasSize, fitCanvas } from './canvasSize';
import { hideEmpty } from './hideEmpty';
import { markBlank } from './markBlank';
import { Pace } from './Pace';
import { SpriteCache } from './SpriteCache';
import { forgetTurned } from './turned';
import type { SceneEngine } from './useCanvasEngine';

/** More than the fullest scene shows at once, or each frame would draw them all anew. */
const mostSprites = 240;
const redrawsInAFrame = 3;

/**
 * What every effect needs that moves things on a canvas. One of its own adds `step` and `draw`, and what sets it off:
 * a method that puts something into the scene and calls `wake`.
 */
export abstract class CanvasEngine<Config> implements SceneEngine<Config> {
  /** Told when a frame can't be drawn: the scene would stand there, half drawn. */
  onFailure: (error: unknown) => void = error => {
    throw error;
  };
  /** Set before anything is played. */
  protected size: CanvasSize = { w: 1, h: 1, ratio: 1, unit: 1 };
  /** Drawn again whenever the settings or the scale change: a key needs to name neither. */
  protected readonly sprites = new SpriteCache(mostSprites, () => this.renew());
  private measured = this.size;
  private readonly pace = new Pace();
  private readonly context: CanvasRenderingContext2D | null;
  private readonly loop: FrameLoop;
  private readonly unwatch: (() => void)[];
  private stoppedAt: number | null;
  private missed = 0;
  private alarm: ReturnType<typeof setTimeout> | undefined;
  private wakeAt: number | null = null;
  /** The next frame has to be drawn, whatever the scene says. */
  private isDue = true;

  constructor(
    protected readonly canvas: HTMLCanvasElement,
    protected config: Config,
  ) {
    this.context = canvas.getContext('2d');
    canvas.addEventListener('contextrestored', () => {
      forgetTurned();
      this.drawAnew();
      this.refresh();
    });
    this.stoppedAt = isPaused(canvas) ? performance.now() : null;
    this.unwatch = [
      watchPaused(canvas, paused => {
        if (this.stoppedAt !== null) this.missed += performance.now() - this.stoppedAt;
        this.stoppedAt = paused ? performance.now() : null;
        this.setAlarm();
      }),
      whenSeenAgain(hiddenMs => this.forget(hiddenMs)),
    ];
    this.loop = startFrameLoop(canvas, (_time, sinceLast) => {
      try {
        const moving = this.step(this.now, sinceLast);
        if (this.pace.frame(sinceLast, moving !== false)) this.fit();
        if (this.looksNew(this.now) || this.isDue) this.paint();
        return this.isDue || moving;
      } catch (error) {
        this.onFailure(error);
        return false;
      }
    });
  }

  /** Moves everything on and answers, as a `FrameStep` does, whether anything still moves or waits. */
  protected abstract step(now: number, sinceLast: number): ReturnType<FrameStep>;

  /** Whether the scene is another one than was drawn last, for one that changes less often than the screen. */
  protected looksNew(_now: number): boolean {
    return true;
  }

  /** Draws the scene on an empty canvas, in the lengths of `size`. */
  protected abstract draw(context: CanvasRenderingContext2D, now: number): void;

  /** Whether there is nothing to see at all. */
  protected get isEmpty(): boolean {
    return false;
  }

  /** The same for the widget as a whole, which may show more than the canvas. */
  protected get isBlank(): boolean {
    return this.isEmpty;
  }

  /** The settings or the size have changed. */
  protected changed(): void {}

  /** A graphics card that a game has crashed comes back without any of the pictures that it kept. */
  protected drawAnew(): void {
    this.sprites.renew();
  }

  /**
   * Nobody has seen the scene for so long: what tells of something that has just happened is to go, and whatever would
   * have come to its end meanwhile.
   */
  protected forget(_hiddenMs: number): void {}

  /** Milliseconds on a clock that stands while nobody can see the scene: no fuse burns down meanwhile. */
  protected get now(): number {
    return (this.stoppedAt ?? performance.now()) - this.missed;
  }

  configure(config: Config): void {
    this.config = config;
    this.sprites.renew();
    this.changed();
    this.refresh();
  }

  resize(size: CanvasSize): void {
    this.measured = size;
    this.fit();
    this.refresh();
  }

  dispose(): void {
    this.loop.stop();
    for (const end of this.unwatch) end();
    clearTimeout(this.alarm);
  }

  /** To be called for whatever is new: the scene may be at rest. */
  protected wake(): void {
    this.loop.wake();
  }

  /** Has a scene at rest go on after a time on its own clock, in place of any time that was set before. */
  protected wakeIn(ms: number): void {
    this.wakeAt = this.now + ms;
    this.setAlarm();
  }

  private fit(): void {
    const { ratio, unit } = this.size;
    const size = { ...this.measured, ratio: this.measured.ratio * this.pace.detail };
    this.size = size;
    if (fitCanvas(this.canvas, size)) this.isDue = true;
    if (ratio !== size.ratio || unit !== size.unit) this.sprites.renew();
    this.changed();
  }

  private setAlarm(): void {
    clearTimeout(this.alarm);
    if (this.wakeAt === null || this.stoppedAt !== null) return;
    this.alarm = setTimeout(() => {
      this.wakeAt = null;
      this.wake();
    }, this.wakeAt - this.now);
  }

  /** Also while everything stands: a still gets its faces when they arrive. */
  protected refresh(): void {
    this.paint();
    this.wake();
  }

  private renew(): void {
    if (isPaused(this.canvas)) this.paint();
    this.isDue = true;
    this.wake();
  }

  private paint(): void {
    const { context, canvas, size, sprites } = this;
    this.isDue = false;
    if (!context) return;
    const stands = isPaused(canvas);
    // A still is the same however often it is drawn: copies, which come with the second time, stand a little otherwise.
    if (stands) forgetTurned();
    sprites.beginFrame(stands ? Number.POSITIVE_INFINITY : redrawsInAFrame);
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, canvas.width, canvas.height);
    context.save();
    context.scale(size.ratio, size.ratio);
    this.draw(context, this.now);
    context.restore();
    this.isDue = sprites.isBehind;
    hideEmpty(canvas, this.isEmpty);
    markBlank(canvas, this.isBlank);
  }
}

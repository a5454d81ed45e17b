/*
 * Paints a halo, turning rays and flying sparks on a canvas, in turns that open, hold, flare up
 * and close. The frame loop calls frame, which moves the spin and the sparks on and then draws;
 * the shape follows from the time since the turn began. configure starts the next turn, and a
 * timer wakes the loop when the closing is due. Everything drawn takes its colour from the
 * configuration, and the light sprites are kept until that colour changes.
 */
import { clampToUnit } from '@/core/model/text/format';
import { type FrameLoop, type FrameStep, startFrameLoop } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { type CanvasSize, fitCanvas, makeCanvas, rgbaOf, type SceneEngine } from '@/overlay/reactions';

interface IrisConfig {
  color: string;
  /** How long the turn is. */
  ms: number;
  /**
   * One unmoving picture in place of the animation.
   */
  still: boolean;
}

interface Ray {
  angle: number;
  /**
   * A share of the longest reach, not pixels, so the rays need no new computing when the size
   * changes.
   */
  length: number;
  /**
   * In radians; it keeps the rays from beating in step.
   */
  phase: number;
  primary: boolean;
}

interface Spark {
  x: number;
  y: number;
  /**
   * Speeds are in page pixels per 16 ms, age and life in milliseconds.
   */
  vx: number;
  vy: number;
  age: number;
  life: number;
  size: number;
  /** A square that falls, in place of a light. */
  debris: boolean;
}

const fullTurn = 2 * Math.PI;
const primaryRays = 120;
const secondaryRays = 56;
const mostSparks = 150;
/**
 * The least time between two pictures, so about 30 a second.
 */
const frameMs = 33;

const openMs = 800;
const closeMs = 700;
const burstMs = 490;
/**
 * Opening and closing take 1500 ms together, so even the shortest turn holds for a second.
 */
const shortestTurn = 2500;

/** Rays differ, but are the same in every picture of the widget. */
const scattered = (index: number): number => {
  // The large factor makes the sine's digits jump between neighbouring indexes. Taking off the
  // floor leaves a value from 0 up to 1, for negative numbers too: -0.3 gives 0.7.
  const value = Math.sin(index * 127.1 + 11.7) * 43_758.545;
  return value - Math.floor(value);
};

function makeRays(): Ray[] {
  const ray = (index: number, primary: boolean): Ray => {
    // Even and odd indexes keep the length and the phase of a ray independent of each other.
    const [length, phase] = [scattered(2 * index), scattered(2 * index + 1)];
    // Both sets are spread evenly over the circle: primary ray 30 of 120 stands at a quarter, and
    // index 148, the 28th secondary of 56, at a half. The small shift below keeps the secondary
    // rays from starting on top of primary ones.
    const place = primary ? index / primaryRays : (index - primaryRays) / secondaryRays;
    return {
      angle: place * fullTurn + (primary ? 0 : 0.03),
      length: primary ? 0.75 + 0.5 * length : 0.35 + 0.45 * length,
      phase: phase * fullTurn,
      primary,
    };
  };
  return Array.from({ length: primaryRays + secondaryRays }, (_, index) => ray(index, index < primaryRays));
}

/** How far the rays reach and how lively they are, so many milliseconds after a turn has begun. */
function shapeAt(elapsed: number, ms: number, still: boolean): { reach: number; energy: number } {
  if (still) return { reach: 1, energy: 1.4 };
  if (elapsed < openMs) {
    const opened = elapsed / openMs;
    // Fast at first, then slowing: after 400 of 800 ms the reach is already 0.875 and the energy
    // 1.75.
    return { reach: 1 - (1 - opened) ** 3, energy: 1 + 1.5 * opened };
  }
  // With an endless turn this stays true for good, and the rays never close.
  if (elapsed < ms - closeMs) return { reach: 1, energy: 1.2 + 0.3 * Math.sin(elapsed / 420) };
  // Stays at 1 once the turn is over, so the rays remain gone until configure begins another.
  const closed = Math.min(1, (elapsed - (ms - closeMs)) / closeMs);
  // The flare: the reach grows to about 2.2 in the first 35 percent of the closing. The next line
  // starts from the same 2.2 and falls to 0, so there is no visible jump.
  if (closed < 0.35) return { reach: 1 + 3.4 * closed, energy: 4 };
  return { reach: Math.max(0, 2.2 * (1 - (closed - 0.35) / 0.65) ** 2), energy: 2 * (1 - closed) };
}

/** Rays and sparks around the eye. All lengths are those of the page, whatever pixels the canvas has. */
export class IrisPainter implements SceneEngine<IrisConfig> {
  private readonly rays = makeRays();
  private readonly loop: FrameLoop;
  private readonly context: CanvasRenderingContext2D | null;
  private sprites: Record<'soft' | 'core', HTMLCanvasElement> | null = null;
  private sparks: Spark[] = [];
  private size: CanvasSize = { w: 1, h: 1, ratio: 1, unit: 1 };
  private startedAt = performance.now();
  /**
   * 0 until the first picture; frame then takes the loop's own step instead of a difference.
   */
  private drawnAt = 0;
  private spin = 0;
  private hasBurst = false;
  private closing: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private config: IrisConfig,
  ) {
    this.context = canvas.getContext('2d');
    this.loop = startFrameLoop(canvas, (time, sinceLast) => this.frame(time, sinceLast));
    this.awaitClosing();
  }

  /** Begins another turn. */
  configure(config: IrisConfig): void {
    // Has to be compared before the new configuration is stored, or the old colour would stay in
    // the sprites.
    if (config.color !== this.config.color) this.sprites = null;
    this.config = config;
    this.startedAt = performance.now();
    this.hasBurst = false;
    this.loop.wake();
    this.awaitClosing();
  }

  /** On a quiet stream the rays stand meanwhile. */
  private awaitClosing(): void {
    // A timer from the turn before would otherwise wake the loop at the wrong moment.
    clearTimeout(this.closing);
    const { turnMs } = this;
    // An endless turn gets no timer, since setTimeout would treat infinity as 0 and fire at once.
    // A turn of 10,000 ms wakes the loop at 9300.
    if (Number.isFinite(turnMs)) this.closing = setTimeout(() => this.loop.wake(), turnMs - closeMs);
  }

  private get turnMs(): number {
    return Math.max(shortestTurn, this.config.ms);
  }

  resize(size: CanvasSize): void {
    this.size = size;
    if (fitCanvas(this.canvas, size)) this.draw(0, 0);
    this.loop.wake();
  }

  dispose(): void {
    // The timer goes too, so that it can't wake the loop after it has been stopped.
    clearTimeout(this.closing);
    this.loop.stop();
  }

  pose(): void {
    // Changes a copy, so the caller's object stays as it was. The stillness lasts until the next
    // configure.
    this.config = { ...this.config, still: true };
    this.draw(0, 0);
  }

  private get isStill(): boolean {
    return this.config.still || prefersReducedMotion();
  }

  private frame(time: number, sinceLast: number): ReturnType<FrameStep> {
    if (this.isStill) {
      // Sparks still in flight would otherwise hang in the unmoving picture.
      this.sparks = [];
      this.draw(0, 0);
      return false;
    }
    const elapsed = time - this.startedAt;
    // For a turn of 10 s, this is from 0.8 s to 9.3 s. Only then is the movement reported as mere
    // decoration; opening and closing always count as real movement.
    const isHolding = elapsed > openMs && elapsed < this.turnMs - closeMs;
    const moves = isHolding ? 'decoration' : true;
    // Leaves drawnAt alone, so the time of skipped frames is added to the next picture and not
    // lost.
    if (time - this.drawnAt < frameMs) return moves;
    // At most 100 ms count at once, so the sparks don't leap after a pause.
    const passed = Math.min(100, this.drawnAt ? time - this.drawnAt : sinceLast);
    this.drawnAt = time;
    // In radians: a full circle takes about 10.5 seconds.
    this.spin += 0.0006 * passed;
    this.throwSparks(elapsed);
    this.draw(time, passed);
    return moves;
  }

  private get radius(): number {
    // Goes by the shorter side: 400 by 300 gives 48.
    return 0.16 * Math.min(this.size.w, this.size.h);
  }

  private throwSparks(elapsed: number): void {
    const { radius } = this;
    const ms = this.turnMs;
    if (elapsed < openMs) this.spawn(4, radius);
    else if (elapsed < ms - closeMs && Math.random() < 0.5) this.spawn(1, radius);
    // The condition holds for every later frame, so the flag limits the burst to one per turn. In
    // a turn of 10 s it comes at 9.51 s, 30 percent into the closing and just before the rays
    // reach furthest.
    if (elapsed > ms - burstMs && !this.hasBurst) {
      this.hasBurst = true;
      this.spawn(60, 1.4 * radius, { fast: true });
      this.spawn(40, 1.2 * radius, { fast: true, debris: true });
    }
  }

  private spawn(count: number, radius: number, { fast = false, debris = false } = {}): void {
    const { w, h } = this.size;
    // Never more than 150 sparks at once: with 120 in flight, a call for 40 adds 30. With no room
    // left the loop doesn't run.
    for (let left = Math.min(count, mostSparks - this.sparks.length); left > 0; left--) {
      const angle = Math.random() * fullTurn;
      // One direction serves for both place and speed, so each spark starts on the ring and flies
      // straight outwards.
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      const speed = fast ? 3.2 + 4 * Math.random() : 0.6 + 1.4 * Math.random();
      this.sparks.push({
        x: w / 2 + x * radius,
        y: h / 2 + y * radius,
        vx: x * speed,
        vy: y * speed + (debris ? 0.6 : 0),
        age: 0,
        life: debris ? 900 + 500 * Math.random() : 500 + 700 * Math.random(),
        size: debris ? 1.6 : 2.2 + 2.4 * Math.random(),
        debris,
      });
    }
  }

  private draw(time: number, passed: number): void {
    const { context, size, canvas, radius } = this;
    if (!context) return;
    const { reach, energy } = shapeAt(time - this.startedAt, this.turnMs, this.isStill);
    // Clearing works in the canvas's own pixels, so the scale is taken off first. The scale set
    // afterwards lets all that follows use page pixels.
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, canvas.width, canvas.height);
    context.setTransform(size.ratio, 0, 0, size.ratio, 0, 0);
    context.globalCompositeOperation = 'lighter';

    const { soft } = this.glow();
    // The share is kept between 0.2 and 1: the halo doesn't grow with the flare, and a small light
    // remains when the rays have closed.
    const halo = radius * (2.4 + 0.5 * energy) * Math.min(1, Math.max(0.2, reach));
    context.globalAlpha = Math.min(1, 0.35 + 0.12 * energy);
    context.drawImage(soft, size.w / 2 - halo, size.h / 2 - halo, 2 * halo, 2 * halo);
    this.drawRays(context, 1.25 * radius * reach, energy, time / 1000);
    this.drawSparks(context, passed);
    context.globalAlpha = 1;
  }

  private drawRays(context: CanvasRenderingContext2D, longest: number, energy: number, time: number): void {
    // Nothing to draw once the rays have closed.
    if (longest <= 0.5) return;
    const { w, h } = this.size;
    const inner = 1.08 * this.radius;
    // All inner halves go into one path and all outer halves into another, so the rays need just
    // two strokes. The outer path is thinner and fainter, which lets each ray fade without a
    // gradient of its own.
    const halves = [new Path2D(), new Path2D()] as const;
    for (const { angle, length, phase, primary } of this.rays) {
      // The secondary rays turn the other way, at 0.6 of the speed.
      const turned = angle + this.spin * (primary ? 1 : -0.6);
      // More energy means a stronger beat: at 1.4, a ray's length swings by about 17 percent
      // either way.
      const beat = 1 + 0.12 * energy * Math.sin(time * (primary ? 2.1 : 3.3) + phase);
      const reach = longest * length * beat;
      const [x, y] = [Math.cos(turned), Math.sin(turned)];
      const stops = [inner, inner + reach / 2, inner + reach];
      for (const [half, path] of halves.entries()) {
        path.moveTo(w / 2 + x * stops[half]!, h / 2 + y * stops[half]!);
        path.lineTo(w / 2 + x * stops[half + 1]!, h / 2 + y * stops[half + 1]!);
      }
    }
    context.strokeStyle = this.config.color;
    for (const [half, path] of halves.entries()) {
      context.globalAlpha = half === 0 ? 0.85 : 0.32;
      context.lineWidth = half === 0 ? 1.5 : 1.1;
      context.stroke(path);
    }
  }

  private drawSparks(context: CanvasRenderingContext2D, passed: number): void {
    const { core } = this.glow();
    context.fillStyle = this.config.color;
    // The filter does all the work in one pass: it ages, moves and draws each spark, and drops
    // those whose life is over before they are drawn.
    this.sparks = this.sparks.filter(spark => {
      spark.age += passed;
      if (spark.age >= spark.life) return false;
      const drag = spark.debris ? 0.985 : 0.95;
      spark.vx *= drag;
      spark.vy = spark.vy * drag + (spark.debris ? 0.04 : 0);
      // A speed of 4 moves a spark 8.25 pixels in 33 ms.
      spark.x += (spark.vx * passed) / 16;
      spark.y += (spark.vy * passed) / 16;
      context.globalAlpha = clampToUnit(1 - spark.age / spark.life);
      // For debris this is the side of the square, for a light half the width of its sprite: size
      // 3 gives 6.6 and a sprite 13.2 wide.
      const half = spark.debris ? spark.size : 2.2 * spark.size;
      if (spark.debris) context.fillRect(spark.x - half / 2, spark.y - half / 2, half, half);
      else context.drawImage(core, spark.x - half, spark.y - half, 2 * half, 2 * half);
      return true;
    });
  }

  /** Lights are drawn once for each colour and copied. */
  private glow(): Record<'soft' | 'core', HTMLCanvasElement> {
    const { color } = this.config;
    this.sprites ??= {
      soft: lightSprite([
        [0, rgbaOf(color, 0.9)],
        [0.2, rgbaOf(color, 0.45)],
        [1, rgbaOf(color, 0)],
      ]),
      core: lightSprite([
        [0, '#fff'],
        [0.25, rgbaOf(color, 0.9)],
        [1, rgbaOf(color, 0)],
      ]),
    };
    return this.sprites;
  }
}

const spriteSize = 64;

/**
 * The last stop should be transparent: it also fills the corners beyond the circle, which would
 * otherwise show as a square.
 */
function lightSprite(stops: readonly [place: number, color: string][]): HTMLCanvasElement {
  const { canvas, context } = makeCanvas(spriteSize, spriteSize);
  const middle = spriteSize / 2;
  const light = context?.createRadialGradient(middle, middle, 0, middle, middle, middle);
  // Without a context the canvas is returned empty, so callers can still copy it and simply see no
  // light.
  if (!context || !light) return canvas;
  for (const [place, color] of stops) light.addColorStop(place, color);
  context.fillStyle = light;
  context.fillRect(0, 0, spriteSize, spriteSize);
  return canvas;
}

export type Rgb = readonly [red: number, green: number, blue: number];

/** A glowing dot. Lengths are those of the world, times are seconds where nothing else is said. */
export interface Spark {
  x: number;
  y: number;
  vx: number;
  vy: number;
  size: number;
  color: Rgb;
  /** Pulls down when it is below 0, and lifts above it. */
  gravity: number;
  /** The share of its speed that a spark keeps in a sixtieth of a second. */
  friction: number;
  /** How much of its life is spent in a sixtieth of a second. */
  decay: number;
  /** How much its size changes. */
  grow: number;
  /** From 1 to 0, and how clearly it is seen. */
  life: number;
}

/** A spark about to fly. It stands still, where it is, unless something else is said. */
export type NewSpark = Pick<Spark, 'size' | 'color'> & Partial<Omit<Spark, 'life'>>;

const resting = { x: 0, y: 0, vx: 0, vy: 0, gravity: 0, friction: 1, decay: 0.02, grow: 0, life: 1 };

export const mostSparks = 1000;
/** Above this, ever more sparks are left out, so that the last ones are never cut off all at once. */
const crowded = 800;

const leastDrag = 1e-6;

/** All sparks of all fireworks. They fly the same way at any frame rate. */
export class SparkField {
  readonly active: Spark[] = [];
  /** The share of sparks that fly at all; less on a computer that can't keep up. */
  density = 1;
  /** Used again and again: a show of hours would leave millions behind. */
  private readonly free = Array.from(
    { length: mostSparks },
    (): Spark => ({ ...resting, size: 0, color: [1, 1, 1] }),
  );

  get count(): number {
    return this.active.length;
  }

  spawn(spark: NewSpark): void {
    const excess = this.count - crowded;
    if (excess > 0 && Math.random() < (excess / (mostSparks - crowded)) * 0.8) return;
    if (this.density < 1 && Math.random() > this.density) return;
    const free = this.free.pop();
    if (free) this.active.push(Object.assign(free, resting, spark));
  }

  /** Spawns a spark that is told from a point and for a firework of scale 1. */
  spawnAt(x: number, y: number, scale: number, spark: NewSpark): void {
    const { x: dx = 0, y: dy = 0, vx = 0, vy = 0, gravity = 0, grow = 0 } = spark;
    this.spawn({
      ...spark,
      x: x + dx * scale,
      y: y + dy * scale,
      vx: vx * scale,
      vy: vy * scale,
      size: spark.size * scale,
      gravity: gravity * scale,
      grow: grow * scale,
    });
  }

  update(seconds: number): void {
    const { active, free } = this;
    // From the end: the last one takes the place of one that has gone.
    for (let at = active.length - 1; at >= 0; at--) {
      const spark = active[at]!;
      move(spark, seconds);
      if (spark.life > 0) continue;
      free.push(spark);
      const last = active.pop()!;
      if (last !== spark) active[at] = last;
    }
  }

  clear(): void {
    this.free.push(...this.active.splice(0));
  }
}

function move(spark: Spark, seconds: number): void {
  const sixtieths = 60 * seconds;
  const keep = spark.friction ** sixtieths;
  const drag = -60 * Math.log(spark.friction);
  // Drag works all the time, not once a frame.
  const way = drag > leastDrag ? (1 - keep) / drag : seconds;
  spark.vy += spark.gravity * seconds;
  spark.x += spark.vx * way;
  spark.y += spark.vy * way;
  spark.vx *= keep;
  spark.vy *= keep;
  spark.size = Math.max(0, spark.size + spark.grow * seconds);
  spark.life -= spark.decay * sixtieths;
}

/**
 * Keeps a capped list of papers that fly off, slow down, fall and fade. `add`, `step` and `draw`
 * must be given times of the same clock, since age is `now` less `born`.
 */
interface Spark {
  x: number;
  y: number;
  vx: number;
  vy: number;
  born: number;
  color: string;
  size: number;
}

const most = 140;
const lifeMs = 1300;
const frameSeconds = 1 / 60;

/** Little coloured papers that fly off and fall. */
export class Sparks {
  private list: Spark[] = [];

  get length(): number {
    return this.list.length;
  }

  get room(): number {
    return most - this.list.length;
  }

  /** `speed` and `unit` are lengths of the scene. */
  add(x: number, y: number, speed: number, color: string, unit: number, now: number): void {
    if (this.room <= 0) return;
    const angle = 2 * Math.PI * Math.random();
    // At speed 100 the pace is 30 to 100, and 30 is then taken from `vy` to lift the burst, as y
    // grows downwards.
    const pace = speed * (0.3 + 0.7 * Math.random());
    this.list.push({
      x,
      y,
      color,
      vx: pace * Math.cos(angle),
      vy: pace * Math.sin(angle) - 0.3 * speed,
      born: now,
      size: unit * (2 + 3 * Math.random()),
    });
  }

  step(unit: number, now: number): void {
    if (this.list.length === 0) return;
    this.list = this.list.filter(({ born }) => now - born <= lifeMs);
    for (const spark of this.list) {
      // Drag is per call, not per time: after 60 steps about 16% of the sideways speed is left.
      spark.vx *= 0.97;
      spark.vy = spark.vy * 0.97 + 1.4 * unit;
      spark.x += spark.vx * frameSeconds;
      spark.y += spark.vy * frameSeconds;
    }
  }

  draw(context: CanvasRenderingContext2D, now: number): void {
    for (const { x, y, size, color, born } of this.list) {
      // Canvas ignores a negative alpha and would keep the previous paper's.
      context.globalAlpha = Math.max(0, 1 - (now - born) / lifeMs);
      context.fillStyle = color;
      context.fillRect(x - size / 2, y - size / 2, size, 0.6 * size);
    }
    context.globalAlpha = 1;
  }

  clear(): void {
    this.list = [];
  }
}

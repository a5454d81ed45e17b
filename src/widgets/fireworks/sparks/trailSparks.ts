import { eitherSide, spread, upFrom } from './chance';
import type { NewSpark, SparkField } from './SparkField';

/** One puff of what a rocket leaves behind it: smoke, two sparks and an ember. */
export function trailPuff(sparks: SparkField, x: number, y: number, scale: number): void {
  const leave = (spark: NewSpark) =>
    // Out of the nozzle, not out of the head.
    sparks.spawnAt(x, y, scale, { ...spark, y: (spark.y ?? 0) - 70 });
  const grey = upFrom(0.3, 0.4);
  leave({
    x: spread(40),
    y: spread(30),
    vx: spread(30),
    vy: -upFrom(80, 60),
    size: upFrom(50, 40),
    color: [grey, grey, grey],
    gravity: 30,
    friction: 0.97,
    decay: 0.015,
    grow: 40,
  });
  for (let spark = 0; spark < 2; spark++) {
    const angle = upFrom(0.3, 0.4) * Math.PI;
    const speed = upFrom(150, 200);
    leave({
      x: spread(20),
      vx: eitherSide() * Math.cos(angle) * speed,
      vy: -Math.sin(angle) * speed,
      size: upFrom(8, 12),
      color: [1, upFrom(0.7, 0.3), 0.2],
      gravity: -400,
      friction: 0.96,
      decay: 0.025,
    });
  }
  leave({
    x: spread(30),
    y: upFrom(0, 20),
    vx: spread(50),
    vy: -upFrom(100, 80),
    size: upFrom(20, 25),
    color: [1, 0.5, 0.1],
    gravity: -200,
    friction: 0.95,
    decay: 0.03,
  });
}

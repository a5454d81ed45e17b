import type { ChildKind, Particle } from '../particle';
import type { Chance } from '../rules';
import { keyframes as kf } from './keyframes';

/** What accompanies the hearts: how each sort comes into the world, and how it flies. */

/** What children are born into. */
export interface Surroundings {
  /** One at a place, for so many seconds; null when enough is flying. */
  add: (kind: ChildKind, x: number, y: number, life: number, size: number, color?: string) => Particle | null;
  /** Whether there is room for what only decorates. */
  hasRoom: () => boolean;
  chance: Chance;
  /** The size of an average heart. */
  heartPx: number;
}

const turn = 2 * Math.PI;

function speedUp(child: Particle | null, angle: number, speed: number, drag: number): void {
  if (!child) return;
  child.vx = Math.cos(angle) * speed;
  child.vy = Math.sin(angle) * speed;
  child.drag = drag;
}

/** Falls off a golden heart. */
export function shedSparkle({ add, chance, heartPx }: Surroundings, heart: Particle): void {
  const x = heart.x0 + heart.x + (chance() - 0.5) * 0.7 * heartPx;
  const y = heart.y0 + heart.y + (chance() - 0.2) * 0.5 * heartPx;
  const sparkle = add('sparkle', x, y, 0.55 + 0.35 * chance(), heartPx * (0.35 + 0.3 * chance()));
  if (!sparkle) return;
  sparkle.vx = (chance() - 0.5) * 0.8 * heartPx;
  sparkle.vy = heartPx * (0.4 + 0.6 * chance());
  sparkle.drag = 1.5;
  sparkle.spin = (chance() - 0.5) * 6;
}

/** Rises beside a new heart, a little later than it. */
export function raiseSpark({ add, chance, heartPx }: Surroundings, heart: Particle): void {
  const x = heart.x0 + (chance() - 0.5) * 1.7 * heartPx;
  const y = heart.y0 - chance() * heartPx;
  const life = heart.life * (0.45 + 0.45 * chance());
  const spark = add('spark', x, y, life, Math.max(6, heartPx * (0.22 + 0.2 * chance())));
  if (!spark) return;
  spark.born += 0.35 * chance();
  spark.vx = (0.45 * heart.drift) / life;
  spark.vy = (-heart.rise * (0.3 + 0.35 * chance())) / life;
  spark.spin = (chance() - 0.5) * 4;
}

const drops = 7;

/** Flies out of a bubble that has burst. */
export function splash({ add, hasRoom, chance }: Surroundings, bubble: Particle): void {
  const [x, y] = [bubble.x0 + bubble.x, bubble.y0 + bubble.y];
  for (let index = 0; index < drops && hasRoom(); index++) {
    const drop = add('drop', x, y, 0.45 + 0.2 * chance(), bubble.size * (0.18 + 0.14 * chance()));
    speedUp(drop, (index / drops) * turn + 0.5 * chance(), 3 * bubble.size, 4);
  }
}

const burstHearts = 22;

/** A ring of hearts around a point, out to the radius. */
export function burstRing(
  { add, chance, heartPx }: Surroundings,
  [x, y, radius]: [number, number, number],
  ringColor: string,
  colorOf: (index: number) => string,
): void {
  add('ring', x, y, 0.75, 2.2 * radius, ringColor);
  for (let index = 0; index < burstHearts; index++) {
    const life = 1.6 + 0.6 * chance();
    const heart = add('burst', x, y, life, heartPx * (0.7 + 0.4 * chance()), colorOf(index));
    if (!heart) return;
    speedUp(heart, (index / burstHearts) * turn + 0.2 * chance(), radius * (2.1 + 0.8 * chance()), 3.2);
    heart.lift = 0.5 * radius;
  }
}

/** Moves a child on; `t` is how much of its life is over, `age` its seconds. */
export function moveChild(p: Particle, t: number, age: number, dt: number): void {
  const slowed = Math.max(0, 1 - p.drag * dt);
  p.vx *= slowed;
  p.vy = p.vy * slowed - p.lift * dt;
  p.x += p.vx * dt;
  p.y += p.vy * dt;
  p.rot += p.spin * dt;
  p.sx = p.sy = scaleOf(p, t, age);
  p.alpha = alphaOf(p, t, age);
  if (p.kind === 'burst') p.rot = 0.2 * Math.sin(p.phase + 6 * t);
}

const twinkle = ({ phase }: Particle, age: number): number => Math.abs(Math.sin(7 * age + phase));

function scaleOf(p: Particle, t: number, age: number): number {
  switch (p.kind) {
    case 'sparkle':
      return kf(t, [0, 0, 0.25, 1.15, 1, 0.2]);
    case 'spark':
      return 0.7 + 0.5 * twinkle(p, age);
    case 'drop':
      return 1 - 0.5 * t;
    case 'ring':
      return 0.15 + 0.85 * (1 - (1 - t) ** 3);
    default:
      return kf(t, [0, 0.3, 0.12, 1.2, 0.3, 1, 1, 0.8]);
  }
}

function alphaOf(p: Particle, t: number, age: number): number {
  switch (p.kind) {
    case 'sparkle':
      return kf(t, [0, 0, 0.2, 1, 1, 0]);
    case 'spark':
      return kf(t, [0, 0, 0.15, 1, 0.7, 1, 1, 0]) * (0.4 + 0.6 * twinkle(p, age));
    case 'drop':
      return 1 - t;
    case 'ring':
      return (1 - t) ** 2;
    default:
      return kf(t, [0, 0, 0.06, 1, 0.65, 1, 1, 0]);
  }
}

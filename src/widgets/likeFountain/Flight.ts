import { burstRing, moveChild, raiseSpark, type Surroundings, shedSparkle, splash } from './motion/children';
import { motions } from './motion/motions';
import { isHeart, type Particle, Particles } from './particle';
import { type Chance, driftSign, heartColor, spawnX } from './rules';
import type { LikeFountainConfig } from './settings';
import { heartLooks } from './themes';
import { ViewerFaces } from './ViewerFaces';

/** A heart that is to rise. */
export interface Coming {
  viewer: string;
  avatar: string;
}

const maxFrameStep = 0.05;
const retireFadeSeconds = 0.22;
const trailSparkleFactor = 30;
/** What only decorates leaves this much room to the hearts. */
const roomForHearts = 80;

/** Sends what would leave the span back into it: hearts are cut off at the edge of the widget. */
function bounce(x: number, from: number, to: number): number {
  const span = to - from;
  if (span <= 0) return (from + to) / 2;
  const way = Math.abs(x - from) % (2 * span);
  return from + (way > span ? 2 * span - way : way);
}

/** How hearts start, rise, fade and make room for others. */
export class Flight {
  /** In seconds. It passes only while frames are drawn, and never jumps: hearts keep their distances. */
  clock = 0;
  chance: Chance = Math.random;
  private readonly particles = new Particles();
  private readonly faces = new ViewerFaces();
  /** How many hearts are flying, without those of bursts. */
  private hearts = 0;

  /** `heartPx` is the size of an average heart, in the lengths of the box. */
  constructor(
    private config: LikeFountainConfig,
    private box = { w: 1, h: 1, heartPx: 1 },
  ) {}

  get flying(): readonly Particle[] {
    return this.particles.active;
  }

  /** How many more may rise now. */
  get room(): number {
    return Math.min(this.config.maxOnScreen - this.hearts, this.particles.free);
  }

  /** Where there are now too many, the oldest fade. */
  adapt(config: LikeFountainConfig, box: typeof this.box): void {
    this.config = config;
    this.box = box;
    this.retire(this.count(heart => !heart.retireAt) - config.maxOnScreen);
  }

  /** Has the oldest hearts fade until so many do. */
  makeRoom(fading: number): void {
    this.retire(fading - this.count(({ retireAt }) => retireAt > 0));
  }

  /** Fetches a viewer's picture, so that it is there when their hearts start. */
  expect(avatar: string): void {
    if (avatar && this.config.avatars > 0) this.faces.get(avatar);
  }

  launch({ viewer, avatar }: Coming): Particle | null {
    const heart = this.particles.take();
    if (!heart) return null;
    this.hearts += 1;
    const { config, chance, clock } = this;
    const { spawn, spread, duration, avatars, rise } = config;
    const { w, h, heartPx } = this.box;
    const size = heartPx * (0.8 + 0.4 * chance());
    const face = avatar && chance() < avatars ? this.faces.get(avatar) : null;
    const showsFace = face !== null && !face.failed;
    heart.kind = showsFace ? 'avatar' : 'heart';
    heart.face = face;
    heart.size = showsFace ? 1.15 * size : size;
    heart.born = clock;
    heart.life = duration * (0.85 + 0.3 * chance());
    heart.x0 = spawnX(spawn, w, chance);
    heart.y0 = h - 0.25 * heartPx;
    heart.rise = Math.min(h * rise * (0.78 + 0.22 * chance()), Math.max(0, heart.y0 - heart.size / 2));
    const reach = spawn === 'right' || spawn === 'left' ? 1.2 : 0.6;
    heart.drift = driftSign(spawn, chance) * chance() * w * spread * reach;
    heart.seed = chance();
    heart.phase = 2 * Math.PI * chance();
    heart.color = heartColor(config, viewer, chance);
    heart.nextEmit = clock + 0.05;
    if (heartLooks[config.theme].sparks && this.hasRoom()) {
      const sparks = chance() < 0.35 ? 2 : 1;
      for (let spark = 0; spark < sparks; spark++) raiseSpark(this.surroundings(), heart);
    }
    return heart;
  }

  /** A ring of hearts flies out of the middle. */
  burst(): void {
    const { config, chance } = this;
    const { w, h } = this.box;
    const isOwn = config.colorMode === 'one' || config.colorMode === 'two';
    const place: [number, number, number] = [w / 2, 0.62 * h, 0.42 * Math.min(w, h)];
    burstRing(this.surroundings(), place, isOwn ? config.color1 : '#ff5e85', index =>
      heartColor(config, `burst${index}`, chance),
    );
  }

  /** Lets time pass, but after a pause no more than a moment. */
  move(seconds: number): void {
    const step = Math.min(maxFrameStep, seconds);
    this.clock += step;
    this.particles.keep(particle => this.moveOne(particle, step));
    this.hearts = this.count();
  }

  clear(): void {
    this.particles.clear();
    this.hearts = 0;
  }

  /** Answers whether it flies on. */
  private moveOne(particle: Particle, step: number): boolean {
    const age = this.clock - particle.born;
    const t = age / particle.life;
    const faded = particle.retireAt ? (this.clock - particle.retireAt) / retireFadeSeconds : 0;
    if (t >= 1 || faded >= 1) return false;
    // A spark is born a little after its heart.
    if (age < 0) particle.alpha = 0;
    else if (!isHeart(particle)) moveChild(particle, t, age, step);
    else {
      motions[this.config.theme](particle, t, age);
      particle.alpha *= 1 - faded;
      // A face is neither squeezed nor turned over.
      if (particle.kind === 'avatar')
        particle.sx = particle.sy = Math.max(Math.abs(particle.sx), Math.abs(particle.sy));
      const half = this.halfWidth * particle.size;
      particle.x = bounce(particle.x0 + particle.x, half, this.box.w - half) - particle.x0;
      // It fades in at the lower edge, which would cut it off flat, and waits there until its way leads higher.
      particle.y = Math.min(particle.y, this.box.h - half * particle.sy - particle.y0);
      this.decorate(particle, t);
    }
    return true;
  }

  /** A little more than half: hearts swell for a moment, and faces have a heart at their edge. Light reaches farther. */
  private get halfWidth(): number {
    const { fill = 1, bubble } = heartLooks[this.config.theme];
    return fill < 1 || bubble ? 0.7 : 0.56;
  }

  private decorate(heart: Particle, t: number): void {
    const { trail, bubble } = heartLooks[this.config.theme];
    const { clock, chance } = this;
    if (trail && heart.alpha > 0.3 && clock >= heart.nextEmit) {
      heart.nextEmit = clock + 0.12 + 0.08 * chance();
      // In a crowd each one sheds fewer.
      if (this.hasRoom() && chance() * this.hearts < trailSparkleFactor)
        shedSparkle(this.surroundings(), heart);
    }
    if (bubble && t > 0.92 && !heart.popped) {
      heart.popped = true;
      if (heart.kind === 'heart') splash(this.surroundings(), heart);
    }
  }

  private hasRoom(): boolean {
    return this.particles.free > roomForHearts && this.hearts < 0.8 * this.config.maxOnScreen + 8;
  }

  private surroundings(): Surroundings {
    const { chance, clock: born } = this;
    return {
      chance,
      heartPx: this.box.heartPx,
      hasRoom: () => this.hasRoom(),
      add: (kind, x0, y0, life, size, color = '') => {
        const child = this.particles.take();
        const [seed, phase] = [chance(), 2 * Math.PI * chance()];
        return child && Object.assign(child, { kind, born, life, x0, y0, size, color, seed, phase });
      },
    };
  }

  private count(test = (_heart: Particle) => true): number {
    let count = 0;
    for (const particle of this.flying) if (isHeart(particle) && test(particle)) count += 1;
    return count;
  }

  private retire(count: number): void {
    if (count <= 0) return;
    const staying = this.flying.filter(particle => isHeart(particle) && !particle.retireAt);
    for (const heart of staying.sort((a, b) => a.born - b.born).slice(0, count)) heart.retireAt = this.clock;
  }
}

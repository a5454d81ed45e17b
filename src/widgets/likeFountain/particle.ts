import type { Sprite } from '@/overlay/reactions';
import type { ViewerFace } from './ViewerFaces';

/** What accompanies the hearts. `burst` is a heart too, but flies by itself and takes no heart's place. */
export type ChildKind = 'sparkle' | 'spark' | 'drop' | 'ring' | 'burst';

/** Anything that flies in the fountain. Lengths are those of the scene, times are seconds on the fountain's clock. */
export interface Particle {
  kind: 'heart' | 'avatar' | ChildKind;
  born: number;
  life: number;
  x0: number;
  y0: number;
  /** How far a heart climbs and drifts in its life. */
  rise: number;
  drift: number;
  size: number;
  /** From 0 to 1: makes one heart differ from the next. */
  seed: number;
  /** The same as an angle. */
  phase: number;
  color: string;
  /** The viewer's, for a heart that shows it. */
  face: ViewerFace | null;

  /** Where it is, from its start. */
  x: number;
  y: number;
  sx: number;
  sy: number;
  rot: number;
  alpha: number;

  /** Children fly by speed and forces. */
  vx: number;
  vy: number;
  drag: number;
  lift: number;
  spin: number;

  /** When it began to make room for newer ones; 0 while it needn't. */
  retireAt: number;
  /** When it sheds its next sparkle. */
  nextEmit: number;
  popped: boolean;

  /** What it is drawn with, once it has been painted. */
  sprite: Sprite | null;
  inner: Sprite | null;
  aura: Sprite | null;
  /** Nothing of that is missing any more. */
  dressed: boolean;
}

export const newParticle = (): Particle => ({
  kind: 'heart',
  born: 0,
  life: 1,
  x0: 0,
  y0: 0,
  rise: 0,
  drift: 0,
  size: 0,
  seed: 0,
  phase: 0,
  color: '',
  face: null,
  x: 0,
  y: 0,
  sx: 1,
  sy: 1,
  rot: 0,
  alpha: 0,
  vx: 0,
  vy: 0,
  drag: 0,
  lift: 0,
  spin: 0,
  retireAt: 0,
  nextEmit: 0,
  popped: false,
  sprite: null,
  inner: null,
  aura: null,
  dressed: false,
});

const atRest: Readonly<Particle> = newParticle();

export const isHeart = ({ kind }: Particle): boolean => kind === 'heart' || kind === 'avatar';

const mostParticles = 400;

/** All that flies. Particles are used again: a fountain that runs for hours would leave millions behind. */
export class Particles {
  readonly active: Particle[] = [];
  private readonly spare: Particle[] = [];

  get free(): number {
    return mostParticles - this.active.length;
  }

  /** A particle at rest, or null when enough is flying. */
  take(): Particle | null {
    if (this.free <= 0) return null;
    const particle = this.spare.pop() ?? newParticle();
    this.active.push(particle);
    return particle;
  }

  /** Lets those go for which the test fails. It may take new ones meanwhile; they stay. */
  keep(test: (particle: Particle) => boolean): void {
    const { active, spare } = this;
    let kept = 0;
    for (let at = 0; at < active.length; at++) {
      const particle = active[at]!;
      if (test(particle)) active[kept++] = particle;
      else spare.push(Object.assign(particle, atRest));
    }
    active.length = kept;
  }

  clear(): void {
    this.keep(() => false);
  }
}

/** A ball in the world. Its owner draws it and may change the tag; everything else is the world's. */
export interface WorldBody<Tag = unknown> {
  /** Never given twice, not even after the world was emptied. */
  readonly id: number;
  x: number;
  /** Grows downward, as on a canvas. */
  y: number;
  vx: number;
  vy: number;
  r: number;
  /** 0 for a body that no other one can push. */
  invMass: number;
  /** In radians. */
  angle: number;
  spin: number;
  /** Lies where it is, like a part of the ground. */
  sleeping: boolean;
  /** Lies on something: the ground, a slope or another ball. */
  carried: boolean;
  /** For how many seconds it has hardly moved. */
  still: number;
  /** The world's time when it came. */
  born: number;
  /** What the owner keeps about it. */
  tag: Tag;
}

export function wake(body: WorldBody): void {
  body.sleeping = false;
  body.still = 0;
}

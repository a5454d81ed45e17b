/** A number from `least` up to `span` more. */
export const upFrom = (least: number, span: number): number => least + Math.random() * span;

/** A number around 0 that is at most half the width away from it. */
export const spread = (width: number): number => (Math.random() - 0.5) * width;

export const anyAngle = (): number => Math.random() * 2 * Math.PI;

export const eitherSide = (): 1 | -1 => (Math.random() < 0.5 ? -1 : 1);

/** The speed of what flies off at an angle. */
export const along = (angle: number, speed: number): { vx: number; vy: number } => ({
  vx: Math.cos(angle) * speed,
  vy: Math.sin(angle) * speed,
});

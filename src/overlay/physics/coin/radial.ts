export interface Circle {
  x?: number;
  y?: number;
  r: number;
}

/** A gradient from one circle to another; both lie around the middle unless told otherwise. */
export function radialGradient(
  context: CanvasRenderingContext2D,
  from: Circle,
  to: Circle,
  stops: readonly (readonly [at: number, color: string])[],
): CanvasGradient {
  const gradient = context.createRadialGradient(from.x ?? 0, from.y ?? 0, from.r, to.x ?? 0, to.y ?? 0, to.r);
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  return gradient;
}

export function fillDisc(
  context: CanvasRenderingContext2D,
  { x = 0, y = 0, r }: Circle,
  fill: string | CanvasGradient,
): void {
  context.fillStyle = fill;
  context.beginPath();
  context.arc(x, y, r, 0, 2 * Math.PI);
  context.fill();
}

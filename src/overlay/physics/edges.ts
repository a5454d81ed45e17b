/*
 * Puts a ball that has gone through a side of the box or a segment back to where it just touches,
 * and turns or stops its speed. The world calls it for awake balls after every contact pass, so
 * its drag adds up within one tick. Places are corrected whichever way the ball moves, speeds only
 * if it still heads into the wall.
 */
import type { WorldBody } from './body';

export interface Walls {
  left: boolean;
  right: boolean;
  floor: boolean;
  ceiling: boolean;
}

/** A wall from one point to another, solid on both sides. */
interface Segment {
  x1: number;
  y1: number;
  x2: number;
  y2: number;
}

export interface Edges {
  width: number;
  height: number;
  bounce: number;
  friction: number;
  walls: Walls;
  segments: readonly Segment[];
}

/** A ball that comes more slowly stays on the ground. */
const softLanding = 80;
const { abs, hypot, max, min } = Math;

/** Keeps a ball inside its box and out of the walls in it. */
export function keepInside(body: WorldBody, edges: Edges, seconds: number): void {
  const { width, height, bounce, friction, walls } = edges;
  // With a bounce of 0.5, a speed of 400 becomes -200, while 60 becomes 0.
  const rebound = (speed: number) => (abs(speed) < softLanding ? 0 : -speed * bounce);
  const { r } = body;
  if (walls.floor && body.y + r > height) {
    body.y = height - r;
    body.carried = true;
    if (body.vy > 0) body.vy = rebound(body.vy);
    // At a friction of 0.2 and a tick of 1/120 s this keeps 0.99 of the speed per call.
    body.vx *= max(0, 1 - friction * 6 * seconds);
    body.spin = body.vx / r;
  }
  if (walls.ceiling && body.y - r < 0) {
    body.y = r;
    if (body.vy < 0) body.vy = rebound(body.vy);
  }
  if (walls.left && body.x - r < 0) {
    body.x = r;
    if (body.vx < 0) body.vx = rebound(body.vx);
  }
  if (walls.right && body.x + r > width) {
    body.x = width - r;
    if (body.vx > 0) body.vx = rebound(body.vx);
  }
  for (const { x1, y1, x2, y2 } of edges.segments) {
    const alongX = x2 - x1;
    const alongY = y2 - y1;
    // A segment whose ends coincide would otherwise divide by zero.
    const length = alongX * alongX + alongY * alongY || 1;
    const at = min(1, max(0, ((body.x - x1) * alongX + (body.y - y1) * alongY) / length));
    const nearX = x1 + at * alongX;
    const nearY = y1 + at * alongY;
    const distance = hypot(body.x - nearX, body.y - nearY);
    if (distance >= r) continue;
    const nx = (body.x - nearX) / (distance || 0.0001);
    const ny = (body.y - nearY) / (distance || 0.0001);
    body.x = nearX + nx * r;
    body.y = nearY + ny * r;
    if (ny < -0.3) body.carried = true;
    const speed = body.vx * nx + body.vy * ny;
    if (speed >= 0) continue;
    // Added along the normal, this replaces just the speed into the wall.
    const change = rebound(speed) - speed;
    const kept = max(0, 1 - friction * 4 * seconds);
    body.vx = (body.vx + nx * change) * kept;
    body.vy = (body.vy + ny * change) * kept;
  }
}

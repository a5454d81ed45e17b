import { type WorldBody, wake } from './body';

/** What decides how two balls part again. */
export interface ContactRules {
  bounce: number;
  friction: number;
  /** Below this speed a ball counts as lying still. */
  restSpeed: number;
}

/** Softer contacts don't bounce, or a pile would tremble for ever. */
const softContact = 60;
/** So much of an overlap is taken back at a time; all of it would throw piles apart. */
const correction = 0.8;
const mostCells = 2000;
const { abs, floor, hypot, max, min } = Math;

/** Finds the balls that touch and moves them apart. */
export class Contacts {
  /** Lists of places in `bodies` by cell, kept from pass to pass so that a frame makes no new ones. */
  private readonly cells = new Map<number, number[]>();
  private readonly filled: number[][] = [];
  private readonly order: number[] = [];
  private readonly rank: number[] = [];

  /** The lowest ball goes first, so that a pile is settled from the ground up. */
  solve(bodies: readonly WorldBody[], rules: ContactRules, isLastPass: boolean): void {
    if (bodies.length < 2) return;
    const { order, rank } = this;
    order.length = bodies.length;
    let cell = 2;
    for (let index = 0; index < bodies.length; index++) {
      order[index] = index;
      cell = max(cell, 2 * bodies[index]!.r);
    }
    order.sort((a, b) => bodies[b]!.y - bodies[a]!.y || a - b);
    for (let place = 0; place < order.length; place++) rank[order[place]!] = place;
    this.fillCells(bodies, cell);

    for (const index of order) {
      const lower = bodies[index]!;
      const column = floor(lower.x / cell);
      const row = floor(lower.y / cell);
      for (let across = -1; across <= 1; across++) {
        for (let down = -1; down <= 1; down++) {
          const near = this.cells.get(cellKey(column + across, row + down));
          if (!near) continue;
          for (const other of near) {
            if (rank[other]! > rank[index]!) part(lower, bodies[other]!, rules, isLastPass);
          }
        }
      }
    }
  }

  private fillCells(bodies: readonly WorldBody[], cell: number): void {
    const { cells, filled } = this;
    for (const list of filled) list.length = 0;
    filled.length = 0;
    // Balls that fly far leave empty ones behind all over.
    if (cells.size > mostCells) cells.clear();
    for (let index = 0; index < bodies.length; index++) {
      const { x, y } = bodies[index]!;
      const key = cellKey(floor(x / cell), floor(y / cell));
      const list = cells.get(key) ?? [];
      if (list.length === 0) {
        cells.set(key, list);
        filled.push(list);
      }
      list.push(index);
    }
  }
}

/** Cells far outside may share a key; their balls are then found not to touch. */
const cellKey = (column: number, row: number): number => (column + 4096) * 8192 + row + 4096;

/** Pushes two balls apart if they touch, and has them bounce, rub and roll off each other. */
function part(
  lower: WorldBody,
  upper: WorldBody,
  { bounce, friction, restSpeed }: ContactRules,
  isLastPass: boolean,
): void {
  if (lower.sleeping && upper.sleeping) return;
  const dx = upper.x - lower.x;
  const dy = upper.y - lower.y;
  const reach = lower.r + upper.r;
  if (dx * dx + dy * dy >= reach * reach) return;
  const apart = hypot(dx, dy);
  const distance = apart || 0.0001;
  const nx = apart ? dx / apart : 0;
  const ny = apart ? dy / apart : 1;

  const relativeX = upper.vx - lower.vx;
  const relativeY = upper.vy - lower.vy;
  const closing = relativeX * nx + relativeY * ny;
  if (closing < -2 * restSpeed) {
    if (lower.sleeping) wake(lower);
    if (upper.sleeping) wake(upper);
  }
  if (ny < -0.3) upper.carried = true;
  // What carries a ball must not be pressed into the ground by it at the very end, when nothing lifts it out again.
  const carries = isLastPass && ny < -0.5;
  const lowerShare = lower.sleeping || carries ? 0 : lower.invMass;
  const upperShare = upper.sleeping ? 0 : upper.invMass;
  const shares = lowerShare + upperShare;
  if (shares === 0) return;

  const push = (correction * (reach - distance)) / shares;
  lower.x -= nx * push * lowerShare;
  lower.y -= ny * push * lowerShare;
  upper.x += nx * push * upperShare;
  upper.y += ny * push * upperShare;
  if (closing >= 0) return;

  const impulse = (-(1 + (abs(closing) < softContact ? 0 : bounce)) * closing) / shares;
  const sliding = relativeY * nx - relativeX * ny;
  const grip = impulse * friction;
  const rub = max(-grip, min(grip, -sliding / shares));
  const impulseX = nx * impulse - ny * rub;
  const impulseY = ny * impulse + nx * rub;
  lower.vx -= impulseX * lowerShare;
  lower.vy -= impulseY * lowerShare;
  upper.vx += impulseX * upperShare;
  upper.vy += impulseY * upperShare;
  lower.spin = 0.9 * lower.spin + (0.1 * sliding) / max(1, lower.r);
  upper.spin = 0.9 * upper.spin - (0.1 * sliding) / max(1, upper.r);
}

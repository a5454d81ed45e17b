import { clampNumber, clampToUnit } from '@/core/model/text/format';
import { type WorldBody, wake } from './body';
import { Contacts } from './contacts';
import { type Edges, keepInside, type Walls } from './edges';

export interface WorldOptions extends Edges {
  /** How fast what falls gains speed: lengths per second, each second. */
  gravity: number;
  /** When one more comes, the oldest goes. */
  maxBodies: number;
}

export type WorldInput = Pick<WorldOptions, 'width' | 'height'> &
  Partial<Omit<WorldOptions, 'walls'>> & { walls?: Partial<Walls> };

export interface NewBody<Tag> {
  x: number;
  y: number;
  r: number;
  vx?: number;
  vy?: number;
  /** As heavy as it is large, unless told otherwise; 0 for one that nothing can push. */
  mass?: number;
  spin?: number;
  tag: Tag;
}

const mostBodies = 150;
const tickSeconds = 1 / 120;
/** A page that was busy goes on where it was, and doesn't make up for everything at once. */
const mostTicks = 12;
const passes = 4;
const leastRestSpeed = 14;
const asleepAfter = 0.45;
const airDrag = 0.9995;
const usualWalls: Walls = { left: true, right: true, floor: true, ceiling: false };

/**
 * Balls that fall, bounce, pile up and come to rest in a box. It draws nothing and has no clock: its owner calls `step`
 * from each frame and draws `bodies()`. Lengths are the owner's own, times seconds.
 */
export class PhysicsWorld<Tag = unknown> {
  private options: WorldOptions;
  private list: WorldBody<Tag>[] = [];
  private lastId = 0;
  private time = 0;
  private unspent = 0;
  private readonly contacts = new Contacts();

  constructor(input: WorldInput) {
    this.options = PhysicsWorld.resolve(input);
  }

  static resolve(input: WorldInput): WorldOptions {
    const { width, height, gravity = 1800, bounce = 0.5, friction = 0.2, maxBodies = mostBodies } = input;
    return {
      width: Math.max(1, width),
      height: Math.max(1, height),
      gravity,
      bounce: clampToUnit(bounce),
      friction: clampToUnit(friction),
      maxBodies: clampNumber(Math.floor(maxBodies), mostBodies, 1, mostBodies),
      walls: { ...usualWalls, ...input.walls },
      segments: input.segments ?? [],
    };
  }

  /** Changes what is given and wakes everybody. Answers whom it dropped because there are to be fewer. */
  configure(change: Partial<WorldInput>): WorldBody<Tag>[] {
    const walls = { ...this.options.walls, ...change.walls };
    this.options = PhysicsWorld.resolve({ ...this.options, ...change, walls });
    this.wakeAll();
    return this.trim();
  }

  /** Seconds that have passed in this world. */
  get now(): number {
    return this.time;
  }

  get size(): { width: number; height: number } {
    const { width, height } = this.options;
    return { width, height };
  }

  /** The oldest first. */
  bodies(): readonly WorldBody<Tag>[] {
    return this.list;
  }

  count(): number {
    return this.list.length;
  }

  /** `evicted` are the oldest ones that had to make room. */
  add(input: NewBody<Tag>): { body: WorldBody<Tag>; evicted: WorldBody<Tag>[] } {
    const r = Math.max(1, input.r);
    const { x, y, vx = 0, vy = 0, mass = r * r, spin = 0, tag } = input;
    this.lastId += 1;
    const body: WorldBody<Tag> = {
      id: this.lastId,
      x,
      y,
      vx,
      vy,
      r,
      spin,
      tag,
      invMass: mass > 0 ? 1 / mass : 0,
      angle: 0,
      sleeping: false,
      carried: false,
      still: 0,
      born: this.time,
    };
    this.list.push(body);
    return { body, evicted: this.trim() };
  }

  /** Drops the oldest of those who are too many. */
  trim(): WorldBody<Tag>[] {
    const surplus = this.list.length - this.options.maxBodies;
    if (surplus <= 0) return [];
    const dropped = this.list.splice(0, surplus);
    this.wakeAll();
    return dropped;
  }

  /** Takes one out, and has the others fall into its place. */
  remove(id: number): WorldBody<Tag> | undefined {
    const place = this.list.findIndex(body => body.id === id);
    if (place < 0) return undefined;
    const [removed] = this.list.splice(place, 1);
    this.wakeAll();
    return removed;
  }

  clear(): void {
    this.list = [];
  }

  wakeAll(): void {
    for (const body of this.list) wake(body);
  }

  /** For an owner whose lengths have become others: all that is here lies as it did. */
  scale(by: number): void {
    for (const body of this.list) {
      for (const length of ['x', 'y', 'vx', 'vy', 'r'] as const) body[length] *= by;
      body.invMass /= by * by;
    }
  }

  /** Throws whoever is near away from a point, and a little upwards. */
  blast(x: number, y: number, radius: number, strength: number): void {
    for (const body of this.list) {
      const distance = Math.hypot(body.x - x, body.y - y);
      if (distance === 0 || distance >= radius) continue;
      const push = (1 - distance / radius) * strength;
      body.vx += (push * (body.x - x)) / distance;
      body.vy += (push * (body.y - y)) / distance - 0.3 * push;
      wake(body);
    }
  }

  /** Lets time pass, and answers whether anybody is still awake. */
  step(seconds: number): boolean {
    this.unspent += clampNumber(seconds, 0, 0, mostTicks * tickSeconds);
    // A hair more, since twelve ticks add up to a little less than their sum.
    const ticks = Math.min(mostTicks, Math.floor(this.unspent / tickSeconds + 1e-6));
    this.unspent = Math.max(0, this.unspent - ticks * tickSeconds);
    for (let tick = 0; tick < ticks; tick++) this.tick();
    return this.list.some(body => !body.sleeping);
  }

  /** Whoever is slower counts as lying still: what gravity alone gives a ball between two ticks is no movement. */
  stillSpeed(): number {
    return Math.max(leastRestSpeed, this.options.gravity * tickSeconds * 3);
  }

  /** Whether the pile is as high as this line. A ball or two that happen to lie there are no pile. */
  pileReaches(y: number): boolean {
    const slow = 2 * this.stillSpeed();
    let resting = 0;
    for (const body of this.list) {
      // One that flies is slow as well where it turns back, and that is often near the top.
      if (!body.sleeping && !(body.carried && Math.hypot(body.vx, body.vy) < slow)) continue;
      resting += 1;
      if (resting >= 3 && body.y - body.r <= y) return true;
    }
    return false;
  }

  private tick(): void {
    const { list, options, contacts } = this;
    this.time += tickSeconds;
    const awake = list.filter(body => !body.sleeping);
    if (awake.length === 0) return;
    for (const body of awake) {
      body.carried = false;
      body.vy += options.gravity * tickSeconds;
      body.vx *= airDrag;
      body.vy *= airDrag;
      body.x += body.vx * tickSeconds;
      body.y += body.vy * tickSeconds;
      body.angle += body.spin * tickSeconds;
    }
    const restSpeed = this.stillSpeed();
    const rules = { bounce: options.bounce, friction: options.friction, restSpeed };
    for (let pass = 1; pass <= passes; pass++) {
      contacts.solve(list, rules, pass === passes);
      for (const body of list) if (!body.sleeping) keepInside(body, options, tickSeconds);
    }
    for (const body of list) if (!body.sleeping) this.rest(body, restSpeed);
  }

  private rest(body: WorldBody<Tag>, restSpeed: number): void {
    if (Math.hypot(body.vx, body.vy) >= restSpeed) {
      body.still = 0;
      return;
    }
    body.still += tickSeconds;
    if (body.still < asleepAfter) return;
    body.sleeping = true;
    body.vx = 0;
    body.vy = 0;
    body.spin = 0;
  }
}

/*
 * Runs whole worlds and reads the balls afterwards; no canvas or real clock is needed. `open`
 * makes a box of 400 by 300, `ball` one of radius 20, and `pass` steps in frames of 1/60 s, each
 * worth two ticks. Many expected numbers follow from the constants of the world, its contacts and
 * its edges, and have to change along with them.
 */
import { expect, test } from 'vitest';
import { type NewBody, PhysicsWorld } from '.';
import type { WorldInput } from './PhysicsWorld';

const open = (input: Partial<WorldInput> = {}) => new PhysicsWorld({ width: 400, height: 300, ...input });
const ball = (x: number, y: number, more: Partial<NewBody<unknown>> = {}) => ({
  ...{ x, y, r: 20, tag: null },
  ...more,
});
/** Answers whether anything still moves at the end. */
function pass(world: PhysicsWorld, seconds: number): boolean {
  let awake = true;
  for (let frame = 0; frame < seconds * 60; frame++) awake = world.step(1 / 60);
  return awake;
}

test('a world is sound whatever it is given, and walls change one by one', () => {
  const { width, height, bounce, friction, maxBodies, walls } = PhysicsWorld.resolve({
    ...{ width: 0, height: -5, bounce: 3, friction: -1, maxBodies: 300 },
    walls: { ceiling: true },
  });
  expect([width, height, bounce, friction, maxBodies]).toEqual([1, 1, 1, 0, 150]);
  expect(walls).toEqual({ left: true, right: true, floor: true, ceiling: true });

  const world = open({ gravity: 0, bounce: 1, walls: { left: false } });
  // Must leave the left side open, since walls that aren't named keep their setting.
  world.configure({ walls: { ceiling: true } });
  const { body: up } = world.add(ball(200, 150, { vy: -500 }));
  const { body: left } = world.add(ball(30, 150, { vx: -500 }));
  pass(world, 0.5);
  // It meets the ceiling after about 0.26 s and comes back with nearly all its speed, less the
  // air's drag.
  expect(up.vy).toBeGreaterThan(400);
  expect(left.x).toBeLessThan(-100);
});

test('the oldest make room for new ones, and the others fall into their place', () => {
  const world = open({ maxBodies: 2 });
  const first = world.add(ball(100, 280)).body;
  const second = world.add(ball(200, 280)).body;
  expect(pass(world, 2)).toBe(false);
  const { body, evicted } = world.add(ball(300, 280));
  expect(evicted).toEqual([first]);
  // It had fallen asleep, and making room wakes those who stay.
  expect(second.sleeping).toBe(false);
  // A limit of 0 is raised to 1, so one of the two balls stays.
  expect(world.configure({ maxBodies: 0 })).toEqual([second]);
  expect([world.remove(second.id), world.remove(body.id), world.count()]).toEqual([undefined, body, 0]);
  world.clear();
  // Three ids were given before, and clearing doesn't start the count anew.
  expect(world.add(ball(0, 0)).body.id).toBe(4);
});

test('time goes on in whole ticks, and never far at once', () => {
  const world = open();
  world.add(ball(200, 100));
  world.step(1 / 240);
  // Half a tick is kept for later; the next half completes it.
  expect(world.now).toBe(0);
  world.step(1 / 240);
  expect(world.now).toBeCloseTo(1 / 120);
  world.step(5);
  // Five seconds are cut to twelve ticks, which with the first make thirteen.
  expect(world.now).toBeCloseTo(13 / 120);
  world.step(-5);
  expect(world.now).toBeCloseTo(13 / 120);
});

test.each([
  { what: 'a soft landing', vy: 60, after: 0 },
  { what: 'a hard one', vy: 400, after: -200 },
])('$what', ({ vy, after }) => {
  const world = open({ gravity: 0, bounce: 0.5 });
  // The lower edge is 0.1 above the floor, so even the slow ball, which moves 0.5 in a tick, gets
  // there. Below a speed of 80 nothing bounces.
  const { body } = world.add(ball(200, 279.9, { vy }));
  world.step(1 / 120);
  expect(body.vy).toBeCloseTo(after, -1);
});

test.each([
  { what: 'balls that meet softly go on together', speed: 25, apart: 0 },
  { what: 'balls that meet hard bounce', speed: 200, apart: 200 },
])('$what', ({ speed, apart }) => {
  const world = open({ gravity: 0, bounce: 0.5, friction: 0 });
  const left = world.add(ball(180, 150, { vx: speed })).body;
  // The centres are 39.5 apart and the radiuses add up to 40, so they touch at once. They close at
  // 50 or at 400; the first is below the limit of 60, the second leaves at half its speed.
  const right = world.add(ball(219.5, 150, { vx: -speed })).body;
  world.step(1 / 120);
  expect(right.vx - left.vx).toBeCloseTo(apart, -1);
});

test('a pile settles inside its box without sinking into itself, and only a hard hit wakes it', () => {
  const world = open({ gravity: 900, bounce: 0.5, friction: 0.3, walls: { ceiling: true } });
  for (let index = 0; index < 40; index++) {
    world.add(ball(60 + ((index * 37) % 280), 30, { r: 14 + (index % 3) * 4, vx: (index % 5) * 40 - 80 }));
    pass(world, 0.1);
  }
  expect(pass(world, 12)).toBe(false);
  const bodies = world.bodies();
  for (const { x, y, r } of bodies) {
    // One length of tolerance, as corrections leave small overlaps.
    expect(x).toBeGreaterThanOrEqual(r - 1);
    expect(x).toBeLessThanOrEqual(401 - r);
    expect(y).toBeLessThanOrEqual(301 - r);
  }
  for (const a of bodies) {
    for (const b of bodies) {
      // Comparing ids takes each pair once and no ball with itself.
      if (a.id < b.id) expect(Math.hypot(a.x - b.x, a.y - b.y)).toBeGreaterThan(0.8 * (a.r + b.r));
    }
  }
  const top = Math.min(...bodies.map(({ y, r }) => y - r));
  expect([world.pileReaches(top), world.pileReaches(top - 1)]).toEqual([true, false]);

  const [under] = [...bodies].sort((a, b) => a.y - b.y);
  // Its lower edge starts 5 above the top ball. Four ticks at 900 cover about 30, and the hit is
  // far above the 45 that wakes a sleeper here.
  world.add(ball(under!.x, under!.y - under!.r - 25, { vy: 900 }));
  world.step(1 / 30);
  expect(under!.sleeping).toBe(false);
});

test('neither two balls at rest are a pile, nor those that turn back in mid-air', () => {
  const world = open();
  world.add(ball(100, 280));
  world.add(ball(200, 280));
  pass(world, 1);
  expect(world.pileReaches(290)).toBe(false);
  for (const x of [60, 160, 260]) world.add(ball(x, 100));
  world.step(1 / 120);
  // After one tick they are slow and above the line, but nothing carries them, so they don't
  // count.
  expect(world.pileReaches(150)).toBe(false);
  pass(world, 2);
  expect(world.pileReaches(290)).toBe(true);
});

test('a blast throws away who is near, and upwards', () => {
  const world = open({ gravity: 1800 });
  const bodies = [200, 150, 50].map(x => world.add(ball(x, 280)).body);
  pass(world, 2);
  world.blast(bodies[0]!.x, bodies[0]!.y, 100, 1000);
  // The first lies exactly at the centre, which gives no direction, and the third is beyond the
  // radius.
  expect(bodies.map(({ sleeping }) => sleeping)).toEqual([true, false, true]);
  // At 50 of 100 the push is half of 1000; the lift is 0.3 of that push.
  expect(bodies[1]!.vx).toBeCloseTo(-500);
  expect(bodies[1]!.vy).toBeCloseTo(-150);
});

test('a slope inside the box carries balls down', () => {
  const world = open({ segments: [{ x1: 0, y1: 100, x2: 300, y2: 200 }], friction: 0 });
  const { body } = world.add(ball(60, 60));
  pass(world, 0.8);
  // The slope falls 1 for every 3 across; a smaller y is above it.
  const line = 100 + body.x / 3;
  expect(body.x).toBeGreaterThan(100);
  expect(body.y).toBeLessThan(line);
});

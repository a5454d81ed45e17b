/*
 * Throws the sparks of one firework into a SparkField. Each style reads the place, size and
 * strength of the blast, picks random speeds, sizes and colours, and hands the sparks over; how
 * they move and age is left to the field's update. What flies at once is looked up in burstSparks,
 * while heartCrackle and galaxyArms are called apart from it. Nothing is kept between calls, so
 * the caller of galaxyArms has to pass moments that join up. Heights grow upwards.
 */
import type { FireworksStyle } from '../rules';
import { along, anyAngle, spread, upFrom } from './chance';
import { hslToRgb } from './colors';
import { heartPoint } from './heartPoint';
import type { NewSpark, SparkField } from './SparkField';

/** Where a rocket bursts, and how. */
export interface Blast {
  /**
   * It may leave a spark out, in a crowd or at a low density, so the counts below are upper
   * limits.
   */
  sparks: SparkField;
  x: number;
  y: number;
  /** 1 is the usual size of a firework. */
  scale: number;
  /** 1 is the usual number of sparks. */
  power: number;
}

/**
 * A count with a fraction is rounded up, since the last index only has to be below it: 25 * 0.25 =
 * 6.25 gives 7 sparks.
 */
function times(count: number, act: (index: number) => void): void {
  for (let index = 0; index < count; index++) act(index);
}

function classic({ sparks, x, y, scale, power }: Blast): void {
  // spawnAt applies the scale, so the numbers of this style are those of scale 1; the other styles
  // call spawn and have to multiply by themselves.
  const throwOut = (count: number, make: () => NewSpark) =>
    times(count * power, () => sparks.spawnAt(x, y, scale, make()));
  // Sparks, balls of fire, smoke and stars.
  throwOut(25, () => ({
    ...along(anyAngle(), upFrom(200, 400) * power),
    size: upFrom(15, 25),
    color: [1, upFrom(0.6, 0.3), upFrom(0.2, 0.2)],
    gravity: -150,
    friction: 0.96,
    decay: 0.015,
  }));
  throwOut(20, () => ({
    x: spread(50),
    y: spread(50),
    ...along(anyAngle(), upFrom(150, 250) * power),
    size: upFrom(30, 50),
    color: [1, upFrom(0.4, 0.4), 0.1],
    gravity: -50,
    friction: 0.94,
    decay: 0.02,
    grow: -20,
  }));
  throwOut(12, () => {
    // Only a way to pick a point up to 80 from the middle: here these are lengths, not speeds.
    const { vx: dx, vy: dy } = along(anyAngle(), upFrom(0, 80));
    return {
      x: dx,
      y: dy,
      vx: spread(60),
      vy: upFrom(50, 80),
      size: upFrom(70, 50),
      color: [0.5, 0.5, 0.5],
      gravity: 40,
      friction: 0.98,
      decay: 0.008,
      grow: 60,
    };
  });
  throwOut(15, () => ({
    ...along(anyAngle(), upFrom(200, 300) * power),
    size: upFrom(15, 20),
    color: [1, 1, 0.8],
    friction: 0.94,
    decay: 0.012,
  }));
}

function rider({ sparks, x, y, scale, power }: Blast): void {
  // Rounded, so that angles and hues divide the full circle evenly: at a power of 0.25 it is 18,
  // where 17.5 would leave a narrow last gap.
  const ring = Math.round(70 * power);
  times(ring, index =>
    sparks.spawn({
      x,
      y,
      ...along((index / ring) * 2 * Math.PI + upFrom(0, 0.08), upFrom(420, 180) * power * scale),
      size: upFrom(16, 10) * scale,
      color: hslToRgb((index / ring) * 360, 1, 0.6),
      gravity: -120 * scale,
      friction: 0.955,
      decay: 0.011,
    }),
  );
  times(24 * power, () =>
    sparks.spawn({
      x,
      y,
      ...along(anyAngle(), upFrom(150, 300) * power * scale),
      size: upFrom(10, 10) * scale,
      color: [1, 1, 1],
      gravity: -60 * scale,
      friction: 0.94,
      decay: 0.016,
    }),
  );
}

/** With this speed a spark of the heart's outline comes to rest 400 from the middle. */
const heartSpeed = 2000;

function heart({ sparks, x, y, scale, power }: Blast): void {
  // The speed is in proportion to the point of the heart, so with the same friction for all the
  // shape stays a heart while it grows.
  const towards = (t: number, speed: number) => {
    const [across, up] = heartPoint(t);
    return { vx: across * speed, vy: up * speed };
  };
  const outline = Math.round(120 * power);
  times(outline, index =>
    sparks.spawn({
      x,
      y,
      ...towards((index / outline) * 2 * Math.PI, heartSpeed * scale * upFrom(0.96, 0.08)),
      size: upFrom(18, 10) * scale,
      color: Math.random() < 0.18 ? [1, 0.9, 0.95] : [1, upFrom(0.25, 0.2), upFrom(0.5, 0.15)],
      gravity: -40 * scale,
      friction: 0.92,
      decay: 0.0075,
    }),
  );
  times(Math.round(50 * power), () =>
    sparks.spawn({
      x,
      y,
      ...towards(anyAngle(), heartSpeed * scale * upFrom(0.3, 0.3)),
      size: upFrom(26, 20) * scale,
      color: [1, 0.45, 0.7],
      gravity: -30 * scale,
      friction: 0.92,
      decay: 0.012,
      grow: -6,
    }),
  );
}

/** Small bursts along the outline of a heart. */
export function heartCrackle({ sparks, x, y, scale }: Blast): void {
  times(12, () => {
    const [across, up] = heartPoint(anyAngle());
    const reach = (heartSpeed / 4.8) * scale;
    times(7, () =>
      sparks.spawn({
        x: x + across * reach,
        y: y + up * reach,
        ...along(anyAngle(), upFrom(120, 140) * scale),
        size: upFrom(7, 7) * scale,
        color: [1, 0.95, 0.85],
        gravity: -60 * scale,
        friction: 0.93,
        decay: 0.045,
      }),
    );
  });
}

/**
 * The power is not used: it is 60 sparks at any strength. They have no speed and glow where they
 * appear.
 */
function galaxy({ sparks, x, y, scale }: Blast): void {
  times(14, () =>
    sparks.spawn({
      x: x + spread(30) * scale,
      y: y + spread(30) * scale,
      size: upFrom(60, 60) * scale,
      color: [0.55, 0.45, 1],
      decay: 0.01,
      grow: 30 * scale,
    }),
  );
  times(46, () => {
    const { vx: dx, vy: dy } = along(anyAngle(), upFrom(120, 380) * scale);
    sparks.spawn({
      x: x + dx,
      y: y + dy,
      size: upFrom(5, 8) * scale,
      color: [1, 1, 1],
      decay: upFrom(0.008, 0.01),
    });
  });
}

export const galaxyArmsSeconds = 0.8;

/** What the two arms of a spiral gain between two moments after the burst, told in seconds. Slow frames leave no gaps. */
export function galaxyArms({ sparks, x, y, scale, power }: Blast, from: number, to: number): void {
  // At least one for each arm, however short the time; 0.05 seconds at power 1 give 0.05 * 260 =
  // 13.
  const count = Math.max(1, Math.round((to - from) * 260 * power));
  for (const arm of [0, 1])
    times(count, () => {
      // How far along the arm, from about 0 near the middle to 1 at the rim; the spread can take
      // it slightly below 0.
      const place = Math.min(1, upFrom(from, to - from) / galaxyArmsSeconds + spread(0.03));
      // The second arm starts half a turn further on, and both wind 1.6 turns.
      const angle = arm * Math.PI + place * 3.2 * Math.PI + spread(0.25);
      const radius = (30 + 340 * place) * scale;
      const [across, up] = [Math.cos(angle), Math.sin(angle)];
      // It moves at 150 along the circle and at 40 outwards. The 360 added to the hue keeps it
      // from going negative when the place is below 0.
      sparks.spawn({
        x: x + across * radius,
        y: y + up * radius,
        vx: (-up * 150 + across * 40) * scale,
        vy: (across * 150 + up * 40) * scale,
        size: upFrom(12, 12) * scale,
        color: hslToRgb((300 * place + 170 * arm + 360) % 360, 1, 0.62),
        friction: 0.975,
        decay: 0.0065,
      });
    });
}

/** What flies off at once. */
export const burstSparks: Record<FireworksStyle, (blast: Blast) => void> = { classic, heart, galaxy, rider };

import type { Particle } from '../particle';
import type { LikeFountainThemeId } from '../themes';
import { alphaEnvelope, easeInOutQuad as inOut, keyframes as kf, easeOutCubic as out } from './keyframes';

/**
 * The way of a heart in each design. `t` is how much of its life is over, from 0 to 1, `age` its seconds. The place is
 * told from the start point, upwards below 0.
 */
type Motion = (particle: Particle, t: number, age: number) => void;

const { PI, abs, cos, max, min, sign, sin } = Math;
const turn = 2 * PI;

function classic(p: Particle, t: number): void {
  const sway = sin(p.phase + 2.4 * PI * t);
  p.x = p.drift * kf(t, [0, 0, 0.18, 0, 1, 1], inOut) + sway * p.size * 0.3 * t;
  p.y = -p.rise * kf(t, [0, 0, 0.14, 0.12, 1, 1], out);
  p.sx = p.sy = kf(t, [0, 0.5, 0.09, 1.14, 0.2, 1, 1, 0.84], out);
  p.rot = 0.16 * t * sway;
  p.alpha = alphaEnvelope(t, 0.07, 0.72);
}

/** A petal swings from side to side and turns about itself. */
function sakura(p: Particle, t: number): void {
  const { seed, phase } = p;
  const swing = p.size * (0.5 + 0.6 * seed) * sin(phase + turn * (1.3 + 0.9 * seed) * t);
  p.x = p.drift * inOut(t) + swing;
  p.y = -p.rise * kf(t, [0, 0, 0.25, 0.3, 0.5, 0.62, 0.75, 0.85, 1, 1], inOut);
  // Each petal comes to rest at an angle of its own.
  p.rot =
    kf(t, [0, 0.6, 0.25, -0.5, 0.5, 0.45, 0.75, -0.4, 1, 0], inOut) +
    3 * (seed - 0.5) * kf(t, [0.75, 0, 1, 1], inOut);
  p.sx = p.kind === 'avatar' ? 1 : 0.7 + 0.3 * cos(phase + turn * (1.2 + 1.4 * seed) * t);
  p.sy = 1;
  p.alpha = alphaEnvelope(t, 0.1, 0.62);
}

/** Lights up, waits a moment and shoots off. */
function neon(p: Particle, t: number, age: number): void {
  p.x = p.drift * kf(t, [0, 0, 0.15, 0, 0.5, 0.5, 1, 1], inOut);
  p.y = -p.rise * kf(t, [0, 0, 0.08, 0.05, 0.15, 0.1, 1, 1], out);
  p.sx = p.sy = kf(t, [0, 0.4, 0.08, 1.25, 0.16, 1, 0.5, 1.05, 1, 0.86], out);
  p.rot = 0;
  p.alpha = kf(t, [0, 0, 0.08, 1, 0.2, 1, 1, 0]) * (0.84 + 0.16 * sin(5.2 * age + p.phase));
}

function gold(p: Particle, t: number): void {
  const { phase } = p;
  p.x = p.drift * kf(t, [0, 0, 0.1, 0, 0.4, 0.4, 0.7, 0.75, 1, 1], out);
  p.y = -p.rise * kf(t, [0, 0, 0.1, 0.06, 0.4, 0.4, 0.7, 0.75, 1, 1], out);
  p.rot = kf(t, [0, -0.14, 0.1, 0.07, 0.4, -0.1, 0.7, 0.14, 1, 0], inOut) + 0.05 * sin(7 * t + phase);
  p.sx = p.sy = kf(t, [0, 0.6, 0.1, 1.08, 0.22, 1, 1, 0.9], out);
  p.alpha = (t < 0.1 ? t / 0.1 : 1 - ((t - 0.1) / 0.9) ** 2) * (0.9 + 0.1 * sin(9 * t + phase));
}

/** The bubble wobbles, and swells before it bursts. */
function bubble(p: Particle, t: number): void {
  const { phase } = p;
  p.x =
    p.drift * kf(t, [0, 0, 0.1, 0, 0.6, 0.7, 0.92, 1], out) +
    sin(7.4 * t + phase) * p.size * 0.35 * (1 - 0.4 * t);
  p.y = -p.rise * kf(t, [0, 0, 0.1, 0.08, 0.6, 0.7, 0.92, 1], out);
  const scale = kf(t, [0, 0.2, 0.1, 0.92, 0.6, 1.05, 0.92, 1.25, 1, 1.9], out);
  const wobble = t < 0.9 ? 0.05 * sin(11 * t + phase) : 0;
  p.sx = scale * (1 + wobble);
  p.sy = scale * (1 - wobble);
  p.rot = 0;
  p.alpha = kf(t, [0, 0, 0.1, 1, 0.6, 1, 0.92, 0.9, 1, 0]);
}

const spinOf = ({ seed }: Particle): -1 | 1 => (seed < 0.5 ? -1 : 1);

/** A heart may stand on its head; a face only sways. */
const turned = ({ kind }: Particle, angle: number): number => (kind === 'avatar' ? 0.3 * sin(angle) : angle);

function galaxy(p: Particle, t: number, age: number): void {
  const { seed, phase } = p;
  p.x = p.drift * t + sin(2.8 * PI * t + phase) * p.size * (0.2 + 0.45 * seed);
  p.y = -p.rise * out(min(1, 1.05 * t)) * 0.96;
  p.rot = turned(p, turn * spinOf(p) * (0.6 + 0.7 * seed) * t);
  p.sx = p.sy = kf(t, [0, 0.6, 0.1, 1.05, 0.25, 1, 1, 0.9], out);
  p.alpha = alphaEnvelope(t, 0.1, 0.85) * (0.82 + 0.18 * sin(age * (4 + 4 * seed) + phase));
}

/** A ghost winds its way up in ever smaller turns, and leans into them. */
function ghost(p: Particle, t: number): void {
  const { phase } = p;
  const width = p.size * (0.4 + 0.5 * p.seed) * (phase > PI ? 1 : -1);
  const across = (at: number) =>
    width * kf(at, [0, 0, 0.1, 1, 0.25, -1, 0.45, 0.85, 0.65, -0.85, 0.85, 0.55, 1, 0], inOut) +
    p.drift * kf(at, [0.85, 0, 1, 1], inOut);
  p.x = across(t);
  p.y = -p.rise * kf(t, [0, 0, 0.1, 0.12, 0.25, 0.3, 0.45, 0.55, 0.65, 0.78, 0.85, 0.93, 1, 1], inOut);
  p.rot = min(0.3, max(-0.3, 0.02 * (p.x - across(max(0, t - 0.01)))));
  const breath = p.kind === 'avatar' ? 1 : 1 + 0.05 * sin(phase + 8 * t);
  p.sx = breath;
  p.sy = 1 / breath;
  p.alpha =
    kf(t, [0, 0, 0.1, 0.45, 0.25, 0.85, 0.45, 0.95, 0.65, 0.85, 0.85, 0.5, 1, 0]) *
    (0.86 + 0.14 * sin(phase + 13 * t));
}

function plasma(p: Particle, t: number): void {
  const { seed } = p;
  p.x = p.drift * inOut(t);
  p.y = -p.rise * out(t);
  p.rot = turned(p, turn * spinOf(p) * (0.8 + 0.45 * seed) * t);
  p.sx = p.sy = kf(t, [0, 0.5, 0.1, 1, 1, 0.92], out) * (1 + 0.06 * sin(6 * PI * t + 6 * seed));
  p.alpha = alphaEnvelope(t, 0.1, 0.85);
}

/** The paper turns over on its way. */
function origami(p: Particle, t: number): void {
  p.x = p.drift * kf(t, [0, 0, 0.5, 0.5, 1, 1], inOut);
  p.y = -p.rise * kf(t, [0, 0, 0.5, 0.52, 1, 1], inOut);
  const side = cos(turn * spinOf(p) * t);
  p.sx = p.kind === 'avatar' ? 1 : sign(side) * max(0.04, abs(side) ** 0.55);
  p.sy = 1;
  p.rot = (p.phase > PI ? 0.25 : -0.25) * sin(PI * t);
  p.alpha = alphaEnvelope(t, 0.1, 0.88);
}

/** Moves in fourteen jerks, as on an old console. */
function pixel(p: Particle, t: number): void {
  const { seed } = p;
  const stepped = Math.floor(14 * t) / 14;
  const swing = p.kind === 'avatar' ? 0 : p.size * (0.22 + 0.2 * seed);
  p.x = p.drift * stepped + swing * sin(turn * (stepped * (2 + 2 * seed) + p.phase));
  p.y = -p.rise * stepped;
  p.sx = p.sy = 1;
  p.rot = 0;
  const fading = 11 / 14;
  p.alpha = stepped === 0 ? 0 : stepped < fading ? 1 : max(0, 1 - (stepped - fading) / (2 / 14));
}

export const motions: Record<LikeFountainThemeId, Motion> = {
  classic,
  sakura,
  neon,
  gold,
  bubble,
  galaxy,
  ghost,
  plasma,
  origami,
  pixel,
};

/*
 * Keeps a short list of glowing bits and puffs that the engine adds, moves and draws once for each
 * frame. Each bit carries its own birth and lifetime, and its kind decides how it is coloured,
 * grows and falls. Moving also drops the expired ones, so the list empties by itself only as long
 * as move is called.
 */
import { coinGlowDot } from '@/overlay/physics';
import type { SpriteCache } from '@/overlay/reactions';

export type TrailKind = 'ember' | 'spark' | 'smoke';

/**
 * Speeds are in pixels per second, born and life in milliseconds. The size is the side at birth,
 * before any growth.
 */
interface Bit {
  kind: TrailKind;
  x: number;
  y: number;
  vx: number;
  vy: number;
  born: number;
  life: number;
  size: number;
}

/**
 * When the list is full, new bits are dropped and the old ones live out their time.
 */
const mostBits = 180;
/** A bit moves on by so much in each frame, however long that took. */
const frameSeconds = 1 / 60;
const dotPixels = 32;

interface Look {
  colors: readonly [string, string];
  /** By how much of its size it grows over its life. */
  grow: number;
  /** What its way down gains in each frame. */
  fall: number;
  opacity: number;
}

/**
 * A negative fall makes smoke rise faster and faster: -0.5 in each frame adds up to 30 pixels per
 * second upward after 60 frames.
 */
const kinds: Readonly<Record<TrailKind, Look>> = {
  ember: { colors: ['#ffd27a', '#ff4a12'], grow: -0.6, fall: 1, opacity: 0.9 },
  spark: { colors: ['#f0abfc', '#22d3ee'], grow: -0.6, fall: 1, opacity: 0.9 },
  smoke: { colors: ['#d6d0c8', '#6b6560'], grow: 1.8, fall: -0.5, opacity: 0.45 },
};

/** Embers and sparks behind fast balls, and the smoke of the barrel. */
export class Trails {
  private bits: Bit[] = [];

  get isEmpty(): boolean {
    return this.bits.length === 0;
  }

  add(kind: TrailKind, place: Pick<Bit, 'x' | 'y' | 'vx' | 'vy'>, now: number, unit: number): void {
    if (this.bits.length >= mostBits) return;
    const isSmoke = kind === 'smoke';
    const life = isSmoke ? 700 : 380 + Math.random() * 200;
    const size = unit * (isSmoke ? 14 : 5 + Math.random() * 3);
    this.bits.push({ ...place, kind, born: now, life, size });
  }

  /** One frame on. */
  move(now: number): void {
    this.bits = this.bits.filter(({ born, life }) => now - born < life);
    for (const bit of this.bits) {
      bit.x += bit.vx * frameSeconds;
      bit.y += bit.vy * frameSeconds;
      bit.vy += kinds[bit.kind].fall;
    }
  }

  clear(): void {
    this.bits = [];
  }

  draw(context: CanvasRenderingContext2D, now: number, sprites: SpriteCache): void {
    if (this.isEmpty) return;
    context.save();
    for (const { kind, x, y, born, life, size } of this.bits) {
      const { colors, grow, opacity } = kinds[kind];
      // One dot per kind is cached and stretched to the size of each bit, so random sizes need no
      // sprites of their own.
      const dot = sprites.get(kind, () => {
        const canvas = coinGlowDot(...colors, dotPixels);
        return canvas && { canvas, size: dotPixels };
      });
      if (!dot) continue;
      const progress = Math.min(1, (now - born) / life);
      // At the end of its life smoke is 2.8 times its first size, and an ember 0.4 times. The
      // floor of 0.2 keeps the side positive for a stronger shrink.
      const side = size * Math.max(0.2, 1 + grow * progress);
      // Overlapping embers and sparks add up to brighter light, while smoke covers what is under
      // it.
      context.globalCompositeOperation = kind === 'smoke' ? 'source-over' : 'lighter';
      context.globalAlpha = opacity * (1 - progress);
      context.drawImage(dot.canvas, x - side / 2, y - side / 2, side, side);
    }
    context.restore();
  }
}

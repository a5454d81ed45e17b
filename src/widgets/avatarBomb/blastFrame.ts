/*
 * Draws one still of an explosion, which the engine caches and plays in order. Everything follows
 * from the frame number and the look, without chance, so a frame comes out the same whenever it is
 * made. Smoke lies at the bottom, then the fireball, the ring and the sparks.
 */
import { radialGradient } from '@/overlay/physics/coin/radial';
import { makeSprite, rgbaOf, type Sprite } from '@/overlay/reactions';
import type { BombLook } from './themes';

export const blastFrames = 14;
/** How wide an explosion is drawn. */
export const blastSize = 160;
/** Smoke rises beyond it: its picture is wider, or it would end in straight lines. */
const smokeSize = 1.32 * blastSize;
const { cos, min, PI, sin } = Math;

/** One picture of an explosion, of `blastFrames`. */
export function blastFrame(
  { id, blast: [core, middle, smoke], bits }: BombLook,
  frame: number,
): Sprite | null {
  const r = blastSize / 2;
  // Runs from 0 at the first frame to 1 at frame 13, where everything has faded out.
  const age = frame / (blastFrames - 1);
  const left = 1 - age;
  // Fast at first, then slowing: halfway in time, 0.875 of the way is done.
  const spread = 1 - left ** 3;
  // Smoke ends at most 56 + 32 + 16 = 104 from the centre, just inside half of 211.2.
  const side = id === 'bomb' ? smokeSize : blastSize;
  return makeSprite(side, side, 1, context => {
    context.translate(side / 2, side / 2);
    if (id === 'bomb') {
      for (let puff = 0; puff < 8; puff++) {
        const angle = (2 * PI * puff) / 8 + 0.4;
        const distance = r * (0.25 + 0.45 * spread);
        const place = { x: distance * cos(angle), y: distance * sin(angle) - 0.2 * r * age };
        const size = r * (0.18 + 0.22 * age);
        context.fillStyle = radialGradient(context, { ...place, r: 0 }, { ...place, r: size }, [
          [0, rgbaOf(smoke, 0.55 * left * min(1, 4 * age))],
          [1, rgbaOf(smoke, 0)],
        ]);
        context.fillRect(place.x - size, place.y - size, 2 * size, 2 * size);
      }
    }
    context.fillStyle = radialGradient(context, { r: 0 }, { r: r * (0.2 + 0.62 * spread) }, [
      [0, rgbaOf(core, left ** 1.3)],
      [0.45, rgbaOf(middle, 0.85 * left ** 1.5)],
      [1, rgbaOf(middle, 0)],
    ]);
    context.fillRect(-r, -r, blastSize, blastSize);

    context.strokeStyle = rgbaOf(core, 0.8 * left);
    context.lineWidth = 4.8 * left + 0.5;
    context.beginPath();
    context.arc(0, 0, r * (0.3 + 0.66 * spread), 0, 2 * PI);
    context.stroke();

    context.globalAlpha = left;
    const bit = 4 * (1 - 0.6 * age);
    for (let spark = 0; spark < 16; spark++) {
      // The remainders scatter the sparks unevenly but alike in every frame, so each flies along
      // one line; random numbers would make them jump.
      const angle = (2 * PI * spark) / 16 + 0.05 * ((37 * spark) % 10);
      const distance = r * (0.15 + 0.8 * spread * (0.7 + ((13 * spark) % 7) / 20));
      context.fillStyle = bits[spark % bits.length]!;
      context.fillRect(distance * cos(angle) - bit / 2, distance * sin(angle) - bit / 2, bit, bit);
    }
  });
}

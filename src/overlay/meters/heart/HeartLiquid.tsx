/*
 * Draws the liquid as two waves that drift against each other, in a group shifted to the level,
 * with bubbles rising below the surface. Level and slosh both set a transform, so each has a group
 * of its own; on one element the slosh would override the level while it plays.
 */
import { useRef } from 'react';
import { Bubbles } from '../liquid/Bubbles';
import { Wave } from '../liquid/Wave';
import { usePulsePop } from '../usePulsePop';
import { wavePath } from '../wavePath';
import { liquidBottom, liquidHeight } from './heartShape';

const reach = { from: -300, to: 600, surface: 0, floor: 400 };
/**
 * The drift of 300 holds three of these waves and four of the front ones (4 × 75), so both loop
 * without a jump.
 */
const backWave = wavePath({ ...reach, length: 100, height: 7 });
const frontWave = wavePath({ ...reach, length: 75, height: 6, surface: 4 });

const slosh = [1, 2.4, 0.6, 1].map(height => ({ transform: `scaleY(${height})` }));

const bubbles = [112, 131, 150, 169, 188].map((x, i) => ({ x, r: [2, 3, 4, 2, 3][i]! }));

interface HeartLiquidProps {
  /** 0 to 100. */
  pct: number;
  back: string;
  front: string;
  /** It sloshes with each new one. */
  pulse: number;
}

export function HeartLiquid({ pct, back, front, pulse }: HeartLiquidProps) {
  const waves = useRef<SVGGElement>(null);
  usePulsePop(waves, pulse, slosh, 1100, 'ease-in-out');
  // At 50 percent the height is 74 and the group moves down to 232 - 74 = 158. Just above 6
  // percent it is about 9, where the bubbles' rise is held at 10.
  const height = (liquidHeight * pct) / 100;
  // When full, both waves slow to 9 seconds and the bubbles go.
  const full = pct >= 100;
  return (
    <>
      <g className="hm-level" style={{ transform: `translateY(${liquidBottom - height}px)` }}>
        <g ref={waves}>
          <Wave d={backWave} fill={back} way={300} seconds={full ? 9 : 5.2} reverse />
          <Wave d={frontWave} fill={front} way={300} seconds={full ? 9 : 3.4} />
        </g>
      </g>
      {pct > 6 && !full && (
        <Bubbles
          places={bubbles}
          y={liquidBottom}
          rise={Math.max(10, height - 8)}
          seconds={3.1}
          apart={0.62}
        />
      )}
    </>
  );
}

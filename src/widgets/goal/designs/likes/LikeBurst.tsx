import type { GainPulse } from '@/overlay/meters/gainPulse';
import { BurstRing } from '../kit/BurstRing';
import { FloatingGain } from '../kit/FloatingGain';
import type { GoalDesignProps } from '../kit/goalDesignProps';
import { likePalette } from './likePalette';

interface LikeBurstProps extends Pick<GoalDesignProps, 'format'> {
  pulse: GainPulse;
  cx: number;
  cy: number;
  radius: number;
  /** Where the number of likes floats. */
  textY: number;
}

/** A ring bursts and tells how many likes have come. */
export const LikeBurst = ({ pulse: { n, gain }, format, cx, cy, radius, textY }: LikeBurstProps) => (
  <>
    <BurstRing pulse={n} cx={cx} cy={cy} r={radius} color={likePalette.pink} />
    <FloatingGain pulse={n} x={cx} y={textY}>
      {`+${format(gain)}`}
    </FloatingGain>
  </>
);

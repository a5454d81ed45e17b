import { BurstRing } from '../kit/BurstRing';
import { FloatingGain } from '../kit/FloatingGain';
import { superfanPalette } from './superfanPalette';

interface FanPulseProps {
  /** The count of pulses. */
  pulse: number;
  cx: number;
  cy: number;
  r: number;
  /** Where the text floats. */
  textY: number;
}

/** Every new super fan is one more, however many come at once. */
export const FanPulse = ({ pulse, cx, cy, r, textY }: FanPulseProps) => (
  <>
    <BurstRing pulse={pulse} cx={cx} cy={cy} r={r} color={superfanPalette.gold} />
    <FloatingGain pulse={pulse} x={cx} y={textY} color={superfanPalette.gold}>
      +1
    </FloatingGain>
  </>
);

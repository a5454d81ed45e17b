import type { LapState } from '@/core/model/goals/meters';
import { formatNumber } from '@/core/model/text/numbers';
import { MeterCount } from '@/overlay/meters/drawing/MeterCount';
import { MeterText } from '@/overlay/meters/drawing/MeterText';

interface BalloonNumberProps {
  lap: LapState;
  /** Where its middle is; it goes there as the balloon grows. */
  y: number;
  size: number;
  /** How far below stands what the balloon holds. */
  below: number;
  room: number;
}

export const BalloonNumber = ({ lap, y, size, below, room }: BalloonNumberProps) => (
  <g className="mt-move" style={{ transform: `translateY(${y}px)` }}>
    <MeterCount className="mt-luckiest" x={80} y={4} size={size} room={room} value={lap.into} />
    <MeterText className="mt-number" x={80} y={below} size={9} room={room}>
      {`/ ${formatNumber(lap.size)}`}
    </MeterText>
  </g>
);

import { catalogFontStack } from '@/overlay/art';
import type { GainPulse } from '@/overlay/meters/gainPulse';
import { DesignNumber } from '../kit/DesignText';
import type { GoalDesignProps } from '../kit/goalDesignProps';
import { likePalette } from './likePalette';
import './likes.css';

interface LikeBurstProps extends Pick<GoalDesignProps, 'format'> {
  pulse: GainPulse;
  cx: number;
  cy: number;
  radius: number;
  /** Where the number of likes floats. */
  textY: number;
}

/** A ring bursts and tells how many likes have come, anew with each pulse. */
export function LikeBurst({ pulse, format, cx, cy, radius, textY }: LikeBurstProps) {
  if (pulse.n === 0) return null;
  return (
    <g key={pulse.n}>
      <g transform={`translate(${cx} ${cy})`}>
        <circle className="gd-like-ring" r={radius} fill="none" stroke={likePalette.pink} strokeWidth={2} />
      </g>
      {pulse.gain > 0 && (
        <DesignNumber
          className="gd-like-gain"
          x={cx}
          y={textY}
          size={12}
          align="middle"
          style={{ fontFamily: catalogFontStack('russo') }}
        >
          +{format(pulse.gain)}
        </DesignNumber>
      )}
    </g>
  );
}

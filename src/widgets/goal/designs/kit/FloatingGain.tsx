import { DesignNumber } from './DesignText';

interface FloatingGainProps {
  /** The count of pulses: a new one starts the text anew, and 0 is none. */
  pulse: number;
  x: number;
  y: number;
  color?: string;
  children: string;
}

/** What has come floats up. */
export const FloatingGain = ({ pulse, x, y, color = '#fff', children }: FloatingGainProps) =>
  pulse > 0 && (
    <DesignNumber key={pulse} className="gd-gain" x={x} y={y} size={12} align="middle" fill={color}>
      {children}
    </DesignNumber>
  );

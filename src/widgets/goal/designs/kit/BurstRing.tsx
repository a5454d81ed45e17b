interface BurstRingProps {
  /** The count of pulses: a new one starts the ring anew, and 0 is none. */
  pulse: number;
  cx: number;
  cy: number;
  r: number;
  color: string;
  width?: number;
}

/** A ring that bursts at every gain. */
export const BurstRing = ({ pulse, cx, cy, r, color, width = 2 }: BurstRingProps) =>
  pulse > 0 && (
    <g key={pulse} transform={`translate(${cx} ${cy})`}>
      <circle className="gd-burst" r={r} fill="none" stroke={color} strokeWidth={width} />
    </g>
  );

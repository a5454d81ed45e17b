import { glassOf, type VesselPartProps } from './vesselShape';

/** Glass with a breath of the accent in it, behind what the vessel holds. */
export function GlassBody({ d, color, id }: VesselPartProps & { d: string }) {
  return (
    <>
      <path d={d} fill="#0c0a14" fillOpacity={0.28} />
      <path d={d} fill={color} fillOpacity={0.1} />
      <path d={d} fill={glassOf(id)} />
    </>
  );
}

interface GlassEdgeProps {
  d: string;
  /** Where light runs along the glass. */
  shine: string;
}

/** The edge of the glass and the light on it, over what the vessel holds. */
export function GlassEdge({ d, shine }: GlassEdgeProps) {
  return (
    <g fill="none" stroke="#fff" strokeLinecap="round" strokeLinejoin="round">
      <path d={d} strokeOpacity={0.6} strokeWidth={4} />
      <path d={shine} strokeOpacity={0.5} strokeWidth={6} />
    </g>
  );
}

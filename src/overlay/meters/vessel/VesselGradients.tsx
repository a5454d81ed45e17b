/*
 * Defines the gradients that `glassOf` and `metalOf` point to, so both sides must be given the
 * same `id`. Glass shades from left to right, metal from top to bottom.
 */
import type { VesselPartProps } from './vesselShape';

/** What vessels are made of, for the drawing that they stand in. */
export function VesselGradients({ color, id }: VesselPartProps) {
  // Ids count for the whole page: two vessels with one prefix would both find the first one's
  // gradients.
  return (
    <>
      <linearGradient id={`${id}glass`}>
        <stop stopColor="#fff" stopOpacity={0.16} />
        <stop offset="40%" stopColor="#fff" stopOpacity={0.05} />
        <stop offset="100%" stopColor="#fff" stopOpacity={0.18} />
      </linearGradient>
      <linearGradient id={`${id}metal`} x2="0" y2="1">
        <stop stopColor="#fff" stopOpacity={0.55} />
        <stop offset="30%" stopColor={color} />
        <stop offset="100%" stopColor={color} stopOpacity={0.7} />
      </linearGradient>
    </>
  );
}

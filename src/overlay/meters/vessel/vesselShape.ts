import type { ComponentType } from 'react';

export interface VesselPartProps {
  /** The accent, as `#rrggbb`. */
  color: string;
  /** Where the gradients are: see `VesselGradients`. */
  id: string;
}

/** A see-through vessel in a picture of 200 by 240. */
export interface VesselShape {
  /** The outline of its inside, which whatever fills it is clipped to. */
  inside: string;
  /** Coins are packed in here, as far as the outline leaves room; it decides how many fit. */
  area: { left: number; right: number; top: number; bottom: number };
  /** Behind what fills it. */
  Back: ComponentType<VesselPartProps>;
  /** Over what fills it. */
  Front: ComponentType<VesselPartProps>;
}

export const glassOf = (id: string): string => `url(#${id}glass)`;
export const metalOf = (id: string): string => `url(#${id}metal)`;

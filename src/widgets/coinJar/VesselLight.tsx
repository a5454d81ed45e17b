import { memo } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { type VesselKind, vesselShapes } from '@/overlay/meters/vessel/vesselKinds';

interface VesselLightProps {
  vessel: VesselKind;
  color: string;
  /** 1 is the usual light; with 0 it is left to the stage to light the vessel. */
  strength: number;
}

/**
 * The light around the vessel. It is a drawing of its own that never changes: a filter over the vessel itself would be
 * worked out anew in every frame in which a coin falls.
 */
export const VesselLight = memo(function VesselLight({ vessel, color, strength }: VesselLightProps) {
  const id = useDrawingId('cj');
  const { inside, Back, Front } = vesselShapes[vessel];
  const isOwn = strength > 0;
  return (
    <svg className="cj-light" viewBox="0 0 200 240" data-glow-part="art" aria-hidden="true">
      <filter id={id} x="-50%" y="-50%" width="200%" height="200%">
        <feGaussianBlur in="SourceAlpha" stdDeviation={isOwn ? 3 + 7 * strength : 0.5} result="light" />
        <feFlood floodColor={color} />
        <feComposite operator="in" in2="light" />
      </filter>
      <g filter={`url(#${id})`} opacity={isOwn ? Math.min(1, 0.4 + 0.6 * strength) : 1}>
        <Back color={color} id={id} />
        {/* Glass throws hardly any light, and its inside must stay clear. */}
        <path d={inside} fill="none" stroke="#000" strokeWidth={isOwn ? 14 : 4} />
        <Front color={color} id={id} />
      </g>
    </svg>
  );
});

import { vesselShapes } from '@/overlay/meters/vessel/vesselKinds';
import type { VesselShape } from '@/overlay/meters/vessel/vesselShape';
import { battery } from './battery';
import { bottle } from './bottle';
import { plumpHeart } from './plumpHeart';

const vesselDesigns = ['heart', 'bottle', 'jar', 'battery'] as const;

/** The designs that are a ring or a vessel. */
export const shapeDesigns = ['ring', ...vesselDesigns] as const;

const shapes: Record<string, VesselShape | undefined> = {
  heart: vesselShapes.heart,
  jar: vesselShapes.jar,
  bottle,
  battery,
};

/** How a shape is drawn that fills with a liquid. */
export const shapeRecord = (kind: string): VesselShape => shapes[kind] ?? plumpHeart;

/** Whether a goal of this design stands upright, as a figure. */
export const isShapeDesign = (design: unknown): boolean =>
  design === 'heartme' || shapeDesigns.some(shape => shape === design);

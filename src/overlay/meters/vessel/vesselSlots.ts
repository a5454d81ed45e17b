/*
 * Finds a kind's slots by testing packed places against its outline, and keeps them by kind.
 */
import { type Point, slotsInside } from './packing';
import { type VesselKind, vesselShapes } from './vesselKinds';

const known = new Map<VesselKind, readonly Point[]>();

/** Where coins lie in a vessel, worked out once for the page. */
export function vesselSlots(kind: VesselKind): readonly Point[] {
  const slots = known.get(kind) ?? packed(kind);
  known.set(kind, slots);
  return slots;
}

function packed(kind: VesselKind): Point[] {
  // Nothing is drawn on this canvas. It only answers whether a point is inside the outline, in the
  // vessel's own units, so its size doesn't matter.
  const context = document.createElement('canvas').getContext('2d');
  if (!context) return [];
  const { area, inside } = vesselShapes[kind];
  const outline = new Path2D(inside);
  return slotsInside(area, (x, y) => context.isPointInPath(outline, x, y));
}

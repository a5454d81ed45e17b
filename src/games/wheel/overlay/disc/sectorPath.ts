/** A point on a circle around the middle; angles are in degrees, clockwise from the top. */
export function pointAt(angle: number, radius: number): [x: number, y: number] {
  const radians = (angle * Math.PI) / 180;
  return [radius * Math.sin(radians), -radius * Math.cos(radians)];
}

const written = (angle: number, radius: number): string =>
  pointAt(angle, radius)
    .map(length => length.toFixed(3))
    .join(' ');

/** A slice of a disc, or of a ring when there is an inner radius. */
export function sectorPath(start: number, size: number, inner: number, outer: number): string {
  const end = start + size;
  const wide = size > 180 ? 1 : 0;
  const edge = `M${written(start, outer)}A${outer} ${outer} 0 ${wide} 1 ${written(end, outer)}`;
  return inner > 0
    ? `${edge}L${written(end, inner)}A${inner} ${inner} 0 ${wide} 0 ${written(start, inner)}Z`
    : `${edge}L0 0Z`;
}

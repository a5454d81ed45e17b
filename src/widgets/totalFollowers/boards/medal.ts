/** The medal's outline, a star with many flat points, for `clip-path`. */
export const medalStarClip = `polygon(${Array.from({ length: 24 }, (_, corner) => {
  const angle = (corner / 24) * 2 * Math.PI;
  const r = corner % 2 ? 45 : 50;
  return `${(50 + r * Math.sin(angle)).toFixed(2)}% ${(50 - r * Math.cos(angle)).toFixed(2)}%`;
}).join(', ')})`;

/** Copies of the outline behind the medal's face, which make its edge. */
export const medalEdgeLayers = [1, 2, 3, 4, 5] as const;

/** A ring that begins at its top and runs clockwise. */
export const ringPath = (cx: number, cy: number, r: number): string =>
  `M${cx} ${cy - r}A${r} ${r} 0 0 1 ${cx} ${cy + r}A${r} ${r} 0 0 1 ${cx} ${cy - r}`;

/** Draws only this share of a line. With no length its round ends would still show. */
export const drawnTo = (fill: number) => ({
  pathLength: 1,
  strokeDasharray: `${fill} 1`,
  strokeOpacity: fill > 0 ? 1 : 0,
  strokeLinecap: 'round' as const,
  fill: 'none',
});

const x = (halfWidth: number, factor: number): number => Math.round(10 * (80 + halfWidth * factor)) / 10;

/**
 * A slice of a hot-air balloon's envelope between two of its meridians, each given by its place between the left edge
 * at -1 and the right one at 1.
 */
export const envelopePath = (from: number, to: number): string =>
  [
    'M80 6',
    `C${x(62, from)} 6 ${x(64, from)} 48 ${x(59, from)} 76`,
    `C${x(54, from)} 100 ${x(24, from)} 112 ${x(17, from)} 124`,
    `L${x(17, to)} 124`,
    `C${x(24, to)} 112 ${x(54, to)} 100 ${x(59, to)} 76`,
    `C${x(64, to)} 48 ${x(62, to)} 6 80 6Z`,
  ].join('');

export const likePalette = {
  red: '#ff1f4b',
  pink: '#ff5f8f',
  blush: '#ffa3c4',
  violet: '#7a2cff',
  gold: '#ffb03b',
  ink: '#16070e',
} as const;

/** The badge with the heart jumps at every burst of likes. */
export const heartPop = ['scale(1)', 'scale(1.45)', 'scale(0.9)', 'scale(1)'].map((transform, i) => ({
  transform,
  offset: [0, 0.3, 0.65, 1][i],
}));
export const heartPopMs = 650;

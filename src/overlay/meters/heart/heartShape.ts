/** The heart around its own middle, about 180 wide and 148 high. */
export const heartPath =
  'M0 74C-30 58 -90 24 -90 -26C-90 -55 -70 -74 -45 -74C-24 -74 -8 -63 0 -46C8 -63 24 -74 45 -74C70 -74 90 -55 90 -26C90 24 30 58 0 74Z';

/** Where it stands in the picture of 300 by 300, leaning to the side. */
export const heartPlace = 'translate(150 160) rotate(-12)';

/** Its edges in that picture. */
export const heartArea = { left: 55.3, right: 234, top: 77.2, bottom: 232.4 };

/** The liquid's surface in that picture when the heart is empty, and how far it rises. */
export const liquidBottom = 232;
export const liquidHeight = 148;

export type HeartMood = 'sleepy' | 'smile' | 'grin' | 'joy' | 'star';

export const faceInk = '#17121c';

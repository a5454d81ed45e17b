/**
 * Loads a cannon at the upper limits of cannonSettings with gifts.
 */
export default {
  name: 'Gift cannon with 150 balls in a rain of gifts',
  widgets: [{ kind: 'giftCannon', settings: { maxBalls: 150, comboBalls: 30 } }],
  crowd: { gift: 20 },
  aim: 0.5,
};

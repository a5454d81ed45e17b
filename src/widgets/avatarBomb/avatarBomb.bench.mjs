/**
 * Loads the widget with gifts at its highest bomb limit.
 */
export default {
  name: 'Avatar bombs in a rain of gifts',
  widgets: [{ kind: 'avatarBomb', settings: { maxBombs: 100 } }],
  crowd: { gift: 20 },
};

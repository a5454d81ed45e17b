export default {
  name: 'Fireworks, as many as may fly at once, in a rain of gifts',
  widgets: [{ kind: 'fireworks', settings: { minCoins: 1, maxAtOnce: 5, enableSound: false } }],
  crowd: { gift: 20 },
};

/** Short ones: the first gift's must be over when the page is to be at rest. */
const settings = { minCoins: 1, maxAtOnce: 5, displayDuration: 1, rocketSpeed: 1, enableSound: false };

export default {
  name: 'Fireworks, as many as may fly at once, in a rain of gifts',
  widgets: [{ kind: 'fireworks', settings }],
  crowd: { gift: 20 },
  aim: 0.5,
};

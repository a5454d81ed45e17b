/**
 * Describes a load test: twenty challenges in one bar widget, with gifts coming in. `prepare`
 * stores them through the config API before the run. Each item is put together from the plain
 * fields, the special ones and its own id, target and mechanic.
 */
const plain = { name: '', gift: '', giftId: 0, image: '', countBy: 'quantity', enabled: true, inBar: true };
const special = {
  mystery: false,
  revealAt: 50,
  timeLimit: 30,
  rival: 'Rose',
  rivalGiftId: 0,
  rivalImage: '',
};
/**
 * Dealt out in turn by index, so twenty items hold five of each; their targets run from 40 to 363.
 */
const mechanics = ['count', 'race', 'ladder', 'tug'];

/** With small targets, so that there is always one to be celebrated. */
const items = Array.from({ length: 20 }, (_, index) => ({
  ...{ ...plain, ...special, id: `c${index}`, target: 40 + 17 * index, onReached: 'reset' },
  ...{ mechanic: mechanics[index % 4], stages: ['', '', ''] },
}));

const rect = { x: 0, y: 10, w: 100, h: 25 };

export default {
  name: 'Twenty gift challenges at once',
  widgets: [
    {
      kind: 'giftCounter',
      settings: { mode: 'bar', tile: 'ring', theme: 'galaxy' },
      rect: { portrait: rect, landscape: rect },
    },
  ],
  crowd: { gift: 20 },
  aim: 0.5,
  prepare: ({ ask }) => ask('PUT', '/api/config/giftChallenges', { resetOnNewStream: true, items }),
};

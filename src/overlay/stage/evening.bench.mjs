/** What a usual stream shows at once, on a usual evening. */
const widgets = [
  ...['alerts', { kind: 'goal', settings: { metric: 'likes', target: 5000 } }],
  ...['gifters', 'chat', 'timer', 'likeFountain'],
];

export default {
  name: 'Overlay of a usual evening',
  widgets,
  crowd: { like: 100, gift: 5, chat: 10 },
  aim: 0.4,
};

/**
 * Loads the widget with sixty coins, the most a round holds.
 */
export default {
  name: 'Loot drop of sixty coins',
  widgets: [{ kind: 'lootDrop', settings: { coinCount: 60, duration: 300 } }],
  crowd: { gift: 5, chat: 20 },
  prepare: ({ ask }) => ask('POST', '/api/games/lootDrop/start', { coins: 60 }),
};

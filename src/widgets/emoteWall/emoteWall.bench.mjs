/**
 * Load scenario for one emote wall, with `maxOnScreen` at 200, the most its settings allow.
 */
export default {
  name: 'Emote wall in a busy chat',
  widgets: [{ kind: 'emoteWall', settings: { maxOnScreen: 200 } }],
  crowd: { gift: 5, chat: 20 },
  aim: 0.5,
};

/**
 * Puts load on one neon chat with twelve lines, the most it takes.
 */
export default {
  name: 'Chat of a hundred lines a second, with as many viewers',
  widgets: [{ kind: 'chat', settings: { design: 'neon', lines: 12 } }],
  crowd: { like: 400, gift: 5, chat: 100 },
};

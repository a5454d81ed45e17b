/*
 * Checks what `cutRecord` leaves of the games for an overlay that shows a quiz and no poll.
 */
import { expect, test } from 'vitest';
import { cutRecord } from './overlayPart';

test('overlays never get the questions that are open in the editor', () => {
  const part = { stats: new Set<string>(), kinds: new Set(['quiz']), games: true, engagers: false };
  const quiz = { round: 2, editing: { id: 'mine', questions: [{ text: '?', answers: ['!'] }] } };
  const games = { play: { quiz, poll: { id: 1 } }, stats: {} };
  // `toMatchObject` lets extra fields pass, so the missing poll needs its own check.
  expect(cutRecord('games', games, part)).toMatchObject({ play: { quiz: { round: 2, editing: null } } });
  expect(cutRecord('games', games, part)).not.toHaveProperty('play.poll');
});

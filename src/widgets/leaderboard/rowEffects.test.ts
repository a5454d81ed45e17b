/*
 * Checks how gains, moves and new leaders add up when rankings follow each other. Short texts
 * become rows, and play feeds them through rowEffects one second apart, starting at 0.
 */
import { expect, test } from 'vitest';
import { isMoving, leaderboardFxInitial, nextMoveEnd, type RowEffectState, rowEffects } from './rowEffects';
import type { LeaderRow } from './rules';

/** "noa 5, dana 3" as rows. */
const rows = (text: string): LeaderRow[] =>
  text.split(', ').map(row => {
    const [id = '', value] = row.split(' ');
    return { id, name: 'Same name', avatar: '', value: Number(value) };
  });
/** Shows one ranking after the other, a second apart. */
const play = (...rankings: string[]): RowEffectState =>
  rankings.reduce(
    (state, ranking, at) => rowEffects(state, at ? rows(rankings[at - 1]!) : [], rows(ranking), 1000 * at),
    leaderboardFxInitial,
  );

test('whoever is there at first has neither gained nor moved', () => {
  // The same object, not just an equal one: an empty previous ranking returns the shared initial
  // state.
  expect(play('noa 5, dana 3')).toBe(leaderboardFxInitial);
});

test('tells gains, moves, new leaders and who is new, for each viewer even where names are the same', () => {
  // At 1000 dana rises by 6 and takes the lead, so her marker ends at 1000 + 4500 = 5500. At 2000
  // she stays put and keeps it, while maya is no longer new.
  const state = play('noa 5, dana 3, omer 2', 'dana 9, noa 5, maya 4', 'dana 9, noa 6, maya 4');
  expect(state.leaderId).toBe(1);
  expect(state.rows.get('dana')).toEqual({
    gain: 6,
    gainId: 1,
    move: 1,
    moveUntil: 5500,
    moveId: 1,
    isNew: false,
  });
  expect(state.rows.get('noa')).toMatchObject({ gain: 1, gainId: 1, move: -1 });
  expect(state.rows.get('maya')).toMatchObject({ gain: 0, gainId: 0, move: 0, isNew: false });
  expect(state.rows.has('omer')).toBe(false);
  expect(play('noa 5, dana 3', 'noa 5, maya 4').rows.get('maya')).toMatchObject({ gain: 0, isNew: true });
});

test('a marker lasts from the last move on, and then goes', () => {
  const moved = play('noa 5, dana 3', 'dana 9, noa 5');
  expect(nextMoveEnd(moved, 1000)).toBe(5500);
  // The end itself no longer counts, as a marker must end later than now.
  expect(nextMoveEnd(moved, 5500)).toBeNull();
  expect(isMoving(moved.rows.get('dana')!, 5499)).toBe(true);
  const later = rowEffects(moved, rows('dana 9, noa 5'), rows('dana 10, noa 5'), 6000);
  // The marker is gone at 6000, but moveId stays so that the next move gets a fresh number.
  expect(later.rows.get('dana')).toMatchObject({ gain: 1, gainId: 2, move: 0, moveUntil: 0, moveId: 1 });
});

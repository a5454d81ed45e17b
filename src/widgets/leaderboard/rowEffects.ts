/** What has happened to each row of a ranking since it was last shown. */
import type { LeaderRow } from './rules';

export interface RowEffect {
  /** By how much the row last rose, and how often it has risen. */
  gain: number;
  gainId: number;
  /** Up (1) or down (-1) for as long as the marker lasts; 0 without one. */
  move: 1 | -1 | 0;
  moveUntil: number;
  moveId: number;
  isNew: boolean;
}

export interface RowEffectState {
  rows: ReadonlyMap<LeaderRow['id'], RowEffect>;
  /** How often the first place has changed hands. */
  leaderId: number;
}

export const leaderboardFxInitial: RowEffectState = { rows: new Map(), leaderId: 0 };

/** How long a row tells that it has climbed or fallen. */
export const leaderboardMoveMs = 4500;

const untouched: RowEffect = { gain: 0, gainId: 0, move: 0, moveUntil: 0, moveId: 0, isNew: false };

export function rowEffects(
  state: RowEffectState,
  previous: readonly LeaderRow[],
  rows: readonly LeaderRow[],
  now: number,
  moveMs = leaderboardMoveMs,
): RowEffectState {
  if (previous.length === 0) return leaderboardFxInitial;
  const places = new Map(previous.map(({ id }, index) => [id, index]));
  const next = rows.map(({ id, value }, index): [string, RowEffect] => {
    const known = state.rows.get(id) ?? untouched;
    const before = places.get(id);
    const change = before === undefined ? 0 : value - previous[before]!.value;
    const risen = change > 0;
    return [
      id,
      {
        gain: risen ? change : known.gain,
        gainId: known.gainId + (risen ? 1 : 0),
        ...moveOf(known, before === undefined ? 0 : before - index, now, moveMs),
        isNew: before === undefined,
      },
    ];
  });
  const newLeader = rows.length > 0 && rows[0]!.id !== previous[0]!.id;
  return { rows: new Map(next), leaderId: state.leaderId + (newLeader ? 1 : 0) };
}

function moveOf(
  known: RowEffect,
  climbed: number,
  now: number,
  moveMs: number,
): Pick<RowEffect, 'move' | 'moveUntil' | 'moveId'> {
  if (climbed !== 0) return { move: climbed > 0 ? 1 : -1, moveUntil: now + moveMs, moveId: known.moveId + 1 };
  const { move, moveUntil, moveId } = known;
  return moveUntil > now ? { move, moveUntil, moveId } : { move: 0, moveUntil: 0, moveId };
}

export const isMoving = ({ move, moveUntil }: RowEffect, now: number): boolean =>
  move !== 0 && moveUntil > now;

/** When the next marker ends, or null. */
export function nextMoveEnd({ rows }: RowEffectState, now: number): number | null {
  const ends = [...rows.values()].filter(effect => isMoving(effect, now)).map(({ moveUntil }) => moveUntil);
  return ends.length > 0 ? Math.min(...ends) : null;
}

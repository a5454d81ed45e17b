import { useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { isMoving, leaderboardFxInitial, nextMoveEnd, type RowEffect, rowEffects } from '../rowEffects';
import type { LeaderRow } from '../rules';

const signatureOf = (rows: readonly LeaderRow[]): string =>
  rows.map(({ id, value }) => `${id}:${value}`).join('|');

/** What the board shows of the changes of its rows. */
export interface ShownEffects {
  leaderId: number;
  of: (row: LeaderRow) => Pick<RowEffect, 'gain' | 'gainId' | 'moveId'> & { move: RowEffect['move'] };
}

const none = { gain: 0, gainId: 0, move: 0, moveId: 0 } as const;

/** Follows the rows from one drawing to the next, and draws the board again when a marker's time is over. */
export function useRowEffects(rows: readonly LeaderRow[]): ShownEffects {
  const signature = signatureOf(rows);
  const [last, setLast] = useState({ signature, rows, state: leaderboardFxInitial });
  const now = useWakeAt(time => nextMoveEnd(last.state, time), [last.state]);
  let shown = last;
  if (signature !== last.signature) {
    // What nobody saw isn't played when the page is shown again, nor anything older with a row that has come back.
    const state = isPageHidden() ? leaderboardFxInitial : rowEffects(last.state, last.rows, rows, Date.now());
    shown = { signature, rows, state };
    setLast(shown);
  }
  return {
    leaderId: shown.state.leaderId,
    of: ({ id }) => {
      const effect = shown.state.rows.get(id);
      return effect ? { ...effect, move: isMoving(effect, now) ? effect.move : 0 } : none;
    },
  };
}

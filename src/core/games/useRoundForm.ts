import { useState } from 'react';
import { useEdits } from '../forms/useEdits';
import { isSameJson } from '../model/data/mergeEdits';

export interface RoundForm<Setup> {
  value: Setup;
  /** There are changes that no round has begun with yet. */
  dirty: boolean;
  edit(change: Partial<Setup>): void;
  discard(): void;
  /** The host has taken what this drawing shows; what was typed meanwhile stays. */
  taken(): void;
}

/**
 * The form of a game's next round, which goes to the host as a whole when the round starts. It shows what the host has
 * stored until something is changed; from then on a round that is started elsewhere changes nothing in it: the next
 * one is played by what the streamer has seen. The changes are kept by the game's name until a round has begun with
 * them, also while other pages are open.
 */
export function useRoundForm<Setup extends object>(game: string, stored: Setup): RoundForm<Setup> {
  const [seen, setSeen] = useState(stored);
  const { latest, hold, changes, ...form } = useEdits(seen, { keepAs: `round ${game}` });
  if (!form.dirty && !isSameJson(seen, stored)) setSeen(stored);
  return {
    ...form,
    taken() {
      const { edits } = latest.current;
      const since = Object.entries(edits).filter(([key, field]) => field !== changes[key as keyof Setup]);
      hold(Object.fromEntries(since) as Partial<Setup>);
    },
  };
}

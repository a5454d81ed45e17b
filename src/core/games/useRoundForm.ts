import { useEdits } from '../forms/useEdits';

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
 * The form of a game's next round, which goes to the host as a whole when the round starts. What nobody has edited
 * shows as the host has it stored. The changes are kept by the game's name until a round has begun with them, also
 * while other pages are open.
 */
export function useRoundForm<Setup extends object>(game: string, stored: Setup): RoundForm<Setup> {
  const { latest, hold, changes, ...form } = useEdits(stored, { keepAs: `round ${game}` });
  return {
    ...form,
    taken() {
      const { edits } = latest.current;
      const since = Object.entries(edits).filter(([key, field]) => field !== changes[key as keyof Setup]);
      hold(Object.fromEntries(since) as Partial<Setup>);
    },
  };
}

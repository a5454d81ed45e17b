import { useState } from 'react';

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
 * The form of a game's next round, which goes to the host as a whole when the round starts. Until somebody edits it,
 * it shows what the host has stored.
 */
export function useRoundForm<Setup extends object>(stored: Setup): RoundForm<Setup> {
  const [edited, setEdited] = useState<Setup | null>(null);
  return {
    value: edited ?? stored,
    dirty: edited !== null,
    edit: change => setEdited(current => ({ ...(current ?? stored), ...change })),
    discard: () => setEdited(null),
    taken: () => setEdited(current => (current === edited ? null : current)),
  };
}

/*
 * Keeps one callback for each kind of thing to play and passes requests on to it; a missing
 * callback or a failure becomes a refusal in words.
 */
import type { OperationResult } from '@/core/model/data/result';
import type { Playables } from '@/core/model/events/plays';
import type { HostContext, Log, Player } from '../contract';

type Ways = { [What in keyof Playables]?: (playable: never) => OperationResult | Promise<OperationResult> };

/** Knows which domain plays what. */
export function openPlayer({ log, refuse }: { log: Log; refuse: HostContext['refuse'] }): Player {
  const ways: Ways = {};
  return {
    offer(what, play) {
      // A second offer of the same kind replaces the first.
      ways[what] = play;
    },
    async play(playable) {
      const way = ways[playable.what];
      if (!way) return refuse('זה לא זמין בגרסה הזו של TAVRO.');
      try {
        // Without `await` here a rejected promise would slip past the catch.
        return await way(playable as never);
      } catch (error) {
        log.error(`"${playable.what}" was not played`, error);
        return refuse('הפעולה נכשלה. נסה שוב.');
      }
    },
  };
}

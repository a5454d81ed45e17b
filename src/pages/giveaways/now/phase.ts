/*
 * Derives the phase of a giveaway from its live state, so no phase is stored, and names the three
 * steps in their order.
 */
import type { GiveawayState } from '@/core/model/live/live';
import { translate, translatedOnce } from '@/core/model/text/translate';

export type GiveawayPhase = 'idle' | 'open' | 'closed' | 'drawn';

/** One that was closed before anybody came is none. */
export function giveawayPhase({ open, winners, entries }: GiveawayState): GiveawayPhase {
  // Comes first, so an open giveaway counts as open even if it has winners.
  if (open) return 'open';
  if (winners.length > 0) return 'drawn';
  return entries > 0 ? 'closed' : 'idle';
}

export const giveawaySteps = translatedOnce(
  (): readonly (readonly [phase: GiveawayPhase, name: string])[] => [
    ['open', translate('פותחים הרשמה')],
    ['closed', translate('סוגרים הרשמה')],
    ['drawn', translate('מגרילים')],
  ],
);

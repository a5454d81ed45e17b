/*
 * Clears single figures through one route, where the name in the path leads to a reset in the part
 * that owns the figure: the stream's account, the week or the donations. An unknown name is
 * refused and changes nothing; after a reset `stream.changed` and then `changed` are called.
 */
import type { HostContext } from '../contract';
import type { keepDonations } from './donationsPart';
import type { CurrentStream } from './stream';
import type { keepWeek } from './weekPart';

interface Resettable {
  stream: CurrentStream;
  week: ReturnType<typeof keepWeek>;
  donations: ReturnType<typeof keepDonations>;
  changed: () => void;
}

/** Single figures that the streamer starts again, while all others go on. */
export function addHighlightResets(
  { routes, refuse }: HostContext,
  { stream, week, donations, changed }: Resettable,
): void {
  // A map and not an object literal: names come from the request, and `constructor` must find
  // nothing here.
  const resets = new Map<string | undefined, () => void>([
    ['donations', () => donations.reset()],
    ['last', () => stream.account.emptyLast()],
    ['gift-gallery', () => week.resetGallery()],
    ['top-gift', () => week.resetTopGift()],
    ['likes', () => stream.account.resetRanking('likes')],
    ['gifts', () => stream.account.resetRanking('gifts')],
    ['shares', () => stream.account.resetRanking('shares')],
    [
      'jar',
      () => {
        stream.account.emptyJar();
        stream.listChanged('jar');
      },
    ],
  ]);

  routes.post('/api/highlights/:name/reset', ({ params }) => {
    const reset = resets.get(params.name);
    if (!reset) return refuse('האיפוס נכשל. נסה שוב.');
    reset();
    stream.changed();
    changed();
    return { ok: true };
  });
}

import type { FeedItem } from './events';

/** As many items of the feed the host keeps, and so does each page. */
export const feedLength = 60;
/** So much of it always tells what was only said and who came. */
const mostOrdinary = feedLength / 2;

export const hasSetOff = ({ fired }: FeedItem): boolean =>
  fired !== undefined && fired.automations.length + fired.vips.length > 0;

/**
 * The feed after an item has been added at its front. In a busy room comments and joins fill it within half a minute: from
 * then on what the stream has shown stays longer, as the streamer who missed it looks for it here.
 */
export function newestItems<Entry>(entries: Entry[], isShown: (entry: Entry) => boolean): Entry[] {
  if (entries.length <= feedLength) return entries;
  const ordinary = entries.filter(entry => !isShown(entry));
  const leaves = ordinary.length > mostOrdinary ? ordinary.at(-1) : entries.findLast(isShown);
  return entries.filter(entry => entry !== leaves);
}

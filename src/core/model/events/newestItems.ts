import type { FeedItem } from './events';

/** As many items of the feed the host keeps, and so does each page. */
export const feedLength = 60;
/** So much of it always tells what was only said and who came. */
const mostOrdinary = feedLength / 2;

const isOrdinary = ({ fired, again }: FeedItem): boolean =>
  !again && !fired?.automations.length && !fired?.vips.length;

/**
 * The feed after an item has been added at its front. In a busy room comments and joins fill it within half a minute: from
 * then on what the stream has shown stays longer, as the streamer who missed it looks for it here.
 */
export function newestItems<Entry>(entries: Entry[], itemOf: (entry: Entry) => FeedItem): Entry[] {
  if (entries.length <= feedLength) return entries;
  const ordinary = entries.map(entry => isOrdinary(itemOf(entry)));
  const leaves = ordinary.lastIndexOf(ordinary.filter(Boolean).length > mostOrdinary);
  return entries.filter((_, place) => place !== leaves);
}

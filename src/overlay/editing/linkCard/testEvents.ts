/*
 * Builds the ready events that link cards name by key for their tests. Two keys, gift and bigGift,
 * share one type and differ in the gift, its coins and its count.
 */
import type { LiveEvent } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';

/** What the test buttons of link cards send, each from the test viewer. */
export const testEvents = translatedOnce(() => {
  // One viewer object is shared by all the events, so changing it in place through one would
  // change the others.
  const user = testViewer();
  return {
    follow: { type: 'follow', user },
    like: { type: 'like', user, count: 25 },
    share: { type: 'share', user },
    join: { type: 'join', user },
    chat: { type: 'chat', user, text: translate('הודעת בדיקה מ-TAVRO') },
    gift: { type: 'gift', user, gift: 'Rose', coins: 1, count: 5 },
    bigGift: { type: 'gift', user, gift: 'Lion', coins: 29_999, count: 1 },
    treasure: { type: 'treasure', user, coins: 500 },
    subscribe: { type: 'subscribe', user },
  } satisfies Record<string, LiveEvent>;
});

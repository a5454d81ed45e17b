import type { GiftEvent } from '@/core/model/events/events';
import type { GalleryGift, GalleryState } from '@/core/model/gifts/gallery';
import { normalizeGiftName, viewerKey, weekMs, weekStartUtc } from '@/core/model/gifts/giftGoals';
import { shownUser } from './guests';
import { type TopList, topList } from './topList';

type Leader = GalleryGift['leaders'][number];

/** How many of one gift one viewer has sent in the week. */
export interface GallerySender extends Leader {
  week: number;
  key: string;
  viewer: string;
  gift: string;
  coins: number;
  image: string;
}

/** Counts every viewer's gifts of the week, since a gift may be put into the gallery in the middle of it. */
export interface Gallery {
  readonly weekStart: number;
  /** Takes up what was stored. */
  enter(sender: GallerySender): void;
  count(gift: GiftEvent, at: number): GallerySender;
  /** Begins the week of that time, where it is another one or `anyway`. */
  begin(at: number, anyway?: boolean): boolean;
  /** Of the wanted gifts only: all the gifts of a busy week would be too much to send again and again. */
  state(wanted: Iterable<string>): GalleryState;
}

/** The widget shows who leads and who follows. */
const leadersSent = 3;

export function keepGallery(now: number): Gallery {
  let weekStart = weekStartUtc(now);
  const gifts = new Map<string, { senders: Map<string, GallerySender>; top: TopList<GallerySender> }>();

  function giftOf(key: string) {
    let gift = gifts.get(key);
    if (!gift) {
      gift = { senders: new Map(), top: topList(leadersSent) };
      gifts.set(key, gift);
    }
    return gift;
  }

  function begin(at: number, anyway = false): boolean {
    const start = weekStartUtc(at);
    if (start === weekStart && !anyway) return false;
    weekStart = start;
    gifts.clear();
    return true;
  }

  return {
    get weekStart() {
      return weekStart;
    },
    begin,

    enter(sender) {
      const { senders, top } = giftOf(sender.key);
      senders.set(sender.viewer, sender);
      top.raise(sender, sender.count);
    },

    count({ user, gift, coins, image, count }, at) {
      begin(at);
      const [key, viewer] = [normalizeGiftName(gift), viewerKey(user)];
      const { senders, top } = giftOf(key);
      const known = senders.get(viewer);
      const sender = known ?? {
        week: weekStart,
        key,
        viewer,
        user: shownUser(user),
        count: 0,
        at,
        gift,
        coins,
        image: image ?? '',
      };
      const news = { user: shownUser(user, sender.user), count: sender.count + count, at, coins };
      Object.assign(sender, news, image ? { image } : {});
      senders.set(viewer, sender);
      top.raise(sender, sender.count);
      return sender;
    },

    state(wanted) {
      const shown = [...wanted].flatMap(key => {
        const rows = gifts.get(key)?.top.rows ?? [];
        const latest = rows[0]?.item;
        if (!latest) return [];
        const { gift, coins, image } = latest;
        const leaders = rows.map(({ item: { user, count, at } }) => ({ user, count, at }));
        return [[key, { gift, leaders, coins, ...(image ? { image } : {}) }] as const];
      });
      return {
        periodStart: weekStart,
        periodEnd: weekStart + weekMs,
        gifts: Object.fromEntries(shown),
        completeAt: 0,
        tiktokSignals: false,
      };
    },
  };
}

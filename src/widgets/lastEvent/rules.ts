/** Whom a last event widget shows, and what it says of the event. */
import type { ChatUser } from '@/core/model/events/events';
import type { GivenGift, StatsRecord } from '@/core/model/live/stats';
import { choiceOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** Goes with the last gift: when the streamer empties these widgets, it stays empty until somebody gives again. */
const topGifterOf = ({ last, topGifters }: StatsRecord) => (last.gift ? topGifters[0] : undefined);

export function lastEventUser(stats: StatsRecord, kind: string): ChatUser | null {
  const { last } = stats;
  switch (kind) {
    case 'like':
    case 'share':
    case 'join':
    case 'subscribe':
      return last[kind];
    case 'gift':
      return last.gift?.user ?? null;
    case 'donation':
      return last.donation?.user ?? null;
    case 'topgifter':
      return topGifterOf(stats)?.user ?? null;
    default:
      return last.follow;
  }
}

/** What the event was worth, as it is written. */
export interface EventValue {
  text: string;
  isCoins?: boolean;
  /** Of a gift; empty where it has none. */
  image?: string;
}

/** `isSample` for a preview in which a made-up viewer stands. */
export function lastEventValue(kind: string, stats: StatsRecord, isSample: boolean): EventValue | null {
  const { gift, donation } = stats.last;
  switch (kind) {
    case 'gift':
      if (gift) return { text: gift.text, image: gift.image };
      return isSample ? { text: 'Rose ×5', image: '' } : null;
    case 'topgifter': {
      const coins = topGifterOf(stats)?.coins ?? (isSample ? 29_999 : 0);
      return coins > 0 ? { text: formatNumber(coins), isCoins: true } : null;
    }
    case 'donation':
      if (donation) return { text: `${formatNumber(donation.amount)} ${donation.currency}` };
      return isSample ? { text: '10 USD' } : null;
    default:
      return null;
  }
}

/** The frames drawn around the face; with `holo` the widget is a card of another sort. */
export const lastEventFrames = ['ring', 'fire', 'neon', 'rainbow', 'stars', 'moon', 'gifts'] as const;
export type LastEventFrame = (typeof lastEventFrames)[number];

export const lastEventFrame = ({ frame }: WidgetSettings, kind: string): LastEventFrame =>
  choiceOr(frame, lastEventFrames, kind === 'topgifter' ? 'gifts' : 'ring');

/** What the viewer has given in this stream. */
export const giftsOf = (
  { topGifterGifts, viewerGifts }: StatsRecord,
  kind: string,
  { id, name }: ChatUser,
): readonly GivenGift[] => (kind === 'topgifter' ? topGifterGifts : (viewerGifts?.[id || name] ?? []));

/** The number of a viewer's collectible card, always the same one. */
export function cardSerial(name: string): string {
  const serial = Array.from(name).reduce((h, letter) => (h * 31 + letter.codePointAt(0)!) % 9973, 7);
  return String(serial).padStart(4, '0');
}

/** What the streamer sets up for the gift feed: the defaults and how the settings are read. */
import type { MergeOptions } from '@/core/model/gifts/giftMerge';
import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const giftFeedDefaults = { lines: 5, minCoins: 1, bigCoins: 1000, merge: 5, hideAfter: 0 } as const;

export const giftFeedLines = ({ lines }: WidgetSettings): number =>
  Math.round(clampNumber(lines, giftFeedDefaults.lines, 1, 10));

export const giftFeedHideMs = ({ hideAfter }: WidgetSettings): number =>
  1000 * clampNumber(hideAfter, giftFeedDefaults.hideAfter, 0, 600);

export type FeedRules = Omit<MergeOptions, 'max'>;

export const giftFeedRules = ({ minCoins, merge, bigCoins }: WidgetSettings): FeedRules => ({
  minCoins: clampNumber(minCoins, giftFeedDefaults.minCoins, 0, 1_000_000),
  windowMs: 1000 * clampNumber(merge, giftFeedDefaults.merge, 0, 60),
  bigCoins: clampNumber(bigCoins, giftFeedDefaults.bigCoins, 1, 1_000_000),
});

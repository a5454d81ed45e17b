/** What the streamer sets up for the gift feed, and how it is read. */
import type { MergeOptions } from '@/core/model/gifts/giftMerge';
import { flag, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const giftFeedSettings = {
  lines: whole(5, 1, 10),
  /** In coins. */
  minCoins: number(1, 0, 1_000_000),
  bigCoins: number(1000, 1, 1_000_000),
  /** In seconds, as `hideAfter`. */
  merge: number(5, 0, 60),
  /** 0 for as long as there is room. */
  hideAfter: number(0, 0, 600),
  /** Whether a big gift's own animation plays over its row. */
  anim: flag(),
  /** In percent. */
  size: number(100, 60, 160),
};

export type FeedRules = Omit<MergeOptions, 'max'>;

export function readGiftFeed(settings: WidgetSettings) {
  const { lines, minCoins, bigCoins, merge, hideAfter, anim } = readSettings(giftFeedSettings, settings);
  const rules: FeedRules = { minCoins, windowMs: 1000 * merge, bigCoins };
  return { lines, rules, hideMs: 1000 * hideAfter, anim };
}

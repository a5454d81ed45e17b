import { windowStore } from '@/core/browser/storage';
import type { DockFeed } from './rules';

export const feedKey = 'tavro.dock.feed';
const saveAfterMs = 400;

/**
 * Writes the feed soon after it changes. The time counts from the first change that isn't written: a busy chat never
 * pauses, and would otherwise never be kept.
 */
export class FeedSaver {
  private feed: DockFeed | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  keep(feed: DockFeed): void {
    this.feed = feed;
    this.timer ??= setTimeout(this.save, saveAfterMs);
  }

  save = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.feed) windowStore.writeJson(feedKey, this.feed);
    this.feed = null;
  };
}

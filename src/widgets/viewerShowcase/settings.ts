import { choice, number } from '@/core/model/widgets/settingTable';

export const showcaseSettings = {
  /** The viewers who take part, the greatest supporter, or one whom the streamer chose. */
  source: choice('active', 'top', 'pinned'),
  /** For each viewer. */
  seconds: number(8, 3, 120),
  /** In percent. */
  size: number(100, 60, 160),
};

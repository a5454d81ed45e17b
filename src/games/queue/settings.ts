import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const mostRows = 15;

/** What the streamer chose for the queue alone. */
export const queueSettings = ({ rows, showNotes }: WidgetSettings) => ({
  rows: Math.round(clampNumber(rows, 5, 1, mostRows)),
  showNotes: showNotes !== false,
});

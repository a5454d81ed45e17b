import { useMemo } from 'react';
import '@/core/model/chat/chatPin';
import { placeholderValues, resolveRichText } from '@/overlay/text/placeholders';
import { type RichRun, runsText } from '@/overlay/text/richRuns';
import { useReached } from '@/overlay/time/useReached';
import type { WidgetViewProps } from '@/overlay/widgetContract';

interface PinnedInput extends Pick<WidgetViewProps, 'stats' | 'games' | 'preview'> {
  /** The text that the streamer has given to the widget. */
  own: string;
}

export interface Pinned {
  runs: RichRun[];
  /** Who pinned it during the stream. */
  by: string;
}

/** What is pinned during the stream comes before the widget's own message. */
export function usePinnedMessage({ own, stats, games, preview }: PinnedInput): Pinned | null {
  const pin = games.feeds?.chatPin?.pin;
  const isOver = useReached(pin?.until ?? 0);
  const live = pin && !isOver ? pin : null;
  const text = live ? live.text : own;
  const runs = useMemo(
    () => (text ? resolveRichText(text, placeholderValues(stats, preview)) : []),
    [text, stats, preview],
  );
  return runsText(runs).trim() ? { runs, by: live?.user.name ?? '' } : null;
}

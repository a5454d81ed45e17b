import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { useStillAt } from '@/core/time/motion';
import { useNewBatch } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useRepeat } from '@/overlay/time/useRepeat';
import { useSeenAgain } from '@/overlay/time/useSeenAgain';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { onPreview } from './previewBus';
import {
  advanceLastGift,
  cardFromAlert,
  emptyLastGiftQueue,
  type LastGiftQueueState,
  lastGiftDueAt,
  type NewGift,
  pushLastGift,
  stopLastGift,
} from './rules';
import { demoLoop, firstDemoGift, scenarioGifts } from './samples';
import { lastGiftQueue } from './settings';

/** This clock is never set back, as the computer's own may be in the middle of a stream. */
const clock = () => performance.now();

const lateMs = 10;

type Input = Pick<WidgetViewProps, 'widget' | 'feed' | 'preview' | 'stopAt'>;

/** The card on screen and those behind it, from the gifts of the stream; in editors from samples as well. */
export function useLastGiftCards({ widget, feed, preview, stopAt }: Input): LastGiftQueueState {
  const settings = useMemo(() => lastGiftQueue(widget.settings), [widget.settings]);
  const [state, setState] = useState(() =>
    preview
      ? pushLastGift(emptyLastGiftQueue, firstDemoGift(), { ...settings, minCoins: 0 }, clock())
      : emptyLastGiftQueue,
  );
  const [isLive, setLive] = useState(false);

  const push = useEffectEvent((gifts: readonly NewGift[]) => {
    const now = clock();
    setState(old => gifts.reduce((queue, gift) => pushLastGift(queue, gift, settings, now), old));
  });
  useNewBatch(feed, alerts => {
    const gifts = alerts.map(cardFromAlert).filter(gift => gift !== null);
    if (gifts.length === 0) return;
    setLive(true);
    push(gifts);
  });
  useOnChange(stopAt, () => setState(old => stopLastGift(old, settings)));
  // What still waits by then is old news; what stands there stays, unless it should have left meanwhile.
  useSeenAgain(() => setState(old => advanceLastGift({ ...old, queue: [] }, settings, clock())));
  // Only another stream empties the feed. Then the last gift stands there, but is no news.
  useOnChange(feed.length === 0 && feed, () => setState(emptyLastGiftQueue));
  // What was tried out on air leaves the feed after a while: the last gift is a viewer's again.
  const { showing } = state;
  const isPastTest =
    showing && !showing.demo && isTestViewer(showing.user) && !feed.some(({ user }) => isTestViewer(user));
  useOnChange(isPastTest && feed, () => setState(emptyLastGiftQueue));

  const dueAt = useStillAt() === null ? lastGiftDueAt(state, settings) : null;
  useEffect(() => {
    if (dueAt === null) return;
    const advance = () => setState(old => advanceLastGift(old, settings, clock()));
    const timer = setTimeout(advance, Math.max(0, dueAt - clock()) + lateMs);
    return () => clearTimeout(timer);
  }, [dueAt, settings]);

  const demo = useRef(4);
  useRepeat(
    () => {
      const gifts = demoLoop();
      push([gifts[demo.current++ % gifts.length]!]);
    },
    Math.max(settings.holdMs, 2500) + 500,
    { active: preview && !isLive },
  );

  const { id } = widget;
  useEffect(() => {
    if (!preview) return;
    const timers = new Set<ReturnType<typeof setTimeout>>();
    const stopListening = onPreview((widgetId, scenario) => {
      if (widgetId !== id) return;
      const betweenMs = scenario === 'combo' ? 650 : 120;
      for (const [index, gift] of scenarioGifts(scenario).entries())
        timers.add(setTimeout(() => push([gift]), index * betweenMs));
    });
    return () => {
      stopListening();
      for (const timer of timers) clearTimeout(timer);
    };
  }, [id, preview]);

  return state;
}

import { useCallback, useEffect, useRef, useState } from 'react';
import type { LiveAlert } from '@/core/model/events';
import { useOnChange } from '@/overlay/queues/useOnChange';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import {
  type AlertCard,
  type AlertQueueState,
  alertQueueLimits,
  emptyAlertQueue,
  enqueueAlert,
  makeAlert,
  nextAlertExpiry,
  pumpAlertQueue,
} from './rules';
import { demoAlertEvents } from './samples';
import { alertLayout } from './settings';

export interface DrawnCard {
  card: AlertCard;
  /** How many newer cards stand before it. */
  depth: number;
  /** Its time is over, and it is on its way out. */
  leaving: boolean;
}

interface CardsState {
  queue: AlertQueueState;
  leaving: DrawnCard[];
}

const nothing: CardsState = { queue: emptyAlertQueue, leaving: [] };

const drawn = (cards: readonly AlertCard[]): DrawnCard[] =>
  cards.map((card, position) => ({ card, depth: cards.length - 1 - position, leaving: false }));

/** Takes over a new queue; cards that it no longer shows begin to leave from where they stand. */
function follow(state: CardsState, queue: AlertQueueState): CardsState {
  if (queue === state.queue) return state;
  const gone = drawn(state.queue.shown).filter(({ card }) => !queue.shown.some(({ id }) => id === card.id));
  return { queue, leaving: [...state.leaving, ...gone.map(each => ({ ...each, leaving: true }))] };
}

/** Two demos within a second carry the same ids, and two cards must never be taken for one. */
function ownId(id: number, { queue, leaving }: CardsState): number {
  const cards = [...queue.shown, ...queue.waiting, ...leaving.map(({ card }) => card)];
  return cards.some(card => card.id === id) ? ownId(id - 10_000, { queue, leaving }) : id;
}

/**
 * This clock only runs forward. The computer's own may be set back in the middle of a stream, and a card would
 * stay for as long.
 */
export const clock = () => performance.timeOrigin + performance.now();

const shortestWaitMs = 16;

type Input = Pick<WidgetViewProps, 'widget' | 'feed' | 'demoAt' | 'stopAt'>;

/** The cards to draw, those that leave first and then from the oldest to the newest. */
export function useAlertCards({ widget: { settings }, feed, demoAt, stopAt }: Input) {
  const [state, setState] = useState(nothing);
  const { stack } = alertLayout(settings);

  function take(alerts: LiveAlert[]) {
    const now = clock();
    const limits = { ...alertQueueLimits, max: stack };
    setState(old =>
      alerts.reduce((cards, alert) => {
        const card = makeAlert(alert, settings);
        if (!card) return cards;
        const id = ownId(card.id, cards);
        return follow(cards, enqueueAlert(cards.queue, { ...card, id }, now, settings, limits));
      }, old),
    );
  }

  // What the feed holds when the widget appears is old news.
  const newest = feed[0]?.id ?? 0;
  const seen = useRef(newest);
  useOnChange(newest, () => {
    const fresh = feed.filter(({ id }) => id > seen.current);
    seen.current = newest;
    take(fresh.reverse());
  });
  useOnChange(demoAt, () => take(demoAlertEvents(demoAt!)));
  useOnChange(stopAt, () => setState(nothing));

  const expiry = nextAlertExpiry(state.queue);
  useEffect(() => {
    if (expiry === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(pump, Math.max(shortestWaitMs, expiry - clock()));
    };
    const pump = () => {
      const now = clock();
      // A timer may fire a moment early, and nothing else would take the card off the screen.
      if (now < expiry) wait();
      else setState(old => follow(old, pumpAlertQueue(old.queue, now, { ...alertQueueLimits, max: stack })));
    };
    wait();
    return () => clearTimeout(timer);
  }, [expiry, stack]);

  const onGone = useCallback(
    (gone: number) =>
      setState(old => ({ ...old, leaving: old.leaving.filter(({ card }) => card.id !== gone) })),
    [],
  );
  return { cards: [...state.leaving, ...drawn(state.queue.shown)], onGone };
}

import { useCallback, useEffect, useState } from 'react';
import type { LiveAlert } from '@/core/model/events/events';
import { useNewBatch } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useSeenAgain } from '@/overlay/time/useSeenAgain';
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
  /** As they came on screen. A card that changed its place in the page would play all its animations again. */
  cards: DrawnCard[];
}

const nothing: CardsState = { queue: emptyAlertQueue, cards: [] };

const sameCard = (one: DrawnCard) => (other: DrawnCard) => one.card.id === other.card.id;

/** Takes over a new queue; cards that it no longer shows begin to leave from where they stand. */
function follow(state: CardsState, queue: AlertQueueState): CardsState {
  if (queue === state.queue) return state;
  const newest = queue.shown.length - 1;
  const shown = queue.shown.map((card, index) => ({ card, depth: newest - index, leaving: false }));
  const before = state.cards.map(each => shown.find(sameCard(each)) ?? { ...each, leaving: true });
  return { queue, cards: [...before, ...shown.filter(each => !before.some(sameCard(each)))] };
}

/** Two demos within a second carry the same ids, and two cards must never be taken for one. */
function ownId(id: number, { queue, cards }: CardsState): number {
  const taken = [...queue.waiting, ...cards.map(({ card }) => card)];
  return taken.some(card => card.id === id) ? ownId(id - 10_000, { queue, cards }) : id;
}

/**
 * This clock only runs forward. The computer's own may be set back in the middle of a stream, and a card would
 * stay for as long.
 */
export const clock = () => performance.timeOrigin + performance.now();

const shortestWaitMs = 16;

type Input = Pick<WidgetViewProps, 'widget' | 'feed' | 'demoAt' | 'stopAt'>;

/** The cards to draw, and what to call when one of them has left. */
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

  useNewBatch(feed, take);
  useOnChange(demoAt, () => take(demoAlertEvents(demoAt!)));
  useOnChange(stopAt, () => setState(nothing));
  // A gift may have called the scene that its alert is now seen in.
  useSeenAgain(() => {
    const isNews = ({ touched, stay }: AlertCard) => clock() - touched < stay;
    setState(({ queue }) => follow(nothing, { ...queue, shown: queue.shown.filter(isNews), waiting: [] }));
  });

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
    (gone: number) => setState(old => ({ ...old, cards: old.cards.filter(({ card }) => card.id !== gone) })),
    [],
  );
  return { cards: state.cards, onGone };
}

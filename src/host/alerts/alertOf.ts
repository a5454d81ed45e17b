/*
 * Picks out the events that overlays announce and turns each into a `LiveAlert`. `isAlertEvent`
 * has to narrow the event before `alertOf` may take it.
 */
import type { AlertKind, LiveAlert, LiveEvent } from '@/core/model/events/events';
import { eventText } from '@/core/model/events/eventText';

const alertKinds: ReadonlySet<LiveEvent['type']> = new Set<AlertKind>([
  'gift',
  'follow',
  'share',
  'subscribe',
]);

export type AlertEvent = Extract<LiveEvent, { type: AlertKind }>;

/** Overlays take any other kind for a subscription, so no other event may become an alert. */
export const isAlertEvent = (event: LiveEvent): event is AlertEvent => alertKinds.has(event.type);

export function alertOf(event: AlertEvent, id: number): LiveAlert {
  const user = { ...event.user, avatar: event.user.avatar ?? '' };
  // Only gifts have a worth; the others carry 0 coins and a ready sentence.
  if (event.type !== 'gift') return { id, kind: event.type, user, text: eventText(event), coins: 0 };
  const { gift, coins, count, image, anim } = event;
  // `coins` becomes the worth of the whole gift: 3 roses at 1 coin give 3. Image and animation are
  // left out when empty.
  return {
    id,
    kind: 'gift',
    user,
    text: `${gift} ×${count}`,
    coins: coins * count,
    count,
    ...(image ? { image } : {}),
    gift,
    ...(anim ? { anim } : {}),
  };
}

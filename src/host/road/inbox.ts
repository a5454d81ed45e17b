import type { LiveEvent } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { EventOrigin, Road } from '../contract';

interface Waiting {
  event: LiveEvent;
  origin: EventOrigin;
  since: number;
}

export interface Inbox {
  /** Sets the event on the road at once, or as soon as there is time for it. */
  take(event: LiveEvent, origin: EventOrigin): void;
  /** Lets nothing wait any longer: another stream begins, or the program ends. */
  finish(): void;
}

const mayWait: ReadonlySet<LiveEvent['type']> = new Set(['like', 'chat', 'join', 'viewers']);
/** So long at a time the events that wait may hold up pages, requests and newer events. */
const turnMs = 15;
/** A storm can take seconds to be read: gifts are among what is still to come, so that goes first. */
const readingMs = 150;
/** Nobody is greeted who came in longer ago. */
const joinMs = 2000;
/** Beyond that the oldest are let go. */
const mostMessages = 20_000;

/**
 * Where a storm waits that is more than the computer can carry. Worked through in order, it would bring each gift minutes
 * late and go on long after it was over. So gifts, followers and the like, which are few, never wait; a viewer's likes
 * become one, and those who come in are let go. Messages keep their order, but commands don't wait for all the chatter.
 */
export function openInbox(
  road: Pick<Road, 'handle'>,
  {
    now = () => performance.now(),
    later = setImmediate,
  }: { now?: () => number; later?: (run: () => void) => unknown } = {},
): Inbox {
  const commands = new Set<Waiting>();
  const chats = new Set<Waiting>();
  const joins = new Set<Waiting>();
  /** The likes of each viewer, and the size of the audience. */
  const sums = new Map<string, Waiting>();
  /** They take turns, so that none of them has to wait for the end of another. */
  let lines: readonly { values(): Iterator<Waiting, undefined> }[] = [commands, chats, sums, joins];
  let isDue = false;
  let endsAt = 0;

  const isEmpty = () => commands.size + chats.size + joins.size + sums.size === 0;

  function work(): void {
    endsAt = now() + turnMs;
    while (now() < endsAt && handleNext());
    if (isDue) return;
    isDue = true;
    later(() => {
      isDue = false;
      if (!isEmpty()) work();
    });
  }

  function wait(waiting: Waiting): void {
    const { event, since } = waiting;
    switch (event.type) {
      case 'like': {
        const key = viewerKey(event.user);
        const known = sums.get(key);
        const before = known?.event.type === 'like' ? known.event.count : 0;
        if (known) known.event = { ...event, count: before + event.count };
        else sums.set(key, waiting);
        return;
      }
      case 'viewers':
        sums.set('', waiting);
        return;
      case 'join':
        for (const join of joins) {
          if (since - join.since <= joinMs) break;
          joins.delete(join);
        }
        joins.add(waiting);
        return;
      default: {
        const line = event.type === 'chat' && event.text.startsWith('!') ? commands : chats;
        line.add(waiting);
        if (line.size > mostMessages) line.delete(line.values().next().value!);
      }
    }
  }

  function handleNext(): boolean {
    for (const line of lines) {
      const waiting = line.values().next().value;
      if (!waiting) continue;
      lines = [...lines.filter(other => other !== line), line];
      const { event, origin, since } = waiting;
      for (const messages of [commands, chats, joins]) messages.delete(waiting);
      if (event.type === 'viewers') sums.delete('');
      if (event.type === 'like') sums.delete(viewerKey(event.user));
      if (event.type !== 'join' || now() - since <= joinMs) road.handle(event, origin);
      return true;
    }
    return false;
  }

  return {
    take(event, origin) {
      if (!mayWait.has(event.type)) {
        road.handle(event, origin);
        return;
      }
      if (!isDue || now() >= endsAt + readingMs) work();
      if (isEmpty() && now() < endsAt) road.handle(event, origin);
      else wait({ event, origin, since: now() });
    },
    finish() {
      while (handleNext());
    },
  };
}

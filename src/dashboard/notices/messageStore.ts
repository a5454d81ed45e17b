/*
 * Keeps one module-wide copy of the maker's messages and of the ids that are done with, shared by
 * components through useSyncExternalStore. Polling runs while there is at least one subscriber.
 * Fetches and events both go through change, which swaps the store object and wakes the
 * subscribers.
 */
import { useSyncExternalStore } from 'react';
import { z } from 'zod';
import { hostFetch } from '@/core/host/hostFetch';
import { isRecord } from '@/core/model/data/parseRecord';
import { announcementSchema, type MakerMessage } from '@/core/model/service/cloudConfigSchema';
import { isPageHidden } from '@/core/time/pageHidden';

/** The messages that the maker sends to this copy of the program, and what the streamer has done with them. */

export type MessageEvent = 'seen' | 'clicked' | 'dismissed';

export interface MakerMessages {
  messages: readonly MakerMessage[];
  /** Messages that must not show again. It only grows. */
  done: ReadonlySet<string>;
}

const pollMs = 60_000;
const mostMessages = 20;
const listSchema = z.array(announcementSchema).max(mostMessages);

let store: MakerMessages = { messages: [], done: new Set() };
const sent = new Set<string>();
const subscribers = new Set<() => void>();
let poll: ReturnType<typeof setInterval> | undefined;

function change(next: MakerMessages): void {
  // React compares snapshots by identity, so the store must be replaced, not mutated, or its
  // readers wouldn't render again.
  store = next;
  for (const subscriber of [...subscribers]) subscriber();
}

function subscribe(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  // The first subscriber fetches at once and starts the timer, which later ones share.
  if (!poll) {
    void fetchMakerMessages();
    poll = setInterval(() => isPageHidden() || void fetchMakerMessages(), pollMs);
  }
  return () => {
    subscribers.delete(subscriber);
    if (subscribers.size) return;
    clearInterval(poll);
    poll = undefined;
  };
}

export const useMakerMessages = (): MakerMessages => useSyncExternalStore(subscribe, () => store);

export async function fetchMakerMessages(): Promise<void> {
  let answer: unknown;
  try {
    const response = await hostFetch('/api/messages', { cache: 'no-store' });
    if (!response.ok) return;
    answer = await response.json();
  } catch {
    return;
  }
  if (!isRecord(answer)) return;
  const done = Array.isArray(answer.done) ? answer.done.filter(id => typeof id === 'string') : [];
  // One bad entry, or more than mostMessages, fails the whole list and keeps the earlier messages,
  // while the done ids are still merged. The union also keeps ids closed here that the host's
  // answer doesn't name.
  change({
    messages: listSchema.safeParse(answer.messages).data ?? store.messages,
    done: new Set([...store.done, ...done]),
  });
}

/** Tells the maker, once a page, what became of a message. */
export async function sendMessageEvent(id: string, event: MessageEvent): Promise<void> {
  // Done comes before the request, so the message goes at once even if sending fails. 'seen' is
  // left out, or a message would vanish as soon as it showed.
  if (event !== 'seen' && !store.done.has(id)) change({ ...store, done: new Set([...store.done, id]) });
  const key = `${id}:${event}`;
  if (sent.has(key)) return;
  // Marked before the wait, so that a second call during the request is stopped too.
  sent.add(key);
  try {
    await hostFetch('/api/messages/event', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ id, k: event }),
    });
  } catch {
    // Told at the next occasion.
    sent.delete(key);
  }
}

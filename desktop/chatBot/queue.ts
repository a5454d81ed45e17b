import { cutText } from '@/core/model/text/textDirection';

export interface ChatMessage {
  text: string;
  /** The TikTok name of the streamer in whose chat it is written. */
  room: string;
  at: number;
  /** The streamer sits at the computer and waits for this one. */
  byHand: boolean;
}

export interface ChatQueue {
  /** Oldest first. */
  readonly waiting: readonly ChatMessage[];
  /** Nothing is written before this time. */
  readonly notBefore: number;
  /** How many tries in a row have failed. */
  readonly failures: number;
}

export const emptyQueue: ChatQueue = { waiting: [], notBefore: 0, failures: 0 };

const longestText = 150;
/** A chat that gets messages faster than people type takes them for spam. */
export const gapMs = 5000;
/** Nobody remembers by then what the thanks are for. It also keeps a long break from ending in a flood. */
const lastingMs = 90_000;
const mostWaiting = 12;
const firstPauseMs = 30_000;
const longestPauseMs = 5 * 60_000;

/** As it goes into the chat: one line, since a line break would send it, and never cut inside an emoji. */
export const chatLine = (text: string): string =>
  cutText(text.replace(/\s+/g, ' ').trim(), longestText).trimEnd();

/** With one more message. When too many wait, the oldest make room. */
export function withMessage(queue: ChatQueue, message: ChatMessage): ChatQueue {
  const waiting = [...queue.waiting, message].slice(-mostWaiting);
  // Who tries by hand has perhaps just mended what was wrong.
  const isPause = message.byHand && queue.failures > 0;
  return { ...queue, waiting, notBefore: isPause ? message.at : queue.notBefore };
}

export const withoutOld = (queue: ChatQueue, now: number): ChatQueue => ({
  ...queue,
  waiting: queue.waiting.filter(({ at }) => now - at < lastingMs),
});

export const afterWriting = (queue: ChatQueue, written: ChatMessage, now: number): ChatQueue => ({
  waiting: queue.waiting.filter(message => message !== written),
  notBefore: now + gapMs,
  failures: 0,
});

/** The message stays, and has another try if it isn't too old by then. */
export const afterFailure = (queue: ChatQueue, now: number): ChatQueue => ({
  ...queue,
  notBefore: now + Math.min(firstPauseMs * 2 ** queue.failures, longestPauseMs),
  failures: queue.failures + 1,
});

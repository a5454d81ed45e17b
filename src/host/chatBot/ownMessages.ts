import type { LiveEvent } from '@/core/model/events/events';
import type { Clock } from '../contract';

/** The bot's page tries for up to a minute, and a busy room tells of a message some seconds later. */
const expectedMs = 90_000;

/**
 * What the chat bot writes comes back from the live room like anybody's message. It is known by its text alone: the bot
 * may write from the streamer's own account, whose commands must go on working.
 */
export function expectOwnMessages(clock: Clock) {
  const expected = new Map<string, number>();
  return {
    expect(text: string): void {
      expected.set(plain(text), clock.now() + expectedMs);
    },
    /** True once for each message. */
    recognise(event: LiveEvent): boolean {
      if (event.type !== 'chat' || expected.size === 0) return false;
      for (const [text, until] of expected) if (until < clock.now()) expected.delete(text);
      return expected.delete(plain(event.text));
    },
  };
}

/** TikTok tidies up spaces and marks that nobody sees. */
const plain = (text: string): string => text.replace(/[\s\p{Cf}]+/gu, '').toLowerCase();

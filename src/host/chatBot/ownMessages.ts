import type { LiveEvent } from '@/core/model/events/events';
import type { Clock } from '../contract';

/** The bot's page tries for up to a minute, and a busy room tells of a message some seconds later. */
const expectedMs = 90_000;

/**
 * What the chat bot writes comes back from the live room like anybody's message. It is known by its text alone: the bot
 * may write from the streamer's own account, whose commands must go on working.
 */
export function expectOwnMessages(clock: Clock) {
  /** The bot often says the same to several viewers, so a text may stand here more than once. */
  let expected: { text: string; until: number }[] = [];
  const forgetOld = () => {
    expected = expected.filter(({ until }) => until >= clock.steady());
  };
  return {
    expect(text: string): void {
      forgetOld();
      expected.push({ text: plain(text), until: clock.steady() + expectedMs });
    },
    /** True once for each message. */
    recognise(event: LiveEvent): boolean {
      if (event.type !== 'chat' || expected.length === 0) return false;
      forgetOld();
      const text = plain(event.text);
      const place = expected.findIndex(each => each.text === text);
      return place >= 0 && expected.splice(place, 1).length > 0;
    },
  };
}

/** TikTok tidies up spaces and marks that nobody sees. */
const plain = (text: string): string => text.replace(/[\s\p{Cf}]+/gu, '').toLowerCase();

import type { LiveClient } from '../live/liveClient';
import { actionPlay } from '../model/automations/actionPlay';
import type { AutomationRule } from '../model/automations/automations';
import type { GiftEvent, LikeBurst } from '../model/events/events';
import type { HostMessage } from '../model/live/live';
import { translate } from '../model/text/translate';

/**
 * Lets the studio try things out on its own canvas: what is sent here reaches the previews that listen through
 * `testBusClient`, and neither the host nor the stream.
 */

type Listener = (message: HostMessage) => void;
type MessageSource = Pick<LiveClient, 'onMessage'>;

const studioTestListeners = new Set<Listener>();

/** Hears everything that the client does, and the studio's tests besides. */
export const testBusClient = (client: MessageSource): MessageSource => ({
  onMessage(listener) {
    const stopListening = client.onMessage(listener);
    studioTestListeners.add(listener);
    return () => {
      studioTestListeners.delete(listener);
      return stopListening();
    };
  },
});

export function broadcastTest(message: HostMessage): void {
  for (const listener of [...studioTestListeners]) listener(message);
}

export const sendTestLikes = (likes: LikeBurst[]): void => broadcastTest({ t: 'likes', likes });

export const clearTestScreens = (): void => broadcastTest({ t: 'stop' });

const roseImage =
  'https://p16-webcast.tiktokcdn.com/img/maliva/webcast-va/eba3a9bb85c33e017f3648eaf88d7189~tplv-obj.jpg';

const sampleGift = (): GiftEvent => ({
  type: 'gift',
  user: { id: 'sample', name: translate('צופה לדוגמה'), avatar: '' },
  gift: 'Rose',
  coins: 1,
  count: 1,
  image: roseImage,
});

let lastTest = 0;

/** Plays what an automation shows on one action screen, as if a viewer had sent a rose. Answers how many steps that is. */
export function playScreenTest({ actions, overlay }: AutomationRule, screen: number): number {
  const event = sampleGift();
  let steps = 0;
  for (const step of actions) {
    const play = actionPlay(step, { event, overlay });
    if (play.what !== 'clip' || play.screen !== screen) continue;
    broadcastTest({ t: 'action', play: { ...play, id: ++lastTest } });
    steps++;
  }
  return steps;
}

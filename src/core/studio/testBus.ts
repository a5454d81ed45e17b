import type { LiveClient } from '../liveClient';
import type { AutomationRule } from '../model/automations/automations';
import type { GiftEvent, LikeBurst } from '../model/events/events';
import { fillTemplate } from '../model/events/eventText';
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
  const who = { name: event.user.name, avatar: '' };
  const steps = actions.filter(
    step => (step.type === 'media' || step.type === 'alert') && (step.screen || 1) === screen,
  );
  for (const { type, url, text, duration, volume, fx } of steps) {
    const kind = type === 'alert' ? 'alert' : 'media';
    const shown = { kind, url, text: fillTemplate(text, event), duration, volume, screen, who, fx } as const;
    broadcastTest({
      t: 'action',
      play: { id: ++lastTest, ...shown, giftImage: roseImage, show: overlay },
    });
  }
  return steps.length;
}

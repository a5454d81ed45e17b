import { api } from '@/core/host/api';
import { writeHost } from '@/core/host/hostRequest';
import { toast } from '@/core/kit/windows/toast';
import type { LiveEvent } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';

/** What settings panels ask of the host to show a widget at work. Success is seen on the overlays; only failures are told. */

const notSent = () => translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.');

/** The host takes the event like one of the live room; tells whether it did. */
export async function simulateEvent(event: LiveEvent): Promise<boolean> {
  const { ok, message } = await api.simulate(event);
  if (!ok) toast.error(message || notSent());
  return ok;
}

/** Overlays and previews play the sample of a widget kind or of a link; tells whether the host could be asked. */
export async function sendDemo(target: string): Promise<boolean> {
  const { ok } = await api.demo(target);
  if (!ok) toast.error(notSent());
  return ok;
}

interface FeedActions {
  /** Shows one of the messages of an announcements widget at once. */
  show: { widgetId: string; slot: number };
  /** Lets the points of a test viewer change. */
  'points-test': { name: string; points: number };
  /** Pins a message to the chat. */
  pin: { text: string };
  unpin: Record<string, never>;
}

/** Changes what the feeds on the overlays show; tells whether it worked. */
export async function sendFeedAction<Action extends keyof FeedActions>(
  action: Action,
  body: FeedActions[Action],
): Promise<boolean> {
  const { ok } = await writeHost('POST', `/api/games/feeds/${action}`, body);
  if (ok !== true) toast.error(notSent());
  return ok === true;
}

import { api } from '@/core/host/api';
import { writeHost } from '@/core/host/hostRequest';
import { toast } from '@/core/kit/windows/toast';
import type { LiveEvent } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';

/**
 * What settings panels ask of the host to show a widget at work. Success is seen on the overlays; told are failures, and
 * where no overlay shows what was meant for the stream.
 */

const notSent = () => translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.');

/** The host takes the event like one of the live room; tells whether it did. */
export async function simulateEvent(event: LiveEvent): Promise<boolean> {
  const { ok, message } = await api.simulate(event);
  if (!ok) toast.error(message || notSent());
  return ok;
}

/** Overlays and previews play the sample of a widget kind or of a link. `done` says so where viewers see it. */
export async function sendDemo(target: string, done?: string): Promise<void> {
  const { ok, message } = await api.demo(target);
  if (!ok) toast.error(notSent());
  else if (done) tellShown(done, message);
}

/** `unseen` is what the host says where no open overlay shows it. */
export function tellShown(done: string, unseen?: string): void {
  if (unseen) toast.info(unseen);
  else toast(done);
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
  const { ok, message } = await writeHost('POST', `/api/games/feeds/${action}`, body);
  if (ok !== true) toast.error(notSent());
  else if (message) toast.info(message);
  return ok === true;
}

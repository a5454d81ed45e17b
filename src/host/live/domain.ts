/*
 * Answers the dashboard's requests to simulate an event, replay a feed item, stop everything or
 * demonstrate a widget. Simulated events take the same road as others, while replays and
 * demonstrations go straight to the pages or the player. The answers also tell whether anything
 * could be seen, so something may be sent and still be answered with a message.
 */
import type { OperationResult } from '@/core/model/data/result';
import type { HostMessage } from '@/core/model/live/live';
import { isWidgetKind } from '@/core/model/widgets/widget';
import { type AlertEvent, alertOf, isAlertEvent } from '../alerts/alertOf';
import { isAlertShown } from '../alerts/isAlertShown';
import type { HostContext } from '../contract';
import { whyUnseen } from '../entrances/showing';
import type { KeptPlay } from '../feed/service';
import { answerShown, isSeen } from '../play/seen';
import { sendLikeBursts } from './likeBursts';
import { readSimulated } from './simulated';

const longestTarget = 100;

/** What the streamer sets off by hand: made-up events, demonstrations, showing something again, stopping it all. */
export default function live(context: HostContext) {
  const { road, routes, send, services, player, stopping, nextId, refuse, translate } = context;
  sendLikeBursts(context);

  routes.post('/api/simulate', ({ body }) => {
    // The gifts are handed over as a function, with an empty list as long as no room service is
    // offered.
    const event = readSimulated(body, () => services.find('room')?.gifts.gifts ?? []);
    if (!event) return refuse('הפעולה נכשלה. נסה שוב.');
    return { ok: true, result: road.handle(event, { source: 'simulated' }) };
  });

  async function playAgain({ afterMs = 0, ...play }: KeptPlay): Promise<OperationResult> {
    if (afterMs > 0) {
      // Waits through stopping, so that a stop also drops plays that are still to come. The second
      // call has no afterMs left and plays at once; the answer is given before anyone knows how
      // that goes.
      stopping.after(afterMs, () => void playAgain(play as KeptPlay));
      return { ok: true };
    }
    if ('what' in play) {
      const { ok, message } = await player.play(play);
      // A play that succeeded with a message still counts as failed here, so that the message gets
      // told.
      return { ok: ok && !message, message };
    }
    send.all({ ...play, play: { ...play.play, id: nextId() } } as HostMessage);
    const message = play.t === 'vip' ? whyUnseen(context) : '';
    return message ? { ok: false, message } : { ok: true };
  }

  function showAgain(event: AlertEvent): OperationResult {
    // Overlays ignore an id that they have passed, so everything shown again gets a new one.
    const alert = { ...alertOf(event, nextId()), replayed: true as const };
    send.all({ t: 'alert', alert });
    return isAlertShown(services.find('pages')!, alert)
      ? { ok: true }
      : refuse('אף אוברליי פתוח לא מציג את זה, אז זה לא נראה בשידור.');
  }

  routes.post('/api/replay/:id', async ({ params }) => {
    const kept = services.find('feed')?.find(Number(params.id));
    const event = kept?.item.event;
    const answers = await Promise.all([
      ...(event && isAlertEvent(event) ? [showAgain(event)] : []),
      ...(kept?.plays ?? []).map(playAgain),
    ]);
    // Empty when the feed no longer has the item, and also when its event has neither an alert nor
    // kept plays, as with a plain chat message.
    if (answers.length === 0) return refuse('האירוע כבר לא זמין להצגה חוזרת');
    // One part that worked is enough. If none did, the first answer is given, which is the alert's
    // where there is one.
    return answers.find(({ ok }) => ok) ?? answers[0]!;
  });

  routes.post('/api/stop', () => {
    stopping.stop();
    return { ok: true };
  });

  routes.post('/api/demo/:target', ({ params }) => {
    const target = params.target ?? '';
    if (!target || target.length > longestTarget) return refuse('ההדגמה לא נשלחה');
    send.all({ t: 'demo', target });
    const pages = services.find('pages')!;
    // Counts the open pages of the link named exactly like the target.
    const isLinkOpen = (pages.presence().links[target] ?? 0) > 0;
    if (isWidgetKind(target)) return answerShown(context, isLinkOpen || isSeen(pages, target));
    // What plays is the widget of that link alone. The whole overlay may well show another goal of the same kind.
    return { ok: true, ...(!isLinkOpen && { message: translate('הלינק עוד לא פתוח בתוכנת השידור') }) };
  });
}

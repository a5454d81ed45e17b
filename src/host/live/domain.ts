import { alertOf, isAlertEvent } from '../alerts/alertOf';
import '../connection/service';
import type { HostContext } from '../contract';
import type { EntrancePlay } from '../feed/service';
import { sendLikeBursts } from './likeBursts';
import { readSimulated } from './simulated';

const longestTarget = 100;

/** What the streamer sets off by hand: made-up events, demonstrations, showing something again, stopping it all. */
export default function live(context: HostContext) {
  const { road, routes, send, services, stopping, nextId, refuse } = context;
  sendLikeBursts(context);

  routes.post('/api/simulate', ({ body }) => {
    const event = readSimulated(body, () => services.find('room')?.gifts.gifts ?? []);
    if (!event) return refuse('הפעולה נכשלה. נסה שוב.');
    return { ok: true, result: road.handle(event, { source: 'simulated' }) };
  });

  routes.post('/api/replay/:id', ({ params }) => {
    const kept = services.find('feed')?.find(Number(params.id));
    const event = kept?.item.event;
    // Overlays ignore an id that they have passed, so everything shown again gets a new one.
    if (event && isAlertEvent(event)) {
      send.all({ t: 'alert', alert: { ...alertOf(event, nextId()), replayed: true } });
    } else if (!kept?.plays.length) return refuse('האירוע כבר לא זמין להצגה חוזרת');
    for (const message of kept?.plays ?? []) {
      send.all({ ...message, play: { ...message.play, id: nextId() } } as EntrancePlay);
    }
    return { ok: true };
  });

  routes.post('/api/stop', () => {
    stopping.stop();
    return { ok: true };
  });

  routes.post('/api/demo/:target', ({ params }) => {
    const target = params.target ?? '';
    if (!target || target.length > longestTarget) return refuse('ההדגמה לא נשלחה');
    send.all({ t: 'demo', target });
    return { ok: true };
  });
}

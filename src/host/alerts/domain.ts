import type { HostContext } from '../contract';
import { alertOf, isAlertEvent } from './alertOf';
import { isAlertShown } from './isAlertShown';

/** Tells the overlays of every gift, follow, share and subscription. */
export default function alerts({ road, send, services, nextId }: HostContext) {
  road.join('alert', 'whole', ({ event, source, outcome }) => {
    if (!isAlertEvent(event)) return;
    const alert = alertOf(event, nextId());
    send.all({ t: 'alert', alert });
    // Nobody but whoever tests asks.
    if (source === 'simulated') outcome.alert = isAlertShown(services.find('pages')!, alert);
  });
}

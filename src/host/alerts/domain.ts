import type { HostContext } from '../contract';
import { alertOf, isAlertEvent } from './alertOf';

/** Tells the overlays of every gift, follow, share and subscription. */
export default function alerts({ road, send, nextId }: HostContext) {
  road.join('alert', 'whole', ({ event, outcome }) => {
    if (!isAlertEvent(event)) return;
    send.all({ t: 'alert', alert: alertOf(event, nextId()) });
    outcome.alert = true;
  });
}

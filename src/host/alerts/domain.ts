import type { LiveAlert } from '@/core/model/events/events';
import { makeAlert } from '@/widgets/alerts/rules';
import type { HostContext } from '../contract';
import { isSeen } from '../play/seen';
import { alertOf, isAlertEvent } from './alertOf';

/** Tells the overlays of every gift, follow, share and subscription. */
export default function alerts({ road, send, services, nextId }: HostContext) {
  /** Each widget has its own mind about what is worth an alert. */
  function isShown(alert: LiveAlert): boolean {
    const pages = services.find('pages')!;
    return (
      isSeen(pages, 'alerts', ({ settings }) => makeAlert(alert, settings) !== null) ||
      (alert.kind === 'follow' && isSeen(pages, 'followAlert'))
    );
  }

  road.join('alert', 'whole', ({ event, source, outcome }) => {
    if (!isAlertEvent(event)) return;
    const alert = alertOf(event, nextId());
    send.all({ t: 'alert', alert });
    // Nobody but whoever tests asks.
    if (source === 'simulated') outcome.alert = isShown(alert);
  });
}

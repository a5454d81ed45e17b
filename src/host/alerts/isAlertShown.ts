import type { LiveAlert } from '@/core/model/events/events';
import { makeAlert } from '@/widgets/alerts/rules';
import { isSeen } from '../play/seen';
import type { PagesService } from '../sockets/service';

/** Whether viewers see it. Each widget has its own mind about what is worth an alert. */
export const isAlertShown = (pages: PagesService, alert: LiveAlert): boolean =>
  isSeen(pages, 'alerts', ({ settings }) => makeAlert(alert, settings) !== null) ||
  (alert.kind === 'follow' && isSeen(pages, 'followAlert'));

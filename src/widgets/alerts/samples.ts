import type { LiveAlert } from '@/core/model/events/events';
import { sampleUser } from '@/overlay/queues/sampleUser';
import type { AlertCard } from './rules';

/** What editors show while there is nothing else to see. */
export const sampleAlertCard = (): AlertCard => ({
  id: 0,
  kind: 'gift',
  user: sampleUser(0),
  gift: 'Galaxy',
  image: '',
  count: 1,
  coins: 1000,
  tier: 'legend',
  folds: 0,
  shownAt: 0,
  until: 0,
  stay: 5000,
  touched: 0,
});

/** Three alerts at once. Their ids are negative, so that they never meet those of the host. */
export function demoAlertEvents(demoAt: number): LiveAlert[] {
  const base = -10 * (Math.floor(demoAt / 1000) % 1000);
  return [
    { id: base - 1, kind: 'follow', user: sampleUser(1), text: '', coins: 0 },
    { id: base - 2, kind: 'gift', user: sampleUser(0), text: 'Lion ×1', coins: 29_999, count: 1 },
    { id: base - 3, kind: 'share', user: sampleUser(2), text: '', coins: 0 },
  ];
}

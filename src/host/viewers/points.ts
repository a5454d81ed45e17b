/*
 * Turns one event into points by the configured rates, and answers 0 when points are switched off.
 */
import type { PointsConfig } from '@/core/model/data/appData';
import type { LiveEvent } from '@/core/model/events/events';
import { pointUnits } from './table';

/** What an event earns its viewer, in units of the table. */
export function pointsFor(event: LiveEvent, rules: PointsConfig): number {
  if (!rules.enabled) return 0;
  // The rate is rounded before it is multiplied, so ten likes in one event earn as much as ten
  // single ones.
  const at = (rate: number, amount = 1) => Math.round(rate * pointUnits) * amount;
  switch (event.type) {
    case 'gift':
      return at(rules.perCoin, event.coins * event.count);
    case 'like':
      return at(rules.perLike, event.count);
    case 'share':
      return at(rules.perShare);
    case 'follow':
      return at(rules.perFollow);
    case 'chat':
      return at(rules.perMessage);
    // Subscriptions and treasures end here too: they are remembered as activity but earn nothing.
    default:
      return 0;
  }
}

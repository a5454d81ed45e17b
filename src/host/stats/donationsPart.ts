/*
 * Keeps donations by calendar month in a stored section, with each addition building a new month
 * value from the current one instead of changing it in place.
 */
import type { LiveEvent } from '@/core/model/events/events';
import type { HostContext } from '../contract';
import { addDonation, donationFields, type MonthOfDonations, monthOf, noDonations } from './donations';
import { shownUser } from './guests';
import { type KeptPeriod, keepPeriods } from './periods';

export function keepDonations({ store, clock }: HostContext) {
  const section = store.section<readonly KeptPeriod<MonthOfDonations>[]>('donations', {
    version: 2,
    initial: () => [],
    upgrades: {
      // Version 1 stored a single month with its name inside, so { month: '2026-03', sums, donors
      // } becomes [{ name: '2026-03', value: { sums, donors } }].
      1: ({ month, ...value }: MonthOfDonations & { month: string }) => [{ name: month, value }],
    },
  });
  const month = keepPeriods(section, monthOf, noDonations);
  month.turn(clock.now());

  return {
    /** Answers whether another month has begun. */
    turn: month.turn,
    fields: () => donationFields(month.get()),
    /** Who gave how much stays: the streamer starts the month's sum again. */
    reset: () => month.set({ ...month.get(), sums: {} }),
    add({ user, amount, currency }: Extract<LiveEvent, { type: 'donation' }>, at: number) {
      // Has to precede month.get() below, or a new month's first donation would be added to the
      // previous month's sums.
      month.turn(at);
      month.set(addDonation(month.get(), { user: shownUser(user), amount, currency }));
    },
  };
}

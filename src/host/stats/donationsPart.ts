import type { LiveEvent } from '@/core/model/events/events';
import type { HostContext } from '../contract';
import { addDonation, currentMonth, donationFields, noDonations } from './donations';
import { shownUser } from './guests';

export function keepDonations({ store, clock }: HostContext) {
  const month = store.section('donations', { version: 1, initial: () => noDonations(clock.now()) });

  /** Answers whether another month has begun. */
  function turn(now: number): boolean {
    const current = currentMonth(month.get(), now);
    if (current === month.get()) return false;
    month.set(current);
    return true;
  }
  turn(clock.now());

  return {
    turn,
    fields: () => donationFields(month.get()),
    /** Who gave how much stays: the streamer starts the month's sum again. */
    reset: () => month.set({ ...currentMonth(month.get(), clock.now()), sums: {} }),
    add({ user, amount, currency }: Extract<LiveEvent, { type: 'donation' }>, at: number) {
      month.set(addDonation(month.get(), { user: shownUser(user), amount, currency }, at));
    },
  };
}

import type { ChatUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { RankedUser } from '@/core/model/live/stats';

/** The donations of one calendar month, in hundredths of the currency unit. */
export interface MonthOfDonations {
  /** "2026-03", by the clock of this computer. */
  month: string;
  sums: Record<string, number>;
  /** Who gave how much, highest first. */
  donors: RankedUser[];
}

const donorsSent = 10;

export function monthOf(at: number): string {
  const date = new Date(at);
  return `${date.getFullYear()}-${String(date.getMonth() + 1).padStart(2, '0')}`;
}

export const noDonations = (at: number): MonthOfDonations => ({ month: monthOf(at), sums: {}, donors: [] });

/** The same record while its month lasts, then an empty one. */
export const currentMonth = (kept: MonthOfDonations, now: number): MonthOfDonations =>
  kept.month === monthOf(now) ? kept : noDonations(now);

export function addDonation(
  kept: MonthOfDonations,
  { user, amount, currency }: { user: ChatUser; amount: number; currency: string },
  at: number,
): MonthOfDonations {
  const { month, sums, donors } = currentMonth(kept, at);
  const hundredths = Math.round(amount * 100);
  const code = currency.trim().toUpperCase();
  const known = donors.find(donor => viewerKey(donor.user) === viewerKey(user));
  const others = donors.filter(donor => donor !== known);
  return {
    month,
    sums: { ...sums, [code]: (sums[code] ?? 0) + hundredths },
    donors: [...others, { user, value: (known?.value ?? 0) + hundredths }].sort((a, b) => b.value - a.value),
  };
}

/** Nothing is sent before the first donation: pages read a missing field as empty. */
export const donationFields = ({ sums, donors }: MonthOfDonations) =>
  donors.length === 0 && Object.keys(sums).length === 0
    ? {}
    : { topDonors: donors.slice(0, donorsSent), donationsMonth: sums };

import type { ChatUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { RankedUser } from '@/core/model/live/stats';

/** The donations of one calendar month, in hundredths of the currency unit. */
export interface MonthOfDonations {
  sums: Record<string, number>;
  /** Who gave how much, highest first. */
  donors: RankedUser[];
}

const donorsSent = 10;

/** "2026-03", by the clock of this computer. */
export function monthOf(at: number): string {
  const date = new Date(at);
  return `${date.getFullYear()}-${String(date.getMonth() + 1).padStart(2, '0')}`;
}

export const noDonations = (): MonthOfDonations => ({ sums: {}, donors: [] });

export function addDonation(
  { sums, donors }: MonthOfDonations,
  { user, amount, currency }: { user: ChatUser; amount: number; currency: string },
): MonthOfDonations {
  const hundredths = Math.round(amount * 100);
  const code = currency.trim().toUpperCase();
  const known = donors.find(donor => viewerKey(donor.user) === viewerKey(user));
  const others = donors.filter(donor => donor !== known);
  return {
    sums: { ...sums, [code]: (sums[code] ?? 0) + hundredths },
    donors: [...others, { user, value: (known?.value ?? 0) + hundredths }].sort((a, b) => b.value - a.value),
  };
}

/** Nothing is sent before the first donation: pages read a missing field as empty. */
export const donationFields = ({ sums, donors }: MonthOfDonations) =>
  donors.length === 0 && Object.keys(sums).length === 0
    ? {}
    : { topDonors: donors.slice(0, donorsSent), donationsMonth: sums };

import type { DonationRule } from '@/core/model/data/appData';

/**
 * What a donation sets off: the rule for just this amount, else the one with the highest amount that it reaches. A rule
 * with a currency is for donations in that currency.
 */
export function chooseRule(
  rules: readonly DonationRule[],
  { amount, currency }: { amount: number; currency: string },
): DonationRule | null {
  const fitting = rules.filter(
    rule => rule.enabled && (!rule.currency.trim() || sameText(rule.currency, currency)),
  );
  // What somebody paid in a currency says more than "any".
  const ownFirst = (one: DonationRule, other: DonationRule) =>
    Number(Boolean(other.currency.trim())) - Number(Boolean(one.currency.trim()));
  const exact = fitting.filter(rule => rule.match === 'exact' && rule.amount === amount).sort(ownFirst);
  const reached = fitting
    .filter(rule => rule.match === 'min' && rule.amount <= amount)
    .sort((one, other) => other.amount - one.amount || ownFirst(one, other));
  return exact[0] ?? reached[0] ?? null;
}

const sameText = (one: string, other: string) => one.trim().toUpperCase() === other.trim().toUpperCase();

/*
 * Holds the donation rules' way to storage and the words and checks for their amounts and
 * currencies. Changes to the list are applied to the `rules` of the `donations` section as it is
 * when saving, so the other settings of that section stay as they are.
 */
import { entryList } from '@/core/forms/entryList';
import type { DonationRule } from '@/core/model/data/appData';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';

export const donationRules = entryList<DonationRule>(
  change =>
    saveSection('donations', section => ({ ...section, rules: change(section.rules) }), { atOnce: true }),
  { newest: 'last', failure: () => translate('השמירה נכשלה. נסה שוב.') },
);

/**
 * Only these signs are translated; other input is just put in capitals, so "usd" becomes "USD".
 */
const codes = new Map([
  ['$', 'USD'],
  ['€', 'EUR'],
  ['£', 'GBP'],
  ['₪', 'ILS'],
]);

/** Donations name their currency by its code: a rule for "$" would wait for ever. */
export const currencyCode = (typed: string): string => codes.get(typed.trim()) ?? typed.toUpperCase();

/**
 * An empty code passes too, since it stands for a rule that takes any currency.
 */
export const isCurrency = (code: string): boolean => /^([A-Z]{3})?$/.test(code.trim());

/** "From 5 USD" or "exactly 5 USD". */
export function amountText({ match, amount, currency }: DonationRule, anyCurrency = ''): string {
  const own = isolateLtr(currency ? `${formatNumber(amount)} ${currency}` : formatNumber(amount));
  // `anyCurrency` is added only when the rule has no currency and the caller gave words for it;
  // otherwise the bare number stands alone.
  const sum = currency || !anyCurrency ? own : `${own} ${anyCurrency}`;
  return match === 'exact' ? translate('בדיוק {0}', sum) : translate('מ-{0}', sum);
}

/**
 * A name of nothing but spaces counts as no name, and the amount takes its place.
 */
export const donationRuleLabel = (rule: DonationRule): string => rule.name.trim() || amountText(rule);

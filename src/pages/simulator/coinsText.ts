/*
 * Words an amount of coins, with its own text for exactly one.
 */
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

export const coinsText = (coins: number): string =>
  coins === 1 ? translate('מטבע אחד') : translate('{0} מטבעות', formatHe(coins));

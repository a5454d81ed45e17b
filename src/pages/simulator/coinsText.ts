import { formatHe } from '@/core/kit/formatHe';
import { translate } from '@/core/translator';

export const coinsText = (coins: number): string =>
  coins === 1 ? translate('מטבע אחד') : translate('{0} מטבעות', formatHe(coins));

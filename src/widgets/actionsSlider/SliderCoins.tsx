import { formatNumber } from '@/core/model/text/numbers';
import { CoinIcon } from '@/overlay/art/CoinIcon';

/** What a gift is worth, where that is known. */
export const SliderCoins = ({ coins }: { coins: number }) =>
  coins > 0 && (
    <span className="as-coins" dir="ltr">
      <CoinIcon />
      {formatNumber(coins)}
    </span>
  );

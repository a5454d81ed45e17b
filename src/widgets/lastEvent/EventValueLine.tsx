import { Picture } from '@/overlay/art';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { NameLine } from '@/overlay/text/NameLine';
import type { EventValue } from './rules';

/** What was given: coins, a gift or money. */
export function EventValueLine({ value }: { value: EventValue | null }) {
  if (!value) return null;
  const { text, isCoins, image } = value;
  return (
    <div className="le-value" data-gift={image === undefined ? undefined : ''}>
      {isCoins ? <CoinIcon className="le-coin" /> : <Picture src={image} className="le-gift-picture" />}
      <NameLine name={text} />
    </div>
  );
}

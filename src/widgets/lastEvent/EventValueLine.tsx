/*
 * Writes the line under the name that tells what an event was worth, and draws nothing when there
 * is no value.
 */
import { Picture } from '@/overlay/art';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { TextLine } from '@/overlay/text/TextLine';
import type { EventValue } from './rules';

/** What was given: coins, a gift or money. */
export function EventValueLine({ value }: { value: EventValue | null }) {
  if (!value) return null;
  // An undefined image means coins or money, while an empty one is still a gift, only without a
  // picture. So 'Rose ×5' with an empty image gets `data-gift`, and '1,250 EUR' doesn't.
  const { text, isCoins, image } = value;
  return (
    <div className="le-value" data-gift={image === undefined ? undefined : ''}>
      {isCoins ? <CoinIcon className="le-coin" /> : <Picture src={image} className="le-gift-picture" />}
      <TextLine text={text} whole={image === undefined} keep={12} />
    </div>
  );
}

import { CoinIcon } from '@/overlay/art/CoinIcon';

const coin = '🪙';
/** As an emoji it is dark grey; as a plain sign it has the colour of the text. */
const plus = '➕';
const asText = '\ufe0e';

/** Icons of what a viewer has done. Older systems have no coin among their emojis, so it is drawn. */
export const Breakdown = ({ parts }: { parts: string }) => (
  <span className="lb-parts" dir="ltr" data-own-color="">
    {parts.replace(coin, '').replace(plus, plus + asText)}
    {parts.includes(coin) && <CoinIcon />}
  </span>
);

import { Icon } from '../kit/drawings/Icon';
import type { CatalogueGift } from '../model/gifts/giftAnims';
import { formatHe } from '../model/text/numbers';
import { translate } from '../model/text/translate';
import { GiftThumb } from './GiftThumb';
import './GiftTile.css';

/** A gift with its name and price, inside a button of a `gifts-grid`. */
export const GiftTile = ({ gift: { image, name, coins } }: { gift: CatalogueGift }) => (
  <>
    <GiftThumb image={image} size={36} />
    <span className="gifts-name" dir="auto">
      {name}
    </span>
    <span className="gifts-coins" role="img" aria-label={translate('{0} מטבעות', formatHe(coins))}>
      <Icon name="coin" size={12} />
      {formatHe(coins)}
    </span>
  </>
);

import { Button } from '../kit/controls/Button';
import { translate } from '../model/text/translate';
import { copyWidgetLink } from './copyWidgetLink';
import { type CardGameKind, linkCardAnchor } from './gameAnchor';
import { jumpTo } from './jumpTarget';

/** From a game's card to its overlay: the address, and the card where it is designed. */
export function GameLinkButtons({ kind }: { kind: CardGameKind }) {
  return (
    <>
      <Button size="sm" icon="link" onClick={() => void copyWidgetLink(kind)}>
        {translate('העתק לינק')}
      </Button>
      <Button
        size="sm"
        variant="ghost"
        icon="layers"
        onClick={() => jumpTo('overlays', linkCardAnchor(kind))}
      >
        {translate('לאוברליי')}
      </Button>
    </>
  );
}

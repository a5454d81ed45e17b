/*
 * Gives a game's card two ways to its overlay: one button puts the overlay's address on the
 * clipboard, the other jumps to the card under `overlays` that belongs to the same `kind`.
 */
import { linkOverlayUrl } from '../api';
import { Button } from '../kit/Button';
import { copyText } from '../kit/copyText';
import { toast } from '../kit/toast';
import { translate } from '../model/translate';
import { type CardGameKind, linkCardAnchor } from './gameAnchor';
import { jumpTo } from './jumpTarget';

/**
 * Both outcomes end in a toast here, so the button can drop the promise with `void` and needs no
 * result.
 */
async function copyLink(kind: CardGameKind): Promise<void> {
  if (await copyText(linkOverlayUrl(kind)))
    toast(translate('הלינק הועתק. הדבק אותו כמקור ב-LIVE Studio או ב-OBS'));
  else toast.error(translate('ההעתקה נכשלה'));
}

/** From a game's card to its overlay: the address, and the card where it is designed. */
export function GameLinkButtons({ kind }: { kind: CardGameKind }) {
  return (
    <>
      <Button size="sm" icon="link" onClick={() => void copyLink(kind)}>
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

/*
 * Lays out both ends of the jump between a game and its link card on one page, so that each chip
 * can flash the other card without a change of page.
 */
import '../kit/base.css';
import { Card } from '../kit/Card';
import { Toaster } from '../kit/windows/Toaster';
import { flashAnchor } from './flashAnchor';
import { GameJumpButton } from './GameJumpButton';
import { GameLinkButtons } from './GameLinkButtons';
import { linkCardAnchor } from './gameAnchor';

/**
 * The card with kind alerts gets no jump button. Toaster stands here for the message that copying
 * a link gives.
 */
export function OnCards() {
  return (
    <div className="page">
      <Card id="game-wheel" title="גלגל המזל" actions={<GameLinkButtons kind="wheel" />}>
        <button type="button" className="chip" onClick={() => flashAnchor(linkCardAnchor('wheel'))}>
          הבהב את הכרטיס השני
        </button>
      </Card>
      <Card id={linkCardAnchor('wheel')} title="הלינק של הגלגל" actions={<GameJumpButton kind="wheel" />}>
        <button type="button" className="chip" onClick={() => flashAnchor('game-wheel')}>
          הבהב את הכרטיס הראשון
        </button>
      </Card>
      <Card title="לינק בלי משחק" actions={<GameJumpButton kind="alerts" />} />
      <Toaster />
    </div>
  );
}

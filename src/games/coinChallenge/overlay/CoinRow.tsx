/*
 * Draws one player's row with badge, face, name and coins. When the last gift was theirs, the coin
 * pill is bumped and the added coins float beside it.
 */
import { useRef } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art';
import { useBump } from '@/overlay/boards/useBump';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
import { FittedName } from '@/overlay/text/FittedName';
import type { CoinPlayer } from '../rules';
import { CoinMark } from './CoinMark';
import { MedalBadge } from './MedalBadge';
import { medalOf } from './medals';

interface CoinRowProps {
  player: CoinPlayer;
  /**
   * Counted from 0; it picks both the medal and the number on the badge.
   */
  index: number;
  /** The gift that was theirs, if the last one was. */
  bumpId: number | null;
  /**
   * 0 when the last gift was someone else's.
   */
  added: number;
  /** That gift came while the board was there. */
  isFresh: boolean;
}

export function CoinRow({ player: { user, coins }, index, bumpId, added, isFresh }: CoinRowProps) {
  const pill = useRef<HTMLSpanElement>(null);
  // Follows the gift's id and not the coins, so two equal gifts in a row still count as two. As
  // the key of the floating text, the same id makes React build it anew for each gift.
  useBump(pill, bumpId);
  return (
    <div className="cc-row" data-rank={medalOf(index)} data-glow-part="card">
      <MedalBadge index={index} size={18} />
      <Face user={user} size={24} />
      <FittedName name={user.name} className="cc-name" />
      <span ref={pill} className="cc-coins" dir="ltr" data-own-color="">
        <CoinMark size={11} />
        <CountUpNumber value={coins} />
      </span>
      {bumpId !== null && added !== 0 && isFresh && (
        <span key={bumpId} className="cc-float" data-own-color="">
          <bdi dir="ltr">+{formatNumber(added)}</bdi>
        </span>
      )}
    </div>
  );
}

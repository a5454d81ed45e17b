/*
 * Lists the leaders as ranked rows and fills up the rest of the board with numbered free places.
 * The last gift is matched to its sender's row, which alone gets the gift's id and coins and can
 * then show what was added.
 */
import type { CSSProperties } from 'react';
import { translate } from '@/core/model/text/translate';
import { useIsNewSinceMount } from '@/overlay/boards/useIsNewSinceMount';
import { FitBox } from '@/overlay/fitting/FitBox';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import type { CoinChallengeState } from '../rules';
import { CoinRow } from './CoinRow';
import { MedalBadge } from './MedalBadge';

/** The viewers in their order, and the places that are still to be had. */
export function CoinLeaderboard({ state: { top, slots, last } }: { state: CoinChallengeState }) {
  // Told by the gift's id, so a gift that was there before the board opened isn't celebrated
  // again.
  const isFresh = useIsNewSinceMount(last?.id ?? null);
  // One leader on three places gives the indexes 1 and 2, so numbering goes on after the leaders.
  // With more leaders than places, `Math.max` keeps the length from going below 0.
  const free = Array.from({ length: Math.max(0, slots - top.length) }, (_, index) => top.length + index);
  return (
    <div className="cc-body">
      <FitBox shrink>
        <div className="cc-rows" style={{ '--slots': Math.max(slots, top.length) } as CSSProperties}>
          <RankedRows rows={top} keyOf={({ user }) => user.id} className="cc-ranked">
            {(player, index) => {
              const hit = last?.userId === player.user.id ? last : null;
              return (
                <CoinRow
                  player={player}
                  index={index}
                  bumpId={hit?.id ?? null}
                  added={hit?.coins ?? 0}
                  isFresh={isFresh}
                />
              );
            }}
          </RankedRows>
          {free.map(index => {
            // Index 0 is free only while nobody plays, so the invitation stands on an empty board
            // alone. The other free rows say nothing and are hidden from screen readers.
            const invites = index === 0;
            return (
              <div key={index} className="cc-row" data-free="" aria-hidden={invites ? undefined : true}>
                <MedalBadge index={index} size={18} />
                <span className="cc-no-face" />
                <span className="cc-invitation">{invites && translate('שלחו מתנה כדי להיכנס ללוח')}</span>
              </div>
            );
          })}
        </div>
      </FitBox>
    </div>
  );
}

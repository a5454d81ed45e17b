import { useState } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { Picture } from '@/overlay/art/Picture';
import { GiftAnimOverlay } from '@/overlay/giftAnims';
import { CompletionBurst } from './CompletionBurst';
import { GiftGlyph } from './GiftGlyph';
import './hero.css';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import { MysteryGlyph } from './MysteryGlyph';

const revealMs = 900;

interface ChallengeHeroProps {
  view: GiftChallengeView;
  /** In place of the picture of the challenge's own gift; empty where there is none. */
  image?: string;
  /** The gift isn't to be known yet. */
  mystery: boolean;
  /** Whether the gift's own animation plays at each new number of `play`. */
  animated?: boolean;
  play?: number;
  /** Another number celebrates over the picture. */
  party?: number;
  badge?: string;
}

/** A challenge's gift. */
export function ChallengeHero({
  view,
  image = view.image,
  mystery,
  animated = false,
  play = 0,
  party = 0,
  badge = '',
}: ChallengeHeroProps) {
  const [playing, setPlaying] = useState(false);
  const revealed = useRiseFlag(Number(!mystery), revealMs);
  return (
    <span className="gc-hero" data-playing={playing ? '' : undefined}>
      {animated && !mystery && view.gift && (
        <GiftAnimOverlay gift={view.gift} play={play} goOn onPlaying={setPlaying} className="gc-anim" />
      )}
      <span className="gc-picture" data-revealed={revealed ? '' : undefined}>
        {mystery ? (
          <MysteryGlyph />
        ) : (
          <Picture className="gc-art" src={image} standIn={<GiftGlyph coins={view.countBy === 'coins'} />} />
        )}
      </span>
      {badge && <ChallengeBadge text={badge} />}
      {party > 0 && <CompletionBurst key={party} />}
    </span>
  );
}

/** How often the challenge has been completed. */
export const ChallengeBadge = ({ text }: { text: string }) => (
  <span className="gc-badge" data-own-color="">
    <bdi dir="ltr">{text}</bdi>
  </span>
);

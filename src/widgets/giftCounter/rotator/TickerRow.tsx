/*
 * Puts one challenge into a single row, with one layout for a tug between two gifts and another
 * for everything that counts towards a target. The row itself follows the hits and the completions
 * and passes the hits down, so both layouts react to the same numbers. The burst and the mark for
 * a challenge whose time is up belong to the row, whichever layout is inside.
 */
import {
  compactKMB,
  type GiftChallengeView,
  isChallengeRevealed,
  tugBalance,
} from '@/core/model/challenges/giftChallenges';
import { TextLine } from '@/overlay/text/TextLine';
import { useReached } from '@/overlay/time/useReached';
import { ladderStageText, shownChallengeTitle, tugTitle, tugWinText } from '../rules';
import { ChallengeCounter } from '../tile/ChallengeCounter';
import { ChallengeHero } from '../tile/ChallengeHero';
import type { TileProps } from '../tile/ChallengeTile';
import { CompletionBurst } from '../tile/CompletionBurst';
import { FillBar } from '../tile/FillBar';
import { RaceClock } from '../tile/RaceClock';
import { TugRope } from '../tile/TugRope';
import { useChallengeHits } from '../useChallengeHits';
import './ticker.css';

/** One challenge in one line. */
export function TickerRow({ view, look, from, demoAt }: TileProps) {
  // Hits go to the parts that react to a gift; party is the key of the burst, so a new number
  // mounts a fresh burst that starts from its beginning.
  const { hits, party } = useChallengeHits(view, look, from, demoAt);
  const isTug = view.mechanic === 'tug';
  const over = useReached(view.endsAt ?? 0);
  return (
    // A tug runs from left to right in every language, so that each number stands beside its gift.
    <div className="gc-row" dir={isTug ? 'ltr' : undefined} data-over={over ? '' : undefined}>
      {isTug ? <TugLine view={view} hits={hits} /> : <CountLine view={view} look={look} hits={hits} />}
      {party > 0 && <CompletionBurst key={party} stamp={isTug ? tugWinText(view) : undefined} />}
    </div>
  );
}

/**
 * Takes no look, so the switches for gift, title and bar do not change a tug row. The rival's side
 * may be absent from the view: its value then counts as 0 and its picture as empty.
 */
function TugLine({ view, hits }: { view: GiftChallengeView; hits: number }) {
  const { value, rivalValue = 0, rivalImage = '' } = view;
  // Only the first gift can be hidden as a mystery; the rival's is shown from the start.
  return (
    <>
      <ChallengeHero view={view} mystery={!isChallengeRevealed(view)} />
      <TextLine className="gc-row-title gc-row-words" text={tugTitle(view)} />
      <span className="gc-row-tug">
        <b className="gc-main">{compactKMB(value)}</b>
        <TugRope balance={tugBalance(view)} hits={hits} />
        <b className="gc-main">{compactKMB(rivalValue)}</b>
      </span>
      <ChallengeHero view={view} image={rivalImage} mystery={false} />
    </>
  );
}

/**
 * Gift, title and bar each follow their own switch in the look, while the counter is drawn in
 * every case. The stage text is for ladders only.
 */
function CountLine({ view, look, hits }: Pick<TileProps, 'view' | 'look'> & { hits: number }) {
  return (
    <>
      {look.showGift && (
        <ChallengeHero
          view={view}
          mystery={!isChallengeRevealed(view)}
          animated={look.animated}
          play={hits}
        />
      )}
      <span className="gc-row-words">
        <span className="gc-row-top">
          {look.showTitle && <TextLine className="gc-row-title" text={shownChallengeTitle(view)} />}
          <RaceClock view={view} />
          {view.mechanic === 'ladder' && <span className="gc-stage-text">{ladderStageText(view)}</span>}
        </span>
        {look.showBar && <FillBar view={view} />}
      </span>
      <ChallengeCounter view={view} look={look} hits={hits} />
    </>
  );
}

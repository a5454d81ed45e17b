/*
 * Draws the battle as two hosts with a timer or result between them, a bar split by score, and the
 * details below it. The order of the sides is settled once at the top, and hosts, fogs, scores and
 * supporters all follow it by index, 0 for left and 1 for right. The component gets the moment as
 * now and reads no clock itself; only the result flash keeps time on its own.
 */
import type { CSSProperties } from 'react';
import { battleSideNames } from '@/core/battles/sideWords';
import type { BattleSideView } from '@/core/model/battles/battleView';
import { formatDuration } from '@/core/model/text/format';
import { Face } from '@/overlay/art/Face';
import { FittedName } from '@/overlay/text/FittedName';
import { BattleScore } from './BattleScore';
import { BoostChips } from './BoostChips';
import { battleResultWords } from './battleWords';
import { DemoBadge } from './DemoBadge';
import { FogLine } from './FogLine';
import { ResultFlash } from './ResultFlash';
import { type BattleLook, type BattleSideName, type FullBattle, fogOn, leftShare, lowTimeMs } from './rules';
import { TopSupporters } from './TopSupporters';

export interface BattleLayoutProps {
  /** With the boosts that still run. */
  battle: FullBattle;
  look: BattleLook;
  now: number;
}

/** Both sides on one rope, and all that is known around it. */
export function FullBar({ battle, look, now }: BattleLayoutProps) {
  const { boosts, result, finishedAt, battleId } = battle;
  // Screen order, from left to right. Anything indexed by 0 or 1 below relies on it.
  const sides: readonly BattleSideName[] = look.oursLeft ? ['ours', 'theirs'] : ['theirs', 'ours'];
  const [left, right] = [battle[sides[0]!], battle[sides[1]!]];
  // With showFog off both entries are false, so the fog over the bar and the line below it vanish
  // together.
  const fogs = sides.map(side => look.showFog && fogOn(boosts, side));
  // The first fogged side from the left. If both are fogged, each half of the bar is covered, but
  // only the left one gets a line.
  const fogged = sides.find((_, index) => fogs[index]);
  // A custom property isn't in React's style type, hence the cast.
  const share = { '--share': leftShare(left.score, right.score) } as CSSProperties;
  // Keying the scores by side id makes a new rival start afresh instead of counting on from the
  // last one's score. The space after the right key keeps the two siblings apart even when both
  // ids are equal. The flash is keyed by battle and finish time, so another ending mounts a new
  // one.
  return (
    <>
      {/* Left stays left in every language, as on TikTok. */}
      <div className="tb-head" dir="ltr">
        <Host side={left} name={sides[0]!} />
        <div className="tb-middle">
          {battle.demo && <DemoBadge />}
          <Middle battle={battle} look={look} now={now} />
        </div>
        <Host side={right} name={sides[1]!} />
      </div>
      <div className="tb-bar" dir="ltr" style={share} data-glow-part="bar" data-own-color="">
        <div className="tb-track">
          <i className="tb-fills">
            <i className="tb-right">{fogs[1] && <i className="tb-fog" />}</i>
            <i className="tb-left">{fogs[0] && <i className="tb-fog" />}</i>
          </i>
          <i className="tb-seam" />
        </div>
        <BattleScore key={left.id} side={left} />
        <BattleScore key={`${right.id} `} side={right} />
      </div>
      {fogged && (
        <FogLine
          fog={fogOn(boosts, fogged)!}
          basis={battle[fogged].basis}
          edge={fogged === sides[0] ? 'left' : 'right'}
          now={now}
        />
      )}
      <div className="tb-below">
        {look.showTop && (
          <div className="tb-tops" dir="ltr">
            <TopSupporters top={left.top} />
            <TopSupporters top={right.top} />
          </div>
        )}
        {look.showBoosts && <BoostChips boosts={boosts} now={now} />}
      </div>
      {look.flash && result && finishedAt > 0 && (
        <ResultFlash key={`${battleId} ${finishedAt}`} result={result} finishedAt={finishedAt} />
      )}
    </>
  );
}

function Host({ side, name }: { side: BattleSideView; name: BattleSideName }) {
  // An empty name falls back to the general word for that side, for the face as well as for the
  // text.
  const shown = side.name || battleSideNames()[name];
  return (
    <div className="tb-host" data-side={name}>
      <Face user={{ name: shown, avatar: side.avatar }} className="tb-face" />
      <FittedName name={shown} className="tb-name" />
    </div>
  );
}

function Middle({ battle: { phase, endsAt, result }, look, now }: BattleLayoutProps) {
  // Once the battle isn't live the result takes the timer's place; without a result the middle
  // stays empty.
  if (phase !== 'live') return result && <bdi className="tb-word">{battleResultWords()[result]}</bdi>;
  // Also covers a live battle whose end isn't known.
  if (!look.showTimer || !endsAt) return <b className="tb-word">VS</b>;
  // Held at zero when the clock runs past the end: with endsAt 10000 and now 10400 it gives 0, not
  // -400.
  const left = Math.max(0, endsAt - now);
  return (
    <b className="tb-timer" role="timer" data-low={left < lowTimeMs ? '' : undefined} data-tells="">
      {formatDuration(left)}
    </b>
  );
}

/*
 * Draws a medal with the count below it; metal, level, notches and missing followers all come from
 * one call of followerLevel. Two lists drive the movement: a bump for a rise turns the medal and
 * lights the halo, and a level-up shows a label and makes the turn longer. Both lists are filled
 * by effects after the same change of the value, and React batches them, so the turn already knows
 * whether a level was gained.
 */
import { type CSSProperties, useRef } from 'react';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import { MissingFollowers } from '../MissingFollowers';
import { RollingNumber } from '../RollingNumber';
import { followerLevel, followerTierLabels } from '../rules';
import type { BoardProps } from './FollowerBoard';
import { FollowerPops, FollowerSparks } from './FollowerPops';
import { medalEdgeLayers, medalStarClip } from './medal';
import { useLevelUps } from './useLevelUps';
import { useReplayOnChange } from './useReplayOnChange';
import './TrophyBoard.css';

/**
 * Ends at a full 360 degrees, where the medal looks as it did at 0, so there is no jump when the
 * animation lets go or starts its second round.
 */
const spin: Keyframe[] = [
  { transform: 'rotateY(0) scale(1)' },
  { transform: 'rotateY(200deg) scale(1.12)', offset: 0.5 },
  { transform: 'rotateY(360deg) scale(1)' },
];
const flash: Keyframe[] = [{ opacity: 0 }, { opacity: 1, offset: 0.2 }, { opacity: 0 }];

/** A medal whose metal and level follow the count. */
export function TrophyBoard({ streamer, title, value, fresh, bumps }: BoardProps) {
  const medal = useRef<HTMLDivElement>(null);
  // There are two halos: this one is the hot one that flashes, the other has no ref and is left
  // alone.
  const halo = useRef<HTMLElement>(null);
  const number = useFittedText<HTMLDivElement>();
  // `from` and `target` bound the current level. A single follower can change both level and
  // metal: 9,999 is silver at level 28, 10,000 is gold at 29.
  const { tier, level, from, target } = followerLevel(value);
  const levelUps = useLevelUps(level, value);
  // Compares counts because the label outlasts the rise. At 10,000 the two are equal and the turn
  // is the long one; at 10,001 the label may still be there, but the medal turns as usual. With no
  // level-up the left side is undefined, which equals no count.
  const isNewLevel = levelUps.at(-1)?.value === value;
  // The duration is that of one round, so a new level takes 2 * 1400 = 2800 ms against 950 for any
  // other rise.
  useReplayOnChange(medal, bumps, spin, {
    duration: isNewLevel ? 1400 : 950,
    iterations: isNewLevel ? 2 : 1,
    easing: 'cubic-bezier(0.3, 0.7, 0.3, 1)',
  });
  useReplayOnChange(halo, bumps, flash, { duration: 1200 });
  // Tenths of the way through the level, rounded down, so a notch lights only when its tenth is
  // complete: from 100 to 200, a count of 155 gives 5.5 and lights 5. `Math.max` keeps a level
  // without width from dividing by zero.
  const lit = Math.floor(((value - from) / Math.max(1, target - from)) * 10);
  return (
    <div
      className="xm"
      data-tier={tier}
      data-panel="own"
      data-glow-part="card"
      style={{ '--medal': medalStarClip } as CSSProperties}
    >
      <div className="xm-stand">
        <i className="xm-halo" />
        <i ref={halo} className="xm-halo xm-hot" />
        <i className="xm-ribbon" />
        <FollowerSparks bumps={bumps} />
        <div ref={medal} className="xm-spin">
          <div className="xm-medal">
            <span className="xm-back">★</span>
            {medalEdgeLayers.map(layer => (
              <i key={layer} className="xm-edge" style={{ '--depth': layer } as CSSProperties} />
            ))}
            <span className="xm-front">
              <Face user={streamer} size={32} />
              <i className="xm-sheen" />
            </span>
          </div>
        </div>
        <b className="xm-level" data-own-color="">
          {level}
        </b>
        {levelUps.map(({ id }) => (
          <b key={id} className="xm-new" data-own-color="">
            {translate('רמה חדשה!')}
          </b>
        ))}
      </div>
      <div className="xm-heading">
        <FollowersTitle title={title} />
        <TextLine
          whole
          text={translate('{0} · רמה {1}', followerTierLabels()[tier], level)}
          className="xm-tier"
        />
      </div>
      <div className="xm-number">
        <div ref={number} className="xf-place">
          <b className="xf-number">
            <RollingNumber value={value} stagger={70} bouncy />
          </b>
        </div>
        <FollowerPops bumps={bumps} />
      </div>
      <div className="xm-notches">
        {Array.from({ length: 10 }, (_, notch) => (
          <i key={notch} data-lit={notch < lit ? '' : undefined} />
        ))}
      </div>
      <MissingFollowers value={value} target={target} />
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

/*
 * Draws the count below a round gauge that fills on the way to the next milestone. The milestone
 * is worked out once, and both the arc and the number of missing followers come from it, so they
 * can't disagree. The newest bump swells the gauge, and each bump has a shock and a pop for as
 * long as it is listed. The number rolls on its own whenever the value changes.
 */
import { useRef } from 'react';
import { Face } from '@/overlay/art';
import { useFittedText } from '@/overlay/text/useFittedText';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import { MissingFollowers } from '../MissingFollowers';
import { RollingNumber } from '../RollingNumber';
import { milestoneProgress, nextMilestone } from '../rules';
import type { BoardProps } from './FollowerBoard';
import { FollowerPops } from './FollowerPops';
import { useReplayOnChange } from './useReplayOnChange';
import './HudBoard.css';

/**
 * The peak comes early: 130 of the 650 ms go into growing, the other 520 into settling.
 */
const swell: Keyframe[] = [
  { transform: 'scale(1)' },
  { transform: 'scale(1.08)', offset: 0.2 },
  { transform: 'scale(1)' },
];

/** The display of a spaceship on its way to the next milestone. */
export function HudBoard({ streamer, title, value, step, fresh, bumps }: BoardProps) {
  const core = useRef<HTMLDivElement>(null);
  // Belongs to the box around the number. The swell works on another element, so fitting the text
  // and moving the gauge don't meet.
  const place = useFittedText<HTMLDivElement>();
  useReplayOnChange(core, bumps, swell, { duration: 650 });
  // With step 0 the count itself sets the distance: 6,803 aims at 7,000. In the arc below,
  // `pathLength` makes the whole circle 100 long whatever its radius, so the progress goes into
  // the dash as hundredths of a turn.
  const milestone = nextMilestone(value, step);
  return (
    <div className="xh" data-panel="own" data-glow-part="card">
      <div ref={core} className="xh-core">
        <i className="xh-glow" />
        <svg viewBox="-32 -32 64 64" aria-hidden="true">
          <circle className="xh-dashes" r={30.5} />
          <circle className="xh-dashes xh-back" r={20.5} />
          <circle className="xh-track" r={25.5} />
          <circle
            className="xh-arc"
            r={25.5}
            pathLength={100}
            strokeDasharray={`${milestoneProgress(value, milestone)} 100`}
          />
        </svg>
        <i className="xh-orbit" />
        <Face user={streamer} size={35} />
        {bumps.map(({ id }) => (
          <i key={id} className="xh-shock" />
        ))}
      </div>
      <span className="xf-title xh-title">
        <i className="xh-marker" />
        <FollowersTitle title={title} />
      </span>
      <div className="xh-number">
        <div ref={place} className="xf-place">
          <b className="xf-number">
            <RollingNumber value={value} bouncy />
          </b>
        </div>
        <FollowerPops bumps={bumps} />
      </div>
      <MissingFollowers value={value} target={milestone.target} />
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

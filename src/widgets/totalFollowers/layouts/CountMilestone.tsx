/*
 * Draws the follower count with a bar that fills toward the next milestone. The milestone is
 * worked out anew on each render, and both the bar's width and the number of missing followers
 * come from it, so the two agree.
 */
import { Face } from '@/overlay/art';
import { CountNumber } from '../CountNumber';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import type { FollowerCount } from '../followerCount';
import { MissingFollowers } from '../MissingFollowers';
import { milestoneProgress, nextMilestone } from '../rules';

/** The way to the next round number. */
export function CountMilestone({ streamer, title, value, fresh, step }: FollowerCount) {
  // With 6803 followers and a step of 0 the target is 7000 and the step 1000, so the bar is 80.3%
  // wide; at exactly 7000 the target is already 8000 and the bar starts over at 0.
  const milestone = nextMilestone(value, step);
  return (
    <div className="xf-milestone" data-panel="" data-glow-part="card">
      <div className="xf-head">
        <Face user={streamer} size={30} ring="var(--x-color)" />
        <div className="xf-column">
          <span className="xf-title">
            <FollowersTitle title={title} />
          </span>
          <CountNumber value={value} />
        </div>
      </div>
      <div className="w-bar xf-bar" data-glow-part="bar">
        <div className="w-bar-fill" style={{ width: `${milestoneProgress(value, milestone)}%` }} />
      </div>
      <MissingFollowers value={value} target={milestone.target} />
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

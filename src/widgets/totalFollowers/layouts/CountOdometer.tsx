/*
 * Shows the count as a rolling number under a small face and the title, with the fresh followers
 * below. The number goes to the rolling part unformatted.
 */
import { Face } from '@/overlay/art';
import { useFittedText } from '@/overlay/text/useFittedText';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import type { FollowerCount } from '../followerCount';
import { RollingNumber } from '../RollingNumber';

export function CountOdometer({ streamer, title, value, fresh }: FollowerCount) {
  // The ref belongs on the div around the number, so only the number takes part in the fitting;
  // the title and the fresh followers lie outside it.
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="xf-odometer" data-panel="" data-glow-part="card">
      <div className="xf-head">
        <Face user={streamer} size={22} ring="var(--x-color)" />
        <span className="xf-title">
          <FollowersTitle title={title} />
        </span>
      </div>
      <div ref={place} className="xf-place">
        <b className="xf-number" data-own-color="">
          <RollingNumber value={value} />
        </b>
      </div>
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

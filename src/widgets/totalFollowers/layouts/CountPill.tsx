/*
 * Puts face, title and number side by side in one strip. The panel and glow attributes sit on that
 * strip and not on the outer element, which keeps the fresh followers outside the panel.
 */
import { Face } from '@/overlay/art';
import { CountNumber } from '../CountNumber';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import type { FollowerCount } from '../followerCount';

export const CountPill = ({ streamer, title, value, fresh }: FollowerCount) => (
  <div className="xf-pill">
    <div className="xf-strip-panel" data-panel="own" data-glow-part="card">
      <Face user={streamer} size={34} ring="var(--x-color)" />
      <div className="xf-column">
        <span className="xf-title">
          <FollowersTitle title={title} />
        </span>
        <CountNumber value={value} />
      </div>
    </div>
    <FreshFollowers fresh={fresh} />
  </div>
);

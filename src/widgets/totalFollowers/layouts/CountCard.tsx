/*
 * Lays the count out as a card: the streamer's face and name, then the title, the number and the
 * fresh followers. It keeps no state and works nothing out; the parts get their values straight
 * from the props.
 */
import { Face } from '@/overlay/art';
import { NameLine } from '@/overlay/text/NameLine';
import { CountNumber } from '../CountNumber';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import type { FollowerCount } from '../followerCount';

export const CountCard = ({ streamer, title, value, fresh }: FollowerCount) => (
  <div className="xf-card" data-panel="" data-glow-part="card">
    <Face user={streamer} size={46} ring="var(--x-color)" />
    <b className="xf-name">
      <NameLine name={streamer.name} />
    </b>
    <span className="xf-title">
      <FollowersTitle title={title} />
    </span>
    <CountNumber value={value} />
    <FreshFollowers fresh={fresh} />
  </div>
);

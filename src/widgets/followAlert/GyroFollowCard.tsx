import type { CSSProperties } from 'react';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import type { FollowCardProps } from './FollowAlertWidget';
import { FollowWords } from './FollowBar';

/** The follower amid three rings that turn in space. */
export const GyroFollowCard = ({ user, message, color, reverse, sample }: FollowCardProps) => (
  <div
    className="fo-gyro"
    data-reverse={reverse ? '' : undefined}
    data-sample={sample ? '' : undefined}
    data-panel="own"
    data-glow-part="card"
    style={colorVars(color) as CSSProperties}
  >
    <div className="fo-space">
      <i className="fo-halo" />
      <Face user={user} size={40} />
      <i className="fo-ring" />
      <i className="fo-ring" />
      <i className="fo-ring" />
    </div>
    <FollowWords name={user.name} message={message} />
  </div>
);

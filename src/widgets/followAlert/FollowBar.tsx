/*
 * Draws the picture beside the name and the message for the shapes ring and banner. Both have the
 * same markup: shape, side and sample are only marked by data attributes, which are absent when
 * undefined. FollowWords serves the gyro card as well.
 */
import type { CSSProperties } from 'react';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { withPrefixes } from '@/overlay/text/textParts';
import type { FollowCardProps } from './FollowAlertWidget';

export const FollowBar = ({
  user,
  message,
  color,
  reverse,
  sample,
  theme,
}: FollowCardProps & { theme: string }) => (
  <div
    className="fo-bar"
    data-theme={theme}
    data-reverse={reverse ? '' : undefined}
    data-sample={sample ? '' : undefined}
    data-panel="own"
    data-glow-part="card"
    style={colorVars(color) as CSSProperties}
  >
    <Face user={user} size={48} ring={color} />
    <FollowWords name={user.name} message={message} />
  </div>
);

/**
 * An empty name or message leaves out its element.
 */
export const FollowWords = ({ name, message }: { name: string; message: string }) => (
  <div className="fo-words">
    {name && <NameLine name={name} className="fo-name" />}
    {message && (
      <span className="fo-message" dir="auto">
        {withPrefixes(message)}
      </span>
    )}
  </div>
);

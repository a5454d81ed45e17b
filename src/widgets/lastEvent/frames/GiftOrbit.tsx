import type { CSSProperties } from 'react';
import type { GivenGift } from '@/core/model/live/stats';
import { Picture } from '@/overlay/art';

/** What the viewer has given circles the face, and stays upright. */
export const GiftOrbit = ({ gifts }: { gifts: readonly GivenGift[] }) => (
  <div className="lf-orbit">
    {gifts.map(({ gift, image }, index) => (
      <span
        key={gift}
        className="lf-place"
        style={{ '--angle': `${(360 / gifts.length) * index - 90}deg` } as CSSProperties}
      >
        <span className="lf-gift">
          <Picture src={image} standIn="🎁" />
        </span>
      </span>
    ))}
  </div>
);

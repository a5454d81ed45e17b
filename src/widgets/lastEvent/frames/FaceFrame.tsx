/*
 * Puts the viewer's face into the chosen frame. The disc, the decoration, the face and the orbit
 * follow each other in the markup, and `data-frame` tells the styles which frame it is.
 */
import type { ComponentType } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import type { GivenGift } from '@/core/model/live/stats';
import { Face } from '@/overlay/art';
import type { LastEventFrame } from '../rules';
import { Flames } from './Flames';
import { GiftOrbit } from './GiftOrbit';
import { Moon } from './Moon';
import { Stars } from './Stars';
import './frames.css';

interface FaceFrameProps {
  frame: LastEventFrame;
  user: ChatUser;
  gifts: readonly GivenGift[];
}

/** What a frame draws besides the disc behind the face, which is a matter of styles. */
const decorations: Partial<Record<LastEventFrame, ComponentType>> = {
  fire: Flames,
  stars: Stars,
  moon: Moon,
};

export function FaceFrame({ frame, user, gifts }: FaceFrameProps) {
  // Undefined for 'ring', 'neon', 'rainbow' and 'gifts'. The first three add no drawing of their
  // own, and 'gifts' gets its orbit after the face, provided there are gifts.
  const Decoration = decorations[frame];
  return (
    <div className="lf" data-frame={frame} data-glow-part="frame">
      <i className="lf-disc" />
      {Decoration && <Decoration />}
      <Face user={user} size={56} />
      {frame === 'gifts' && gifts.length > 0 && <GiftOrbit gifts={gifts} />}
    </div>
  );
}

/*
 * Draws a picture in a square box of `avatarSize`, with the frame made by padding around the face.
 * One clip path cuts halo, frame and face alike, which keeps their outlines together. The kind of
 * frame decides which extra layers exist, and colours reach the style sheets as variables from
 * `cardColors`.
 */
import type { CSSProperties } from 'react';
import type { ScreenCardLook } from '@/core/model/automations/screenLooks';
import { initialOf, unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';
import './CardPicture.css';
import { cardColors, frameThickness, screenCardClipPaths } from './rules';

interface CardPictureProps {
  look: Pick<ScreenCardLook, 'shape' | 'frame' | 'frameColor' | 'frameWidth' | 'avatarSize'>;
  /** Its first letter stands in for a missing picture. */
  name: string;
  avatar: string;
  /**
   * Comes last in the box's style, so it can override even the width and height.
   */
  style?: CSSProperties;
}

/** A viewer's picture on a designed card. */
export function CardPicture({ look, name, avatar, style }: CardPictureProps) {
  const { shape, frame, frameColor, avatarSize } = look;
  // A shape that the table lacks gives undefined: nothing is clipped then, and the light counts as
  // a ring.
  const clipPath: string | undefined = screenCardClipPaths[shape];
  const size = unitSize(avatarSize);
  const face = { className: 'uc-face', style: { clipPath } };
  return (
    <div
      className="uc-pic"
      data-frame={frame}
      data-shape={shape}
      // The light of a box is round or square, whatever is drawn in it.
      data-glow-part={clipPath?.startsWith('polygon') ? 'art' : 'ring'}
      style={{ ...cardColors(frameColor), width: size, height: size, ...style } as CSSProperties}
    >
      {(frame === 'glow' || frame === 'spin' || frame === 'cyber') && (
        <i className="uc-halo">
          <i style={{ clipPath }} />
        </i>
      )}
      {frame === 'cyber' && <CyberRings />}
      <div className="uc-frame" style={{ clipPath, padding: unitSize(frameThickness(look)) }}>
        {frame === 'spin' && <i className="uc-turn" />}
        <Picture
          {...face}
          src={avatar}
          glow="none"
          standIn={
            <span {...face} data-own-color="">
              <span style={{ fontSize: unitSize(0.42 * avatarSize) }}>{initialOf(name)}</span>
            </span>
          }
        />
      </div>
    </div>
  );
}

/**
 * The outer radius of 49 leaves a stroke up to 2 wide inside the view box.
 */
const CyberRings = () => (
  <svg className="uc-cyber" viewBox="0 0 100 100" aria-hidden="true">
    <circle cx="50" cy="50" r="49" />
    <circle cx="50" cy="50" r="45" />
    <path d="M2 18V2H18M82 2H98V18M98 82V98H82M18 98H2V82" />
  </svg>
);

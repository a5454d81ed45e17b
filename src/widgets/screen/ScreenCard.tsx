import type { CSSProperties } from 'react';
import type { ScreenCardLook } from '@/core/model/automations/screenLooks';
import { colorOr, hexToRgbList, initialOf, mixColors, unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';
import { screenCardClipPaths } from '@/overlay/clips/rules';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import { useFittedText } from '@/overlay/moments/useFittedText';
import { frameThickness } from './rules';
import '@/overlay/moments/FilledText.css';
import './ScreenCard.css';

interface ScreenCardProps {
  look: ScreenCardLook;
  /** Null where the name isn't shown. */
  name: string | null;
  /** Null where no picture is shown; empty for a viewer without one. */
  avatar: string | null;
  message: string;
  giftImage: string | null;
  /** In seconds. */
  delay?: number;
}

/** The viewer who set off a play, in the look that the streamer designed. It fills its container. */
export function ScreenCard({ look, name, avatar, message, giftImage, delay = 0 }: ScreenCardProps) {
  const color = colorOr(look.frameColor, '#ff3d2e');
  const style = {
    '--uc-color': look.frameColor,
    '--uc-rgb': hexToRgbList(color),
    '--uc-w40': mixColors(color, '#ffffff', 0.4),
    '--uc-k30': mixColors(color, '#000000', 0.3),
    '--uc-k20': mixColors(color, '#000000', 0.2),
    '--uc-dark': mixColors(color, '#08060c', 0.78),
    '--uc-name': look.nameColor,
    animationDelay: `${delay}s`,
  } as CSSProperties;
  return (
    <div className="uc" style={style}>
      {avatar !== null && <CardPicture look={look} name={name ?? ''} avatar={avatar} />}
      {(name !== null || message.trim() || giftImage) && (
        <CardText look={look} name={name} message={message} giftImage={giftImage} />
      )}
    </div>
  );
}

const isPolygon = (clipPath = ''): boolean => clipPath.startsWith('polygon');

function CardPicture({ look, name, avatar }: { look: ScreenCardLook; name: string; avatar: string }) {
  const { shape, frame, avatarSize, avatarX, avatarY } = look;
  const clipPath: string | undefined = screenCardClipPaths[shape];
  const size = unitSize(avatarSize);
  return (
    <div
      className="uc-pic"
      data-frame={frame}
      data-shape={shape}
      // The light of a box is round or square, whatever is drawn in it.
      data-glow-part={isPolygon(clipPath) ? 'art' : 'ring'}
      style={{ width: size, height: size, left: `${50 + avatarX}%`, top: `${50 + avatarY}%` }}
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
          src={avatar}
          glow="none"
          className="uc-face"
          style={{ clipPath }}
          standIn={
            <span
              className="uc-face"
              data-own-color=""
              style={{ clipPath, fontSize: unitSize(0.42 * avatarSize) }}
            >
              {initialOf(name)}
            </span>
          }
        />
      </div>
    </div>
  );
}

const CyberRings = () => (
  <svg className="uc-cyber" viewBox="0 0 100 100" aria-hidden="true">
    <circle cx="50" cy="50" r="49" />
    <circle cx="50" cy="50" r="45" />
    <path d="M2 18V2H18M82 2H98V18M98 82V98H82M18 98H2V82" />
  </svg>
);

/** In percent of the card: as much as leaves a block with this offset inside, and never too little to read. */
const roomAt = (offset: number): string => `${Math.max(40, 96 - 2 * Math.abs(offset))}%`;

type CardTextProps = Pick<ScreenCardProps, 'look' | 'name' | 'message' | 'giftImage'>;

function CardText({ look, name, message, giftImage }: CardTextProps) {
  const { textX, textY, nameSize, nameEffect, textSize, textColor, giftSize } = look;
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  const letters = (units: number) => ({ fontSize: `calc(var(--u) * ${units} * var(--fit, 1))` });
  return (
    <div
      ref={place}
      className="uc-text"
      style={{
        left: `${50 + textX}%`,
        top: `${50 + textY}%`,
        width: roomAt(textX),
        height: roomAt(textY),
      }}
    >
      {name !== null && (
        <p className="mo-sentence uc-name" data-effect={nameEffect} style={letters(nameSize)}>
          {nameEffect === 'gradient' ? <GradientLetters>{name}</GradientLetters> : <bdi>{name}</bdi>}
        </p>
      )}
      {message.trim() && (
        <p className="mo-sentence uc-message" style={{ ...letters(textSize), color: textColor }}>
          {message}
        </p>
      )}
      {giftImage && (
        <Picture
          src={giftImage}
          className="uc-gift"
          style={{ width: unitSize(giftSize), height: unitSize(giftSize) }}
        />
      )}
    </div>
  );
}

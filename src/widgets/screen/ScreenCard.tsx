import type { ScreenCardLook } from '@/core/model/automations/screenLooks';
import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';
import { CardName } from '@/overlay/clips/CardName';
import { CardPicture } from '@/overlay/clips/CardPicture';
import { EventText } from '@/overlay/text/EventText';
import { useFittedText } from '@/overlay/text/useFittedText';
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
  return (
    <div className="uc" style={{ animationDelay: `${delay}s` }}>
      {avatar !== null && (
        <CardPicture
          look={look}
          name={name ?? ''}
          avatar={avatar}
          style={{ left: `${50 + look.avatarX}%`, top: `${50 + look.avatarY}%` }}
        />
      )}
      {(name || message.trim() || giftImage) && (
        <CardText look={look} name={name} message={message} giftImage={giftImage} />
      )}
    </div>
  );
}

/** In percent of the card: as much as leaves a block with this offset inside, and never too little to read. */
const roomAt = (offset: number): string => `${Math.max(40, 96 - 2 * Math.abs(offset))}%`;

type CardTextProps = Pick<ScreenCardProps, 'look' | 'name' | 'message' | 'giftImage'>;

function CardText({ look, name, message, giftImage }: CardTextProps) {
  const { textX, textY, nameSize, textSize, textColor, giftSize } = look;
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
      {name && <CardName look={look} name={name} style={letters(nameSize)} />}
      {message.trim() && (
        <EventText className="uc-message" style={{ ...letters(textSize), color: textColor }} text={message} />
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

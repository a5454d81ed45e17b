/*
 * Draws the viewer's face and name and the gift's picture in one strip, each only if the rule
 * shows it and the play brings it.
 */
import type { CSSProperties } from 'react';
import type { ActionPlay, ScreenShow } from '@/core/model/events/events';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { NameLine } from '@/overlay/text/NameLine';

interface ViewerPillProps extends Pick<ActionPlay, 'who' | 'giftImage'> {
  show: ScreenShow;
}

/** Who set the play off, in a small strip; nothing where there is nobody to show. */
export function ViewerPill({ show: { avatar, name, gift, delay }, who, giftImage }: ViewerPillProps) {
  // Showing a name or face still needs somebody to show.
  const viewer = (avatar || name) && who;
  const image = gift && giftImage;
  // Either is enough: a gift's picture appears even without a viewer.
  if (!viewer && !image) return null;
  return (
    <div
      className="clip-box sc-who"
      data-panel="own"
      data-glow-part="card"
      style={{ '--delay': `${delay}s` } as CSSProperties}
    >
      {avatar && who && <Face user={who} glow={false} />}
      {name && who && (
        <span className="sc-name">
          <NameLine name={who.name} />
        </span>
      )}
      {image && <Picture src={image} className="sc-gift" glow="none" />}
    </div>
  );
}

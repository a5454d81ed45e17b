/*
 * Draws the picture, icon and label of a deck button without being clickable itself, so the caller
 * supplies the key around it.
 */
import type { CSSProperties } from 'react';
import type { DeckButton } from '@/core/model/deck/deck';
import { iconWidth, wordWidth } from '@/core/model/deck/iconWidth';
import { Picture } from '@/overlay/art/Picture';

/** What stands on a key; the key itself has the colour. */
export const DeckKeyFace = ({ button }: { button: Pick<DeckButton, 'image' | 'icon' | 'label'> }) => {
  // An empty icon or label draws no element. The widths worked out from their texts go to the
  // stylesheet as `--wide` and `--word`, and `data-pictured` tells it that a picture is present.
  const { image, icon, label } = button;
  return (
    <span className="deck-face" data-pictured={image ? '' : undefined}>
      <Picture src={image} glow="none" />
      {icon && (
        <span className="deck-face-icon" dir="auto" style={{ '--wide': iconWidth(icon) } as CSSProperties}>
          {icon}
        </span>
      )}
      {label && (
        <span className="deck-face-label" dir="auto" style={{ '--word': wordWidth(label) } as CSSProperties}>
          {label}
        </span>
      )}
    </span>
  );
};

import type { DeckButton } from '@/core/model/deck/deck';

/** What stands on a key; the key itself has the colour. */
export const DeckKeyFace = ({ button }: { button: Pick<DeckButton, 'image' | 'icon' | 'label'> }) => {
  const { image, icon, label } = button;
  return (
    <span className="deck-face" data-pictured={image ? '' : undefined}>
      {image && <img src={image} alt="" draggable={false} loading="lazy" />}
      {icon && <span className="deck-face-icon">{icon}</span>}
      {label && (
        <span className="deck-face-label" dir="auto">
          {label}
        </span>
      )}
    </span>
  );
};

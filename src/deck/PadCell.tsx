import { type CSSProperties, memo } from 'react';
import type { PadButton } from '@/core/model/deck/padView';
import type { Mark } from './useMarks';

interface PadCellProps {
  button: PadButton;
  mark: Mark | undefined;
  pressed: boolean;
}

const plainColor = '#475569';

/** The element itself keeps its place while its face shrinks, or a finger at the edge would slip off. */
export const PadCell = memo(function PadCell({ button, mark, pressed }: PadCellProps) {
  const { id, label, icon, color, image, broken } = button;
  return (
    <button
      type="button"
      className="pk"
      data-id={id}
      data-mark={mark}
      data-pressed={pressed ? '' : undefined}
      data-broken={broken ? '' : undefined}
      aria-label={label || icon}
      style={{ '--key': color || plainColor } as CSSProperties}
    >
      <span className={image ? 'pk-face pk-pictured' : 'pk-face'}>
        {image && <img src={image} alt="" draggable={false} />}
        {icon && <span className="pk-icon">{icon}</span>}
        {label && (
          <span className="pk-label" dir="auto">
            {label}
          </span>
        )}
        {mark === 'ok' && <span className="pk-done">✓</span>}
      </span>
      {broken && <span className="pk-broken">!</span>}
    </button>
  );
});

import { type CSSProperties, memo, useEffect, useState } from 'react';
import { iconWidth, wordWidth } from '@/core/model/deck/iconWidth';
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
        {image && <PadPicture key={image} src={image} />}
        {icon && (
          <span className="pk-icon" style={{ '--wide': iconWidth(icon) } as CSSProperties}>
            <span dir="auto">{icon}</span>
          </span>
        )}
        {label && (
          <span className="pk-label" dir="auto" style={{ '--word': wordWidth(label) } as CSSProperties}>
            {label}
          </span>
        )}
        {mark === 'ok' && <span className="pk-done">✓</span>}
      </span>
      {broken && <span className="pk-broken">!</span>}
    </button>
  );
});

const askAgainMs = 5000;

/** A phone may be out of reach just when its page is turned, and a picture may be all that tells a button from others. */
function PadPicture({ src }: { src: string }) {
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (!failed) return;
    const timer = setTimeout(() => setFailed(false), askAgainMs);
    return () => clearTimeout(timer);
  }, [failed]);
  return failed ? null : <img src={src} alt="" draggable={false} onError={() => setFailed(true)} />;
}

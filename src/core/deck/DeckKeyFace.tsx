import { type CSSProperties, type ReactNode, useEffect, useState } from 'react';
import { iconWidth, wordWidth } from '../model/deck/iconWidth';
import type { PadButton } from '../model/deck/padView';
import './DeckKeyFace.css';

interface DeckKeyFaceProps {
  button: Pick<PadButton, 'label' | 'icon' | 'color' | 'image'>;
  /** What lies over it for a moment. */
  children?: ReactNode;
}

const plainColor = '#475569';

/** A key of the deck as the phone shows it, also where the streamer designs it: as large as the element around it. */
export function DeckKeyFace({ button: { label, icon, color, image }, children }: DeckKeyFaceProps) {
  return (
    <span
      className={image ? 'pk-face pk-pictured' : 'pk-face'}
      style={{ '--key': color || plainColor } as CSSProperties}
    >
      {image && <KeyPicture key={image} src={image} />}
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
      {children}
    </span>
  );
}

const askAgainMs = 5000;

/** A phone may be out of reach just when its page is turned, and a picture may be all that tells a button from others. */
function KeyPicture({ src }: { src: string }) {
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (!failed) return;
    const timer = setTimeout(() => setFailed(false), askAgainMs);
    return () => clearTimeout(timer);
  }, [failed]);
  return failed ? null : <img src={src} alt="" draggable={false} onError={() => setFailed(true)} />;
}

import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import { iconWidth, wordWidth } from '../model/deck/iconWidth';
import type { PadButton } from '../model/deck/padView';
import { withHyphens, withSeams } from '../model/text/longWords';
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
      className={image ? 'key-face key-pictured' : 'key-face'}
      style={{ '--key': color || plainColor } as CSSProperties}
    >
      {image && <KeyPicture key={image} src={image} />}
      {icon && (
        <span className="key-icon" style={{ '--wide': iconWidth(icon) } as CSSProperties}>
          <span dir="auto">{icon}</span>
        </span>
      )}
      {label && <KeyLabel text={withSeams(label)} />}
      {children}
    </span>
  );
}

/** A longer word would get too small, also on a large key. */
const widestWord = 10;

function KeyLabel({ text }: { text: string }) {
  // It goes on in the next line there, too.
  const word = wordWidth(text.replace(/[-\u200b]/g, ' '));
  return (
    <span
      className="key-label"
      dir="auto"
      data-word={Math.floor(Math.min(word, widestWord))}
      style={{ '--word': Math.min(word, widestWord) } as CSSProperties}
    >
      {withHyphens(text)}
    </span>
  );
}

const askAgainMs = 5000;
const longestWaitMs = 5 * 60_000;

/**
 * A phone may be out of reach just when its page is turned, and a picture may be all that tells a button from others.
 * One that has been deleted is asked for ever more seldom.
 */
function KeyPicture({ src }: { src: string }) {
  const [failed, setFailed] = useState(false);
  const wait = useRef(askAgainMs);
  useEffect(() => {
    if (!failed) return;
    const timer = setTimeout(() => setFailed(false), wait.current);
    wait.current = Math.min(longestWaitMs, wait.current * 2);
    return () => clearTimeout(timer);
  }, [failed]);
  return failed ? null : <img src={src} alt="" draggable={false} onError={() => setFailed(true)} />;
}

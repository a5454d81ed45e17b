import { type ReactNode, useMemo, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import { DesignBoxContext } from './designBox';
import { useDisplayFont } from './useDisplayFont';
// Here and not where designs are chosen: their own styles must come later to change something of these.
import './designs.css';

interface DesignArtProps {
  w: number;
  h: number;
  title: string;
  /** Of the numbers, by its id in the font catalogue. */
  font: string;
  className?: string;
  /** Layers behind the drawing and over it, back to front. */
  under?: ReactNode;
  over?: ReactNode;
  /** The drawing. */
  children: ReactNode;
}

/**
 * A drawing between layers of its own size. What moves all the time stands in the layers: as boxes of their own they
 * can be moved without the drawing being painted again.
 */
export function DesignArt({ w, h, title, font, className = '', under, over, children }: DesignArtProps) {
  const room = useRef<HTMLDivElement>(null);
  useUnit(room, { width: w, height: h }, '--gd');
  const size = useMemo(() => ({ w, h }), [w, h]);
  const fontFamily = useDisplayFont(font);
  const style = { width: `calc(var(--gd) * ${w})`, height: `calc(var(--gd) * ${h})`, fontFamily };
  return (
    <DesignBoxContext value={size}>
      <div ref={room} className="gd-room">
        <div className={`gd-art ${className}`} style={style}>
          {under}
          <svg className="gd-drawing" viewBox={`0 0 ${w} ${h}`} role="img" aria-label={title}>
            {children}
          </svg>
          {over}
        </div>
      </div>
    </DesignBoxContext>
  );
}

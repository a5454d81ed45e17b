import { type ReactNode, useMemo, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import { DesignBoxContext } from './designBox';

interface DesignArtProps {
  w: number;
  h: number;
  title: string;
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
export function DesignArt({ w, h, title, under, over, children }: DesignArtProps) {
  const room = useRef<HTMLDivElement>(null);
  useUnit(room, { width: w, height: h }, '--gd');
  const size = useMemo(() => ({ w, h }), [w, h]);
  return (
    <DesignBoxContext value={size}>
      <div ref={room} className="gd-room">
        <div className="gd-art" style={{ width: `calc(var(--gd) * ${w})`, height: `calc(var(--gd) * ${h})` }}>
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

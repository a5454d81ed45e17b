import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react';
import { unitSize } from '@/core/model/text/format';
import type { DesignBox } from '@/core/model/widgets/designBox';
import { fitContent } from './fitContent';
import './FitBox.css';

interface FitBoxProps {
  /** The size that the content is drawn for, in frame units; without it the content is measured. */
  size?: Pick<DesignBox, 'w' | 'h'>;
  /** What the streamer made larger than that gets smaller as a whole, where there is nothing around the box. */
  whole?: boolean;
  /** For lists: as wide as the box and in the stage's unit, and smaller only when it would be too high. */
  shrink?: boolean;
  /** The least width, in frame units, that the rows of a list need; in a narrower box they get smaller. */
  minWidth?: number;
  /** The part of the stage's unit that the content mostly comes to, if it is known: tried first, it saves laying it out twice. */
  usual?: number;
  children: ReactNode;
}

/**
 * Makes what it holds as large as the box around it allows, in the middle. The content gets a unit `--u` of its own:
 * whatever is measured in it grows, while the glow keeps the reach that the streamer chose.
 */
export function FitBox({
  size,
  whole = false,
  shrink = false,
  minWidth = 0,
  usual = 1,
  children,
}: FitBoxProps) {
  const box = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const fitting = useRef<ReturnType<typeof fitContent>>(undefined);
  const first = useRef({ drawnFor: whole ? undefined : size, usual });
  useLayoutEffect(() => {
    fitting.current = fitContent(box.current!, content.current!, shrink, minWidth, first.current);
    return fitting.current.end;
  }, [shrink, minWidth]);
  // With new rows at once: the browser tells of them in the middle of the next frame, which it would hold up.
  useLayoutEffect(() => {
    if (shrink) fitting.current?.fit();
  });
  return (
    <div ref={box} className="fit-box" data-shrink={shrink ? '' : undefined}>
      <div
        ref={content}
        className="fit-content"
        data-whole={whole ? '' : undefined}
        style={size && sizeStyle(size, whole)}
      >
        {children}
      </div>
    </div>
  );
}

function sizeStyle({ w, h }: Pick<DesignBox, 'w' | 'h'>, whole: boolean): CSSProperties {
  const [width, height] = [unitSize(w), unitSize(h)];
  return whole ? { minWidth: width, minHeight: height } : { width, height };
}

import { type ReactNode, type RefObject, type SVGProps, useLayoutEffect, useRef } from 'react';
import { svgTextDirection } from '@/core/model/text/textDirection';
import { type DrawnFit, fitDrawnLine } from './fitDrawnLine';
import { useFitting } from './useFitting';

export interface DrawnLineProps
  extends Omit<SVGProps<SVGTextElement>, 'ref' | 'children' | 'fontSize' | 'end'> {
  ref?: RefObject<SVGTextElement | null>;
  /** Of its letters, in the units of the drawing. */
  size: number;
  align?: 'left' | 'middle' | 'right';
  /** How wide it may be; what is longer is written smaller, and very long words end early. */
  room?: number;
  /** A line that shares this room, and takes its part first. */
  beside?: RefObject<SVGTextElement | null>;
  /** Gets room for this text, so that a figure that counts up to it keeps its size. */
  widest?: string;
  children: string;
  /** What follows in letters of its own: a `tspan` whose size is in `em`. */
  end?: ReactNode;
}

/** A line in a drawing. It runs the way of its own language. */
export function DrawnLine({
  ref,
  size,
  align = 'left',
  room = Number.POSITIVE_INFINITY,
  beside,
  widest,
  children,
  end,
  ...text
}: DrawnLineProps) {
  const own = useRef<SVGTextElement>(null);
  const line = ref ?? own;
  const fit = useFitting(line, (element, before: DrawnFit | null) =>
    fitDrawnLine(element, { text: children, size, room, widest, beside: beside?.current ?? null }, before),
  );
  useLayoutEffect(fit);
  return (
    <text {...text} {...svgTextDirection(children, align)} ref={line} fontSize={size}>
      {children}
      {end}
    </text>
  );
}

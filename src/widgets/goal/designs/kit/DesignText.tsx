import type { SVGProps } from 'react';
import { svgTextDirection } from '@/core/model/text/textDirection';
import type { GoalDesignProps } from './goalDesignProps';
import { fittingSize, type LetterWidth, textWidth } from './textWidth';

type Align = 'left' | 'right' | 'middle';

interface DesignTitleProps {
  goal: Pick<GoalDesignProps, 'title' | 'showTitle' | 'font'>;
  x: number;
  y: number;
  size: number;
  align: Align;
  /** How wide it may be; a longer title is written smaller. */
  room: number;
  fill?: string;
  /** Of the outline, which keeps the title readable over any picture. */
  outline?: string;
}

/** The goal's title, unless the streamer hides it. It runs the way of its own language. */
export function DesignTitle({ goal, x, y, size, align, room, fill, outline }: DesignTitleProps) {
  const { title, showTitle, font } = goal;
  if (!showTitle) return null;
  return (
    <text
      className="gd-title gd-outlined"
      x={x}
      y={y}
      {...svgTextDirection(title, align)}
      fontSize={fittingSize(size, textWidth(title, size), room)}
      style={{ fontFamily: `"${font}", Rubik, sans-serif`, fill, stroke: outline }}
    >
      {title}
    </text>
  );
}

interface DesignNumberProps extends Omit<SVGProps<SVGTextElement>, 'size' | 'children'> {
  size: number;
  align?: Align;
  /** How wide it may be; what is longer is written smaller. */
  room?: number;
  letters?: LetterWidth;
  children: string;
}

const anchors = { left: 'start', middle: 'middle', right: 'end' } as const;

/** Figures and words that run from left to right in every language. */
export const DesignNumber = ({
  size,
  align = 'left',
  room = Number.POSITIVE_INFINITY,
  letters,
  className = '',
  children,
  ...text
}: DesignNumberProps) => (
  <text
    {...text}
    className={`gd-number ${className}`}
    fontSize={fittingSize(size, textWidth(children, size, letters), room)}
    textAnchor={anchors[align]}
  >
    {children}
  </text>
);

import type { SVGProps } from 'react';
import { svgTextDirection } from '@/core/model/textDirection';
import { fitScale } from '@/overlay/meters/fitScale';
import type { GoalDesignProps } from './goalDesignProps';

type Align = 'left' | 'right' | 'middle';

interface DesignTitleProps extends Pick<GoalDesignProps, 'title' | 'font'> {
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

/** Letters are somewhat more than half as wide as high. */
const letterWidth = 0.56;

/** A title runs the way of its own language, in a drawing that runs from left to right. */
export function DesignTitle({ title, font, x, y, size, align, room, fill, outline }: DesignTitleProps) {
  return (
    <text
      className="gd-title"
      x={x}
      y={y}
      {...svgTextDirection(title, align)}
      fontSize={size * fitScale(title, room / (letterWidth * size))}
      style={{ fontFamily: `"${font}", Rubik, sans-serif`, fill, stroke: outline }}
    >
      {title}
    </text>
  );
}

interface DesignNumberProps extends Omit<SVGProps<SVGTextElement>, 'size'> {
  size: number;
  align?: Align;
}

const anchors = { left: 'start', middle: 'middle', right: 'end' } as const;

export const DesignNumber = ({ size, align = 'left', className = '', ...text }: DesignNumberProps) => (
  <text {...text} className={`gd-number ${className}`} fontSize={size} textAnchor={anchors[align]} />
);

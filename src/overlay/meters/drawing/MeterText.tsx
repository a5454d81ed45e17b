import { svgTextDirection } from '@/core/model/text/textDirection';
import { fitScale } from '../fitScale';

export interface MeterTextProps {
  x: number;
  y: number;
  size: number;
  align?: 'left' | 'middle' | 'right';
  /** How wide it may be; what is longer is written smaller. */
  room?: number;
  /** `mt-number` for figures, and one of the display fonts. */
  className?: string;
  /** Where it isn't white, or the streamer's text colour. */
  fill?: string;
  children: string;
}

/** Of a letter, as a share of its size. */
const letterWidth = 0.6;

/** A line in a drawing. It runs the way of its own language. */
export const MeterText = ({
  size,
  align = 'middle',
  room = Number.POSITIVE_INFINITY,
  className = '',
  fill,
  children,
  ...text
}: MeterTextProps) => (
  <text
    {...text}
    {...svgTextDirection(children, align)}
    className={`mt-text ${className}`}
    style={{ fill }}
    fontSize={size * fitScale(children, room / (letterWidth * size))}
  >
    {children}
  </text>
);

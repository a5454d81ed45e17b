import { DrawnLine, type DrawnLineProps } from '@/overlay/text/DrawnLine';

export interface MeterTextProps
  extends Pick<DrawnLineProps, 'size' | 'align' | 'room' | 'className' | 'children'> {
  x: number;
  y: number;
  /** Where it isn't white, or the streamer's text colour. */
  fill?: string;
}

/** A line of a meter. `mt-number` is for figures; the display fonts have classes of their own. */
export const MeterText = ({ align = 'middle', className = '', fill, ...line }: MeterTextProps) => (
  <DrawnLine {...line} align={align} className={`mt-text ${className}`} style={{ fill }} />
);

import { DrawnLine, type DrawnLineProps } from '@/overlay/text/DrawnLine';
import type { GoalDesignProps } from './goalDesignProps';

interface DesignTitleProps extends Pick<DrawnLineProps, 'x' | 'y' | 'size' | 'align' | 'room' | 'beside'> {
  goal: Pick<GoalDesignProps, 'title' | 'showTitle' | 'font'>;
  fill?: string;
  /** Of the outline, which keeps the title readable over any picture. */
  outline?: string;
}

/** The goal's title, unless the streamer hides it. */
export function DesignTitle({ goal, fill, outline, ...line }: DesignTitleProps) {
  const { title, showTitle, font } = goal;
  if (!showTitle) return null;
  const style = { fontFamily: `"${font}", Rubik, sans-serif, emoji`, fill, stroke: outline };
  return (
    <DrawnLine {...line} className="gd-title gd-outlined" style={style}>
      {title}
    </DrawnLine>
  );
}

/** Figures and words that run from left to right in every language. */
export const DesignNumber = ({ className = '', ...line }: DrawnLineProps) => (
  <DrawnLine {...line} className={`gd-number ${className}`} />
);

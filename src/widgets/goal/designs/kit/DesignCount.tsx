import type { GoalDesignProps } from './goalDesignProps';
import { fittingSize, textWidth } from './textWidth';

type Counted = Pick<GoalDesignProps, 'shown' | 'target' | 'countdown' | 'format' | 'showNumbers'>;

/** The target is written this much smaller. */
const targetSize = 0.55;

const targetPart = ({ target, countdown, format }: Counted): string =>
  countdown ? '' : ` / ${format(target)}`;

/** How much of a line the count takes, with a gap behind it; 0 where the streamer hides it. */
export function countWidth(goal: Counted, size: number): number {
  if (!goal.showNumbers) return 0;
  const { format, shown } = goal;
  return textWidth(format(shown), size) + textWidth(targetPart(goal), targetSize * size) + 0.8 * size;
}

interface DesignCountProps {
  goal: Counted;
  x: number;
  y: number;
  size: number;
  align?: 'start' | 'middle';
  /** How wide it may be; a longer count is written smaller. */
  room: number;
  /** Of the outline. */
  ink?: string;
}

/** The number with the target in small beside it, unless the streamer hides the numbers. */
export function DesignCount({ goal, x, y, size, align = 'start', room, ink }: DesignCountProps) {
  if (!goal.showNumbers) return null;
  const fontSize = fittingSize(size, countWidth(goal, size), room);
  const outline =
    ink && ({ stroke: ink, strokeWidth: 2, strokeLinejoin: 'round', paintOrder: 'stroke' } as const);
  return (
    <text className="gd-number" x={x} y={y} fontSize={fontSize} textAnchor={align} fill="#fff" {...outline}>
      {goal.format(goal.shown)}
      <tspan fillOpacity={0.7} fontSize={targetSize * fontSize}>
        {targetPart(goal)}
      </tspan>
    </text>
  );
}

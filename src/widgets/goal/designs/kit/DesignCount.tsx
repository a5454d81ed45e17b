/*
 * Writes the current number of a goal, with the target passed along as a smaller ending of the
 * same line. Position, size and ref go on to DesignNumber untouched.
 */
import type { DrawnLineProps } from '@/overlay/text/DrawnLine';
import { DesignNumber } from './DesignText';
import type { GoalDesignProps } from './goalDesignProps';

interface DesignCountProps extends Pick<DrawnLineProps, 'ref' | 'x' | 'y' | 'size' | 'align' | 'room'> {
  goal: Pick<GoalDesignProps, 'shown' | 'target' | 'countdown' | 'format' | 'showNumbers'>;
  /** Of the outline. */
  ink?: string;
}

/** The number with the target in small beside it, unless the streamer hides the numbers. */
export function DesignCount({ goal, ink, ...line }: DesignCountProps) {
  const { shown, target, countdown, format, showNumbers } = goal;
  if (!showNumbers) return null;
  // Painting the stroke first lets the fill cover its inner half, so the digits keep their full
  // weight. Without an ink no stroke is added.
  const outline =
    ink && ({ stroke: ink, strokeWidth: 2, strokeLinejoin: 'round', paintOrder: 'stroke' } as const);
  // Relative to the number: at size 30 the target is 16.5. A countdown shows no target.
  const ofTarget = !countdown && (
    <tspan fillOpacity={0.7} fontSize="0.55em">
      {` / ${format(target)}`}
    </tspan>
  );
  return (
    <DesignNumber {...line} {...outline} fill="#fff" end={ofTarget}>
      {format(shown)}
    </DesignNumber>
  );
}

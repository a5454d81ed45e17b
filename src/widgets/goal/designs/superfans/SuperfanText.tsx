/*
 * Writes the words of the super fan designs: a sentence on how many are missing, worked out from
 * the goal's real count, and a short line filled with a gradient that the drawing has to define
 * under the given id.
 */
import { translate } from '@/core/model/text/translate';
import { DrawnLine, type DrawnLineProps } from '@/overlay/text/DrawnLine';
import { DesignNumber } from '../kit/DesignText';
import type { GoalDesignProps } from '../kit/goalDesignProps';
import './superfans.css';

type Counted = Pick<GoalDesignProps, 'counted' | 'target' | 'countdown' | 'done' | 'format'>;

/** How many super fans are still missing, or thanks. */
export function superfanLeftText({ counted, target, countdown, done, format }: Counted): string {
  // Comes first, so a goal that is done thanks whatever number is left.
  if (done) return translate('היעד הושג! תודה סופר פאנס');
  // While counting down, `counted` is already what is missing. Rounding up keeps 99.2 of 100 at 1
  // left rather than 0, and beyond the target the result stays 0.
  const left = Math.max(0, Math.ceil(countdown ? counted : target - counted));
  return left === 1 ? translate('עוד סופר פאן אחד!') : translate('עוד {0} סופר פאנס', format(left));
}

interface LeftTextProps extends Pick<DrawnLineProps, 'x' | 'y' | 'align' | 'room' | 'beside'> {
  goal: Counted;
}

export const LeftText = ({ goal, align = 'right', ...line }: LeftTextProps) => (
  <DrawnLine {...line} className="gd-sf-left" size={10} align={align}>
    {superfanLeftText(goal)}
  </DrawnLine>
);

interface KickerProps extends Pick<DrawnLineProps, 'ref' | 'x' | 'y'> {
  /** The id of the gradient. */
  gradient: string;
  small?: boolean;
  align?: 'middle';
  children?: string;
}

/** The line over a card, in spaced capitals. */
export const Kicker = ({ gradient, small, align, children = 'SUPER FAN', ...line }: KickerProps) => (
  <DesignNumber
    {...line}
    size={small ? 6.5 : 10}
    align={align}
    fill={`url(#${gradient})`}
    letterSpacing={small ? '0.26em' : '0.28em'}
  >
    {children}
  </DesignNumber>
);

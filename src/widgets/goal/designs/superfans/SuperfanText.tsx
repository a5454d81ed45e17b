import { svgTextDirection } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { DesignNumber } from '../kit/DesignText';
import type { GoalDesignProps } from '../kit/goalDesignProps';
import { fittingSize, textWidth } from '../kit/textWidth';
import './superfans.css';

type Counted = Pick<GoalDesignProps, 'counted' | 'target' | 'countdown' | 'done' | 'format'>;

/** How many super fans are still missing, or thanks. */
export function superfanLeftText({ counted, target, countdown, done, format }: Counted): string {
  if (done) return translate('היעד הושג! תודה סופר פאנס');
  const left = Math.max(0, Math.ceil(countdown ? counted : target - counted));
  return left === 1 ? translate('עוד סופר פאן אחד!') : translate('עוד {0} סופר פאנס', format(left));
}

interface LeftTextProps {
  goal: Counted;
  x: number;
  y: number;
  align?: 'right' | 'middle';
  room: number;
}

export function LeftText({ goal, x, y, align = 'right', room }: LeftTextProps) {
  const text = superfanLeftText(goal);
  return (
    <text
      className="gd-sf-left"
      x={x}
      y={y}
      {...svgTextDirection(text, align)}
      fontSize={fittingSize(10, textWidth(text, 10), room)}
    >
      {text}
    </text>
  );
}

interface KickerProps {
  x: number;
  y: number;
  /** The id of the gradient. */
  gradient: string;
  small?: boolean;
  align?: 'middle';
  children?: string;
}

/** The line over a card, in spaced capitals. */
export const Kicker = ({ x, y, gradient, small, align, children = 'SUPER FAN' }: KickerProps) => (
  <DesignNumber
    x={x}
    y={y}
    size={small ? 6.5 : 10}
    align={align}
    fill={`url(#${gradient})`}
    letterSpacing={small ? '0.26em' : '0.28em'}
  >
    {children}
  </DesignNumber>
);

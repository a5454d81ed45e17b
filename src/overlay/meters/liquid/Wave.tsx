import type { CSSProperties, SVGProps } from 'react';
import './liquid.css';

interface WaveProps extends Pick<SVGProps<SVGPathElement>, 'd' | 'fill' | 'fillOpacity'> {
  /** How far it drifts in a cycle: a whole number of its waves, or it would jump. */
  way: number;
  seconds: number;
  /** Against the others. */
  reverse?: boolean;
  still?: boolean;
}

/** A body of liquid from `wavePath`, drifting. */
export const Wave = ({ way, seconds, reverse, still, ...path }: WaveProps) => (
  <path
    {...path}
    className={still ? undefined : 'lq-wave'}
    style={
      {
        '--way': `${-way}px`,
        animationDuration: `${seconds}s`,
        animationDirection: reverse && 'reverse',
      } as CSSProperties
    }
  />
);

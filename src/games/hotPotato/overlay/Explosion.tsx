/*
 * Draws the pause after a burst: the victim, the thrower if there is one with a visible name, the
 * time to the next bomb and a star with flying sparks. The shapes are worked out once, when the
 * module loads, in a box that reaches from -50 to 50 both ways.
 */
import type { CSSProperties } from 'react';
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { Face } from '@/overlay/art/Face';
import { useCountdown } from '@/overlay/party/useCountdown';
import { useSince } from '@/overlay/party/useSince';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import type { PotatoBoom } from '../rules';

interface ExplosionProps {
  boom: PotatoBoom;
  /**
   * 0 after the last round, when no bomb follows.
   */
  nextAt: number;
  runs: boolean;
  stillAt: number | undefined;
}

/** The bomb has burst: on whom, and by whom. */
export function Explosion({ boom: { victim, by, at }, nextAt, runs, stillAt }: ExplosionProps) {
  const since = useSince(at);
  // Without the check on nextAt the countdown would run towards 0, a moment long past.
  const left = useCountdown(nextAt, runs && nextAt > 0, stillAt);
  return (
    <div className="tk-main" style={since}>
      <Blast />
      <div className="tk-holder">
        <strong className="tk-boom">{translate('בום!')}</strong>
        <span className="tk-who">
          <Face user={victim} size={26} />
          <span className="tk-burnt">{translateRich('{0} נשרף', <NameLine name={victim.name} />)}</span>
        </span>
        {by && visibleName(by.name) && (
          <small>{translateRich('{0} זרק עליו את הפצצה', <NameLine name={by.name} />)}</small>
        )}
        {left > 0 && <small>{translate('פצצה חדשה בעוד {0}', clockText(left))}</small>}
      </div>
    </div>
  );
}

/** A star of 24 points, alternately far from the middle and near to it, in hundredths of its box. */
const star = Array.from({ length: 24 }, (_, point) => {
  // Sine for x and minus cosine for y put point 0 at the top and go clockwise, 15 degrees a step:
  // point 0 is "0.00,-48.00" and point 1 "6.73,-25.11".
  const angle = (2 * Math.PI * point) / 24;
  const radius = point % 2 === 0 ? 48 : 26;
  return [Math.sin(angle), -Math.cos(angle)].map(part => (radius * part).toFixed(2)).join(',');
}).join(' ');

/**
 * Angles from 0 to 330 degrees. Each spark is drawn at x = 30 and its group is turned, so no
 * further sums are needed.
 */
const sparks = Array.from({ length: 12 }, (_, spark) => 30 * spark);

const Blast = () => (
  <svg className="tk-blast" viewBox="-50 -50 100 100" aria-hidden="true">
    {[0, 1].map(burst => (
      <circle key={burst} className="tk-burst" r="40" style={{ '--burst': burst } as CSSProperties} />
    ))}
    <g className="tk-star">
      <polygon points={star} />
      <polygon points={star} transform="scale(0.55)" />
    </g>
    {sparks.map(angle => (
      <g key={angle} transform={`rotate(${angle})`}>
        <circle className="tk-flying" cx="30" r="2.5" />
      </g>
    ))}
  </svg>
);

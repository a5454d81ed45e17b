import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { wordAfter } from '@/core/model/text/translate';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { bubbleNoise, type PointsBubble } from './rules';
import type { BubbleSettings } from './settings';
import { useRiseCount } from './useRiseCount';

interface PointsBubbleViewProps {
  bubble: Pick<PointsBubble, 'id' | 'user' | 'delta'>;
  generation: number;
  look: string;
  settings: BubbleSettings;
  /** The viewer's new balance, to be counted to. */
  balance: number | null;
  /** Older ones stand in front: their numbers are where the faces of the next ones come. */
  order?: number;
  /** For previews: it stands in the middle. */
  still?: boolean;
}

/** How wide a letter of the badge is, against one of the number beside it. */
const badgeLetter = 0.65;

/** One change of a viewer's points on its way up. */
export function PointsBubbleView({
  bubble: { id, user, delta },
  generation,
  look,
  settings: { riseMs, unit, plusColor, minusColor },
  balance,
  order,
  still = false,
}: PointsBubbleViewProps) {
  const [from, to] = balance === null ? [0, delta] : [balance - delta, balance];
  const count = useRiseCount(still ? to : from, to, Math.min(1000, 0.45 * riseMs));
  const written = (points: number) =>
    balance === null ? signed(points, delta) : formatNumber(Math.round(points));
  const number = written(to);
  const badge = balance === null ? '' : signed(delta, delta);
  const style = {
    ...colorVars(delta < 0 ? minusColor : plusColor),
    '--rise-ms': `${riseMs}ms`,
    '--x': still ? 0.5 : 0.12 + 0.62 * bubbleNoise(id * 7 + generation),
    '--drift': 50 * (bubbleNoise(id + 13) - 0.5),
    '--letters': number.length + badgeLetter * badge.length,
    zIndex: order,
  } as CSSProperties;
  return (
    <div className="pc-bubble" data-still={still ? '' : undefined} style={style}>
      <div
        className="pc-body"
        data-panel={look === 'chip' ? 'own' : ''}
        data-glow-part={look === 'chip' ? 'card' : undefined}
      >
        <Face user={user} className="pc-face" />
        {look === 'chip' && <NameLine name={user.name} className="pc-name" />}
        <div className="pc-number" dir="ltr">
          <b data-widest={written(Math.abs(from) > Math.abs(to) ? from : to)}>{written(count)}</b>
          {look === 'arcade' && <small dir="auto">{wordAfter(number, unit) || 'PTS'}</small>}
          {balance !== null && (
            <span className="pc-badge" data-own-color="">
              {badge}
            </span>
          )}
        </div>
      </div>
    </div>
  );
}

const signed = (points: number, delta: number): string =>
  `${delta < 0 ? '−' : '+'}${formatNumber(Math.abs(Math.round(points)))}`;

import { formatNumber } from '@/core/model/text/numbers';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { floatingHits, floatMs, type HealthHit } from './rules';

interface FloatsProps {
  hits: readonly HealthHit[];
  /** Where the end of the bar is. */
  at: { x: number; y: number };
}

/** What was done to the bar rises from it: red for damage, green for healing. */
export function Floats({ hits, at }: FloatsProps) {
  const newest = hits.at(-1)?.at ?? 0;
  const now = useWakeAt(time => (newest + floatMs > time ? newest + floatMs : null), [newest]);
  return (
    <MeterDrawing>
      {floatingHits(hits, now).map(({ id, amount }, i) => (
        <g key={id} transform={`translate(${placeOf(at.x, id)} ${at.y})`}>
          <text
            className="mt-number mt-russo hp-float"
            fontSize={16}
            textAnchor="middle"
            data-heals={amount > 0 ? '' : undefined}
            style={{ animationDelay: `${40 * i}ms` }}
          >
            {`${amount > 0 ? '+' : '−'}${formatNumber(Math.abs(amount))}`}
          </text>
        </g>
      ))}
    </MeterDrawing>
  );
}

/** Apart from one another, and within the picture. */
const placeOf = (x: number, id: number): number => Math.min(290, Math.max(30, x + ((id * 37) % 60) - 30));

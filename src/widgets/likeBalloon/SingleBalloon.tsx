/*
 * Draws a single balloon in one of two states, chosen by `pops`: the growing body with its
 * optional number, or a confetti burst with a message. The string, for bodies that have one, is
 * drawn in both states. Both states are keyed by `lap.cleared`, so a new count mounts fresh
 * elements and their CSS animations start over.
 */
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { BalloonNumber } from './BalloonNumber';
import { Bloom } from './Bloom';
import type { BalloonBody } from './balloonBodies';
import type { BalloonLookProps } from './balloonLook';
import { ConfettiBurst } from './ConfettiBurst';
import { PopText } from './PopText';

/**
 * How far a confetti piece flies, cycling through five distances so that the burst is not a plain
 * ring: pieces 0 to 4 get 46, 58, 70, 82 and 94, and piece 5 gets 46 again.
 */
const far = (piece: number) => 46 + (piece % 5) * 12;

/** One balloon on a string. */
export function SingleBalloon({ body, ...balloon }: BalloonLookProps & { body: BalloonBody }) {
  const { id, lap, pops, fill, glow, glowColor, showNumber, popText } = balloon;
  const { cy, string, draw } = body;
  // An empty lap still shows a balloon at 0.4 of its size, a half-full one 0.7 and a full one 1.
  // The number lies outside the scaled element, so its height is worked out from the same scale,
  // measured from the knot at 160: with `cy` 84 and scale 0.7 it sits at 160 - 76 * 0.7 = 106.8.
  const scale = 0.4 + 0.6 * lap.fraction;
  return (
    <>
      <div className="mt-layer lbn-sway">
        <MeterDrawing>
          {string && (
            <path
              data-glow-part="art"
              d="M80 166C70 182 90 198 78 216"
              fill="none"
              stroke="#e8e8ee"
              strokeOpacity={0.8}
              strokeWidth={1.4}
            />
          )}
        </MeterDrawing>
        {!pops && (
          <div key={lap.cleared} className="mt-layer lbn-rise">
            <div className="mt-layer lbn-body" style={{ transform: `scale(${scale})` }}>
              <div className="mt-layer lbn-strain">
                <MeterDrawing>
                  <Bloom id={id} color={glowColor} />
                  <ellipse cx={80} cy={cy} rx={86} ry={90} fill={`url(#${id}bloom)`} opacity={0.8 * glow} />
                  {draw(fill, id)}
                </MeterDrawing>
              </div>
            </div>
            {showNumber && (
              <MeterDrawing>
                <BalloonNumber
                  lap={lap}
                  y={160 - (160 - cy) * scale}
                  size={14 + 12 * scale}
                  below={8 + 10 * scale}
                  room={120 * scale}
                />
              </MeterDrawing>
            )}
          </div>
        )}
      </div>
      {pops && (
        <MeterDrawing key={lap.cleared}>
          <ConfettiBurst count={26} x={80} y={cy - 1} reach={far} twist={0.2} sink={24} ms={1300} />
          <PopText y={cy + 8}>{popText}</PopText>
        </MeterDrawing>
      )}
    </>
  );
}

/*
 * Draws the vault in layers, from back to front: a light, the gold with the done text, then the
 * door that covers them. The door has a front, with the counter, dial and lamps, and an inside.
 * Everything that moves follows from the lap: remaining feeds the counter, fraction turns the dial
 * and lights the lamps, and cheer marks the door as open. The component keeps no state of its own,
 * so the same props give the same picture, and the motion between two pictures is left to the
 * class names.
 */
import { useFontLoad } from '@/overlay/art';
import { MeterCount } from '@/overlay/meters/drawing/MeterCount';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { partsReached, type TapLookProps } from './tapLook';

/**
 * Centres of the lamps along the bottom edge, placed evenly about the middle of the door at x =
 * 90. Their number also sets the steps of the lap at which they light, so one more lamp moves all
 * the thresholds.
 */
const lamps = [40, 60, 80, 100, 120, 140];
/**
 * Forty ticks at 9 degrees each fill the circle exactly; another count needs another angle. Those
 * divisible by 5 are longer and thicker, which makes eight strong marks, 45 degrees apart.
 */
const ticks = Array.from({ length: 40 }, (_, i) => i);
/**
 * Centres of the four corner rivets. The const assertion keeps each pair a tuple, so x and y come
 * out as numbers, and the pair also serves as the key, so no two may be equal.
 */
const rivets = [
  [20, 20],
  [160, 20],
  [20, 180],
  [160, 180],
] as const;

/** A safe whose lock is cracked like by like, and which opens on gold. */
export function VaultLook({ id, lap, cheer, glow, glowColor, label, doneText, showLap }: TapLookProps) {
  useFontLoad('orbitron');
  // A count, not an index: lamps whose index is below it are lit. At a fraction of 0.5, 0.5 × 6
  // gives 3, so the lamps at 40, 60 and 80 glow; at 0.49 it is 2.94, so only two do. The last one
  // needs the full lap.
  const lit = partsReached(lap.fraction, lamps.length);
  // Gradient names begin with the id because url(#…) looks through the whole page, where a second
  // vault would otherwise share them. The dial makes two full turns in a lap, so a quarter of it
  // is 180 degrees, and it falls back when a new lap starts at a lower fraction. The red pointer
  // is drawn outside the turning group and therefore stands still. The attribute for the open door
  // is an empty string or undefined, as React leaves out an undefined one and the styles can test
  // for its mere presence.
  return (
    <>
      <i className="mt-light tp-light" style={{ color: glowColor, opacity: 0.22 * glow }} />
      <MeterDrawing>
        <radialGradient id={`${id}gold`}>
          <stop stopColor="#fff4c4" />
          <stop offset="70%" stopColor="#ffbe3d" />
          <stop offset="100%" stopColor="#5a3500" />
        </radialGradient>
        <rect data-glow-part="art" x={6} y={6} width={168} height={188} rx={14} fill="#140c02" />
        <rect x={16} y={16} width={148} height={168} rx={10} fill={`url(#${id}gold)`} />
        {/* Its ends would lie in the dark around the gold. */}
        <MeterText className="tp-gold" x={90} y={108} size={20} room={122}>
          {doneText}
        </MeterText>
      </MeterDrawing>
      <div className="mt-layer tp-safe">
        <div className="mt-layer tp-door" data-open={cheer ? '' : undefined}>
          <MeterDrawing className="tp-front">
            <linearGradient id={`${id}steel`} x2="1" y2="1">
              <stop stopColor="#5d6472" />
              <stop offset="50%" stopColor="#3a404c" />
              <stop offset="100%" stopColor="#252932" />
            </linearGradient>
            <rect
              x={6}
              y={6}
              width={168}
              height={188}
              rx={14}
              fill={`url(#${id}steel)`}
              stroke="#151820"
              strokeWidth={2}
            />
            <rect
              x={12}
              y={12}
              width={156}
              height={176}
              rx={10}
              fill="none"
              stroke="#fff"
              strokeOpacity={0.12}
              strokeWidth={1.5}
            />
            <g fill="#9aa3b4" stroke="#1b1f28">
              {rivets.map(([x, y]) => (
                <circle key={`${x} ${y}`} cx={x} cy={y} r={3.4} />
              ))}
            </g>

            <rect
              x={28}
              y={24}
              width={124}
              height={40}
              rx={5}
              fill="#0b0405"
              stroke="#191d26"
              strokeWidth={2}
            />
            {showLap && (
              <text className="tp-lap" x={34} y={34} fontSize={7} fill="#ffb238">
                LAP {lap.lap}
              </text>
            )}
            <MeterCount className="tp-led" x={90} y={58} size={24} room={112} value={lap.remaining} knocks />
            <MeterText x={90} y={78} size={9} room={136}>
              {label}
            </MeterText>

            <circle cx={90} cy={128} r={44} fill="#1a1e27" stroke="#12151c" strokeWidth={2} />
            <g className="mt-move tp-dial" style={{ transform: `rotate(${720 * lap.fraction}deg)` }}>
              <circle cx={90} cy={128} r={38} fill="#2c313d" stroke="#6c7484" />
              {ticks.map(tick => (
                <line
                  key={tick}
                  x1={90}
                  x2={90}
                  y1={92}
                  y2={tick % 5 ? 96 : 100}
                  stroke="#e7ebf3"
                  strokeWidth={tick % 5 ? 0.8 : 1.8}
                  transform={`rotate(${9 * tick} 90 128)`}
                />
              ))}
              <rect x={64} y={125} width={52} height={6} rx={3} fill="#c3cad8" stroke="#3c4350" />
              <circle cx={90} cy={128} r={12} fill="#aeb6c6" stroke="#3c4350" strokeWidth={1.5} />
              <circle cx={90} cy={128} r={5} fill="#5b6373" />
            </g>
            <path d="M90 92l-5-9h10z" fill="#ff3b30" />

            {lamps.map((x, lamp) => (
              <g key={x}>
                <circle cx={x} cy={184} r={4} fill="#10141a" stroke="#0a0c10" />
                <circle
                  className="mt-fade"
                  cx={x}
                  cy={184}
                  r={3.2}
                  fill="#3dff8a"
                  style={{ opacity: lamp < lit ? 1 : 0 }}
                />
              </g>
            ))}
          </MeterDrawing>
          {/* Its inside, which is seen once it is open. */}
          <MeterDrawing className="tp-inside">
            <rect
              x={6}
              y={6}
              width={168}
              height={188}
              rx={14}
              fill="#2b303b"
              stroke="#151820"
              strokeWidth={2}
            />
            <rect x={18} y={18} width={144} height={164} rx={8} fill="#3a404c" stroke="#1b1f28" />
          </MeterDrawing>
        </div>
      </div>
    </>
  );
}

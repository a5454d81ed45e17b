/*
 * Draws a lap of likes as a round pond seen from above, where eight lotus pads sink one after
 * another around a stone with the likes still to come. Later drawings cover earlier ones: water
 * and rim first, then the fish in a layer of their own, then pads, ripples and texts. During a
 * celebration ripples appear, a check mark replaces the number, and the done text replaces the
 * label.
 */
import { translate } from '@/core/model/text/translate';
import { useFontLoad } from '@/overlay/art';
import { MeterCount } from '@/overlay/meters/drawing/MeterCount';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { partsReached, type TapLookProps } from './tapLook';

/**
 * Centre of the water, the rim, the pads and the ripples. The fish, the stone in the middle and
 * the texts are placed by plain numbers around the same point, so they have to be moved along with
 * it.
 */
const middle = { x: 90, y: 92 };
/**
 * Each stone is drawn at the top of the rim and then rotated about the centre by 360 / 22, about
 * 16.4 degrees, per place. The spacing follows from the length of this list.
 */
const stones = Array.from({ length: 22 }, (_, i) => i);
/**
 * Taken in turn by the remainder, so stone 3 looks like stone 0 again.
 */
const stoneColors = ['#8d8270', '#a69a86', '#776d5c'];

/**
 * The pads stand on a circle of radius 54, clockwise from the top. Sine serves x and minus cosine
 * y, because y grows downwards in SVG: pad 0 lies at (90, 38) and pad 2 at (144, 92). They sink in
 * this order.
 */
const pads = Array.from({ length: 8 }, (_, i) => {
  const angle = (i / 8) * 2 * Math.PI;
  // The turn points the notch of each pad another way. It is also the React key of the pad, so no
  // two may be equal; 47 degrees per place gives 0 to 329 without a repeat.
  return { x: middle.x + 54 * Math.sin(angle), y: middle.y - 54 * Math.cos(angle), turn: 47 * i };
});
/**
 * Degrees of the five petals of a flower. Flowers grow on pads 0, 3 and 6.
 */
const petals = [0, 72, 144, 216, 288];
/**
 * Delays in milliseconds that let three rings start one after another; they serve as keys, too.
 */
const ripples = [0, 220, 440];

/** A pond whose lotus pads sink like by like. */
export function KoiLook({ id, lap, cheer, glow, glowColor, label, doneText, showLap }: TapLookProps) {
  useFontLoad('russo');
  // Pads with an index below this count are marked as sunk: with 3, these are pads 0, 1 and 2. A
  // sunk pad stays in the drawing, so it can come up again in the next lap.
  const sunk = partsReached(lap.fraction, pads.length);
  // A pad has two nested groups, one for its place and one for sinking. A CSS transform on the
  // outer group would override its `transform` attribute, and the pad would lose its place.
  return (
    <>
      <MeterDrawing>
        <radialGradient id={`${id}bloom`}>
          <stop offset="70%" stopColor={glowColor} />
          <stop offset="100%" stopColor={glowColor} stopOpacity={0} />
        </radialGradient>
        <radialGradient id={`${id}water`}>
          <stop stopColor="#3cc8c0" />
          <stop offset="55%" stopColor="#13707a" />
          <stop offset="100%" stopColor="#063540" />
        </radialGradient>
        <circle cx={middle.x} cy={middle.y} r={98} fill={`url(#${id}bloom)`} opacity={glow} />
        <g data-glow-part="art">
          <circle cx={middle.x} cy={middle.y} r={82} fill="#4a4237" />
          {stones.map(stone => (
            <ellipse
              key={stone}
              cx={middle.x}
              cy={middle.y - 80}
              rx={9}
              ry={6.5}
              fill={stoneColors[stone % stoneColors.length]}
              stroke="#3a3329"
              transform={`rotate(${(360 * stone) / stones.length} ${middle.x} ${middle.y})`}
            />
          ))}
          <circle cx={middle.x} cy={middle.y} r={76} fill={`url(#${id}water)`} />
        </g>
      </MeterDrawing>
      <div className="mt-layer tp-swim">
        <MeterDrawing>
          <g transform="translate(90 30)">
            <KoiFish body="#ff7a2f" />
          </g>
          <g transform="translate(90 154) rotate(180)">
            <KoiFish body="#f4f1ea" spot="#ff5a1f" />
          </g>
        </MeterDrawing>
      </div>
      <MeterDrawing>
        {pads.map(({ x, y, turn }, pad) => (
          <g key={turn} transform={`translate(${x} ${y})`}>
            <g className="tp-pad" data-sunk={pad < sunk ? '' : undefined}>
              <path
                d="M0 0L9.4 -6.6A11.5 11.5 0 1 1 4.4 -10.6Z"
                fill="#3fae5a"
                stroke="#1f6b33"
                transform={`rotate(${turn})`}
              />
              {pad % 3 === 0 && (
                <g fill="#ff9ecb" stroke="#d8568f" strokeWidth={0.4}>
                  {petals.map(petal => (
                    <ellipse key={petal} cy={-3.4} rx={2} ry={3.6} transform={`rotate(${petal})`} />
                  ))}
                  <circle r={1.6} fill="#ffe27a" stroke="none" />
                </g>
              )}
            </g>
          </g>
        ))}
        {cheer &&
          ripples.map(delay => (
            <circle
              key={delay}
              className="tp-ripple"
              cx={middle.x}
              cy={middle.y}
              r={30}
              style={{ animationDelay: `${delay}ms` }}
            />
          ))}
        <ellipse cx={90} cy={95} rx={34} ry={22} fill="#5c574e" stroke="#38342d" strokeWidth={1.5} />
        <ellipse cx={90} cy={92.5} rx={31} ry={18} fill="#7d776c" />
        {cheer ? (
          <text className="mt-text mt-russo" x={90} y={103} fontSize={26} textAnchor="middle">
            ✓
          </text>
        ) : (
          <MeterCount
            className="mt-russo tp-count"
            x={90}
            y={101}
            size={22}
            room={58}
            value={lap.remaining}
            knocks
          />
        )}
        <MeterText x={90} y={186} size={11} room={178}>
          {cheer ? doneText : label}
        </MeterText>
        {showLap && (
          <MeterText className="tp-faint" x={90} y={198} size={9} room={178}>
            {translate('סיבוב {0}', lap.lap)}
          </MeterText>
        )}
      </MeterDrawing>
    </>
  );
}

/** Seen from above, heading right. */
const KoiFish = ({ body, spot }: { body: string; spot?: string }) => (
  <g>
    <path
      d="M-12 0C-18 -1 -21 -6 -24 -7C-22 -3 -22 3 -24 7C-21 6 -18 1 -12 0Z"
      fill={body}
      fillOpacity={0.85}
    />
    <path d="M2 -5L-4 -10L-4 -4ZM2 5L-4 10L-4 4Z" fill={body} fillOpacity={0.7} />
    <path d="M14 0C8 -7.5 -6 -6.5 -14 0C-6 6.5 8 7.5 14 0Z" fill={body} />
    {spot ? (
      <path d="M3 -4.6C0 -6 -6 -4.6 -7 -2.6C-5 0.6 1 1.4 4 -0.6Z" fill={spot} />
    ) : (
      <path
        d="M8 -2.4C3 -4 -4 -3 -8 -1"
        fill="none"
        stroke="#fff"
        strokeOpacity={0.5}
        strokeLinecap="round"
      />
    )}
    <circle cx={9.6} cy={-2.4} r={1} fill="#1b1410" />
    <circle cx={9.6} cy={2.4} r={1} fill="#1b1410" />
  </g>
);

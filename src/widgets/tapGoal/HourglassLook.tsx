/*
 * Draws a lap of likes as an hourglass, with the likes still to come counted beneath it. One
 * fraction drives both halves: what the lower one gains, the upper one loses. When a celebration
 * begins, a flag holds the sand as fully run down while the glass turns, and then the lap's own
 * fraction takes over again. Glow, glass and texts are separate layers, so the texts stay upright
 * during the turn.
 */
import { translate } from '@/core/model/text/translate';
import { useFontLoad } from '@/overlay/art';
import { MeterCount } from '@/overlay/meters/drawing/MeterCount';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { Trimmed } from '@/overlay/meters/liquid/Trimmed';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import type { TapLookProps } from './tapLook';

/**
 * The upper half reaches from 14 to 74 and the lower one from 82 to 142; the gap between them is
 * the neck. `top` has to match the outline, because Sand places its rectangle by the one and clips
 * it by the other.
 */
const halves = {
  upper: { top: 14, outline: 'M38 14H122C122 44 92 52 84 74H76C68 52 38 44 38 14Z' },
  lower: { top: 82, outline: 'M76 82H84C92 104 122 112 122 142H38C38 112 68 104 76 82Z' },
};
/**
 * Both outlines are this high, so a rectangle at full scale just fills its half.
 */
const halfHeight = 60;

const turnMs = 900;

/** Sand that runs down like by like; at the end of a lap the glass is turned over. */
export function HourglassLook({ id, lap, cheer, glow, glowColor, label, doneText, showLap }: TapLookProps) {
  useFontLoad('russo');
  // Decides whether the thin stream between the halves is visible. At 0 nothing has fallen yet, at
  // 1 nothing is left above, and during a celebration the glass is turning or at rest.
  const runs = lap.fraction > 0 && lap.fraction < 1 && !cheer;
  const turns = useRiseFlag(cheer ? 1 : 0, turnMs);
  // At the end of a lap, `lap` may already be the next one: 130 likes with a first lap of 100 are
  // counted as lap 2. Its small fraction would empty the lower half before the turn, so 1 is used
  // until the flag falls.
  const fraction = turns ? 1 : lap.fraction;
  // An empty text is filtered out below, so no separating dot is left beside the label.
  const count = showLap ? translate('סיבוב {0}', lap.lap) : '';
  // Gradient and clip ids begin with `id`, since ids count for the whole page: a second hourglass
  // would otherwise pick up the colours of the first.
  return (
    <>
      <MeterDrawing>
        <radialGradient id={`${id}bloom`}>
          <stop stopColor={glowColor} stopOpacity={0.75} />
          <stop offset="100%" stopColor={glowColor} stopOpacity={0} />
        </radialGradient>
        <ellipse cx={80} cy={78} rx={70} ry={80} fill={`url(#${id}bloom)`} opacity={0.8 * glow} />
      </MeterDrawing>
      <div
        className="mt-layer tp-glass"
        data-turns={turns ? '' : undefined}
        data-done={lap.phase === 'done' ? '' : undefined}
      >
        <MeterDrawing>
          <linearGradient id={`${id}sand`} x2="0" y2="1">
            <stop stopColor="#ffe3a3" />
            <stop offset="100%" stopColor="#d99a3a" />
          </linearGradient>
          <linearGradient id={`${id}wood`} x2="0" y2="1">
            <stop stopColor="#8a5a2b" />
            <stop offset="100%" stopColor="#4d2f12" />
          </linearGradient>
          {/* Made anew around the turn: the sand that was below is above then, without running up. */}
          <Sand key={`upper ${turns}`} id={id} half="upper" filled={1 - fraction} />
          <Sand key={`lower ${turns}`} id={id} half="lower" filled={fraction} />
          <rect
            className="mt-fade"
            x={79}
            y={72}
            width={2}
            height={69}
            fill="#ffd98a"
            style={{ opacity: runs ? 0.9 : 0 }}
          />
          <g data-glow-part="art">
            {/* The glass has an edge before a bright picture, too. */}
            <path
              d={halves.upper.outline + halves.lower.outline}
              fill="none"
              stroke="#331d09"
              strokeOpacity={0.4}
              strokeWidth={4}
            />
            <g fill="#fff" fillOpacity={0.1} stroke="#fff" strokeOpacity={0.65} strokeWidth={2}>
              <path d={halves.upper.outline} />
              <path d={halves.lower.outline} />
              <path
                d="M47 20C49 38 62 46 69 58M47 136C49 118 62 110 69 98"
                fill="none"
                strokeOpacity={0.5}
                strokeWidth={2.5}
                strokeLinecap="round"
              />
            </g>
            <g fill={`url(#${id}wood)`} stroke="#331d09">
              <rect x={28} y={14} width={5} height={128} />
              <rect x={127} y={14} width={5} height={128} />
              <rect x={26} y={4} width={108} height={11} rx={4} />
              <rect x={26} y={141} width={108} height={11} rx={4} />
            </g>
          </g>
        </MeterDrawing>
      </div>
      <MeterDrawing>
        {cheer ? (
          <MeterText className="mt-russo" x={80} y={178} size={18} room={156}>
            {doneText}
          </MeterText>
        ) : (
          <MeterCount
            className="mt-russo tp-count"
            x={80}
            y={178}
            size={24}
            room={150}
            value={lap.remaining}
            knocks
          />
        )}
        <MeterText x={80} y={195} size={9} room={156}>
          {[label, count].filter(Boolean).join(' · ')}
        </MeterText>
      </MeterDrawing>
    </>
  );
}

/** What lies in one half of the glass. */
function Sand({ id, half, filled }: { id: string; half: keyof typeof halves; filled: number }) {
  // `filled` is a share of the height, not of the area. At a fraction of 0.25 the upper sand is
  // scaled to 0.75, or 45 of 60 units, and the lower to 15. The rectangle is a little wider than
  // the outline, which gives the sand its shape.
  const { top, outline } = halves[half];
  return (
    <>
      <clipPath id={`${id}${half}`}>
        <path d={outline} />
      </clipPath>
      <g clipPath={`url(#${id}${half})`}>
        <Trimmed area={{ left: 38, right: 122, top, bottom: top + halfHeight }}>
          <rect
            className={`mt-move tp-${half}`}
            x={36}
            y={top}
            width={88}
            height={halfHeight}
            fill={`url(#${id}sand)`}
            style={{ transform: `scaleY(${filled})` }}
          />
        </Trimmed>
      </g>
    </>
  );
}

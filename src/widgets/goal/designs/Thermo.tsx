/*
 * Draws a thermometer whose column, light and number tag rise together with the goal. All three
 * are drawn where they belong at a full goal and are then moved down by one shared offset. The
 * tick marks and the scale labels are placed by the same height and bottom, so the top of the
 * column always points at the right mark. The scale runs from the goal's start value to its
 * target, not from zero.
 */
import { shadeColor } from '@/overlay/meters/shadeColor';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BloomGradient } from './kit/BloomGradient';
import { ColorStops } from './kit/ColorStops';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps } from './kit/goalDesignProps';
import './Thermo.css';

/** The tube and the bulb below it, blown from one piece. */
const glass = 'M42.5 224.6V46.5A16.5 16.5 0 0 1 75.5 46.5V224.6A27 27 0 1 1 42.5 224.6Z';

/**
 * The way the column travels, and so the length of the scale. With the bottom at 236 the mark for
 * 100 percent lies at y 44, which is also where the column, the bore's content and the tag's
 * pointer are drawn before they are moved.
 */
const height = 192;
/**
 * The mark for 0 percent. An empty column ends here, just inside the bulb, whose own circle is
 * painted over it.
 */
const bottom = 236;

/**
 * Splits the scale into 20 steps of 9.6 units and returns either every fifth mark or the others,
 * as one path. For the long ones i is 0, 5, 10, 15 and 20, which gives y 236, 188, 140, 92 and 44,
 * the same heights as the five labels.
 */
const ticks = (from: number, isLong: boolean) =>
  Array.from({ length: 21 }, (_, i) => i)
    .filter(i => (i % 5 === 0) === isLong)
    // The lowest ends where the bulb begins.
    .map(i => `M${from} ${bottom - (i * height) / 20}H${i === 0 ? 33 : 42}`)
    .join('');
const longTicks = ticks(26, true);
/**
 * The lowest mark is a long one, so the shorter end for the bulb never applies to these.
 */
const shortTicks = ticks(33, false);

/** A brass-scaled thermometer whose column rises. */
export default function Thermo(goal: GoalDesignProps) {
  const { title, showNumbers, shown, from, target, format, color, glow, glowColor } = goal;
  const id = useDrawingId('th');
  const fill = fillOf(goal);
  // At a fill of 0.25 this is 0.75 * 192 = 144 down, so the top of the column goes from 44 to 188,
  // the mark for 25 percent. The column is 232 long, so even when fully raised it reaches below
  // the bore's clip and shows no lower end.
  const dropped = { transform: `translateY(${(1 - fill) * height}px)` };
  return (
    <DesignDrawing className="gd-thermo-drawing" w={150} h={280} title={title} font="bebas">
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}column`}>
          <ColorStops
            colors={[
              shadeColor(color, -0.45),
              [shadeColor(color, 0.35), 38],
              [color, 60],
              shadeColor(color, -0.35),
            ]}
          />
        </linearGradient>
        <radialGradient id={`${id}bulb`} cx="38%" cy="35%" r="70%">
          <ColorStops colors={[shadeColor(color, 0.55), [color, 35], shadeColor(color, -0.5)]} />
        </radialGradient>
        <linearGradient id={`${id}brass`} x2="0" y2="1">
          <ColorStops colors={['#f6dc94', ['#c9963f', 45], '#7d5a1f']} />
        </linearGradient>
        <linearGradient id={`${id}shine`}>
          <ColorStops colors={['#ffffff47', ['#ffffff0a', 30], ['#ffffff1a', 75], '#ffffff4d']} />
        </linearGradient>
        <clipPath id={`${id}bore`}>
          <rect x={52} y={40} width={14} height={222} />
        </clipPath>
      </defs>
      <DesignTitle goal={goal} x={75} y={17} size={15} align="middle" room={146} />
      <g fill={`url(#${id}bloom)`}>
        <ellipse cx={59} cy={246} rx={48} ry={44} opacity={0.9 * glow} />
        <g className="gd-move" style={dropped}>
          <ellipse cx={59} cy={50} rx={26} ry={30} opacity={0.7 * glow * Math.min(1, 4 * fill)} />
        </g>
      </g>
      <g data-glow-part="art">
        <g stroke="#000" strokeOpacity={0.45} strokeLinecap="round">
          <path d={shortTicks} strokeWidth={3} />
          <path d={longTicks} strokeWidth={4} />
        </g>
        <g stroke="#e2b75c">
          <path d={shortTicks} strokeWidth={1.4} />
          <path d={longTicks} strokeWidth={2.4} />
        </g>
        <g fill="#e9cf8a">
          {[0, 25, 50, 75, 100].map(percent => (
            <DesignNumber
              key={percent}
              className="gd-thermo-label"
              x={23}
              y={bottom - (height * percent) / 100 + 3}
              size={8}
              align="right"
            >
              {scaleLabel(from + ((target - from) * percent) / 100)}
            </DesignNumber>
          ))}
        </g>
        <path
          d={glass}
          fill="#0c0e14"
          fillOpacity={0.55}
          stroke="#fff"
          strokeOpacity={0.55}
          strokeWidth={2}
        />
      </g>
      <g clipPath={`url(#${id}bore)`}>
        <g className="gd-move" style={dropped}>
          <rect x={52} y={44} width={14} height={232} rx={7} fill={`url(#${id}column)`} />
          <ellipse cx={57} cy={52} rx={2} ry={4} fill="#fff" fillOpacity={0.7} />
        </g>
      </g>
      <rect x={44} y={32} width={30} height={204} rx={15} fill={`url(#${id}shine)`} />
      <circle cx={59} cy={246} r={20} fill={`url(#${id}bulb)`} />
      <ellipse cx={52} cy={238} rx={6} ry={4} fill="#fff" fillOpacity={0.55} transform="rotate(-35 52 238)" />
      <rect x={50} y={22} width={18} height={10} rx={2.5} fill={`url(#${id}brass)`} />
      {showNumbers && (
        <g className="gd-move" style={dropped}>
          <path d="M77 44L86 38V50Z" fill="#fff" />
          <rect x={84} y={32} width={62} height={24} rx={12} fill="#fff" />
          <DesignNumber x={115} y={50} size={17} align="middle" room={72} fill="#12141a">
            {format(shown)}
          </DesignNumber>
        </g>
      )}
    </DesignDrawing>
  );
}

/**
 * Cuts to one decimal and does not round up, so a label never claims more than its value: 1,990
 * with a unit of 1000 gives floor(19.9) / 10 = 1.9. A whole result such as 2 carries no decimal.
 */
const cutTo = (value: number, unit: number) => Math.floor(value / (unit / 10)) / 10;

/** Short, for there is little room beside a scale. */
function scaleLabel(value: number): string {
  // The largest unit is tested first, since each later test would hold for these values too.
  if (value >= 1_000_000) return `${cutTo(value, 1_000_000)}M`;
  // From here the decimal is dropped to save room: 12,900 becomes 12K, while 1,290 becomes 1.2K.
  if (value >= 10_000) return `${Math.floor(value / 1000)}K`;
  if (value >= 1000) return `${cutTo(value, 1000)}K`;
  // Small values are rounded to whole numbers, so a quarter of the way from 0 to 10 reads 3, and
  // values below zero read 0.
  return String(Math.round(Math.max(0, value)));
}

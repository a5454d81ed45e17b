/*
 * Draws a goal as a foil card that tells the same progress in three ways: four stars for the
 * quarters, a row of ten segments, and a percentage. All three start from the goal's share, so
 * they move together. The rim's gradient also colours the stars, the segments and the large
 * number. The percentage doesn't depend on `showNumbers`, which governs the large number and the
 * target beneath it.
 */
import { starPath } from '@/overlay/meters/starPath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { CardSheen } from './kit/CardSheen';
import { ColorStops } from './kit/ColorStops';
import { DesignArt } from './kit/DesignArt';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, lightOf, percentText } from './kit/goalDesignProps';
import './Holo.css';

const rim = ['#9be7ff', '#c39bff', '#ff9bd2', '#ffe29b', '#9bffd0'];
/**
 * The colours run through twice, giving ten stops and so narrower bands than the rim has. The
 * added 29 is a hexadecimal alpha of about 0.16, which works because the rim's colours have six
 * digits.
 */
const foil = [...rim, ...rim].map(color => `${color}29`);

/** A collector's card with a shimmering foil. */
export default function Holo(goal: GoalDesignProps) {
  const { title, showNumbers, shown, target, countdown, format, glow, glowColor } = goal;
  const id = useDrawingId('ho');
  const fill = fillOf(goal);
  // A gradient spans the box of the shape it fills unless told otherwise, so even a small star
  // shows the whole run of colours.
  const rimmed = `url(#${id}rim)`;
  // The light is an HTML element and can't stand among the SVG children, so it is handed over
  // separately. While counting down, the large number is what is left, and the line with the
  // target is dropped.
  return (
    <DesignArt
      className="gd-holo-art"
      w={240}
      h={140}
      title={title}
      font="russo"
      under={<i className="gd-holo-light" style={{ color: glowColor, opacity: 0.5 * glow }} />}
    >
      <defs>
        <linearGradient id={`${id}rim`} x2="1" y2="1">
          <ColorStops colors={rim} />
        </linearGradient>
        <linearGradient id={`${id}foil`} x2="1" y2="0.6">
          <ColorStops colors={foil} />
        </linearGradient>
        <clipPath id={`${id}card`}>
          <rect x={4} y={4} width={232} height={132} rx={14} />
        </clipPath>
      </defs>
      <g data-glow-part="art">
        <rect x={4} y={4} width={232} height={132} rx={14} fill="#0c0e1b" />
        <rect
          x={4}
          y={4}
          width={232}
          height={132}
          rx={14}
          fill={`url(#${id}foil)`}
          stroke={rimmed}
          strokeWidth={2.5}
        />
      </g>
      <rect x={12} y={12} width={216} height={116} rx={9} fill="none" stroke="#fff" strokeOpacity={0.12} />
      <g clipPath={`url(#${id}card)`}>
        <CardSheen id={id} cx={120} cy={70} width={90} strength={0.28} everySeconds={4.8} />
      </g>
      <DesignNumber x={20} y={30} size={9} fill="#9be7ff" letterSpacing="0.3em">
        {countdown ? 'COUNTDOWN' : 'GOAL'}
      </DesignNumber>
      {[0, 1, 2, 3].map(j => {
        // A star needs its whole quarter: at 0.5 the first two are lit, and the third waits for
        // 0.75.
        const lit = fill >= (j + 1) / 4;
        const star = starPath(168 + 15 * j, 25, 6);
        return (
          <g key={j}>
            <path d={star} fill="#fff" fillOpacity={0.14} />
            <path className="gd-fade" d={star} fill={rimmed} style={{ opacity: lit ? 1 : 0 }} />
          </g>
        );
      })}
      <DesignTitle goal={goal} x={120} y={52} size={13} align="middle" room={200} />
      {showNumbers && (
        <>
          <DesignNumber
            x={120}
            y={88}
            size={32}
            align="middle"
            room={200}
            fill={rimmed}
            stroke="#0c0e1b"
            strokeWidth={2}
            paintOrder="stroke"
          >
            {format(shown)}
          </DesignNumber>
          {!countdown && (
            <DesignNumber x={120} y={102} size={10} align="middle" fill="#fff" fillOpacity={0.6}>
              {`/ ${format(target)}`}
            </DesignNumber>
          )}
        </>
      )}
      {Array.from({ length: 10 }, (_, i) => {
        // The last segment starts at 174.8 and ends at 188.8, which leaves the space up to 222 for
        // the percentage.
        const segment = { x: 20 + 17.2 * i, y: 112, width: 14, height: 9, rx: 2.5 };
        return (
          <g key={i}>
            <rect {...segment} fill="#fff" fillOpacity={0.1} />
            <rect className="gd-fade" {...segment} fill={rimmed} style={{ opacity: lightOf(fill, 10, i) }} />
          </g>
        );
      })}
      <DesignNumber x={222} y={120} size={10} align="right" fill="#fff">
        {percentText(goal)}
      </DesignNumber>
    </DesignArt>
  );
}

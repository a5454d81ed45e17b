/*
 * Draws a goal as a ticket whose ten stars stand for tenths of the way. The share is rounded down
 * to whole stars, so a star is either lit or dark, and the exact figures are left to the texts in
 * the bottom row. Title and remaining count are aligned to the right and share their rows with a
 * text on the left, which they are told about through refs.
 */
import { useRef } from 'react';
import { starPath } from '@/overlay/meters/starPath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { CardSheen } from './kit/CardSheen';
import { ColorStops } from './kit/ColorStops';
import { DesignCount } from './kit/DesignCount';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps } from './kit/goalDesignProps';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { Kicker, LeftText } from './superfans/SuperfanText';
import { superfanPalette } from './superfans/superfanPalette';

const { purple, pink, gold, ink } = superfanPalette;
/**
 * The inset of 3 leaves room for the outline, which is 2.5 wide and reaches 1.25 beyond the
 * rectangle. Paper, clip and outline use the same measures and stay in line.
 */
const card = { x: 3, y: 3, width: 294, height: 104, rx: 12 };

/** A ticket of the fan club, stamped with ten stars. */
export default function Fanclub(goal: GoalDesignProps) {
  const { title } = goal;
  // The title has room for 212 units, from x = 288 back to 76, where the kicker starts. It
  // therefore needs the kicker's element to keep clear of it; the bottom row does the same with
  // the count.
  const kicker = useRef<SVGTextElement>(null);
  const count = useRef<SVGTextElement>(null);
  const id = useDrawingId('fc');
  // A share that misses its tenth by a rounding error keeps its star.
  const lit = Math.floor(10 * fillOf(goal) + 0.000_001);
  return (
    <DesignDrawing w={300} h={110} title={title} font="russo">
      <SuperfanGradients id={id} />
      <linearGradient id={`${id}paper`}>
        <ColorStops colors={['#3a0f5e', ['#1b0a2e', 55], ink]} />
      </linearGradient>
      <linearGradient id={`${id}edge`} x2="1" y2="1">
        <ColorStops colors={[pink, purple]} />
      </linearGradient>
      <clipPath id={`${id}card`}>
        <rect {...card} />
      </clipPath>
      <rect data-glow-part="art" {...card} fill={`url(#${id}paper)`} />
      <g clipPath={`url(#${id}card)`}>
        <CardSheen id={id} cx={150} cy={55} width={70} strength={0.2} everySeconds={5.6} />
      </g>
      <rect {...card} fill="none" stroke={`url(#${id}edge)`} strokeWidth={2.5} />
      <path d="M62 10V100" stroke="#fff" strokeOpacity={0.35} strokeWidth={1.5} strokeDasharray="3 4" />
      <g fill="#000" fillOpacity={0.55}>
        <circle cx={62} cy={3} r={6} />
        <circle cx={62} cy={107} r={6} />
      </g>
      <g transform="rotate(-90 33 55)">
        <DesignNumber x={33} y={58} size={11} align="middle" fill={`url(#${id}gold)`} letterSpacing="0.22em">
          FAN CLUB
        </DesignNumber>
      </g>
      <Kicker ref={kicker} x={76} y={26} gradient={`${id}gold`}>
        SUPER FAN PASS
      </Kicker>
      <DesignTitle goal={goal} x={288} y={26} size={13} align="right" room={212} beside={kicker} />
      {Array.from({ length: 10 }, (_, i) => {
        // The centres run from 88 to 277. With a radius of 9 the circles stay between the
        // perforation at 62 and the right margin at 288.
        const x = 88 + 21 * i;
        const star = starPath(x, 56, 7.5);
        // The gold star lies over the dim one and changes in opacity alone, which lets it fade. A
        // fill of 0.37 gives three lit stars, and the third carries `gd-sf-star`. With none lit,
        // `lit - 1` is -1 and matches no star.
        return (
          <g key={i}>
            <circle cx={x} cy={56} r={9} fill="#fff" fillOpacity={0.05} />
            <path d={star} fill="#fff" fillOpacity={0.16} />
            <g className="gd-fade" style={{ opacity: i < lit ? 1 : 0 }}>
              <circle cx={x} cy={56} r={9} fill={gold} fillOpacity={0.18} />
              <path className={i === lit - 1 ? 'gd-sf-star' : undefined} d={star} fill={`url(#${id}gold)`} />
            </g>
          </g>
        );
      })}
      <DesignCount ref={count} goal={goal} x={76} y={94} size={20} room={110} />
      <LeftText goal={goal} x={288} y={94} room={212} beside={count} />
    </DesignDrawing>
  );
}

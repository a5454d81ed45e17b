/*
 * Draws the dark card beside the scene: title, level, bar, and one line of text below them. All of
 * it comes from the props, and the card keeps no state. The same props go on whole to the function
 * that picks the bottom line.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { cutText, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import type { HypeView } from './rules';

interface HypeCardProps {
  hype: HypeView;
  /**
   * Wins over `atTop` in the bottom line, and puts a dash where the level stands.
   */
  idle: boolean;
  atTop: boolean;
  title: string;
  showTop: boolean;
  color: string;
}

/** Longer names would be too small to read. */
const longestName = 18;

/**
 * The first case that fits wins: no hype, then the last level, then the leader's name, then the
 * points still to go.
 */
function sublineOf({ hype, idle, atTop, showTop }: HypeCardProps): string {
  if (idle) return translate('מחכה לאנרגיה');
  if (atTop) return translate('שיא!');
  // An empty `top` and a name of blanks both end up as no name, and the line falls back to the
  // points.
  const name = showTop ? hype.top[0]?.name.trim() : '';
  if (!name) return translate('עוד {0} לרמה הבאה', formatNumber(hype.next));
  // Only a name that was really cut gets the ellipsis. The isolation keeps a name in the other
  // writing direction from reordering the line.
  const short = cutText(name, longestName);
  return `MVP ${isolateText(short === name ? name : `${short}…`)}`;
}

/** The level in figures, and what there is to know about it. */
export function HypeCard(card: HypeCardProps) {
  const { hype, idle, atTop, title, color } = card;
  // The bar is a rectangle of full width that is scaled: a fill of 0.5 leaves 44 of its 88 units.
  // On the last level it is full whatever `fill` says.
  return (
    <MeterDrawing className="ht-card">
      <rect
        data-glow-part="card"
        x={228}
        y={7}
        width={108}
        height={76}
        rx={12}
        fill="#0d1018"
        fillOpacity={0.88}
        stroke={color}
        strokeOpacity={0.45}
        strokeWidth={1.5}
      />
      {title && (
        <MeterText x={328} y={21} size={10} align="right" room={92}>
          {title}
        </MeterText>
      )}
      <text
        className="mt-text mt-number mt-russo ht-level"
        x={237}
        y={47}
        fontSize={22}
        style={{ fill: color }}
      >
        {idle ? '—' : `LV ${hype.level}`}
      </text>
      <text
        className="mt-number mt-russo"
        x={327}
        y={47}
        fontSize={11}
        fill="#fff"
        fillOpacity={0.5}
        textAnchor="end"
      >
        / {hype.levels}
      </text>
      <rect x={238} y={55} width={88} height={6} rx={3} fill="#fff" fillOpacity={0.12} />
      <rect
        className="ht-fill"
        x={238}
        y={55}
        width={88}
        height={6}
        rx={3}
        fill={color}
        style={{ transform: `scaleX(${atTop ? 1 : hype.fill})` }}
      />
      <MeterText x={328} y={75} size={8.5} align="right" room={92}>
        {sublineOf(card)}
      </MeterText>
    </MeterDrawing>
  );
}

/*
 * Lays out the caption and the figures between `left` and `right`. The caption gets 38% of that
 * width and the figures 60%, so 2% stays free between them: from 60 to 312 that is about 96 and
 * 151 units.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { useAnimatedCount } from '@/overlay/meters/drawing/useAnimatedCount';
import { DrawnLine } from '@/overlay/text/DrawnLine';

interface HealthTextProps {
  /** Where the two stand, and from where to where. */
  y: number;
  left: number;
  right: number;
  title: string;
  hp: number;
  max: number;
  showValue: boolean;
}

/** The caption and the figures, on one line. */
export const HealthText = ({ y, left, right, title, hp, max, showValue }: HealthTextProps) => (
  <>
    {title && (
      <MeterText x={left} y={y} size={10} align="left" room={0.38 * (right - left)}>
        {title}
      </MeterText>
    )}
    {showValue && <Value x={right} y={y} hp={hp} max={max} room={0.6 * (right - left)} />}
  </>
);

interface ValueProps {
  x: number;
  y: number;
  hp: number;
  max: number;
  room: number;
}

/**
 * A component of its own, so that the counting hook runs only while the figures are shown.
 */
function Value({ x, y, hp, max, room }: ValueProps) {
  const { shown } = useAnimatedCount(hp);
  // Twice this text is wider than the current figure with its maximum, which gives `widest` a
  // bound that doesn't change while the figure counts.
  const most = ` / ${formatNumber(max)}`;
  return (
    <DrawnLine
      className="mt-text mt-number mt-russo"
      x={x}
      y={y}
      size={11}
      align="right"
      room={room}
      widest={most + most}
      end={<tspan fillOpacity={0.55}>{most}</tspan>}
    >
      {formatNumber(shown)}
    </DrawnLine>
  );
}

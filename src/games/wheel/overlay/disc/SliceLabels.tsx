import { firstStrongDirection } from '@/core/model/text/textDirection';
import { darkInk } from '@/games/wheel/themes';
import { useFontNews } from '@/overlay/text/fontNews';
import { lineWidth } from '@/overlay/text/lineWidth';
import { wheelLabelSize } from '../../rules';
import { truncateLabel } from '../drawing';

interface SliceLabelsProps {
  segments: readonly string[];
  odds: readonly number[] | null;
  /** How many slices the disc has; an option too few leaves one of them without a label. */
  count: number;
  /** Factor on the size at which a text fits. */
  scale: number;
  /** How far from the hub the middle of a label is, the odds, and the tip of the pointer. */
  at: number;
  oddsAt: number;
  tipAt: number;
  fontFamily: string;
  inkOf: (index: number) => string;
}

const longest = 18;
/** Between the hub and the studs, or the odds. */
const roomOf = (odds: unknown): number => (odds ? 48 : 56);

/** What stands on the slices, written from the hub outwards. */
export function SliceLabels({
  segments,
  odds,
  count,
  scale,
  at,
  oddsAt,
  tipAt,
  fontFamily,
  inkOf,
}: SliceLabelsProps) {
  useFontNews();
  const room = roomOf(odds);
  return segments.map((segment, index) => {
    const label = truncateLabel(segment, longest);
    const size = wheelLabelSize(label, count) * scale;
    const width = lineWidth(label, { fontFamily, fontWeight: 800 }) * size;
    // Narrower letters can still be read where smaller ones can't.
    const isLong = width > room;
    // A long label moves towards the hub, away from its odds or from the pointer, which would cover its end.
    const end = odds ? oddsAt - 8 : tipAt - 1;
    const middle = Math.min(at, end - Math.min(width, room) / 2);
    const turn = `rotate(${((index + 0.5) * 360) / count - 90})`;
    const ink = inkOf(index);
    // The stage gives all texts a dark shadow, in which dark letters would drown.
    const isDark = ink === darkInk;
    return (
      <g
        key={index}
        transform={turn}
        fill={ink}
        style={isDark ? { textShadow: 'none' } : undefined}
        data-own-color={isDark ? '' : undefined}
      >
        <text
          className="wh-label"
          x={middle}
          fontSize={size}
          textLength={isLong ? room : undefined}
          lengthAdjust="spacingAndGlyphs"
          direction={firstStrongDirection(label)}
        >
          {label}
        </text>
        {odds && (
          <text className="wh-label wh-odds" x={oddsAt} fontSize={5.5} direction="ltr">
            {Math.round(odds[index] ?? 0)}%
          </text>
        )}
      </g>
    );
  });
}

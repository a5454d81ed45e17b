/*
 * Draws a goal as a slanted bar with a title plate above it. One share from 0 to 1 drives
 * everything that moves: it scales a rectangle, shifts the bloom to that rectangle's end and sets
 * the percentage. The rectangle serves twice, as the coloured fill and as the clip for what may
 * appear on the fill alone. The slant comes from a second clip in the shape of the bar, so the
 * fill itself can stay upright.
 */
import type { CSSProperties } from 'react';
import { shadeColor } from '@/overlay/meters/shadeColor';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BloomGradient } from './kit/BloomGradient';
import { ColorStops } from './kit/ColorStops';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, goalNumbersText, percentText } from './kit/goalDesignProps';
import { SheenGradient } from './kit/SheenGradient';

/**
 * The lower edge lies 12 units left of the upper one over a height of 30. The hatches use the same
 * 12 to 30 and have to follow if the slant changes.
 */
const bar = 'M16 30H316L304 60H4Z';
const hatches = Array.from({ length: 11 }, (_, i) => `M${30 + 26 * i} 30L${18 + 26 * i} 60`).join('');

/** The slanted lower third of a television programme. */
export default function Broadcast(goal: GoalDesignProps) {
  const { title, showNumbers, countdown, format, shown, color, glow, glowColor } = goal;
  // Ids hold for the whole page, so each drawing puts its own prefix before them; otherwise two
  // goals could take each other's gradients and clips.
  const id = useDrawingId('br');
  // At 0.5 the 312 wide rectangle shrinks to 156 and ends at x = 160. It is taller than the bar,
  // from 28 to 62, and the bar's clip cuts off the rest.
  const fill = fillOf(goal);
  // The bar grows from its left end.
  const filled = {
    className: 'gd-move',
    x: 4,
    y: 28,
    width: 312,
    height: 34,
    style: { transform: `scaleX(${fill})`, transformOrigin: '4px 0' },
  };
  // Has no fill of its own, because it is drawn twice and takes the colour of the group around it.
  const percent = (
    <DesignNumber x={160} y={52} size={22} align="middle">
      {percentText(goal)}
    </DesignNumber>
  );
  // The bloom moves by the same 312 units as the fill's end. Its opacity grows over the first
  // quarter: a fill of 0.1 gives 0.4 of its strength, so an empty bar has no light at its left
  // end.
  return (
    <DesignDrawing w={320} h={64} title={title} font="bebas">
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}fill`}>
          <ColorStops colors={[shadeColor(color, -0.25), shadeColor(color, 0.15)]} />
        </linearGradient>
        <SheenGradient id={`${id}sheen`} strength={0.45} />
        <clipPath id={`${id}bar`}>
          {/* Specks far away: older browsers draw the edges of what is left over, and there is nothing to be drawn. */}
          <path d={`${bar}M-20 10h.01v.01zM340 80h.01v.01z`} />
        </clipPath>
        <clipPath id={`${id}filled`}>
          <rect {...filled} />
        </clipPath>
      </defs>
      <g className="gd-move" style={{ transform: `translateX(${312 * fill}px)` }}>
        <ellipse
          className="gd-fade"
          cx={4}
          cy={45}
          rx={60}
          ry={22}
          fill={`url(#${id}bloom)`}
          style={{ opacity: glow * 0.28 * Math.min(1, 4 * fill) }}
        />
      </g>
      <g data-glow-part="art">
        <path d="M14 3H134L126 25H6Z" fill={color} />
        <path d="M134 3H316L308 25H126Z" fill="#0b0d12" stroke="#fff" strokeOpacity={0.14} />
        <path d={bar} fill="#0b0d12" stroke="#fff" strokeOpacity={0.18} />
      </g>
      <DesignTitle
        goal={goal}
        x={70}
        y={19}
        size={12}
        align="middle"
        room={108}
        fill="#fff"
        outline="#00000040"
      />
      {showNumbers && (
        <DesignNumber x={304} y={20} size={15} align="right" room={160} fill="#fff" letterSpacing="0.06em">
          {countdown ? `${format(shown)} LEFT` : goalNumbersText(goal)}
        </DesignNumber>
      )}
      <g clipPath={`url(#${id}bar)`}>
        <rect {...filled} fill={`url(#${id}fill)`} />
        <g clipPath={`url(#${id}filled)`}>
          <rect
            className="gd-sweep"
            x={-60}
            y={28}
            width={60}
            height={34}
            fill={`url(#${id}sheen)`}
            style={{ '--way': '420px' } as CSSProperties}
          />
        </g>
        <path d={hatches} stroke="#000" strokeOpacity={0.22} strokeWidth={2} />
      </g>
      {/* Dark over the fill and white beside it. */}
      <g fill="#fff">{percent}</g>
      <g fill="#0b0d12" clipPath={`url(#${id}filled)`}>
        {percent}
      </g>
    </DesignDrawing>
  );
}

import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { shadeColor } from '@/overlay/meters/shadeColor';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BloomGradient } from './kit/BloomGradient';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, goalNumbersText, percentText } from './kit/goalDesignProps';
import { SheenGradient } from './kit/SheenGradient';
import './Broadcast.css';

const bar = 'M16 30H316L304 60H4Z';
const hatches = Array.from({ length: 11 }, (_, i) => `M${30 + 26 * i} 30L${18 + 26 * i} 60`).join('');

/** The slanted lower third of a television programme. */
export default function Broadcast(props: GoalDesignProps) {
  const { title, font, showTitle, showNumbers, countdown, format, shown, color, glow, glowColor } = props;
  const id = useDrawingId('br');
  useFontLoad('bebas');
  const fontFamily = catalogFontStack('bebas');
  const fill = fillOf(props);
  const percent = (
    <DesignNumber x={160} y={52} size={22} align="middle" style={{ fontFamily }}>
      {percentText(props)}
    </DesignNumber>
  );
  return (
    <svg className="gd-drawing" viewBox="0 0 320 64" role="img" aria-label={title}>
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}fill`}>
          <stop stopColor={shadeColor(color, -0.25)} />
          <stop offset="100%" stopColor={shadeColor(color, 0.15)} />
        </linearGradient>
        <SheenGradient id={`${id}sheen`} strength={0.45} />
        <clipPath id={`${id}bar`}>
          <path d={bar} />
        </clipPath>
        <clipPath id={`${id}filled`}>
          <rect className="gd-move" x={4} y={28} width={312} height={34} style={grownTo(fill)} />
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
      {showTitle && (
        <DesignTitle
          {...{ title, font }}
          x={70}
          y={19}
          size={12}
          align="middle"
          room={108}
          fill="#fff"
          outline="#00000040"
        />
      )}
      {showNumbers && (
        <DesignNumber
          x={304}
          y={20}
          size={15}
          align="right"
          fill="#fff"
          letterSpacing="0.06em"
          style={{ fontFamily }}
        >
          {countdown ? `${format(shown)} LEFT` : goalNumbersText(props)}
        </DesignNumber>
      )}
      <g clipPath={`url(#${id}bar)`}>
        <rect
          className="gd-move"
          x={4}
          y={28}
          width={312}
          height={34}
          fill={`url(#${id}fill)`}
          style={grownTo(fill)}
        />
        <g clipPath={`url(#${id}filled)`}>
          <rect
            className="gd-broadcast-sheen"
            x={-60}
            y={28}
            width={60}
            height={34}
            fill={`url(#${id}sheen)`}
          />
        </g>
        <path d={hatches} stroke="#000" strokeOpacity={0.22} strokeWidth={2} />
      </g>
      {/* Dark over the fill and white beside it. */}
      <g fill="#fff">{percent}</g>
      <g fill="#0b0d12" clipPath={`url(#${id}filled)`}>
        {percent}
      </g>
    </svg>
  );
}

/** The bar grows from its left end. */
const grownTo = (fill: number) => ({ transform: `scaleX(${fill})`, transformOrigin: '4px 0' });

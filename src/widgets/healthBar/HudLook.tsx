/*
 * Draws a slanted bar with an emblem beside it. Layers of one size lie in a clipped track and are
 * scaled to the share, so a change of health only changes their transform. Below the colored fill
 * lies a white trail, which shows only where the fill has already gone. The notches come last, to
 * stay visible over all of them.
 */
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { shadeColor } from '@/overlay/meters/shadeColor';
import type { HealthLookProps } from './healthLook';
import { heartPath } from './heartPath';

/**
 * The clip path and the notches repeat these edges as plain numbers, 58 to 314 across and 22 to 46
 * down, so they must change together.
 */
const track = { x: 58, y: 22, w: 256, h: 24 };
/**
 * Nine lines between ten equal parts of 25.6 units, the first at 83.6 and the last at 288.4.
 */
const notches = Array.from({ length: 9 }, (_, i) => track.x + ((i + 1) * track.w) / 10);

/**
 * Half health gives 58 + 128 = 186, halfway down the track at 34.
 */
export const hudFloatAt = (share: number) => ({ x: track.x + track.w * share, y: track.y + track.h / 2 });

/** A bar as games have it: what is lost stands white for a moment before it goes. */
export function HudLook({ id, share, color, glow, glowColor }: HealthLookProps) {
  // Trail, fill and shine share this one style, so they all come to rest at the same place.
  const filled = { transform: `scaleX(${share})` };
  return (
    <>
      <i className="mt-light hp-light" style={{ color: glowColor, opacity: 0.18 * glow }} />
      <MeterDrawing>
        <linearGradient id={`${id}fill`} x2="0" y2="1">
          <stop stopColor={shadeColor(color, 0.35)} />
          <stop offset="50%" stopColor={color} />
          <stop offset="100%" stopColor={shadeColor(color, -0.3)} />
        </linearGradient>
        <linearGradient id={`${id}emblem`} x2="0" y2="1">
          <stop stopColor="#343746" />
          <stop offset="100%" stopColor="#14151c" />
        </linearGradient>
        <clipPath id={`${id}track`}>
          <path d="M58 22H303L314 34L303 46H58Z" />
        </clipPath>
        <path
          data-glow-part="bar"
          d="M54 18H305L318 34L305 50H54Z"
          fill="#14151c"
          stroke="#3b3e4b"
          strokeWidth={1.5}
          strokeLinejoin="round"
        />
        <g clipPath={`url(#${id}track)`}>
          <rect {...box} fill="#22242e" />
          <rect {...box} className="hp-trail" fill="#fff" fillOpacity={0.85} style={filled} />
          <rect {...box} className="hp-fill" fill={`url(#${id}fill)`} style={filled} />
          <rect {...box} className="hp-fill" height={7} fill="#fff" fillOpacity={0.22} style={filled} />
          <rect {...box} className="hp-alarm" fill="#ff2a3a" />
          {notches.map(x => (
            <path
              key={x}
              d={`M${x + 3} 22L${x - 3} 46`}
              stroke="#0d0e14"
              strokeOpacity={0.6}
              strokeWidth={1.5}
            />
          ))}
        </g>
        <g data-glow-part="art">
          <path
            d="M30 5L54 19V49L30 57L6 49V19Z"
            fill={`url(#${id}emblem)`}
            stroke="#4d5162"
            strokeWidth={2}
            strokeLinejoin="round"
          />
          <g transform="translate(30 33)">
            <path className="hp-beat" d={heartPath} fill={color} stroke={shadeColor(color, -0.45)} />
          </g>
        </g>
      </MeterDrawing>
    </>
  );
}

/**
 * Used only while rendering, when the module has long been evaluated, so it may stand below the
 * component. The shine spreads it first and then sets its own height of 7.
 */
const box = { x: track.x, y: track.y, width: track.w, height: track.h };

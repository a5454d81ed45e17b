/*
 * Turns the share into a number of half hearts and draws each heart from what is left for it. The
 * same rounding places the floating hits, so they rise from the heart that changed last, not from
 * the exact share.
 */
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import type { HealthLookProps } from './healthLook';
import { heartPath } from './heartPath';
import { halfHearts, heartCount } from './rules';

const xOf = (heart: number): number => 25 + 30 * heart;
const y = 25;

/**
 * With 11 halves this is 5.5 − 0.5 = 5, the middle of the sixth heart, at x 175. An empty bar
 * stays at the first heart instead of going left of it.
 */
export const heartsFloatAt = (share: number) => ({ x: xOf(Math.max(0, halfHearts(share) / 2 - 0.5)), y });

/** Ten hearts that empty half by half. */
export function HeartsLook({ id, share, color, glow, glowColor }: HealthLookProps) {
  const halves = halfHearts(share);
  return (
    <MeterDrawing>
      <radialGradient id={`${id}bloom`}>
        <stop stopColor={glowColor} />
        <stop offset="100%" stopColor={glowColor} stopOpacity={0} />
      </radialGradient>
      <clipPath id={`${id}half`}>
        <rect x={-14} y={-14} width={14} height={28} />
      </clipPath>
      {Array.from({ length: heartCount }, (_, heart) => {
        // 0, 1 or 2 halves. Of 11, heart 4 gets 2, heart 5 gets 1 and heart 6 none. One half shows
        // the clipped copy, and the second lays the whole heart over it, so both can fade by
        // themselves.
        const left = Math.min(2, Math.max(0, halves - 2 * heart));
        return (
          <g key={heart} transform={`translate(${xOf(heart)} ${y})`}>
            <circle
              className="mt-fade"
              r={21}
              fill={`url(#${id}bloom)`}
              style={{ opacity: left > 0 ? 0.7 * glow : 0 }}
            />
            <g data-glow-part="art" className="hp-heart" data-lost={left === 0 ? '' : undefined}>
              <path d={heartPath} fill="#262833" stroke="#0d0e14" strokeWidth={1.5} />
              <path
                className="mt-fade"
                d={heartPath}
                fill={color}
                clipPath={`url(#${id}half)`}
                style={{ opacity: left > 0 ? 1 : 0 }}
              />
              <path className="mt-fade" d={heartPath} fill={color} style={{ opacity: left > 1 ? 1 : 0 }} />
              <path
                d="M-9 -4C-9 -6.5 -7.6 -8 -5.6 -8.4"
                fill="none"
                stroke="#fff"
                strokeOpacity={0.6}
                strokeWidth={1.8}
                strokeLinecap="round"
              />
            </g>
          </g>
        );
      })}
    </MeterDrawing>
  );
}

/*
 * Draws the share as a honeycomb of cells, next to a shield with the percentage. Each cell has a
 * dark base that stays and a lit copy whose opacity is what the cell still holds, so the last lit
 * one dims before it goes out. The bloom behind them weakens with the share as well.
 */
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { shadeColor } from '@/overlay/meters/shadeColor';
import type { HealthLookProps } from './healthLook';
import { cellCount, cellShare } from './rules';

const xOf = (cell: number): number => 70 + 21 * cell;
/**
 * Odd cells stand 12 lower, a little over half the height of a cell, so that neighbors interlock.
 * With 21 from column to column, a narrow gap stays between their edges.
 */
const yOf = (cell: number): number => (cell % 2 ? 42 : 30);
const cellPath = 'M-13 0L-6.5 -11.2H6.5L13 0L6.5 11.2H-6.5Z';

/**
 * Six cells' worth gives 70 + 21 × 5.5 = 185.5, the border between cells 5 and 6. The height is
 * fixed between the two rows, and an empty bar stays at the first cell.
 */
export const shieldFloatAt = (share: number) => ({ x: xOf(Math.max(0, share * cellCount - 0.5)), y: 34 });

/** A field of cells that go out one by one. */
export function ShieldLook({ id, share, color, glow, glowColor }: HealthLookProps) {
  return (
    <MeterDrawing>
      <linearGradient id={`${id}cell`} x2="0" y2="1">
        <stop stopColor={shadeColor(color, 0.55)} />
        <stop offset="100%" stopColor={color} />
      </linearGradient>
      <radialGradient id={`${id}bloom`}>
        <stop stopColor={glowColor} />
        <stop offset="100%" stopColor={glowColor} stopOpacity={0} />
      </radialGradient>
      <ellipse
        className="mt-fade"
        cx={186}
        cy={36}
        rx={150}
        ry={38}
        fill={`url(#${id}bloom)`}
        style={{ opacity: 0.35 * glow * share }}
      />
      {Array.from({ length: cellCount }, (_, cell) => {
        // From 0 to 1. At a share of 0.55, cell 5 is fully lit, cell 6 has an opacity of 0.6 and
        // cell 7 is marked as lost.
        const left = cellShare(share, cell);
        return (
          <g key={cell} transform={`translate(${xOf(cell)} ${yOf(cell)})`}>
            <path d={cellPath} fill="#11141d" fillOpacity={0.72} stroke="#3a4256" />
            <g className="hp-cell" data-lost={left === 0 ? '' : undefined}>
              <path
                className="mt-fade"
                d={cellPath}
                fill={`url(#${id}cell)`}
                stroke="#fff"
                strokeOpacity={0.5}
                strokeWidth={0.8}
                style={{ opacity: left }}
              />
            </g>
          </g>
        );
      })}
      <g data-glow-part="art">
        <path
          d="M28 6L50 13V31C50 44 41 52 28 57C15 52 6 44 6 31V13Z"
          fill="#171b27"
          stroke={color}
          strokeWidth={2.5}
          strokeLinejoin="round"
        />
        <path d="M28 11L45.5 16.5V31C45.5 41 38 47.500 28 51.500Z" fill={color} fillOpacity={0.22} />
        <text className="mt-number mt-russo" x={28} y={35} fontSize={12} fill="#fff" textAnchor="middle">
          {Math.round(100 * share)}%
        </text>
      </g>
    </MeterDrawing>
  );
}

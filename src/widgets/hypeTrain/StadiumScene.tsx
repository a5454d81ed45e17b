/*
 * Shows the level as a crowd that gets up from the front row to the back. The level's share of all
 * levels becomes a number of standing rows, and each memoized row learns only whether it stands
 * and whether it jumps. The same number, together with the glow, sets how bright the two
 * floodlights are. Camera flashes lie in a layer of their own, which is left out while idle and
 * grows clearer with the rate.
 */
import { type CSSProperties, memo } from 'react';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import type { HypeLookProps } from './hypeLook';

/**
 * Rows are numbered from 0 in front to 4 at the back, and each is drawn 13 units higher than the
 * one before.
 */
const rowCount = 5;
/**
 * Has to be at least 2, because the spacing divides by one less than this.
 */
const fansInRow = 15;
/**
 * Row picks from these with a fixed remainder of 6, so the length of the list and that number have
 * to change together.
 */
const fanColors = ['#ff4d6d', '#ffd447', '#3ddc84', '#3fa9ff', '#c66bff', '#ff8a3d'];

/**
 * The x value is also the React key, so no two flashes may share it. The position in the list
 * shifts the animation by 0.37 s each; the negative delay starts them in mid-cycle, out of step at
 * once.
 */
const flashes = [
  [34, 62],
  [71, 36],
  [102, 70],
  [138, 28],
  [163, 56],
  [190, 74],
] as const;

/** An exact share must not be pushed into the next row by the arithmetic. */
const standingRows = (level: number, levels: number): number => Math.ceil((level / levels) * rowCount - 1e-9);

/** A stand whose crowd rises row by row. */
export function StadiumScene({ id, hype, idle, atTop, glow, glowColor }: HypeLookProps) {
  // Rounded up, so the first level already raises a row: level 1 of 8 gives 0.625 and one row,
  // level 3 gives 1.875 and two. The last level raises all five.
  const standing = standingRows(hype.level, hype.levels);
  return (
    <>
      <MeterDrawing>
        <linearGradient id={`${id}stand`} x2="0" y2="1">
          <stop stopColor="#2b2f3a" />
          <stop offset="100%" stopColor="#171a22" />
        </linearGradient>
        <radialGradient id={`${id}light`}>
          <stop stopColor={glowColor} stopOpacity={0.9} />
          <stop offset="100%" stopColor={glowColor} stopOpacity={0} />
        </radialGradient>
        <path
          data-glow-part="art"
          d="M26 12H194Q196 12 196.500 14L214 84Q214 87 211 87H9Q6 87 6 84L23.500 14Q24 12 26 12Z"
          fill={`url(#${id}stand)`}
          stroke="#565d6d"
          strokeWidth={1.5}
        />
        {/* Those behind first: a raised arm covers a face, not the other way round. */}
        {Array.from({ length: rowCount }, (_, i) => rowCount - 1 - i).map(row => (
          <Row key={row} row={row} stands={row < standing} jumps={atTop} />
        ))}
        <g
          className="mt-fade"
          fill={`url(#${id}light)`}
          style={{ opacity: (standing / rowCount) * (0.4 + 0.6 * glow) }}
        >
          <circle cx={18} cy={10} r={26} />
          <circle cx={202} cy={10} r={26} />
        </g>
      </MeterDrawing>
      {!idle && (
        <div className="mt-layer" style={{ opacity: 0.35 + 0.65 * hype.rate }}>
          <MeterDrawing>
            {flashes.map(([x, y], i) => (
              <circle
                key={x}
                className="ht-flash"
                cx={x}
                cy={y}
                r={2.2}
                fill="#fff"
                style={{ animationDelay: `${-0.37 * i}s` }}
              />
            ))}
          </MeterDrawing>
        </div>
      )}
    </>
  );
}

/**
 * Plain values only, since memo compares them one by one; an object built on each render would
 * draw all the fans again.
 */
interface RowProps {
  /** 0 stands in front. */
  row: number;
  /**
   * Also the condition for jumping: a seated row ignores the next flag.
   */
  stands: boolean;
  jumps: boolean;
}

/** Drawn anew only when it gets up or sits down. */
const Row = memo(function Row({ row, stands, jumps }: RowProps) {
  // Rows further back are narrower: they begin at 18 in front and at 32.4 at the back.
  const inset = 18 + 3.6 * row;
  // Spreads the fans from one inset to the other, about 13.1 units apart in front and 11.1 at the
  // back.
  const apart = (220 - 2 * inset) / (fansInRow - 1);
  return (
    <g className="ht-row" data-stands={stands ? '' : undefined} data-jumps={stands && jumps ? '' : undefined}>
      {Array.from({ length: fansInRow }, (_, fan) => (
        <g key={fan} transform={`translate(${inset + apart * fan} ${80 - 13 * row})`}>
          <g
            className="ht-fan"
            style={
              { '--after': `${28 * fan}ms`, '--shirt': fanColors[(7 * fan + 3 * row) % 6] } as CSSProperties
            }
          >
            <path className="ht-arms" d="M-3.600 -2L-5 -9M3.600 -2L5 -9" />
            <rect className="ht-body" x={-3.8} y={-4} width={7.6} height={8.5} rx={2.6} />
            <circle className="ht-head" cy={-6.2} r={2.7} />
          </g>
        </g>
      ))}
    </g>
  );
});

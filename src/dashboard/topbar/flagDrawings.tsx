/*
 * Builds the flags as SVG fragments, once when the module loads, for whoever draws them to place
 * in an svg with a 30 by 20 view box. Each starts with a field over the whole box and lays its
 * shapes on top, so their order matters: a later shape covers an earlier one. Bands and stars come
 * from shared helpers, and finer patterns are computed from an index.
 */
import type { ReactNode } from 'react';

/** The flags of the languages, each in a box 30 wide and 20 high. */

const point = (x: number, y: number) => `${x.toFixed(2)},${y.toFixed(2)}`;

/** A five-pointed star standing upright, turned by an angle in degrees. */
function star(x: number, y: number, radius: number, fill: string, turn = 0): ReactNode {
  // Ten corners, 36 degrees apart, are joined in turn: the even ones are the tips and the odd ones
  // the notches between them.
  const points = Array.from({ length: 10 }, (_, i) => {
    // As y grows downwards, taking off 90 puts the first tip at the top: for star(5, 5, 3) it is
    // 5.00,2.00. smallStar adds the 90 back, so its first tip points along the plain angle to (5,
    // 5): from (10, 2) that is atan2(3, -5), about 149 degrees.
    const angle = ((i * 36 + turn - 90) * Math.PI) / 180;
    // With this ratio the edges of neighbouring tips lie on one straight line, as in a regular
    // star. A radius of 3 gives notches at about 1.15.
    const reach = i % 2 ? radius * 0.382 : radius;
    return point(x + reach * Math.cos(angle), y + reach * Math.sin(angle));
  });
  // The key is the position, so two stars in one flag must not share the same middle.
  return <polygon key={`${x} ${y}`} points={points.join(' ')} fill={fill} />;
}

const field = (fill: string) => <rect width="30" height="20" fill={fill} />;
/**
 * Spans the full width. The top edge serves as the key, which the striped flag needs because its
 * bands come from an array; bands within one flag must therefore start at different heights.
 */
const band = (y: number, height: number, fill: string) => (
  <rect key={y} y={y} width="30" height={height} fill={fill} />
);

/** Where a small star of the Chinese flag stands; one point looks at the large star's middle. */
const smallStar = (x: number, y: number) =>
  star(x, y, 1, '#ffde00', (Math.atan2(5 - y, 5 - x) * 180) / Math.PI + 90);

/**
 * A key that isn't listed gives undefined, which React draws as nothing.
 */
export const flagDrawings: Readonly<Record<string, ReactNode>> = {
  il: (
    <>
      {field('#fff')}
      {band(2, 3, '#0038b8')}
      {band(15, 3, '#0038b8')}
      <path d="M15 6.2 18.3 11.9H11.7zM15 13.8 11.7 8.1h6.6z" fill="none" stroke="#0038b8" strokeWidth=".8" />
    </>
  ),
  us: (
    <>
      {field('#fff')}
      {[0, 2, 4, 6, 8, 10, 12].map(stripe => band((stripe * 20) / 13, 20 / 13, '#b22234'))}
      <rect width="12.5" height={(7 * 20) / 13} fill="#3c3b6e" />
      {Array.from({ length: 30 }, (_, i) => {
        // Five rows of six, with every second row moved 0.9 to the right. The last dot, i = 29, is
        // in row 4 and column 5, at 10.6 and 9.4, still inside the blue corner of 12.5 by about
        // 10.8.
        const row = Math.floor(i / 6);
        return (
          <circle key={i} cx={1.1 + (i % 6) * 1.9 + (row % 2) * 0.9} cy={1.4 + row * 2} r=".42" fill="#fff" />
        );
      })}
    </>
  ),
  cn: (
    <>
      {field('#ee1c25')}
      {star(5, 5, 3, '#ffde00')}
      {smallStar(10, 2)}
      {smallStar(12, 4)}
      {smallStar(12, 7)}
      {smallStar(10, 9)}
    </>
  ),
  in: (
    <>
      {field('#fff')}
      {band(0, 20 / 3, '#ff9933')}
      {band(40 / 3, 20 / 3, '#138808')}
      <circle cx="15" cy="10" r="2.6" fill="none" stroke="#000080" strokeWidth=".5" />
      <path
        d={Array.from({ length: 24 }, (_, i) => {
          // 24 spokes, 15 degrees apart.
          const angle = (i * Math.PI) / 12;
          // Each spoke starts again from the middle, so the pieces can be joined without a
          // separator: i = 6 gives M15 10L15.00,12.60.
          return `M15 10L${point(15 + 2.6 * Math.cos(angle), 10 + 2.6 * Math.sin(angle))}`;
        }).join('')}
        stroke="#000080"
        strokeWidth=".18"
      />
    </>
  ),
  es: (
    <>
      {field('#aa151b')}
      {band(5, 10, '#f1bf00')}
    </>
  ),
  sa: (
    <>
      {field('#006c35')}
      <text
        x="15"
        y="10"
        fill="#fff"
        fontSize="3.6"
        fontWeight="700"
        textAnchor="middle"
        textLength="21"
        lengthAdjust="spacingAndGlyphs"
        direction="rtl"
      >
        لا إله إلا الله محمد رسول الله
      </text>
      <path d="M8 14h13.5M20 13v2" stroke="#fff" strokeWidth=".8" strokeLinecap="round" />
    </>
  ),
  fr: (
    <>
      {field('#fff')}
      <rect width="10" height="20" fill="#0055a4" />
      <rect x="20" width="10" height="20" fill="#ef4135" />
    </>
  ),
  bd: (
    <>
      {field('#006a4e')}
      <circle cx="13.5" cy="10" r="5.6" fill="#f42a41" />
    </>
  ),
  br: (
    <>
      {field('#009c3b')}
      <path d="M15 2 27.5 10 15 18 2.5 10z" fill="#ffdf00" />
      <circle cx="15" cy="10" r="4.2" fill="#002776" />
      <path d="M11 9.2q4.4-.9 8 2.2" fill="none" stroke="#fff" strokeWidth=".8" />
    </>
  ),
  ru: (
    <>
      {field('#fff')}
      {band(20 / 3, 20 / 3, '#0039a6')}
      {band(40 / 3, 20 / 3, '#d52b1e')}
    </>
  ),
  pk: (
    <>
      {field('#01411c')}
      <rect width="7.5" height="20" fill="#fff" />
      <circle cx="18.5" cy="10.3" r="5" fill="#fff" />
      <circle cx="20" cy="9" r="4.5" fill="#01411c" />
      {star(21.8, 6.8, 1.7, '#fff', 40)}
    </>
  ),
};

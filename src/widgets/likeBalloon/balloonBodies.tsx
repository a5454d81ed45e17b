/*
 * Holds the shapes of balloons as data, so that one component can draw them all. Each `draw`
 * returns SVG layers from back to front: the knot or foot, the body in the fill colour, the same
 * outline again under a gradient of light and shade, then highlights. Gradient names start with
 * the caller's `id`, which has to differ between balloons on one page, or one would pick up
 * another's gradient.
 */
import type { ReactNode } from 'react';
import { shadeColor } from '@/overlay/meters/shadeColor';

export interface BalloonBody {
  /** The height of its middle. */
  cy: number;
  /**
   * `SingleBalloon` draws the string outside the element that scales, so it keeps its length while
   * the balloon grows.
   */
  string: boolean;
  /** Drawn with its knot at (80, 160). */
  draw: (fill: string, id: string) => ReactNode;
}

/**
 * The arc of radius 66 at height 74 puts the top at 8, and the tip is at 160, so the middle is 84,
 * the `cy` of this body.
 */
const party = 'M80 160C42 146 14 112 14 74A66 66 0 0 1 146 74C146 112 118 146 80 160Z';
const heart =
  'M80 158C66 138 12 108 12 62C12 36 30 20 50 20C64 20 75 28 80 42C85 28 96 20 110 20C130 20 148 36 148 62C148 108 94 138 80 158Z';

export const balloonBodies = {
  party: {
    cy: 84,
    string: true,
    // The knot comes first, so the body covers its upper end.
    draw: (fill, id) => (
      <>
        <Shine id={id} />
        <path d="M80 157l-7 9q7 -3 14 0z" fill={shadeColor(fill, -0.15)} />
        <path d={party} fill={fill} />
        <path d={party} fill={`url(#${id}shine)`} />
        <ellipse
          cx={52}
          cy={46}
          rx={12}
          ry={20}
          fill="#fff"
          fillOpacity={0.55}
          transform="rotate(28 52 46)"
        />
      </>
    ),
  },
  heart: {
    cy: 82,
    string: true,
    // The gradient runs from corner to corner and alternates light and dark bands, as foil does.
    // The knot stays grey whatever the fill.
    draw: (fill, id) => (
      <>
        <linearGradient id={`${id}foil`} x2="1" y2="1">
          <stop stopColor="#fff" stopOpacity={0.55} />
          <stop offset="35%" stopColor="#fff" stopOpacity={0} />
          <stop offset="60%" stopColor="#000" stopOpacity={0.15} />
          <stop offset="80%" stopColor="#fff" stopOpacity={0.35} />
          <stop offset="100%" stopColor="#000" stopOpacity={0.25} />
        </linearGradient>
        <path d="M80 155l-7 10q7 -3 14 0z" fill="#c9ccd6" stroke="#8b90a0" strokeWidth={0.8} />
        <path d={heart} fill={fill} />
        <path d={heart} fill={`url(#${id}foil)`} />
        <path
          d="M22 76C16 50 28 30 48 27"
          fill="none"
          stroke="#fff"
          strokeOpacity={0.35}
          strokeWidth={3}
          strokeLinecap="round"
        />
      </>
    ),
  },
  bubble: {
    cy: 92,
    string: false,
    // The circle reaches down to 96 + 66 = 162 and the foot starts at 156, so the two overlap
    // without a gap.
    draw: (fill, id) => (
      <>
        <Shine id={id} />
        <ellipse cx={80} cy={164} rx={24} ry={8} fill={shadeColor(fill, -0.25)} />
        <circle cx={80} cy={96} r={66} fill={fill} fillOpacity={0.92} />
        <circle cx={80} cy={96} r={66} fill={`url(#${id}shine)`} />
        <path
          d="M30 82A54 54 0 0 1 62 46"
          fill="none"
          stroke="#fff"
          strokeOpacity={0.7}
          strokeWidth={8}
          strokeLinecap="round"
        />
        <circle cx={112} cy={124} r={5} fill="#fff" fillOpacity={0.5} />
      </>
    ),
  },
} satisfies Record<string, BalloonBody>;

/** Light from above on the left, and shade round the edge. */
const Shine = ({ id }: { id: string }) => (
  <radialGradient id={`${id}shine`} cx="35%" cy="30%" r="75%">
    <stop stopColor="#fff" stopOpacity={0.45} />
    <stop offset="45%" stopColor="#fff" stopOpacity={0} />
    <stop offset="100%" stopColor="#000" stopOpacity={0.3} />
  </radialGradient>
);

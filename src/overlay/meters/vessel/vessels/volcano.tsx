/*
 * Draws a mountain of rock with a glowing chamber that holds the coins. Unlike the glass vessels
 * it brings gradients of its own.
 */
import type { VesselShape } from '../vesselShape';

/** The magma chamber, and the mountain around it. */
const chamber = 'M50 228C58 188 80 166 84 136Q85 128 92 128H108Q115 128 116 136C120 166 142 188 150 228Z';
/**
 * The crater is the flat top from 83 to 117 at y 93. `Eruption` throws its bombs from 100 92, so
 * moving the peak means moving that too.
 */
const mountain = 'M6 232C38 214 62 144 83 93H117C138 144 162 214 194 232Z';

export const volcano: VesselShape = {
  inside: chamber,
  area: { left: 50, right: 150, top: 124, bottom: 228 },
  // `VesselGradients` has no rock or magma, so they are defined here under the same prefix, which
  // keeps volcanoes with different ids apart.
  Back: ({ id }) => (
    <>
      <linearGradient id={`${id}rock`} x2="0" y2="1">
        <stop stopColor="#6a4a44" />
        <stop offset="45%" stopColor="#3d2c30" />
        <stop offset="100%" stopColor="#1d161c" />
      </linearGradient>
      <linearGradient id={`${id}magma`} x2="0" y2="1">
        <stop stopColor="#ffe9a0" />
        <stop offset="45%" stopColor="#ff8a2a" />
        <stop offset="100%" stopColor="#8a1208" />
      </linearGradient>
      <path d={mountain} fill={`url(#${id}rock)`} />
      <path d={chamber} fill={`url(#${id}magma)`} fillOpacity={0.55} />
    </>
  ),
  // Draws the mountain's outline again, now over the contents. The ring of the crater is the one
  // thing here that takes the accent.
  Front: ({ color }) => (
    <g fill="none" strokeLinecap="round" strokeLinejoin="round">
      <path d={mountain} stroke="#fff" strokeOpacity={0.32} strokeWidth={3} />
      <path
        d="M34 214C46 200 56 182 62 168M166 214C154 200 144 182 138 168M46 222C52 214 56 208 58 202M154 222C148 214 144 208 142 202"
        stroke="#fff"
        strokeOpacity={0.14}
        strokeWidth={2.4}
      />
      <path d={chamber} stroke="#ffb060" strokeOpacity={0.35} strokeWidth={2} />
      <ellipse cx={100} cy={93} rx={17} ry={4.5} fill="#2a0d08" stroke={color} strokeWidth={3} />
    </g>
  ),
};

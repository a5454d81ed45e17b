/*
 * A glass belly holds the coins, and the rest of the pig is arranged around it: legs and ears
 * behind, the coin slot, tail, eye and snout in front.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import type { VesselShape } from '../vesselShape';

/**
 * An ellipse around 100 140, made of two halves because an arc that ends where it starts draws
 * nothing. Its radii of 74 and 58 give the bounds of `area`: 26 to 174 and 82 to 198.
 */
const body = 'M26 140A74 58 0 0 1 174 140A74 58 0 0 1 26 140Z';

export const piggy: VesselShape = {
  inside: body,
  area: { left: 26, right: 174, top: 82, bottom: 198 },
  // Legs and ears reach into the belly and come before the glass, which tints them where they
  // overlap, so they seem to be attached behind it.
  Back: part => (
    <>
      <g fill={part.color} stroke="#000" strokeOpacity={0.2} strokeWidth={2}>
        <path d="M52 178H72V210Q72 216 66 216H58Q52 216 52 210Z" />
        <path d="M80 188H98V214Q98 220 92 220H86Q80 220 80 214Z" />
        <path d="M108 188H126V214Q126 220 120 220H114Q108 220 108 214Z" />
        <path d="M132 178H152V210Q152 216 146 216H138Q132 216 132 210Z" />
        <path d="M112 92C108 74 112 60 120 56C130 60 138 72 140 88Z" />
        <path d="M138 96C142 78 152 66 162 66C168 76 168 92 162 106Z" />
      </g>
      <GlassBody {...part} d={body} />
    </>
  ),
  // The snout spans x 155 to 185 and so covers the belly's edge at 174; it has to come after
  // `GlassEdge`, and the nostrils after it.
  Front: ({ color }) => (
    <>
      <GlassEdge d={body} shine="M44 124C50 108 62 98 76 94" />
      <path d="M78 88.5Q94 84 110 86" stroke="#1a1220" strokeWidth={7} strokeLinecap="round" fill="none" />
      <path
        d="M27 134C14 134 10 122 18 116C26 112 30 122 22 126C12 130 6 124 6 118"
        fill="none"
        stroke={color}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <circle cx={143} cy={124} r={6.5} fill="#17121c" />
      <circle cx={145.2} cy={121.8} r={2} fill="#fff" />
      <ellipse
        cx={170}
        cy={144}
        rx={15}
        ry={20}
        fill={color}
        stroke="#fff"
        strokeOpacity={0.5}
        strokeWidth={2.5}
      />
      <g fill="#000" fillOpacity={0.45}>
        <ellipse cx={166} cy={143} rx={3} ry={5.5} />
        <ellipse cx={175} cy={143} rx={3} ry={5.5} />
      </g>
    </>
  ),
};

/*
 * Draws the open chest in two layers with the contents between them: the lid and its dark inside
 * behind, the boards, straps and lock in front.
 */
import type { VesselShape } from '../vesselShape';

/** The open chest: what it holds is heaped up in front of its lid. */
const inside = 'M34 152V110Q100 54 166 110V152Z';
/**
 * Starts at 146 while the coins' area ends at 152, so the boards hide the lowest 6 units of the
 * heap and it seems to go on down into the chest.
 */
const front = 'M26 146H174V204Q174 220 158 220H42Q26 220 26 204Z';

/**
 * The outline's arch peaks at y 82, so the area's top of 60 is only a bound: `slotsInside` drops
 * the places above the arch.
 */
export const chest: VesselShape = {
  inside,
  area: { left: 34, right: 166, top: 60, bottom: 152 },
  // The accent goes round the lid after the dark inside, which would otherwise cover half its
  // width. That path isn't closed, so no line crosses the bottom.
  Back: ({ color }) => (
    <>
      <path d="M24 146V92Q24 30 100 30Q176 30 176 92V146Z" fill="#4a2a16" />
      <path d="M34 146V96Q34 42 100 42Q166 42 166 96V146Z" fill="#170c08" />
      <path d="M24 146V92Q24 30 100 30Q176 30 176 92V146" fill="none" stroke={color} strokeWidth={7} />
      <path d="M62 38V146M138 38V146" stroke={color} strokeOpacity={0.5} strokeWidth={7} />
      <ellipse cx={100} cy={132} rx={62} ry={34} fill={color} fillOpacity={0.22} />
    </>
  ),
  // Straps lie on the boards, and the outline comes after both so that it stays whole; the lock
  // goes over all of them.
  Front: ({ color }) => (
    <>
      <path d={front} fill="#7a4a26" />
      <path d="M26 146H174V160H26Z" fill="#fff" fillOpacity={0.1} />
      <path d="M28 170H172M28 187H172M30 204H170" stroke="#3a2010" strokeOpacity={0.7} strokeWidth={2.4} />
      <path d="M50 146H66V220H50ZM134 146H150V220H134Z" fill={color} />
      <path d="M53 150V216M137 150V216" stroke="#fff" strokeOpacity={0.45} strokeWidth={2.4} />
      <path d="M26 150H174" stroke={color} strokeWidth={9} />
      <path d={front} fill="none" stroke="#2a160a" strokeWidth={3} />
      <path
        d="M84 148H116V172Q116 182 106 182H94Q84 182 84 172Z"
        fill={color}
        stroke="#2a160a"
        strokeWidth={2.4}
      />
      <path d="M88 152H108" stroke="#fff" strokeOpacity={0.6} strokeWidth={2.4} strokeLinecap="round" />
      <path
        d="M100 158A4.6 4.6 0 0 1 102.6 166.4L104 174H96L97.4 166.4A4.6 4.6 0 0 1 100 158Z"
        fill="#1c0f08"
      />
    </>
  ),
};

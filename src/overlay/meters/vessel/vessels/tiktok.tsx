/*
 * A glass bottle in the form of a note, with a cork in its neck and a string tied round it.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import type { VesselShape } from '../vesselShape';

/** A musical note: the neck is its stem, the round body its head. */
const body = 'M112 44H138C140 70 158 93 184 96V124C166 124 150 117 138 107V172A50 48 0 1 1 112 129.9Z';

/**
 * The head is an ellipse around 88 172 with radii 50 and 48, so it ends at y 220, as the area
 * does. The area reaches right to 184 for the flag; `slotsInside` drops the empty space beneath
 * that.
 */
export const tiktok: VesselShape = {
  inside: body,
  area: { left: 40, right: 184, top: 46, bottom: 220 },
  Back: part => <GlassBody {...part} d={body} />,
  // Takes no accent, since cork and string have fixed colours. The cork ends at 48, a little below
  // the neck's opening at 44, and so closes it.
  Front: () => (
    <>
      <GlassEdge d={body} shine="M54 156C48 172 52 190 64 202M150 100C158 108 166 112 174 113" />
      <path d="M110 12H140L142 40Q142 48 134 48H116Q108 48 108 40Z" fill="#b07a45" />
      <path d="M110 12H140L140.6 20H109.4Z" fill="#d6a66d" />
      <g fill="#7a4d26">
        <circle cx={116} cy={29} r={1.8} />
        <circle cx={127} cy={25} r={1.5} />
        <circle cx={134} cy={34} r={1.8} />
        <circle cx={121} cy={39} r={1.4} />
      </g>
      <path d="M107 47H143" stroke="#fff" strokeOpacity={0.85} strokeWidth={5} strokeLinecap="round" />
      <g fill="none" stroke="#d9b382" strokeWidth={3} strokeLinecap="round">
        <path d="M110 58Q125 63 140 58M110 63Q125 68 140 63" />
        <path d="M122 65C112 70 110 78 117 80C122 81 124 72 124 66C126 74 130 84 137 80C142 76 134 68 126 65M120 68L113 90M128 68L134 92" />
      </g>
    </>
  ),
};

/*
 * Draws the skeleton king as a single SVG, layered from back to front: glow on the floor, throne,
 * king, crown. It takes no props and holds no battle state. Both pairs of eyes, calm and raging,
 * are in the markup at once, as is the white flash, and the class names let the style sheet decide
 * what is seen and what moves. The crown is a group beside the king's, not inside it, so that it
 * can move without him. Changing a class name here cuts the part off from its styles.
 */
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import './BoneMonarchArt.css';

/**
 * Worked out once when the module loads, as the ribs are the same for every king. They run from
 * top to bottom, and the path strings serve as React keys too, which works because no two are
 * alike.
 */
const ribs = [0, 1, 2, 3].map(rib => {
  // SVG's y grows downwards: the ribs start at -4, 4, 12 and 20, all on the spine, which reaches
  // from -14.5 to 30.5.
  const y = -4 + rib * 8;
  // Half the span, since the path goes this far to either side: 19 for the top rib, then 16.8,
  // 14.6 and 12.4, which narrows the chest towards the waist.
  const width = 19 - rib * 2.2;
  // Two curves from the same point on the spine, the left one and its mirror image. The first
  // control point lies 5 above the start, which arches the rib, and the end hangs 6 below it: the
  // top rib leaves 0,-4 and ends at -19,2 and 19,2.
  return `M0 ${y}C${-width * 0.7} ${y - 5} ${-width} ${y} ${-width} ${y + 6}M0 ${y}C${width * 0.7} ${y - 5} ${width} ${y} ${width} ${y + 6}`;
});

/** A skeleton king on a throne of stone. */
export function BoneMonarchArt() {
  // Gradient ids hold for the whole page, not for one SVG. With fixed ids, a second king on the
  // page could be painted with the gradients of the first.
  const id = useDrawingId('bone');
  // The names on the left must keep the order of the strings on the right. A swap would still
  // compile, as they are all strings, but would fill the parts with the wrong gradients.
  const [stone, bone, gold, cape, glow] = ['stone', 'bone', 'gold', 'cape', 'glow'].map(
    part => `${id}${part}`,
  );
  // The view box puts 0,0 in the middle, so shapes on the centre line can leave out cx and the
  // paired ones differ just in the sign of x.
  return (
    <svg className="bo-art" viewBox="-100 -100 200 200" aria-hidden="true" data-glow-part="art">
      <defs>
        <linearGradient id={stone} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="#57506b" />
          <stop offset="1" stopColor="#1d182b" />
        </linearGradient>
        <linearGradient id={bone} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="#fffaf0" />
          <stop offset="1" stopColor="#c3b59b" />
        </linearGradient>
        <linearGradient id={gold} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="#ffe9a0" />
          <stop offset="0.55" stopColor="#e0a62a" />
          <stop offset="1" stopColor="#8a5a0c" />
        </linearGradient>
        <linearGradient id={cape} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="#7c3aed" />
          <stop offset="1" stopColor="#2e1065" />
        </linearGradient>
        <radialGradient id={glow}>
          <stop stopColor="#a78bfa" />
          <stop offset="1" stopColor="#7c3aed" stopOpacity="0" />
        </radialGradient>
      </defs>
      <ellipse className="bo-under" cy="86" rx="74" ry="13" fill={`url(#${glow})`} />
      <g className="bo-float">
        <g fill={`url(#${stone})`} stroke={`url(#${gold})`} strokeWidth="2.400" strokeLinejoin="round">
          <path d="M-46 70V-44l10-14 8 8 12-26L0-92l16 16 12 26 8-8 10 14V70z" />
          <path d="M-38 68V-38l8-6 10-4L0-72l20 24 10 4 8 6V68z" fill="#120d1f" strokeWidth="1" />
          <path d="M-62 66V22q0-8 8-8h14v52zM62 66V22q0-8-8-8H40v52z" />
          <path d="M-70 64H70l7 16H-77z" />
        </g>
        <g fill="#c4b5fd">
          <path d="M0-86l4 6-4 6-4-6zM-54 36l3 5-3 5-3-5zM54 36l3 5-3 5-3-5z" />
        </g>
        <g className="bo-king">
          <path
            d="M-27-8C-44 12-44 48-38 68L-14 60 0 68l14-8 24 8c6-20 6-56-11-76z"
            fill={`url(#${cape})`}
            stroke="#1b0b3d"
            strokeWidth="1.200"
          />
          <g fill="none" stroke={`url(#${bone})`} strokeLinecap="round">
            <path d="M0-14.500V30.500" strokeWidth="4" stroke="#e6dac4" />
            {ribs.map(rib => (
              <path key={rib} d={rib} strokeWidth="3.200" stroke="#efe5d2" />
            ))}
            <path d="M-25-4l-17 22M42 18L25-4" strokeWidth="5" stroke="#efe5d2" />
            <path d="M-42 18l-9-3M42 18l9-3" strokeWidth="4" stroke="#d8cab0" />
          </g>
          <path d="M-15 32q15 8 30 0l-3 12q-12 6-24 0z" fill={`url(#${bone})`} />
          <g fill="#efe5d2">
            <circle cx="-42" cy="18" r="3.600" />
            <circle cx="42" cy="18" r="3.600" />
            <path d="M-58 11l8 1-1 8-8-2zM58 11l-8 1 1 8 8-2z" />
          </g>
          <g fill={`url(#${gold})`} stroke="#6b4208" strokeWidth="1">
            <path d="M-14-12c-10-8-24-4-27 11 9 1 19-1 27-7zM14-12c10-8 24-4 27 11-9 1-19-1-27-7z" />
            <path d="M-33-9l-7-12-2 15zM33-9l7-12 2 15z" />
          </g>
          <path
            d="M0-58c-15 0-22 9-22 20 0 8 4 12 8 15v8c0 3 3 5 6 5H8c3 0 6-2 6-5v-8c4-3 8-7 8-15 0-11-7-20-22-20z"
            fill={`url(#${bone})`}
            stroke="#8c7d62"
            strokeWidth="1"
          />
          <g fill="#1a1022">
            <path d="M-15-40q7-5 12 1 0 8-7 9-7-1-5-10zM15-40q-7-5-12 1 0 8 7 9 7-1 5-10z" />
            <path d="M0-31l3 6h-6z" />
            <path d="M-8-20h16v1.500H-8z" />
          </g>
          <path d="M-6-23v6M-2-23v7M2-23v7M6-23v6" stroke="#1a1022" strokeWidth="1" />
          <g className="bo-calm" fill="#a78bfa">
            <circle cx="-9" cy="-36" r="3.400" />
            <circle cx="9" cy="-36" r="3.400" />
          </g>
          <g className="bo-rage" fill="#ff2d3d">
            <circle cx="-9" cy="-36" r="4.200" />
            <circle cx="9" cy="-36" r="4.200" />
            <path d="M-18-44l14 5M18-44l-14 5" stroke="#ff2d3d" strokeWidth="1.600" />
          </g>
          <circle className="bo-flash" cy="-6" r="46" fill="#fff" />
        </g>
        <g className="bo-crown">
          <path
            d="M-21-53l-5-22 13 9 4-16L0-70l9-12 4 16 13-9-5 22q-21-7-42 0z"
            fill={`url(#${gold})`}
            stroke="#6b4208"
            strokeWidth="1.200"
            strokeLinejoin="round"
          />
          <circle cy="-62" r="3.200" fill="#8b5cf6" />
          <circle cx="-12" cy="-60" r="2.100" fill="#ff4d6d" />
          <circle cx="12" cy="-60" r="2.100" fill="#ff4d6d" />
        </g>
      </g>
    </svg>
  );
}

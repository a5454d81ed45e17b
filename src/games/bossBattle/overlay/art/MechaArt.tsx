/*
 * Draws the robot's head as a single SVG: a dark skull with visor and mouth, and over it four
 * steel plates that the style sheet can take off by their data-plate names. It takes no props and
 * holds no battle state. Calm and raging lights are both in the markup, and class names decide
 * which are seen. What comes later is painted on top, so the plates hide the skull until they go,
 * the flash covers the plates, and the blast covers the whole head.
 */
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import './MechaArt.css';

/** In the order in which they fall. */
const plates = [
  { name: 'forehead', path: 'M-34-58Q0-78 34-58L27-31H-27z' },
  { name: 'left', path: 'M-60-42L-37-54-30-26-38 30-58 20z' },
  { name: 'right', path: 'M60-42L37-54 30-26 38 30 58 20z' },
  { name: 'chin', path: 'M-30 46H30L20 72H-20z' },
];
/**
 * Used twice, for the skull and for the white flash over it, so that the flash keeps to the
 * outline when the shape changes. The top is a curve whose control point is at -92, but it rises
 * only to -68 in the middle, where the forehead plate peaks as well.
 */
const head = 'M-56-44Q0-92 56-44L62 16 40 56 20 74H-20L-40 56-62 16z';
/**
 * Only the starting point is absolute and the steps after it are relative: the first spark goes
 * from -44,-34 to -36,-28, then -41,-25 and -32,-17. Changing the start therefore moves the whole
 * spark. The strings are React keys too and must differ.
 */
const sparks = ['M-44-34l8 6-5 3 9 8', 'M46 10l-8 6 6 3-10 8', 'M10-52l-5 8 6 1-7 9'];

/** The head of a giant robot, whose armour comes off plate by plate. */
export function MechaArt() {
  // Keeps the gradients and the clip path of one robot apart from those of another on the same
  // page, where ids are shared.
  const id = useDrawingId('mecha');
  // Matched by position, so both lists must keep the same order. The visor is a clip path and not
  // a gradient: the lights behind it are drawn wider than the opening, from -50 to 50 against -44
  // to 44, and are cut to its shape, which also holds the scanning bar inside.
  const [steel, dark, corona, visor, blast] = ['steel', 'dark', 'corona', 'visor', 'blast'].map(
    part => `${id}${part}`,
  );
  return (
    <svg className="bo-art" viewBox="-100 -100 200 200" aria-hidden="true" data-glow-part="art">
      <defs>
        <linearGradient id={steel} x1="0" y1="0" x2="0.3" y2="1">
          <stop stopColor="#eef4fa" />
          <stop offset="0.4" stopColor="#93a5b8" />
          <stop offset="1" stopColor="#3c4a5a" />
        </linearGradient>
        <linearGradient id={dark} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="#37455a" />
          <stop offset="1" stopColor="#0f1722" />
        </linearGradient>
        <radialGradient id={corona}>
          <stop offset="0.55" stopColor="#39e1ff" stopOpacity="0.55" />
          <stop offset="1" stopColor="#39e1ff" stopOpacity="0" />
        </radialGradient>
        <radialGradient id={blast}>
          <stop stopColor="#fff" />
          <stop offset="0.5" stopColor="#c3d3e2" />
          <stop offset="1" stopColor="#5d7186" />
        </radialGradient>
        <clipPath id={visor}>
          <path d="M-44-22H44L38-2 12 2H-12L-38-2z" />
        </clipPath>
      </defs>
      <circle className="bo-corona" r="97" fill={`url(#${corona})`} />
      <g className="bo-head-art">
        <g fill={`url(#${steel})`} stroke="#1b2530" strokeWidth="1.600" strokeLinejoin="round">
          <path d="M-50-46L-86-88-72-34-60-22zM50-46L86-88 72-34 60-22z" />
          <path d="M-62-12l-12 4v28l14 8zM62-12l12 4v28l-14 8z" />
        </g>
        <path d={head} fill={`url(#${dark})`} stroke="#0a1018" strokeWidth="2" strokeLinejoin="round" />
        <path
          d="M-30-40l8 8M22-48l8 12M-46 4l10 4M44 22l-8 8M-12 64h24"
          stroke="#5f7389"
          strokeWidth="1.400"
        />
        <path d="M-50-27H50L43 3 14 8H-14L-43 3z" fill="#05080d" stroke="#52657a" strokeWidth="1.200" />
        <g clipPath={`url(#${visor})`}>
          <path className="bo-calm" d="M-50-24H50V4H-50z" fill="#39e1ff" />
          <path className="bo-rage" d="M-50-24H50V4H-50z" fill="#ff2638" />
          <path className="bo-scan" d="M-9-26H5L9 6H-5z" fill="#fff" opacity="0.85" />
        </g>
        <g stroke="#0a1018" strokeWidth="1">
          <path d="M-20 18H20L15 42H-15z" fill="#1b2736" />
          <path d="M-17 24H17M-16 30H16M-15 36H15" stroke="#7f95ab" strokeWidth="2" />
        </g>
        <g className="bo-calm" fill="#7af0ff">
          <path d="M-40 26l12-3 1 4-12 4zM40 26l-12-3-1 4 12 4z" />
        </g>
        <g className="bo-rage" fill="#ff5a4d">
          <path d="M-40 26l12-3 1 4-12 4zM40 26l-12-3-1 4 12 4z" />
        </g>
        {plates.map(({ name, path }) => (
          <g key={name} className="bo-armour" data-plate={name}>
            <path
              d={path}
              fill={`url(#${steel})`}
              stroke="#1b2530"
              strokeWidth="1.600"
              strokeLinejoin="round"
            />
          </g>
        ))}
        <g className="bo-sparks" fill="none" stroke="#ffe27a" strokeWidth="1.800" strokeLinejoin="round">
          {sparks.map(spark => (
            <path key={spark} d={spark} />
          ))}
        </g>
        <path className="bo-flash" d={head} fill="#fff" />
      </g>
      <circle className="bo-nova" r="60" fill={`url(#${blast})`} />
    </svg>
  );
}

/*
 * Draws the throne as one SVG, painted from back to front: frame, velvet, arms and base first,
 * then studs and trim, then the highlights. Colours come from CSS variables, so a look can change
 * them without touching the shapes. The studs lie in pairs at 47.5 and 112.5, mirrored about the
 * middle of the 160 wide drawing.
 */
import { useDrawingId } from '@/overlay/meters/useDrawingId';

/** Three on each side of the back. */
const studs = [48, 66, 84].flatMap(y => [
  [47.5, y],
  [112.5, y],
]);

/** A throne with a high back. Its colours are those of the look around it. */
export function ThroneArt() {
  // Gradients are found by id across the whole page, not just within their own SVG. The suffixes b
  // and v keep the two gradients of this drawing apart, and each fill below must use the same id
  // and suffix as its definition.
  const id = useDrawingId('throne');
  return (
    <svg className="th-art" viewBox="0 0 160 122" aria-hidden="true" data-glow-part="art">
      <defs>
        <linearGradient id={`${id}b`} x1="0" y1="0" x2="0" y2="1">
          <stop stopColor="var(--th-back)" />
          <stop offset="1" stopColor="var(--th-back2)" />
        </linearGradient>
        <radialGradient id={`${id}v`} cx="0.5" cy="0.3" r="0.8">
          <stop stopColor="var(--th-velvet)" />
          <stop offset="1" stopColor="var(--th-back2)" />
        </radialGradient>
      </defs>
      <g stroke="var(--th-trim)" strokeWidth="2.4" strokeLinejoin="round" fill={`url(#${id}b)`}>
        <path d="M41 108V38c0-9 8-12 17-15 8-3 17-7 22-20 5 13 14 17 22 20 9 3 17 6 17 15v70z" />
        <path d="M80 1.500l5 9-5 8-5-8z" fill="var(--th-trim)" stroke="none" />
        <path
          d="M53 106V44c0-6 6-8 13-10 6-2 10-4 14-9 4 5 8 7 14 9 7 2 13 4 13 10v62z"
          fill={`url(#${id}v)`}
          strokeWidth="1.200"
        />
        <path d="M12 80c0-5 4-8 9-8h23v14H27v20H16V88c-2-2-4-4-4-8zM148 80c0-5-4-8-9-8h-23v14h17v20h11V88c2-2 4-4 4-8z" />
        <path d="M10 106h140l5 13H5z" />
      </g>
      <g fill="var(--th-trim)">
        <circle cx="41" cy="33" r="5.500" />
        <circle cx="119" cy="33" r="5.500" />
        {studs.map(([x, y]) => (
          <circle key={`${x} ${y}`} cx={x} cy={y} r="1.900" />
        ))}
        <circle cx="20" cy="79" r="2.600" />
        <circle cx="140" cy="79" r="2.600" />
        <path d="M18 111h124l1 2.500H17z" opacity="0.6" />
      </g>
      <g fill="#fff" opacity="0.65">
        <circle cx="39.500" cy="31.300" r="1.500" />
        <circle cx="117.500" cy="31.300" r="1.500" />
      </g>
    </svg>
  );
}

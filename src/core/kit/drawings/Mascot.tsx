/*
 * Draws a round face with headphones as inline SVG on a 120-unit square, at whatever size is asked
 * for. Nothing in it moves or depends on data, and screen readers pass over it.
 */
import './Mascot.css';

/** The one who keeps the streamer company where there is nothing to show yet. */
export function Mascot({ size = 96 }: { size?: number }) {
  // Later shapes cover earlier ones, so the band and the ear pieces must come after the body. Face
  // and headphones mirror each other around x = 60: the ear pieces span 16 to 31 and 89 to 104.
  // Move one side and the other has to follow.
  return (
    <svg className="mascot" width={size} height={size} viewBox="0 0 120 120" aria-hidden="true">
      <defs>
        <radialGradient id="mascot-body" cx="0.34" cy="0.26" r="0.85">
          <stop offset="0" stopColor="#d4f0ff" />
          <stop offset="0.42" stopColor="#4dbdff" />
          <stop offset="1" stopColor="#1258b8" />
        </radialGradient>
      </defs>
      <circle cx="60" cy="64" r="34" fill="url(#mascot-body)" />
      <ellipse cx="60" cy="67" rx="24" ry="18.5" fill="#0b1422" />
      <g fill="none" stroke="#7df5cf" strokeWidth="3.6" strokeLinecap="round">
        <path d="M46 66a5.5 5.5 0 0 1 11 0" />
        <path d="M63 66a5.5 5.5 0 0 1 11 0" />
        <path d="M54.5 73.5a6.4 6.4 0 0 0 11 0" />
      </g>
      <path d="M24 62a36 36 0 0 1 72 0" fill="none" stroke="#24334a" strokeWidth="7" strokeLinecap="round" />
      <path
        d="M31.5 42a36 36 0 0 1 22-15.4"
        fill="none"
        stroke="#5a7391"
        strokeWidth="1.8"
        strokeLinecap="round"
      />
      <g fill="#24334a">
        <rect x="16" y="54" width="15" height="26" rx="7.5" />
        <rect x="89" y="54" width="15" height="26" rx="7.5" />
      </g>
      <path d="M20.5 62v10M99.5 62v10" stroke="#47b8ff" strokeWidth="2.4" strokeLinecap="round" />
      <circle cx="97" cy="27" r="4" fill="#7df5cf" />
    </svg>
  );
}

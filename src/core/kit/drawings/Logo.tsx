/*
 * Draws the brand mark as inline SVG on a 48-unit square that scales to the size asked for. The
 * three bars share one slant of 0.3 across per unit down: 3.15 over 10.5 for the outer ones, 9.6
 * over 32 for the long one.
 */
import './Logo.css';

/** The product's mark: three slanted bars, a T that is also a level meter. */
export function Logo({ size = 34 }: { size?: number }) {
  // Gradient ids count for the whole document, so several marks on a page repeat them; that works
  // because each copy defines them alike.
  return (
    <svg className="brand-mark" width={size} height={size} viewBox="0 0 48 48" aria-hidden="true">
      <defs>
        <linearGradient id="tavro-silver" x1="0" y1="0" x2="1" y2="1">
          <stop offset="0" stopColor="#fff" />
          <stop offset="0.5" stopColor="#c9d6e6" />
          <stop offset="1" stopColor="#9cc9ee" />
        </linearGradient>
        <linearGradient id="tavro-blue" x1="0" y1="0" x2="0" y2="1">
          <stop offset="0" stopColor="#8fd6ff" />
          <stop offset="1" stopColor="#1f9bf0" />
        </linearGradient>
      </defs>
      <g strokeWidth="3" strokeLinejoin="round">
        <g fill="url(#tavro-silver)" stroke="url(#tavro-silver)">
          <path d="M10.1 8h8L14.95 18.5h-8z" />
          <path d="M37.5 8h8L42.35 18.5h-8z" />
        </g>
        <path
          className="brand-mark-blue"
          fill="url(#tavro-blue)"
          stroke="url(#tavro-blue)"
          d="M23.8 8h8L22.2 40h-8z"
        />
      </g>
    </svg>
  );
}

/*
 * Draws the moon frame in the units of `frameBox`, around a face whose edge is 28 from the middle.
 */
import { sparklePath } from '@/overlay/meters/sparklePath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { frameBox } from './Flames';

/** A crescent that holds the face, with a few stars over it. */
export function Moon() {
  // The fill finds its gradient by this id, which has to match in both places.
  const id = useDrawingId('mn');
  // The tips of the crescent lie about 75 apart, more than twice the inner radius of 33. SVG then
  // enlarges that radius to half the distance, about 37.7, so the inner edge is a half circle.
  return (
    <svg className="lf-moon" viewBox={frameBox} aria-hidden="true">
      <radialGradient id={id} cx="30%" cy="75%" r="80%">
        <stop stopColor="#fffdf0" />
        <stop offset="55%" stopColor="#ffe9a8" />
        <stop offset="100%" stopColor="#e8b64c" />
      </radialGradient>
      <path d="M-22.6 -31A39 39 0 1 0 34.6 18A33 33 0 1 1 -22.6 -31Z" fill={`url(#${id})`} />
      <g fill="#b98a2e" fillOpacity={0.45}>
        <circle cx={-33} cy={3} r={2.4} />
        <circle cx={-27} cy={19} r={3.2} />
        <circle cx={-14} cy={32} r={2.2} />
        <circle cx={4} cy={35.5} r={1.6} />
      </g>
      <g fill="#fff">
        <path d={sparklePath(29, -26, 5)} />
        <path d={sparklePath(36, -10, 3)} />
        <path d={sparklePath(15, -36, 3.4)} />
      </g>
    </svg>
  );
}

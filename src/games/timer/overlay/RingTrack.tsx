import { useLayoutEffect, useRef } from 'react';
import { watchSize } from '@/overlay/stage/watchSize';

interface RingTrackProps {
  /** Of the time left against the most there was, from 0 to 1. */
  progress: number;
}

/** Of the box that the ring stands in; the rest is for its line and its light. */
const radius = 46;
/** A smaller step can hardly be seen, and easing it would keep the overlay busy all evening. */
const leastEased = 1 / 400;

/** A ring around the clock that empties with the time. In a wide box it is wide, or the digits would be tiny. */
export function RingTrack({ progress }: RingTrackProps) {
  const ring = useRef<SVGSVGElement>(null);
  const last = useRef(progress);
  const eases = Math.abs(progress - last.current) > leastEased;
  useLayoutEffect(() => {
    last.current = progress;
  });

  useLayoutEffect(
    () =>
      watchSize(ring.current!.parentElement!, () => {
        // An older browser tells the size of the drawing in it for that of an <svg>.
        const { clientWidth: width, clientHeight: height } = ring.current!;
        const high = Math.min(height, width);
        if (!high) return;
        ring.current?.setAttribute('viewBox', `${-width / 2} ${-height / 2} ${width} ${height}`);
        for (const line of ring.current?.children ?? []) line.setAttribute('d', ellipse(width, high));
      }),
    [],
  );
  return (
    <svg ref={ring} className="tm-ring" viewBox="-50 -50 100 100" aria-hidden="true">
      <path className="tm-ring-track" d={ellipse(100, 100)} />
      <path
        className="tm-ring-left"
        d={ellipse(100, 100)}
        pathLength={1}
        data-eases={eases ? '' : undefined}
        data-glow-part="art"
        style={{ strokeDashoffset: 1 - progress }}
      />
    </svg>
  );
}

/** From the top on, the way that a clock goes. */
function ellipse(width: number, height: number): string {
  const [x, y] = [(width * radius) / 100, (height * radius) / 100];
  return `M 0 ${-y} A ${x} ${y} 0 0 1 0 ${y} A ${x} ${y} 0 0 1 0 ${-y}`;
}

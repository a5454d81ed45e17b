/*
 * Each shoulder is the origin of its group: the left bar spans -36 to 0, the right one 0 to 36.
 * The groups do the placing, which leaves the bars' own transform free.
 */
import { heartPlace } from './heartShape';

/** Behind the heart, each turning about the shoulder. */
export function HeartArms({ fill, edge }: { fill: string; edge: string }) {
  const arm = { width: 36, height: 17, rx: 8.5, fill, stroke: edge, strokeWidth: 2.5 };
  return (
    <g transform={heartPlace}>
      <g transform="translate(-80 12)">
        <rect className="hm-arm-left" x={-36} y={-8.5} {...arm} />
      </g>
      <g transform="translate(80 6)">
        <rect className="hm-arm-right" y={-8.5} {...arm} />
      </g>
    </g>
  );
}

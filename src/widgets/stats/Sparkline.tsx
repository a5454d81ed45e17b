import { sparkPoints } from './rules';

const width = 100;
const height = 22;

/** The last half hour as a curve, as wide as its place. */
export function Sparkline({ series }: { series: readonly number[] }) {
  const points = sparkPoints(series, width, height);
  return (
    <svg className="st-spark" viewBox="0 -1 100 24" preserveAspectRatio="none" aria-hidden="true">
      <polygon points={`0,23 ${points} ${width},23`} fillOpacity={0.16} />
      <polyline points={points} strokeWidth={1.6} strokeLinejoin="round" vectorEffect="non-scaling-stroke" />
    </svg>
  );
}

import { CoinIcon } from '@/overlay/art/CoinIcon';

interface MetricIconProps {
  metric: string;
  /** It beats once for each new number but 0. */
  beat: number;
}

const glyphs = new Map([
  ['likes', '❤'],
  ['shares', '↗'],
  ['chat', '💬'],
  ['points', '⭐'],
  ['engagers', '✦'],
]);

/** What the numbers of a board count. */
export const MetricIcon = ({ metric, beat }: MetricIconProps) => (
  <span
    key={beat}
    className={`lb-icon lb-icon-${metric}`}
    data-beat={beat > 0 ? '' : undefined}
    data-own-color=""
  >
    {glyphs.get(metric) ?? <CoinIcon />}
  </span>
);

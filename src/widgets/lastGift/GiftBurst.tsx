import { type CSSProperties, memo, useMemo } from 'react';
import { sparkBurst } from './burst';
import type { LastGiftTier } from './rules';
import type { SparkShape } from './themes';

interface GiftBurstProps {
  tier: LastGiftTier;
  seed: number;
  /** A combo goes on: less than for a new gift. */
  small: boolean;
  shape: SparkShape;
}

/** What a gift throws about when it comes: a flash, a wave or two, and sparks. */
export const GiftBurst = memo(function GiftBurst({ tier, seed, small, shape }: GiftBurstProps) {
  const sparks = useMemo(() => sparkBurst(tier, seed, small), [tier, seed, small]);
  return (
    <span className="lg-burst" data-small={small ? '' : undefined} aria-hidden="true">
      {!small && <i className="lg-flash" />}
      <i className="lg-wave" />
      {!small && tier >= 4 && <i className="lg-wave lg-later" />}
      {sparks.map(({ x, y, size, delayMs, turn }, index) => (
        <i
          key={index}
          className="lg-spark"
          style={
            {
              '--x': x.toFixed(1),
              '--y': y.toFixed(1),
              '--s': size.toFixed(1),
              '--turn': `${turn}deg`,
              animationDelay: `${delayMs}ms`,
            } as CSSProperties
          }
        >
          <i data-shape={shape} />
        </i>
      ))}
    </span>
  );
});

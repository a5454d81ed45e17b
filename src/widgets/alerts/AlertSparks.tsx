import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';

/** One burst from the middle of a card. Mount it anew, under a new key, to see it again. */
export function AlertSparks({ count, color }: { count: number; color: string }) {
  return (
    <div className="al-sparks" aria-hidden="true">
      {Array.from({ length: count }, (_, index) => {
        const style = {
          '--angle': `${(360 / count) * index + (index % 2 ? 11 : 0)}deg`,
          '--distance': unitSize(46 + 14 * (index % 3)),
          animationDelay: `${40 * (index % 4)}ms`,
          color,
        };
        return <i key={index} style={style as CSSProperties} />;
      })}
    </div>
  );
}

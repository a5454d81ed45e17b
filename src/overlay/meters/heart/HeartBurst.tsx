/*
 * Lays fourteen glyphs around a ring and hands each one its offset from the centre as `--x` and
 * `--y`.
 */
import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';

/** Hearts and sparkles fly out when the meter is full. */
export const HeartBurst = () => (
  <div className="hm-burst" aria-hidden="true">
    {Array.from({ length: 14 }, (_, t) => {
      // Odd ones turn 9 degrees further, which makes the gaps uneven: t = 1 stands at 25.7 + 9 =
      // 34.7 degrees, t = 2 at 51.4.
      const angle = (((t * 360) / 14 + (t % 2 ? 9 : 0)) * Math.PI) / 180;
      // 70, 92 or 114 in turn, so the sparkles, every third one, stay nearest.
      const distance = 70 + 22 * (t % 3);
      const sparkle = t % 3 === 0;
      const style = {
        '--x': unitSize(Math.round(Math.cos(angle) * distance)),
        '--y': unitSize(Math.round(Math.sin(angle) * distance)),
        color: sparkle ? '#ffe27a' : undefined,
      } as CSSProperties;
      return (
        <i key={t} data-noglow="" style={style}>
          {sparkle ? '✦' : '♥'}
        </i>
      );
    })}
  </div>
);

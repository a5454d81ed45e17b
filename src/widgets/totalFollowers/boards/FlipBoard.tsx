/*
 * Draws the count as a row of flap tiles with separators between the digits. One formatted text
 * gives the tiles, their width and the label for screen readers. Tiles flip by themselves when
 * their own digit changes, in either direction, while the jolt of the board and the flash of light
 * come from `bumps`, and so only with a rise.
 */
import { type CSSProperties, useRef } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import { FlapDigit } from './FlapDigit';
import type { BoardProps } from './FollowerBoard';
import { FollowerPops } from './FollowerPops';
import { useReplayOnChange } from './useReplayOnChange';
import './FlipBoard.css';

/**
 * Percentages are of the board's own height, so the jolt is as strong at any scale. It starts and
 * ends at rest and so leaves no shift behind.
 */
const jolt: Keyframe[] = [
  { transform: 'translateY(0)' },
  { transform: 'translateY(2%)', offset: 0.3 },
  { transform: 'translateY(-1%)', offset: 0.6 },
  { transform: 'translateY(0)' },
];
const flash: Keyframe[] = [{ opacity: 0 }, { opacity: 1, offset: 0.2 }, { opacity: 0 }];

/** How wide a tile is, in frame units: the more digits, the narrower. */
const flapWidth = (digits: number): number => Math.min(26, 118 / Math.max(4, digits));

/** A split-flap board, as they hung in railway stations. */
export function FlipBoard({ streamer, title, value, fresh, bumps }: BoardProps) {
  const board = useRef<HTMLDivElement>(null);
  const light = useRef<HTMLElement>(null);
  // Both come when the flaps have fallen.
  useReplayOnChange(board, bumps, jolt, { duration: 520, delay: 380 });
  // Starts 80 ms before the jolt and outlasts it, ending at 300 + 1100 = 1400 ms against 900.
  useReplayOnChange(light, bumps, flash, { duration: 1100, delay: 300 });
  const text = formatNumber(value);
  // Separators don't count. 6,803 has 4 digits, and 118 / 4 = 29.5 is held to 26; 12,345 has 5,
  // which gives 23.6.
  const digits = text.replace(/\D/g, '').length;
  return (
    <div ref={board} className="xt" data-panel="own" data-glow-part="card">
      <i className="xt-stripe" />
      <i ref={light} className="xt-flash" />
      <div className="xf-head">
        <Face user={streamer} size={22} ring="var(--x-color)" />
        <span className="xf-title">
          <FollowersTitle title={title} />
        </span>
        <i className="xt-led" />
      </div>
      <div className="xt-place">
        <b
          className="xf-number xt-tiles"
          dir="ltr"
          role="img"
          aria-label={text}
          style={{ '--tile': flapWidth(digits) } as CSSProperties}
        >
          {Array.from(text).map((sign, index) => {
            // Counted from the end, so that tiles keep their digit's place when the number gets
            // longer. From 999 to 1,000 the tiles at 1 to 3 stay and flip to 0, while the
            // separator at 4 and the digit at 5 are new.
            const place = text.length - index;
            return /\d/.test(sign) ? (
              <FlapDigit key={place} digit={sign} />
            ) : (
              <i key={place} className="xt-separator" />
            );
          })}
          <i className="xt-sheen" />
        </b>
        <FollowerPops bumps={bumps} />
      </div>
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

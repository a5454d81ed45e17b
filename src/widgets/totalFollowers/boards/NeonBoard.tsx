/*
 * Draws the title and the count as signs made of layers: a lit copy and a core copy of the same
 * text and, for the number, a surge between them that flashes at a rise. The layers must get the
 * same text to match. Screen readers get the title from its core copy alone and the number from
 * one label. Pops and sparks come from the same bumps that start the jump and the surge.
 */
import { useRef } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art';
import { useFittedText } from '@/overlay/text/useFittedText';
import { FollowersTitle } from '../FollowersTitle';
import { FreshFollowers } from '../FreshFollowers';
import type { BoardProps } from './FollowerBoard';
import { FollowerPops, FollowerSparks } from './FollowerPops';
import { NeonChars } from './NeonChars';
import { useReplayOnChange } from './useReplayOnChange';
import './NeonBoard.css';

/**
 * Grows for the first 175 of 700 ms, then dips slightly below its own size before it rests, which
 * makes it look springy.
 */
const jump: Keyframe[] = [
  { transform: 'scale(1)' },
  { transform: 'scale(1.14)', offset: 0.25 },
  { transform: 'scale(0.98)', offset: 0.6 },
  { transform: 'scale(1)' },
];
/**
 * Brightest at 135 of 900 ms, a little before the jump is at its largest.
 */
const surge: Keyframe[] = [{ opacity: 0 }, { opacity: 1, offset: 0.15 }, { opacity: 0 }];

/** A neon sign: tubes that buzz, and digits that are lit anew when they change. */
export function NeonBoard({ streamer, title, value, fresh, bumps }: BoardProps) {
  // This element also holds the sparks and the pops, so they grow with the jump. The fitted text
  // has an element of its own inside it.
  const number = useRef<HTMLDivElement>(null);
  const light = useRef<HTMLSpanElement>(null);
  const place = useFittedText<HTMLDivElement>();
  useReplayOnChange(number, bumps, jump, { duration: 700, easing: 'ease-out' });
  useReplayOnChange(light, bumps, surge, { duration: 900 });
  // The surge shows this as one plain text because it flashes as a whole. The layers of NeonChars
  // remake just what has changed: from 6,803 to 6,804 that is the last character.
  const text = formatNumber(value);
  return (
    <div className="xn" data-panel="own" data-glow-part="card">
      <i className="xn-screws" />
      <div className="xf-head">
        <Face user={streamer} size={26} ring="var(--x-color)" />
        <span className="xn-title">
          <span className="xn-lit" aria-hidden="true">
            <FollowersTitle title={title} />
          </span>
          <span className="xn-core">
            <FollowersTitle title={title} />
          </span>
        </span>
      </div>
      <div ref={number} className="xn-number">
        <FollowerSparks bumps={bumps} />
        <div ref={place} className="xf-place">
          <b className="xf-number xn-layers" dir="ltr" role="img" aria-label={text}>
            <span className="xn-lit">
              <NeonChars text={text} />
            </span>
            <span ref={light} className="xn-surge">
              {text}
            </span>
            <span className="xn-core">
              <NeonChars text={text} />
            </span>
          </b>
        </div>
        <FollowerPops bumps={bumps} />
      </div>
      <i className="xn-tube" />
      <FreshFollowers fresh={fresh} />
    </div>
  );
}

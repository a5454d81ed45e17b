/*
 * Draws a challenge's progress as a bar with the borders of its ladder stages on top; Filling is
 * exported on its own for use in another bar.
 */
import { type GiftChallengeView, percentOneDecimal } from '@/core/model/challenges/giftChallenges';
import './bar.css';
import { LadderTicks } from './LadderTicks';
import { movedAlong } from './movedAlong';

export const FillBar = ({ view }: { view: GiftChallengeView }) => (
  <span className="gc-bar" data-glow-part="bar">
    <Filling view={view} />
    <LadderTicks view={view} />
  </span>
);

/** Stands in a bar, as far as the challenge is. */
export function Filling({ view: { value, target } }: { view: GiftChallengeView }) {
  // At 25 percent the fill is moved by -75 percent of its own width, while its background is sized
  // to 25 percent.
  const percent = percentOneDecimal(value, target);
  return (
    <i className="gc-fill" style={{ ...movedAlong(percent - 100), backgroundSize: `${percent}% 100%` }} />
  );
}

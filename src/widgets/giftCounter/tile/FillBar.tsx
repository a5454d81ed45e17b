import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import './bar.css';
import { LadderTicks } from './LadderTicks';

/** Fills with the challenge; the piece around it tells how far, as `--gc-part`. */
export const FillBar = ({ view }: { view: GiftChallengeView }) => (
  <span className="gc-bar" data-glow-part="bar">
    <i className="gc-fill" />
    <LadderTicks view={view} />
  </span>
);

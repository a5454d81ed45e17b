/*
 * Marks the inner borders of a ladder's stages by percentages of the element it lies over, from
 * the bottom up or along the line of text.
 */
import { type GiftChallengeView, ladderStageCount } from '@/core/model/challenges/giftChallenges';
import './ladder.css';

interface LadderTicksProps {
  view: GiftChallengeView;
  vertical?: boolean;
}

/** The borders between the stages, over whatever fills up. */
export function LadderTicks({ view, vertical = false }: LadderTicksProps) {
  const count = ladderStageCount(view);
  if (count < 2) return null;
  return (
    <span className="gc-ticks" aria-hidden="true">
      {Array.from({ length: count - 1 }, (_, stage) => {
        // Four stages give 25%, 50% and 75%; both outer ends stay unmarked.
        const at = `${(100 * (stage + 1)) / count}%`;
        return <i key={stage} style={vertical ? { bottom: at } : { insetInlineStart: at }} />;
      })}
    </span>
  );
}

/*
 * Shows one challenge's figure as text, with a coin before it where coins are counted and the
 * format isn't percent. goalFigures works out the current, target, remaining and percent figures
 * in one call, and the format only selects which of them is shown.
 */
import { type GiftChallengeView, goalFigures } from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { hitParity } from '../rules';
import type { ChallengeLook } from '../settings';

interface ChallengeCounterProps {
  view: GiftChallengeView;
  look: Pick<ChallengeLook, 'format' | 'compact' | 'theme'>;
  hits: number;
}

/** How far a challenge is, in the way that the streamer chose. */
export function ChallengeCounter({ view, look: { format, compact, theme }, hits }: ChallengeCounterProps) {
  const { value, target, countBy } = view;
  const figures = goalFigures(value, target, compact);
  // 'of' and 'count' share the current figure; only 'of' has the target written after it. 'left'
  // is followed by a word instead, so a new format needs an entry here and perhaps a second part
  // below.
  const main = {
    of: figures.current,
    count: figures.current,
    percent: figures.percent,
    left: figures.remaining,
  };
  return (
    <span className="gc-counter" dir="ltr" data-full={value >= target ? '' : undefined}>
      {countBy === 'coins' && format !== 'percent' && <CoinIcon className="gc-coin" />}
      <b className="gc-main" data-hit={hitParity(hits)} data-letters={theme.id === 'gold' ? '' : undefined}>
        {main[format]}
      </b>
      {format === 'of' && <span className="gc-rest">/{figures.target}</span>}
      {format === 'left' && <span className="gc-rest gc-left">{translate('נותרו')}</span>}
    </span>
  );
}

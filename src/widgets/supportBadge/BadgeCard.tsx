/*
 * Draws one holder of the badge: face, label, name and, where there is one, the value beside a
 * coin. It keeps no list and no timer; which holder it gets, and when, is settled by
 * `SupportBadgeWidget`.
 */
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { FittedName } from '@/overlay/text/FittedName';
import { FittedText } from '@/overlay/text/FittedText';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { Holder } from './rules';

interface BadgeCardProps {
  holder: Holder;
  label: string;
  look: string;
  choice: TransitionChoice;
}

export function BadgeCard({ holder: { user, value }, label, look, choice }: BadgeCardProps) {
  // The first argument never changes, so the card is never told to leave. Another holder comes in
  // as a new card, through the `key` that the parent sets.
  const { props: transition } = useTransition(true, choice);
  // An empty `value`, as a subscriber has, leaves out the coin along with the number.
  return (
    <div {...transition} className="sb-shell">
      <div className="sb-card" data-panel="own" data-glow-part="card">
        {look === 'crest' && (
          <span className="sb-crown" aria-hidden="true">
            👑
          </span>
        )}
        <Face user={user} className="sb-face" />
        <div className="sb-words">
          <div className="sb-head">
            <FittedText text={label} className="sb-label" />
            {value && (
              <span className="sb-value" dir="ltr">
                <CoinIcon />
                {value}
              </span>
            )}
          </div>
          <FittedName name={user.name} className="sb-name" />
        </div>
      </div>
    </div>
  );
}

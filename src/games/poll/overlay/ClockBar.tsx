/*
 * Shows the remaining time twice, as a shrinking bar and as text.
 */
import { clockText } from '@/overlay/time/clockText';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import { hasClock, type PollView } from './pollView';

/** The time that is left; nothing for a round without a clock. */
export function ClockBar({ view }: { view: PollView }) {
  if (!hasClock(view)) return null;
  // The whole span is kept at 1 ms or more, so a round that ends when it starts gives the bar no
  // zero to divide by.
  const { s, left, sample, stillAt } = view;
  return (
    <div className="pl-clock">
      <div className="pl-clock-track">
        <TimeBar
          className="pl-clock-bar"
          endsAt={s.endsAt}
          totalMs={Math.max(1, s.endsAt - s.startedAt)}
          runs={!sample}
          stillAt={stillAt}
        />
      </div>
      <b dir="ltr">{clockText(left)}</b>
    </div>
  );
}

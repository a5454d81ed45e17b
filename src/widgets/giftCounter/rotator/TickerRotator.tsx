/*
 * Draws the rotation as a single line with a tab that counts the challenges. Unlike the card
 * styles it does not call the render function from its props but draws its own rows, for the shown
 * challenge and for the one on its way out.
 */
import { translate } from '@/core/model/text/translate';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { RotatorProps } from './ChallengeRotator';
import { TickerRow } from './TickerRow';
import './ticker.css';

/** One line, like the news at the foot of a screen. */
export function TickerRotator({ items, look, demoAt, rotation }: RotatorProps) {
  const { shown, leaving, turn, from, endsAt } = rotation;
  // With a single challenge nothing turns and endsAt is 0, so both the count and the time bar are
  // left out.
  const many = items.length > 1;
  // The leaving row gets a copy of the look with celebrate and animated off, and neither from nor
  // demoAt; the shown row keeps the streamer's look.
  return (
    <div className="gc-ticker" data-glow-part="card" data-panel="own">
      <span className="gc-ticker-tab" data-own-color="">
        <i className="gc-ticker-dot" />
        <b>{translate('אתגרים')}</b>
        {many && (
          <span dir="ltr">
            {items.indexOf(shown) + 1}/{items.length}
          </span>
        )}
      </span>
      <div className="gc-ticker-slot">
        {leaving && (
          <div key={`${turn - 1} ${leaving.id}`} className="gc-ticker-line" data-way="out" aria-hidden="true">
            <TickerRow view={leaving} look={{ ...look, celebrate: false, animated: false }} />
          </div>
        )}
        <div key={`${turn} ${shown.id}`} className="gc-ticker-line" data-way={turn ? 'in' : undefined}>
          <TickerRow view={shown} look={look} from={from} demoAt={demoAt} />
        </div>
        {look.pager && many && (
          <span className="gc-ticker-time">
            <TimeBar endsAt={endsAt} totalMs={look.interval * 1000} runs />
          </span>
        )}
      </div>
    </div>
  );
}

/*
 * Draws the last event as a two-sided card: a front with portrait, label, name, value and serial
 * number, and a back that is one bare element. LastEventWidget picks it when the frame setting is
 * `holo` and hands it the same event that EventCard would get, without a frame or gifts. An event
 * without a value leaves only the serial in the foot.
 */
import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { Face } from '@/overlay/art';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { ShownEvent } from './EventCard';
import { EventValueLine } from './EventValueLine';
import { cardSerial } from './rules';
import './HoloEventCard.css';

/** The viewer on a collectible card, which is dealt face down and turned over. */
export function HoloEventCard({ user, label, value }: ShownEvent) {
  // Goes on the box around the name, not on the name itself. The serial further down is worked out
  // from the name alone, so viewers who share a name share a number.
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="lh">
      <div className="lh-front" data-panel="own" data-glow-part="card">
        <i className="lh-foil" />
        <span className="lh-portrait">
          <Face user={user} />
        </span>
        <div className="lh-words">
          <div className="lh-head">
            <TextLine text={label} keep={16} />
            <svg className="lh-gem" viewBox="0 0 24 20" aria-hidden="true">
              <path d="M6 1h12l5 6-11 12L1 7z" />
              <path d="M6 1l3 6 3-6 3 6 3-6M1 7h22M9 7l3 12 3-12" />
            </svg>
          </div>
          <div ref={place} className="lh-place">
            <bdi className="mo-name lh-name" dir={firstStrongDirection(user.name)}>
              {withSeams(user.name)}
            </bdi>
          </div>
          <div className="lh-foot">
            <EventValueLine value={value} />
            <small className="lh-serial">
              <bdi dir="ltr">№ {cardSerial(user.name)}</bdi>
            </small>
          </div>
        </div>
        <i className="lh-glare" />
      </div>
      <i className="lh-back" aria-hidden="true" />
    </div>
  );
}

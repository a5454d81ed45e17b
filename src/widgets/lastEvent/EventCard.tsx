/*
 * Lays out the usual last event card: the framed face on one side, and the label, name and value
 * stacked beside it. LastEventWidget settles what to show and passes it in ready to draw.
 * FaceFrame takes the frame and gifts, while EventValueLine takes the value. HoloEventCard shares
 * the ShownEvent type.
 */
import type { ChatUser } from '@/core/model/events/events';
import type { GivenGift } from '@/core/model/live/stats';
import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { EventValueLine } from './EventValueLine';
import { FaceFrame } from './frames/FaceFrame';
import type { EventValue, LastEventFrame } from './rules';

export interface ShownEvent {
  user: ChatUser;
  label: string;
  /**
   * Null for events that carry no worth, such as a follow or a like; the value line then
   * disappears.
   */
  value: EventValue | null;
}

interface EventCardProps extends ShownEvent {
  /**
   * Never `holo`, which the widget turns into HoloEventCard before it gets here.
   */
  frame: LastEventFrame;
  gifts: readonly GivenGift[];
}

/** The viewer's face in its frame, with the name beside it. */
export function EventCard({ user, label, value, frame, gifts }: EventCardProps) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="le-row" data-panel="">
      <FaceFrame frame={frame} user={user} gifts={gifts} />
      <div className="le-words">
        <b className="le-label" data-glow-part="card" data-own-color="">
          <TextLine text={label} keep={16} />
        </b>
        <div ref={place} className="le-place">
          <bdi className="mo-name le-name" dir={firstStrongDirection(user.name)}>
            {withSeams(user.name)}
          </bdi>
        </div>
        <EventValueLine value={value} />
      </div>
    </div>
  );
}

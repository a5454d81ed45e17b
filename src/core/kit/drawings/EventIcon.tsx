import { eventKindInfo, type ListedEventType } from '@/core/model/events/eventText';
import './EventIcon.css';
import { Icon } from './Icon';

interface EventIconProps {
  type: ListedEventType;
  /** In pixels. */
  size?: number;
}

/** What kind of live event this is, at a glance. */
export function EventIcon({ type, size = 32 }: EventIconProps) {
  const { icon, tone } = eventKindInfo()[type];
  return (
    <span className="event-icon" data-tone={tone} style={{ width: size, height: size }} aria-hidden="true">
      <Icon name={icon} size={Math.round(size * 0.5)} />
    </span>
  );
}

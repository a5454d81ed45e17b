import { fillShownText } from '../../events/eventText';
import type { Playable } from '../../events/plays';
import type { AutomationAction } from '../automations';
import type { StepOccasion } from './stepKind';

/** What an action screen shows: a file of the library, or a text alone. */
export function clipOf(step: AutomationAction, occasion: StepOccasion): Playable {
  const { event, viewer, subject, parameters, overlay } = occasion;
  return {
    what: 'clip',
    kind: step.type === 'media' ? 'media' : 'alert',
    screen: step.screen || 1,
    url: step.type === 'media' ? step.url : '',
    text: fillShownText(step.text, subject, parameters),
    duration: step.duration,
    volume: step.volume,
    fx: step.fx,
    show: overlay,
    who: viewer ? { name: viewer.name, avatar: viewer.avatar ?? '' } : undefined,
    giftImage: event?.type === 'gift' ? event.image : undefined,
  };
}

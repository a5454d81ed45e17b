import type { LiveEvent, LiveUser } from '../events/events';
import { fillShownText, fillTemplate, type TextSubject } from '../events/eventText';
import type { Playable } from '../events/plays';
import type { AutomationAction, RuleOverlay } from './automations';

/** What a step is played for. */
export interface Occasion {
  /** Null where nothing has happened in the live room, as with a button that is pressed. */
  event: LiveEvent | null;
  /** In whose name it is played where there is no event, as with the winner of a game. */
  viewer?: LiveUser | null;
  /** What a viewer wrote after the command. */
  parameters?: string;
  /** Which details of the viewer an action screen shows. */
  overlay?: RuleOverlay;
}

/** What a step of an automation plays, with viewer and gift in their places. Its `delay` is left to whoever plays it. */
export function actionPlay(step: AutomationAction, occasion: Occasion): Playable {
  const { event, parameters, overlay } = occasion;
  const viewer = (event && event.type !== 'viewers' ? event.user : occasion.viewer) ?? null;
  const subject = subjectOf(event) ?? (viewer && { user: viewer });
  const text = fillTemplate(step.text, subject, parameters);
  const { url, volume } = step;
  switch (step.type) {
    case 'media':
    case 'alert':
      return {
        what: 'clip',
        kind: step.type,
        screen: step.screen || 1,
        url: step.type === 'media' ? url : '',
        text: fillShownText(step.text, subject, parameters),
        duration: step.duration,
        volume,
        fx: step.fx,
        show: overlay,
        who: viewer ? { name: viewer.name, avatar: viewer.avatar ?? '' } : undefined,
        giftImage: event?.type === 'gift' ? event.image : undefined,
      };
    case 'sound':
      return { what: 'sound', url, volume };
    case 'tts':
      return { what: 'speech', text };
    case 'chat':
      return { what: 'chat', text };
    case 'keys':
      return { what: 'keys', keys: step.keys };
    case 'webhook':
      return {
        what: 'webhook',
        url: fillAddress(url, subject, parameters),
        method: step.method,
        event,
        viewer,
      };
    case 'obs_scene':
      return { what: 'scene', scene: step.scene };
    case 'wheel':
      return { what: 'spin', viewer };
    case 'timer':
      return { what: 'time', seconds: step.seconds, viewer };
    case 'points':
      return { what: 'points', points: step.points, viewer };
  }
}

/** Texts tell what a gift is worth as rules count it: with all gifts of its combo. */
const subjectOf = (event: LiveEvent | null): TextSubject =>
  event?.type === 'gift' ? { ...event, coins: event.coins * event.count } : event;

/**
 * An address with viewer and gift in its path and query. Viewers choose their names, so what stands in them can neither
 * lead it to another server nor add a part to it.
 */
function fillAddress(address: string, subject: TextSubject, parameters?: string): string {
  const [server = ''] = /^\s*https?:[\s/\\]*[^/\\?#]*/i.exec(address) ?? [];
  const rest = address.slice(server.length).replace(/\{[^{}]*\}/g, token => {
    const filled = fillTemplate(token, subject, parameters);
    // Half an emoji can't be encoded, and marks of direction are for readers.
    return filled === token ? token : encodeURIComponent(filled.replace(/[\p{Cs}\u2066-\u2069]/gu, ''));
  });
  return server + rest;
}

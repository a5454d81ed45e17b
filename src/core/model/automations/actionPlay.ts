import type { LiveEvent, LiveUser } from '../events/events';
import { fillTemplate, type TextSubject, tellsOfEvent } from '../events/eventText';
import type { Playable } from '../events/plays';
import type { AutomationAction, AutomationRule, RuleOverlay } from './automations';
import { stepKinds } from './steps';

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
  return stepKinds[step.type].play(step, { event, viewer, subject, parameters, overlay, text });
}

/** Texts tell what a gift is worth as rules count it: with all gifts of its combo. */
const subjectOf = (event: LiveEvent | null): TextSubject =>
  event?.type === 'gift' ? { ...event, coins: event.coins * event.count } : event;

const textSteps: readonly AutomationAction['type'][] = ['alert', 'tts', 'chat'];

/** Without an event, as when a button is pressed, "thanks for {gift}" would have a hole for all to see. */
export const needsEvent = ({ type, text }: AutomationAction): boolean =>
  textSteps.includes(type) && tellsOfEvent(text);

/** Whether a button that runs the rule would play nothing of it. */
export const playsOnlyWithEvent = ({ actions }: Pick<AutomationRule, 'actions'>): boolean =>
  actions.length > 0 && actions.every(needsEvent);

import type { IconName } from '@/core/kit/drawings/iconNames';
import type { LiveEvent, LiveUser } from '../../events/events';
import type { TextSubject } from '../../events/eventText';
import type { Playable } from '../../events/plays';
import type { AutomationAction, RuleOverlay } from '../automations';
import type { NameOf } from './words';

interface ActionInfo {
  icon: IconName;
  name: string;
  hint: string;
  /** Several of the kind, as in "one of 4 clips". */
  plural: string;
}

export type StepField = 'url' | 'text' | 'keys' | 'scene' | 'points' | 'seconds';

/** What a step is played for. */
export interface StepOccasion {
  event: LiveEvent | null;
  viewer: LiveUser | null;
  /** What fills the places in its texts. */
  subject: TextSubject;
  parameters?: string;
  overlay?: RuleOverlay;
  /** The step's own text with its places filled, as it is spoken or written into the chat. */
  text: string;
}

/** One kind of step: all that rules, pages and host have to know of it. Its fields in the editor are a form there. */
export interface StepKind {
  info: () => ActionInfo;
  /** What keeps it from being saved, and at which field. */
  problem: (step: AutomationAction) => [StepField, string] | null;
  /** Within the sentence that tells a rule. */
  summary: (step: AutomationAction, nameOf: NameOf) => string;
  play: (step: AutomationAction, occasion: StepOccasion) => Playable;
}

import type { IconName } from '@/core/kit/drawings/iconNames';
import type { LiveEvent, LiveEventType, LiveUser } from '../../events/events';
import type { CatalogueGift } from '../../gifts/giftAnims';
import type { AutomationRule } from '../automations';
import type { Place } from '../ruleTexts';

interface TriggerInfo {
  icon: IconName;
  name: string;
  hint: string;
}

/** How the viewer and all others have taken part in the stream, the event included. */
export interface TakenPart {
  first: boolean;
  allLikes: number;
  /** Those among them that have come since the last event without one of their own. */
  untoldLikes?: number;
  likes: number;
  shares: number;
}

/**
 * One trigger: all that rules, pages and host have to know of it. Its field in the editor is a form there. The rules that
 * its texts are asked about have no blanks around their value.
 */
export interface TriggerKind<Type extends LiveEventType = LiveEventType> {
  info(): TriggerInfo;
  /** Within the sentence that tells a rule; its name says it where this is missing. */
  summary?(rule: Pick<AutomationRule, 'value' | 'valueMax' | 'once' | 'perViewer'>): string;
  /** What a rule without a name of its own is called, if not like the trigger. */
  defaultName?(rule: Pick<AutomationRule, 'value'>): string;
  /** What the texts of a step can name besides the viewer, with a hint to each. */
  placeholders?(): Partial<Record<Place, string>>;
  /** The value that it begins with; most have nothing to set. */
  firstValue?: string;
  /** What keeps its value from being saved. */
  problem?(rule: Pick<AutomationRule, 'value' | 'valueMax'>): string | null;

  /** What it listens to; nothing where it belongs to no event. */
  events: readonly Type[];
  /** The viewer gives coins. */
  isGift?: true;
  /** Gifts come in combos, and a rule counts each combo once, or each of its gifts. */
  hasCombos?: true;
  /** The live room seldom tells the viewer's role with its events. */
  hidesRole?: true;
  /** How often such an event sets off the rule; always once where this is missing. */
  firings?(rule: AutomationRule, event: LiveEvent & { type: Type }, part: TakenPart): number | boolean;
  /** Each viewer sets off the rule a single time. */
  isOnce?(rule: AutomationRule): boolean;
  /** Why an event that was only tried out was not what this rule waits for. */
  whyNot?(rule: AutomationRule, event: LiveEvent & { type: Type }): string | string[] | null;
  /** The same for all its rules that were missed, in one sentence; `met` are those that waited for just this. */
  whyNone?(
    missed: readonly AutomationRule[],
    event: LiveEvent & { type: Type },
    met: readonly AutomationRule[],
  ): string | null;
  /** What could have set off the rule, so that its texts say in a test what they would say on the stream. */
  sample?(user: LiveUser, rule: AutomationRule, gifts: readonly CatalogueGift[]): LiveEvent;
}

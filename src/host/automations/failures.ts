import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { tellReasons } from '../play/reasons';

export interface Failures {
  /** `step` names it among all steps of all rules. */
  played(step: string): void;
  /** `trial` is what the streamer tries the rule out with. */
  failed(rule: AutomationRule, step: string, reason: string, trial?: object): void;
}

/** Tells the streamer once why a step didn't play, and again when it fails after having played. */
export function tellFailures(context: Pick<HostContext, 'send' | 'clock' | 'translate'>): Failures {
  const told = new Map<string, string>();
  const reasons = tellReasons(context);
  return {
    played(step) {
      told.delete(step);
    },
    failed(rule, step, reason, trial) {
      if (!trial && told.get(step) === reason) return;
      const text = context.translate('האקשן {0}: {1}', isolateText(ruleTitle(rule)), reason);
      if (reasons.tell(reason, text, trial)) told.set(step, reason);
    },
  };
}

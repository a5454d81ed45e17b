import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';

/** Many rules fail for one reason, as when OBS is closed: nobody wants to read it for each of them. */
const sameReasonMs = 5 * 60_000;

export interface Failures {
  /** `step` names it among all steps of all rules. */
  played(step: string): void;
  /** Whoever tries out the rule wants to hear it each time. */
  failed(rule: AutomationRule, step: string, reason: string, isTest?: boolean): void;
}

/** Tells the streamer once why a step didn't play, and again when it fails after having played. */
export function tellFailures({
  send,
  clock,
  translate,
}: Pick<HostContext, 'send' | 'clock' | 'translate'>): Failures {
  const told = new Map<string, string>();
  const reasons = new Map<string, number>();
  return {
    played(step) {
      told.delete(step);
    },
    failed(rule, step, reason, isTest) {
      const isOld = told.get(step) === reason || clock.now() - (reasons.get(reason) ?? 0) < sameReasonMs;
      if (isOld && !isTest) return;
      told.set(step, reason);
      reasons.set(reason, clock.now());
      const text = translate('האקשן {0}: {1}', isolateText(ruleTitle(rule)), reason);
      send.dashboards({ t: 'notice', text });
    },
  };
}

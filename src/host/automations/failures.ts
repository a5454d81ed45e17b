import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';

/** Many rules fail for one reason, as when OBS is closed: nobody wants to read it for each of them. */
const sameReasonMs = 5 * 60_000;

export interface Failures {
  /** `step` names it among all steps of all rules; without a reason it has played. */
  note(rule: AutomationRule, step: string, reason?: string): void;
  /** The next failure of the rule is news again. */
  forget(rule: AutomationRule): void;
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
    note(rule, step, reason) {
      if (reason === undefined) {
        told.delete(step);
        return;
      }
      if (told.get(step) === reason || clock.now() - (reasons.get(reason) ?? 0) < sameReasonMs) return;
      told.set(step, reason);
      reasons.set(reason, clock.now());
      const text = translate('האקשן {0}: {1}', isolateText(ruleTitle(rule)), reason);
      send.dashboards({ t: 'notice', text });
    },
    forget({ id }) {
      for (const [step, reason] of told) {
        if (!step.startsWith(`${id} `)) continue;
        told.delete(step);
        reasons.delete(reason);
      }
    },
  };
}

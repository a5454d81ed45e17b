import type { AutomationRule } from '@/core/model/automations/automations';
import type { RuleProblem } from '@/core/model/automations/checkRule';

/** What every part of the editor gets. */
export interface RuleFormProps {
  rule: AutomationRule;
  edit: (fields: Partial<AutomationRule>) => void;
  /** What is wrong with a field; nothing before the streamer has tried to save. */
  errorFor: (field: RuleProblem['field']) => string | undefined;
}

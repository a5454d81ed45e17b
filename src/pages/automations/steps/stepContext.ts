import type { ScreenStates } from '@/core/forms/ScreenPicker';
import type { AutomationAction } from '@/core/model/automations/automations';
import type { NameOf } from '@/core/model/automations/steps/words';
import type { TriggerType } from '@/core/model/automations/triggers';

/** What can be wrong with a step. */
export const stepFields = ['url', 'text', 'keys', 'scene', 'points', 'seconds'] as const;
type StepField = (typeof stepFields)[number];

/** What a step's form knows of the rule and of the stream. */
export interface StepContext {
  trigger: TriggerType;
  /** The action screens of the profile on air. */
  screens: ScreenStates;
  profileName: string;
  obsReady: boolean;
  /** The scenes that OBS has. */
  scenes: readonly string[];
  /** Whether the profile on air shows one. */
  wheelVisible: boolean;
  timerVisible: boolean;
  nameOf: NameOf;
  /** What is wrong with a field; nothing before the streamer has tried to save. */
  errorFor: (field: StepField) => string | undefined;
}

export interface StepFormProps {
  step: AutomationAction;
  context: StepContext;
  onChange: (fields: Partial<AutomationAction>) => void;
}

/*
 * Types the props of the trigger forms: the rule and its edit callback are borrowed from the
 * general rule form, while the gift list, the error and the switch to another trigger are added.
 */
import type { TriggerType } from '@/core/model/automations/triggers';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import type { RuleFormProps } from '../editor/ruleForm';

export interface TriggerFormProps extends Pick<RuleFormProps, 'rule' | 'edit'> {
  gifts: readonly CatalogueGift[];
  error: string | undefined;
  /** Chooses another trigger. */
  onTrigger: (trigger: TriggerType) => void;
}

/*
 * Draws the first section of the rule editor, where the trigger is picked and its value set. The
 * tiles and the value editor below them both change the trigger through one function, which puts
 * the old value aside and hands the rule's owner the new trigger with its value. The rule itself
 * lives with the parent.
 */
import { useRef } from 'react';
import { TileRadioGroup } from '@/core/forms/TileRadioGroup';
import { triggerInfo } from '@/core/model/automations/automationTexts';
import { defaultTriggerValue } from '@/core/model/automations/rule';
import { type TriggerType, triggerTypes } from '@/core/model/automations/triggers';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { TriggerValueEditor } from '../triggers/TriggerValueEditor';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';

interface TriggerSectionProps extends RuleFormProps {
  gifts: readonly CatalogueGift[];
}

/** What has to happen in the stream. */
export function TriggerSection({ rule, edit, errorFor, gifts }: TriggerSectionProps) {
  /** Whoever looks at another trigger and comes back finds what was set. */
  const values = useRef<Partial<Record<TriggerType, string>>>({});
  const { trigger, value } = rule;

  const changeTrigger = (next: TriggerType) => {
    if (next === trigger) return;
    // Has to come before the edit, while trigger and value still belong together. An emptied value
    // counts as remembered too, since ?? falls back to the default only for a trigger not yet
    // left.
    values.current[trigger] = value;
    edit({ trigger: next, value: values.current[next] ?? defaultTriggerValue(next) });
  };

  return (
    <EditorSection number={1} title={translate('מתי')} description={translate('מה צריך לקרות בשידור')}>
      <TileRadioGroup
        label={translate('מתי האקשן רץ')}
        value={trigger}
        options={triggerTypes.map(kind => ({ value: kind, ...triggerInfo()[kind] }))}
        onChange={changeTrigger}
      />
      <TriggerValueEditor
        rule={rule}
        edit={edit}
        gifts={gifts}
        error={errorFor('value')}
        onTrigger={changeTrigger}
      />
    </EditorSection>
  );
}

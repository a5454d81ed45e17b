import { useRef } from 'react';
import { TileRadioGroup } from '@/core/forms/TileRadioGroup';
import type { TriggerType } from '@/core/model/automations/automations';
import { triggerInfo, triggerKinds } from '@/core/model/automations/automationTexts';
import { defaultTriggerValue } from '@/core/model/automations/rule';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';
import { TriggerValueEditor } from './TriggerValueEditor';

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
    values.current[trigger] = value;
    edit({ trigger: next, value: values.current[next] ?? defaultTriggerValue(next) });
  };

  return (
    <EditorSection number={1} title={translate('מתי')} description={translate('מה צריך לקרות בשידור')}>
      <TileRadioGroup
        label={translate('מתי האקשן רץ')}
        value={trigger}
        options={triggerKinds().map(kind => ({ value: kind, ...triggerInfo()[kind] }))}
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

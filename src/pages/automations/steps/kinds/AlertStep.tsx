import { InputField } from '@/core/forms/InputField';
import { TemplateTextInput } from '@/core/forms/TemplateTextInput';
import { placeholdersFor } from '@/core/model/automations/ruleTexts';
import { translate } from '@/core/translator';
import { ScreenField } from '../ScreenField';
import { SecondsOnScreen } from '../SecondsOnScreen';
import type { StepFormProps } from '../stepContext';

/** Writes a text on the screen. */
export function AlertStep(props: StepFormProps) {
  const { step, context, onChange } = props;
  return (
    <>
      <InputField label={translate('הטקסט על המסך')} error={context.errorFor('text')}>
        <TemplateTextInput
          multiline
          value={step.text}
          onChange={text => onChange({ text })}
          placeholders={placeholdersFor(context.trigger)}
          example={translate('תודה {שם}!')}
        />
      </InputField>
      <InputField label={translate('כמה זמן להציג')}>
        <SecondsOnScreen value={step.duration} onChange={duration => onChange({ duration })} />
      </InputField>
      <ScreenField {...props} />
    </>
  );
}

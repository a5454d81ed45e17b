/*
 * Edits a step that writes on the screen: its text, how long it stays and on which action screen.
 */
import { InputField } from '@/core/forms/InputField';
import { translate } from '@/core/model/text/translate';
import { ScreenField } from '../ScreenField';
import { SecondsOnScreen } from '../SecondsOnScreen';
import { StepTextField } from '../StepTextField';
import type { StepFormProps } from '../stepContext';

/** Writes a text on the screen. */
export function AlertStep(props: StepFormProps) {
  const { step, onChange } = props;
  // While the duration is 0, SecondsOnScreen shows 6 but saves nothing until the number is edited.
  return (
    <>
      <StepTextField
        {...props}
        multiline
        label={translate('הטקסט על המסך')}
        example={translate('תודה {שם}!')}
      />
      <InputField label={translate('כמה זמן להציג')}>
        <SecondsOnScreen value={step.duration} onChange={duration => onChange({ duration })} />
      </InputField>
      <ScreenField {...props} />
    </>
  );
}

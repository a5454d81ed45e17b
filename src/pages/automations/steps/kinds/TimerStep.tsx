/*
 * Edits how many seconds a step adds to the timer or takes from it, and warns when the profile on
 * air shows no timer.
 */
import { translate } from '@/core/model/text/translate';
import { MissingWidget } from '../MissingWidget';
import { SignedAmountField } from '../SignedAmountField';
import type { StepFormProps } from '../stepContext';

/** Gives the subathon more time, or less. */
export function TimerStep({ step, context, onChange }: StepFormProps) {
  // The amount is kept with its sign: 300 on the taking side goes out as -300, and the limit of
  // 3600 holds for both sides. The warning doesn't stop the edit.
  return (
    <>
      <SignedAmountField
        give={translate('הוסף לטיימר')}
        take={translate('הורד מהטיימר')}
        label={translate('כמה שניות')}
        unit={translate('שניות')}
        max={3600}
        hint={translate('הטיימר של הסאבאתון מעמוד המשחקים.')}
        error={context.errorFor('seconds')}
        value={step.seconds}
        onChange={seconds => onChange({ seconds })}
      />
      {!context.timerVisible && (
        <MissingWidget>
          {translate('בפרופיל הפעיל אין רכיב "טיימר" גלוי, אז השינוי לא ייראה בשידור.')}
        </MissingWidget>
      )}
    </>
  );
}

import { translate } from '@/core/model/text/translate';
import { SignedAmountField } from '../SignedAmountField';
import type { StepFormProps } from '../stepContext';

/** Gives points to the viewer, or takes some. */
export const PointsStep = ({ step, context, onChange }: StepFormProps) => (
  <SignedAmountField
    give={translate('תן לצופה')}
    take={translate('קח מהצופה')}
    label={translate('כמה נקודות')}
    unit={translate('נקודות¦unit')}
    max={1_000_000}
    hint={translate("לצופה שהפעיל את האוטומציה. 'קח' מתאים לפקודה שעולה נקודות.")}
    error={context.errorFor('points')}
    value={step.points}
    onChange={points => onChange({ points })}
  />
);

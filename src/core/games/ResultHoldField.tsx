/*
 * Edits a number of seconds within the limits that the `resultSeconds` schema sets. The hint
 * follows the current value, with wording of its own for 0, and the number is rounded before it
 * reaches `onChange`, so 7.6 arrives as 8.
 */
import { AmountField } from '../forms/AmountField';
import { resultSeconds } from '../model/schemas/fields';
import { translate } from '../model/text/translate';
import { rangeOfNumber } from './rangeOf';

interface ResultHoldFieldProps {
  /** In seconds; 0 for as long as no other round begins. */
  value: number;
  onChange: (seconds: number) => void;
}

export function ResultHoldField({ value, onChange }: ResultHoldFieldProps) {
  return (
    <AmountField
      label={translate('כמה זמן התוצאה נשארת בשידור')}
      hint={
        value === 0
          ? translate('0: עד שלוחצים אפס או מתחילים אתגר חדש')
          : translate('אחרי זה הרכיב נעלם מהשידור עד האתגר הבא')
      }
      value={value}
      {...rangeOfNumber(resultSeconds)}
      unit={translate('שניות')}
      onChange={seconds => onChange(Math.round(seconds))}
    />
  );
}

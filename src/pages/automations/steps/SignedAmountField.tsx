import { InputField } from '@/core/forms/InputField';
import { NumberField } from '@/core/kit/controls/NumberField';
import { Segmented } from '@/core/kit/controls/Segmented';

interface SignedAmountFieldProps {
  /** Below 0 it takes away. */
  value: number;
  onChange: (value: number) => void;
  /** The choices of giving and of taking. */
  give: string;
  take: string;
  label: string;
  unit: string;
  max: number;
  hint: string;
  error: string | undefined;
}

/** A number that is added or taken away, without a minus sign to type. */
export function SignedAmountField({
  value,
  onChange,
  give,
  take,
  label,
  unit,
  max,
  hint,
  error,
}: SignedAmountFieldProps) {
  const signed = (amount: number, takes: boolean) => (takes && amount ? -amount : amount);
  const amount = Math.abs(value);
  return (
    <InputField label={label} hint={hint} error={error}>
      <div className="row">
        <Segmented
          label={label}
          value={value < 0}
          options={[
            [false, give],
            [true, take],
          ]}
          onChange={takes => onChange(signed(amount, takes))}
        />
        <NumberField
          min={0}
          max={max}
          unit={unit}
          value={amount}
          onChange={typed => onChange(signed(Math.round(typed), value < 0))}
        />
      </div>
    </InputField>
  );
}

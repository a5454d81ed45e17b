import type { ComponentProps, ReactNode } from 'react';
import { Field } from '../kit/controls/Field';
import { Segmented } from '../kit/controls/Segmented';

type ChoiceFieldProps<Value extends string | number | boolean> = ComponentProps<typeof Segmented<Value>> & {
  label: string;
  /** What is read aloud, where the label says little by itself. */
  name?: string;
  hint?: ReactNode;
};

/** A few options under their name, all of them in sight. */
export const ChoiceField = <Value extends string | number | boolean>({
  label,
  name = label,
  hint,
  ...choice
}: ChoiceFieldProps<Value>) => (
  <Field label={label} hint={hint}>
    <Segmented<Value> {...choice} label={name} />
  </Field>
);

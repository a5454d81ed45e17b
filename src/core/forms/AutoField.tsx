import { Field, type FieldProps } from '../kit/Field';

interface AutoFieldProps extends Omit<FieldProps, 'htmlFor'> {
  /** Of the control inside. */
  id: string;
}

/** A field around a control whose id is known. */
export const AutoField = ({ id, ...field }: AutoFieldProps) => <Field {...field} htmlFor={id} />;

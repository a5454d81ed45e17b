/*
 * Joins a step's text to an input that offers the placeholders of the rule's trigger, and shows
 * the error kept for 'text'.
 */
import type { ReactNode } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TemplateTextInput } from '@/core/forms/TemplateTextInput';
import { placeholdersFor } from '@/core/model/automations/ruleTexts';
import type { StepFormProps } from './stepContext';

interface StepTextFieldProps extends StepFormProps {
  label: string;
  hint?: ReactNode;
  example: string;
  multiline?: boolean;
}

/** The text of a step, with what the rule's trigger can put into it. */
export function StepTextField({ step, context, onChange, label, hint, ...input }: StepTextFieldProps) {
  // What is left in input, such as example and multiline, is spread first, so the value and
  // onChange given after it hold.
  return (
    <InputField label={label} hint={hint} error={context.errorFor('text')}>
      <TemplateTextInput
        {...input}
        value={step.text}
        onChange={text => onChange({ text })}
        placeholders={placeholdersFor(context.trigger)}
      />
    </InputField>
  );
}

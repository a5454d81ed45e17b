import { InputField } from '@/core/forms/InputField';
import { TemplateTextInput } from '@/core/forms/TemplateTextInput';
import { placeholdersFor } from '@/core/model/automations/ruleTexts';
import { translate } from '@/core/translator';
import type { StepFormProps } from '../stepContext';

/** Lets the bot write in the chat. */
export function ChatStep({ step, context, onChange }: StepFormProps) {
  return (
    <InputField
      label={translate('מה הבוט יכתוב')}
      hint={
        <>
          {translate('נשלח מחשבון ה-TikTok שמחובר ב')}
          <a href="#/botchat">{translate('בוט צ׳אט')}</a>
          {translate('. עד 150 תווים.')}
        </>
      }
      error={context.errorFor('text')}
    >
      <TemplateTextInput
        multiline
        value={step.text}
        onChange={text => onChange({ text })}
        placeholders={placeholdersFor(context.trigger)}
        example={translate('תודה {שם} על {מתנה}!')}
      />
    </InputField>
  );
}

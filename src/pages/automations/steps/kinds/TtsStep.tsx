import { api } from '@/core/api';
import { InputField } from '@/core/forms/InputField';
import { TemplateTextInput } from '@/core/forms/TemplateTextInput';
import { fillSamplePlaceholders, placeholdersFor } from '@/core/model/automations/ruleTexts';
import { translate } from '@/core/translator';
import type { StepFormProps } from '../stepContext';
import { TryButton } from '../TryButton';

/** Reads a text aloud. */
export function TtsStep({ step, context, onChange }: StepFormProps) {
  return (
    <>
      <InputField
        label={translate('מה להקריא')}
        hint={
          <>
            {translate('הקול, המהירות והעוצמה נקבעים ב')}
            <a href="#/tts">{translate('הקראת צ׳אט')}</a>.
          </>
        }
        error={context.errorFor('text')}
      >
        <TemplateTextInput
          multiline
          value={step.text}
          onChange={text => onChange({ text })}
          placeholders={placeholdersFor(context.trigger)}
          example={translate('תודה {שם}!')}
        />
      </InputField>
      <TryButton
        icon="play"
        label={translate('השמע דוגמה')}
        disabled={!step.text.trim()}
        run={() => api.testTts(fillSamplePlaceholders(step.text).trim() || translate('בדיקה'))}
        success={translate('מקריא עכשיו')}
        failure={translate('ההקראה נכשלה')}
      />
    </>
  );
}

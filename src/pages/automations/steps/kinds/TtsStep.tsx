/*
 * Edits the text that a step reads aloud, and lets the streamer hear it with samples in place of
 * the placeholders.
 */
import { api } from '@/core/host/api';
import { fillSamplePlaceholders } from '@/core/model/automations/ruleTexts';
import { fullStop } from '@/core/model/text/fullStop';
import { translate } from '@/core/model/text/translate';
import { StepTextField } from '../StepTextField';
import type { StepFormProps } from '../stepContext';
import { TryButton } from '../TryButton';

/** Reads a text aloud. */
export function TtsStep(props: StepFormProps) {
  const { text } = props.step;
  // The button needs more than blanks in the text. Filling in the samples can still leave nothing,
  // so the result is trimmed again and a fixed word is read in its place.
  return (
    <>
      <StepTextField
        {...props}
        multiline
        label={translate('מה להקריא')}
        hint={
          <>
            {translate('הקול, המהירות והעוצמה נקבעים ב')}
            <a href="#/tts">{translate('הקראת צ׳אט')}</a>
            {fullStop()}
          </>
        }
        example={translate('תודה {שם}!')}
      />
      <TryButton
        icon="play"
        label={translate('השמע דוגמה')}
        disabled={!text.trim()}
        run={() => api.testTts(fillSamplePlaceholders(text).trim() || translate('בדיקה'))}
        success={translate('מקריא עכשיו')}
        failure={translate('ההקראה נכשלה')}
      />
    </>
  );
}

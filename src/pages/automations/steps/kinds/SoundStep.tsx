/*
 * Edits the sound file of a step and its volume, and plays them on request.
 */
import { InputField } from '@/core/forms/InputField';
import { VolumeSlider } from '@/core/forms/VolumeSlider';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { translate } from '@/core/model/text/translate';
import type { StepFormProps } from '../stepContext';
import { TryButton } from '../TryButton';

export function SoundStep({ step, context, onChange }: StepFormProps) {
  // The button plays the url and volume that the step holds at the press, so an edit can be heard
  // right away; without a file it is disabled. The slider and the button share one InputField,
  // whose child is a function because the slider needs the id.
  return (
    <>
      <MediaField
        label={translate('צליל')}
        accept="audio"
        value={step.url}
        onChange={url => onChange({ url })}
        onError={toast.error}
        error={context.errorFor('url')}
      />
      <InputField label={translate('עוצמה')}>
        {id => (
          <div className="row">
            <VolumeSlider id={id} value={step.volume} onChange={volume => onChange({ volume })} />
            <TryButton
              icon="play"
              label={translate('השמע')}
              disabled={!step.url}
              run={() => api.testSound(step.url, step.volume)}
              success={translate('הצליל מתנגן')}
              failure={translate('הצליל לא התנגן')}
            />
          </div>
        )}
      </InputField>
    </>
  );
}

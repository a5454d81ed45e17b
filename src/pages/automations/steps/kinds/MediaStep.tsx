/*
 * Edits a step that shows a video or a picture: the file, its look, a text over it, its time,
 * volume and screen. Each field sends only its own part of the step through onChange. The row for
 * the look appears once a file is chosen.
 */
import { InputField } from '@/core/forms/InputField';
import { VolumeSlider } from '@/core/forms/VolumeSlider';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { translate } from '@/core/model/text/translate';
import { DisplayTimeField } from '../DisplayTimeField';
import { MediaFxRow } from '../MediaFxRow';
import { ScreenField } from '../ScreenField';
import { StepTextField } from '../StepTextField';
import type { StepFormProps } from '../stepContext';

/** Shows a video or a picture. */
export function MediaStep(props: StepFormProps) {
  // Props are kept whole as well, since the text and screen fields take the same ones as this
  // form.
  const { step, context, onChange } = props;
  // Resetting the look sends fx as a key that holds undefined, not an empty change, so the
  // receiver can tell that it is to be cleared.
  return (
    <>
      <MediaField
        label={translate('סרטון או תמונה')}
        accept="visual"
        value={step.url}
        onChange={url => onChange({ url })}
        onError={toast.error}
        error={context.errorFor('url')}
      />
      {step.url && <MediaFxRow step={step} onChange={fx => onChange({ fx })} />}
      <StepTextField
        {...props}
        label={translate('טקסט מעל הסרטון (לא חובה)')}
        example={translate('למשל: {שם} הגיע!')}
      />
      <div className="fields">
        <DisplayTimeField
          url={step.url}
          value={step.duration}
          onChange={duration => onChange({ duration })}
        />
        <InputField label={translate('עוצמה')}>
          {id => <VolumeSlider id={id} value={step.volume} onChange={volume => onChange({ volume })} />}
        </InputField>
      </div>
      <ScreenField {...props} />
    </>
  );
}

import { InputField } from '@/core/forms/InputField';
import { mediaKindOfUrl } from '@/core/host/api';
import { Field } from '@/core/kit/controls/Field';
import { Segmented } from '@/core/kit/controls/Segmented';
import { translate } from '@/core/model/text/translate';
import { SecondsOnScreen } from './SecondsOnScreen';

/** What a video is shown for when the streamer first asks for a fixed time. */
const firstFixedSeconds = 8;

interface DisplayTimeFieldProps {
  /** Of the file. */
  url: string;
  /** In seconds; 0 until the video ends. */
  value: number;
  onChange: (seconds: number) => void;
}

/** How long a file is shown. A picture has no end of its own. */
export function DisplayTimeField({ url, value, onChange }: DisplayTimeFieldProps) {
  const label = translate('כמה זמן להציג');
  if (mediaKindOfUrl(url) === 'image')
    return (
      <InputField label={label}>
        <SecondsOnScreen value={value} onChange={onChange} />
      </InputField>
    );
  return (
    <Field label={label}>
      <div className="row">
        <Segmented
          label={label}
          value={value > 0}
          options={[
            [false, translate('עד סוף הסרטון')],
            [true, translate('זמן קבוע')],
          ]}
          onChange={fixed => onChange(fixed ? value || firstFixedSeconds : 0)}
        />
        {value > 0 && <SecondsOnScreen value={value} onChange={onChange} />}
      </div>
    </Field>
  );
}

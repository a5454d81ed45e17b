/*
 * Shows the form for a new sound alert and saves it as a rule. The form lives in useEdits under a
 * key of its own, and the chosen trigger decides whether a value is asked for and with which kind
 * of field. Adding checks the form first, then saves, and clears part of it only after success.
 * The sound can be played on this page beforehand without saving anything.
 */
import { useState } from 'react';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { useEdits } from '@/core/forms/useEdits';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import type { TriggerType } from '@/core/model/automations/triggers';
import { translate } from '@/core/model/text/translate';
import { pageAudio } from '@/core/sound/pageAudio';
import { useGifts } from '@/overlay/gifts';
import { rules } from './savedRules';
import {
  countIn,
  isCounted,
  missingIn,
  newSoundAlert,
  type SoundAlertForm,
  soundAlertTriggers,
} from './soundAlertRules';

/**
 * The volume is a fraction from 0 to 1; only the slider and its label use percent.
 */
const blankForm: SoundAlertForm = { trigger: 'follow', value: '', url: '', volume: 0.8 };

export function NewSoundAlert() {
  const { value: form, edit } = useEdits(blankForm, { keepAs: 'new sound alert' });
  const [busy, setBusy] = useState(false);
  const { trigger, value, url, volume } = form;
  // The options below come from the same list, so the lookup finds its trigger as long as the list
  // also holds the blank form's one.
  const chosen = soundAlertTriggers().find(each => each.trigger === trigger)!;

  // An incomplete form ends in a toast before anything is sent, with the form left as it is.
  const add = async () => {
    const missing = missingIn(form);
    if (missing) {
      toast.error(missing);
      return;
    }
    setBusy(true);
    const added = await rules.add(newSoundAlert(form), {
      done: translate('התראת הצליל נוספה'),
      failure: translate('השמירה נכשלה. בדוק את הערך ונסה שוב.'),
    });
    setBusy(false);
    // Trigger and volume stay for the next alert. After a failure nothing is cleared, so the same
    // form can be tried again.
    if (added) edit({ value: '', url: '' });
  };

  // Multiplying a fraction can miss the whole number: 0.29 * 100 gives 28.999999999999996, which
  // rounding brings back to 29.
  const percent = Math.round(volume * 100);
  const volumeLabel = translate('עוצמה: {0}%', percent);
  // Another trigger empties the value, which was meant for the former one, and the key on
  // ValueField mounts a fresh field for it.
  return (
    <Card
      title={translate('התראת צליל חדשה')}
      description={translate('אירוע בשידור ← צליל. בלי מסך ובלי טקסט, רק קול.')}
    >
      <SelectField
        label={translate('מתי?')}
        hint={chosen.hint}
        value={trigger}
        onChange={(next: TriggerType) => edit({ trigger: next, value: '' })}
      >
        {soundAlertTriggers().map(each => (
          <option key={each.trigger} value={each.trigger}>
            {each.name}
          </option>
        ))}
      </SelectField>
      {chosen.valueLabel && (
        <ValueField
          key={trigger}
          trigger={trigger}
          label={chosen.valueLabel}
          value={value}
          onChange={text => edit({ value: text })}
        />
      )}
      <MediaField
        accept="audio"
        label={translate('איזה צליל?')}
        value={url}
        onChange={next => edit({ url: next })}
        onError={toast.error}
      />
      <Field label={volumeLabel}>
        <input
          type="range"
          min={0}
          max={100}
          aria-label={volumeLabel}
          value={percent}
          onChange={event => edit({ volume: Number(event.target.value) / 100 })}
        />
      </Field>
      <Button icon="volume" disabled={!url} onClick={() => pageAudio.playSound({ url, volume })}>
        {translate('השמע רק לי')}
      </Button>
      <Button variant="primary" icon="plus" block busy={busy} onClick={() => void add()}>
        {translate('הוסף התראת צליל')}
      </Button>
    </Card>
  );
}

interface ValueFieldProps {
  trigger: TriggerType;
  label: string;
  value: string;
  onChange: (value: string) => void;
}

/**
 * Picks the field by trigger: gift names get suggestions, counted triggers get a numeric field,
 * and the others plain text. Counted text goes through countIn before it reaches the form, so the
 * form never holds the raw typing.
 */
function ValueField({ trigger, onChange, ...field }: ValueFieldProps) {
  if (trigger === 'gift_named') return <GiftNameField {...field} onChange={onChange} />;
  if (!isCounted(trigger)) return <TextField {...field} onChange={onChange} />;
  return <TextField {...field} inputMode="numeric" dir="ltr" onChange={text => onChange(countIn(text))} />;
}

function GiftNameField(field: Omit<ValueFieldProps, 'trigger'>) {
  const { gifts } = useGifts();
  // Several gifts can share a name; the Set leaves one suggestion for each.
  return <TextField {...field} suggestions={[...new Set(gifts.map(({ name }) => name))]} />;
}

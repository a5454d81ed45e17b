/*
 * Edits one donation alert in a window, on a draft: fields pass their change to `edit`, and the
 * list of rules is touched only when `store` calls `save`. `useEntryDraft` holds the draft and
 * tells whether it is new, changed or being saved, which decides the title, the question before
 * closing and the busy button. The currency is checked in the field while typing and once more
 * before saving.
 */
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { SelectField } from '@/core/forms/SelectField';
import { SliderField } from '@/core/forms/SliderField';
import { TextField } from '@/core/forms/TextField';
import { type OpenEntry, useEntryDraft } from '@/core/forms/useEntryDraft';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import type { DonationRule } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { currencyCode, donationRules, isCurrency } from './donationRules';

interface RuleEditorProps {
  /**
   * The entry the window was opened for. The draft starts from it, so another entry needs a new
   * mount of the editor, not just another prop.
   */
  opened: OpenEntry<DonationRule>;
  rules: readonly DonationRule[];
  onClose: () => void;
}

/** The window in which a donation alert is made and changed. Make it anew for each. */
export function RuleEditor({ opened, rules, onClose }: RuleEditorProps) {
  // `edit` takes only the fields that change, as in `edit({ name })`, and the rest of the draft
  // stays.
  const { value: rule, isNew, dirty, busy, edit, save } = useEntryDraft(donationRules, rules, opened);
  // The rule keeps the volume from 0 to 1, the slider works from 0 to 100. Rounding is needed as
  // 0.29 * 100 gives 28.999999999999996; shown as 29, it goes back as 29 / 100 = 0.29.
  const percent = Math.round(rule.volume * 100);
  // Serves as both hint and error of the currency field, so a wrong code marks the field and the
  // explanation stays the same.
  const currencies = translate('USD, EUR, ILS… ריק = כל מטבע');
  // Checks first, then saves, then closes. A wrong currency ends it with a toast, and the window
  // stays open with the draft as it was. An empty currency stands for all of them.
  const store = async () => {
    // No donation would ever match it.
    if (!isCurrency(rule.currency))
      return toast.error(translate('מטבע כותבים ב-3 אותיות, כמו USD. ריק = כל מטבע.'));
    // While a save runs, another click does nothing, so a new alert isn't stored twice. The window
    // closes only if `save` answers with success; after a failure the draft is still there to try
    // again. It calls `onClose` directly, so the question in `mayClose` about unsaved changes
    // isn't asked here.
    if (!busy && (await save({ success: translate('התראת התרומה נשמרה') }))) onClose();
  };
  // An untouched draft closes without a question, a changed one asks through `confirmLeaving`.
  // Options of a select carry strings, so the screen goes out as "3" and comes back through
  // `Number` as 3; without that the rule would hold a string. A duration of 0 is a value of its
  // own, meaning until the video ends, and so the field allows it.
  return (
    <Dialog
      size="wide"
      typingKeepsOpen
      title={isNew ? translate('התראת תרומה חדשה') : translate('עריכת התראת תרומה')}
      mayClose={() => !dirty || confirmLeaving(translate('השינויים בהתראה עוד לא נשמרו.'))}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" busy={busy} onClick={() => void store()}>
            {translate('שמור')}
          </Button>
        </>
      )}
    >
      <div className="stack">
        <TextField
          label={translate('שם ההתראה')}
          value={rule.name}
          maxLength={80}
          placeholder={translate('למשל: תרומה של 10 דולר')}
          onChange={name => edit({ name })}
        />
        <div className="fields donation-fields">
          <ChoiceField
            label={translate('תנאי הסכום')}
            value={rule.match}
            options={[
              ['min', translate('הסכום הזה ומעלה')],
              ['exact', translate('בדיוק הסכום הזה')],
            ]}
            onChange={match => edit({ match })}
          />
          <AmountField
            label={translate('סכום')}
            min={0}
            max={1_000_000}
            value={rule.amount}
            onChange={amount => edit({ amount })}
          />
          <TextField
            label={translate('מטבע (לא חובה)')}
            hint={currencies}
            error={!isCurrency(rule.currency) && currencies}
            dir="ltr"
            value={rule.currency}
            maxLength={5}
            placeholder="USD"
            onChange={currency => edit({ currency: currencyCode(currency) })}
          />
          <SelectField
            label={translate('מסך')}
            value={String(rule.screen)}
            onChange={screen => edit({ screen: Number(screen) })}
          >
            {[1, 2, 3, 4, 5, 6, 7, 8].map(screen => (
              <option key={screen} value={screen}>
                {translate('מסך {0}', screen)}
              </option>
            ))}
          </SelectField>
        </div>
        <MediaField
          accept="visual"
          label={translate('סרטון או תמונה')}
          value={rule.media}
          onChange={media => edit({ media })}
          onError={toast.error}
        />
        <TextField
          label={translate('טקסט על המסך')}
          hint={translate('{שם} – התורם, {סכום} – הסכום והמטבע, {הודעה} – מה שהתורם כתב')}
          value={rule.text}
          maxLength={300}
          onChange={text => edit({ text })}
        />
        <MediaField
          accept="audio"
          label={translate('צליל (לא חובה)')}
          value={rule.sound}
          onChange={sound => edit({ sound })}
          onError={toast.error}
        />
        <div className="fields donation-fields">
          <AmountField
            label={translate('משך על המסך')}
            hint={translate('0 = עד סוף הסרטון')}
            name={translate('משך')}
            min={0}
            max={600}
            unit={translate('שנ׳')}
            value={rule.duration}
            onChange={duration => edit({ duration })}
          />
          <SliderField
            label={translate('עוצמה')}
            min={0}
            max={100}
            value={percent}
            show={`${percent}%`}
            onChange={volume => edit({ volume: volume / 100 })}
          />
        </div>
      </div>
    </Dialog>
  );
}

/*
 * Edits the username and the signing key as drafts in a form, and saves them together on submit.
 * Each field compares its draft with the stored setting, and the two changed flags decide whether
 * the button works and which values are written. The automatic connection switch stands outside
 * the form and takes effect through its own call, without waiting for the save button.
 */
import { type FormEvent, useId, useState } from 'react';
import { useEditedText } from '@/core/forms/useEditedText';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { IconButton } from '@/core/kit/controls/IconButton';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { externalLink } from '@/core/kit/externalLink';
import { toast } from '@/core/kit/windows/toast';
import { translateRich } from '@/core/language/translator';
import type { AppSettings } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import { saveSection } from '@/core/saving/sectionSaver';
import { setAutoConnect } from '@/core/stream/streamConnection';

/** Whose room is joined, and the key that helps when many want to join theirs. */
export function AccountCard({ settings }: { settings: AppSettings }) {
  // Prefix for the ids that tie the labels to their inputs, so they stay unique within the
  // document.
  const id = useId();
  // The input shows text, the draft as typed; saving takes value instead. Both fields work this
  // way, each with its own tidy function.
  const username = useEditedText(settings.tiktokUsername, {
    keepAs: 'settings.tiktokUsername',
    tidy: normalizeUsername,
  });
  const key = useEditedText(settings.signApiKey, {
    keepAs: 'settings.signApiKey',
    // A pasted key easily brings a space or a line break along, which would otherwise become part
    // of it.
    tidy: text => text.trim(),
    secret: true,
  });
  // Switches the input between password and plain text; the draft itself is untouched.
  const [keyShown, setKeyShown] = useState(false);
  const [busy, setBusy] = useState(false);
  const changed = username.changed || key.changed;

  const save = async (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew, losing the
    // state held here.
    event.preventDefault();
    // The same two conditions that the button shows, checked again so that the handler doesn't
    // depend on how it was called.
    if (busy || !changed) return;
    setBusy(true);
    // The new section is built from the current one handed to the callback, not from the settings
    // prop, which may be older. A field that wasn't edited spreads false, which adds nothing: with
    // just the key changed, tiktokUsername keeps its current value.
    const { ok } = await saveSection('settings', current => ({
      ...current,
      // Another window may have changed the other one.
      ...(username.changed && { tiktokUsername: username.value }),
      ...(key.changed && { signApiKey: key.value }),
    }));
    // Released on success and on a reported failure alike, so that a failed save can be tried
    // again.
    setBusy(false);
    if (ok) toast(translate('החשבון נשמר'));
    else toast.error(translate('השמירה נכשלה. בדוק את שם המשתמש ונסה שוב.'));
  };

  return (
    <Card
      title={translate('חשבון TikTok')}
      description={translate('השם שאליו מתחברים. אפשר לשנות אותו גם בלוח הבקרה.')}
    >
      <form className="stack" onSubmit={event => void save(event)}>
        <Field label={translate('שם המשתמש שלך')} htmlFor={`${id}-name`}>
          <input
            id={`${id}-name`}
            className="input"
            dir="ltr"
            value={username.text}
            onChange={event => username.setText(event.target.value)}
            placeholder="@username"
            autoComplete="off"
            autoCapitalize="none"
            spellCheck={false}
          />
        </Field>
        <Field
          label={translate('מפתח Euler Stream (לא חובה)')}
          htmlFor={`${id}-key`}
          hint={translateRich(
            'שרת החתימה החינמי מוגבל בעומס. אם החיבור נכשל בשעות עמוסות, מפתח אישי מ-{0} פותר את זה.',
            <a key="site" {...externalLink('https://www.eulerstream.com')} className="ltr">
              eulerstream.com
            </a>,
          )}
        >
          <div className="settings-key">
            <input
              id={`${id}-key`}
              className="input"
              dir="ltr"
              type={keyShown ? 'text' : 'password'}
              value={key.text}
              onChange={event => key.setText(event.target.value)}
              autoComplete="off"
              spellCheck={false}
            />
            <IconButton
              icon={keyShown ? 'eyeOff' : 'eye'}
              label={keyShown ? translate('הסתר מפתח') : translate('הצג מפתח')}
              onClick={() => setKeyShown(shown => !shown)}
            />
          </div>
        </Field>
        <div className="row">
          <Button type="submit" variant="primary" busy={busy} disabled={!changed}>
            {translate('שמור')}
          </Button>
          {!changed && <span className="dim small">{translate('אין שינויים')}</span>}
        </div>
      </form>
      <hr className="settings-divider" />
      <SwitchRow
        title={translate('להתחבר לבד כשאני עולה לשידור')}
        description={translate(
          'האפליקציה בודקת כל 20 שניות אם התחלת שידור ומתחברת מיד. כשהשידור נגמר היא מחכה לשידור הבא.',
        )}
        checked={settings.autoConnect}
        onChange={setAutoConnect}
      />
    </Card>
  );
}

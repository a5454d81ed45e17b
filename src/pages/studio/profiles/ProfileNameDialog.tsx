/*
 * Asks for a profile name in a narrow dialog and hands the cleaned text to `onSubmit`. Closing
 * after success is up to the caller; until then the dialog stays and can be submitted again once
 * the promise has settled.
 */
import { type FormEvent, useId, useState } from 'react';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { longestProfileName } from './profileNames';

interface ProfileNameDialogProps {
  title: string;
  description?: string;
  /** What the name begins as. */
  initial: string;
  confirmLabel: string;
  /** Closes the dialog when it went well. */
  onSubmit: (name: string) => Promise<void>;
  onClose: () => void;
}

export function ProfileNameDialog({
  title,
  description,
  initial,
  confirmLabel,
  onSubmit,
  onClose,
}: ProfileNameDialogProps) {
  // The submit button stands in the footer, outside the form element, and reaches it through this
  // id.
  const form = useId();
  const [text, setText] = useState(initial);
  const [busy, setBusy] = useState(false);
  // The field keeps the raw text, and only the submitted name is trimmed and cut. Three spaces
  // become an empty name, which disables the button.
  const name = cutText(text.trim(), longestProfileName);
  const submit = async (event: FormEvent) => {
    event.preventDefault();
    // Guards the form's own submit event as well, so a second one during a pending request is
    // dropped.
    if (!name || busy) return;
    setBusy(true);
    await onSubmit(name);
    setBusy(false);
  };
  return (
    <Dialog
      size="narrow"
      title={title}
      description={description}
      onClose={onClose}
      footer={close => (
        <>
          <Button type="submit" form={form} variant="primary" disabled={!name} busy={busy}>
            {confirmLabel}
          </Button>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
        </>
      )}
    >
      <form id={form} onSubmit={event => void submit(event)}>
        <TextField
          label={translate('שם הפרופיל')}
          hint={translate('למשל: שידור ערב, משחקים, צ׳אט רגוע')}
          value={text}
          onChange={setText}
          maxLength={longestProfileName}
          onFocus={event => event.currentTarget.select()}
        />
      </form>
    </Dialog>
  );
}

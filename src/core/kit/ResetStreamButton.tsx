/*
 * Asks for confirmation, calls the host to reset the session and reports the outcome in a toast.
 * The owner hears of it last, and only on success.
 */
import { useState } from 'react';
import { api } from '../host/api';
import { translate } from '../model/text/translate';
import { Button, type ButtonVariant } from './controls/Button';
import { confirm } from './windows/confirm';
import { toast } from './windows/toast';

interface ResetStreamButtonProps {
  variant: ButtonVariant;
  /**
   * Not called when the streamer declines or the reset fails.
   */
  onReset?: () => void;
}

/** Lets the figures of the current stream begin anew, once the streamer is sure. */
export function ResetStreamButton({ variant, onReset }: ResetStreamButtonProps) {
  const [busy, setBusy] = useState(false);

  const reset = async () => {
    const sure = await confirm({
      title: translate('להתחיל את השידור הנוכחי מאפס?'),
      body: translate(
        'המספרים, טבלאות המובילים והגרף של השידור הנוכחי יתחילו מאפס. מה שנאסף עד עכשיו נשמר בשידורים הקודמים, והנקודות של הצופים לא נפגעות.',
      ),
      confirmLabel: translate('התחל מאפס¦reset'),
      danger: true,
    });
    // Up to here nothing has changed, so declining needs no message.
    if (!sure) return;
    // Set only after the answer, so the button isn't busy while the question is open.
    setBusy(true);
    const { ok } = await api.resetSession();
    // Cleared before the result is looked at, so a reported failure leaves the button ready for
    // another try.
    setBusy(false);
    if (!ok) return void toast.error(translate('האיפוס נכשל. נסה שוב.'));
    toast(translate('השידור הנוכחי מתחיל מאפס'));
    onReset?.();
  };

  return (
    <Button variant={variant} icon="refresh" busy={busy} onClick={() => void reset()}>
      {translate('התחל את השידור הנוכחי מאפס')}
    </Button>
  );
}

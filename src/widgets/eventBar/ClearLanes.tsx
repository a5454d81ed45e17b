/*
 * Offers a button that asks the host to empty the lanes and reports the outcome in a toast. The
 * component only keeps track of whether a request is running; the function below it sends the
 * request and handles every outcome itself.
 */
import { useState } from 'react';
import { hostFetch } from '@/core/host/hostFetch';
import { hostUnreachable } from '@/core/host/hostRequest';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';

/** Empties the bar on all overlays. The greatest gift belongs to the statistics, and stays. */
export function ClearLanes() {
  // Disables the button while a request runs, so a second click can't send another.
  const [busy, setBusy] = useState(false);
  const clear = async () => {
    setBusy(true);
    await clearLanes();
    // Reached after a failure too, because clearLanes turns a failed request into a toast and
    // doesn't throw it on.
    setBusy(false);
  };
  return (
    <ButtonRow>
      <Button size="sm" icon="refresh" disabled={busy} onClick={clear}>
        {translate('נקה את הפס')}
      </Button>
    </ButtonRow>
  );
}

async function clearLanes(): Promise<void> {
  const options = {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ what: 'lanes' }),
  };
  // A rejected request becomes null, which keeps "no answer from the host" apart from an answer
  // with an error status; each gets its own message below.
  const response = await hostFetch('/api/games/moments/clear', options).catch(() => null);
  if (!response) toast.error(hostUnreachable());
  else if (response.ok) toast(translate('הפס נוקה'));
  else toast.error(translate('הניקוי נכשל. נסה שוב.'));
}

/*
 * Lets the user send a test request to a webhook address and see whether it answered and how long
 * that took. The typed address is trimmed and checked on each render, and a submit passes it to
 * `api.testWebhook`. The outcome goes into `result`, which is cleared when a new test starts or
 * the address is edited.
 */
import { type FormEvent, useState } from 'react';
import { TextField } from '@/core/forms/TextField';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useUnsavedText } from '@/core/saving/unsaved';

interface Result {
  ok: boolean;
  text: string;
  /**
   * Whole milliseconds of the full round trip through the host, not of the webhook server alone.
   */
  ms: number;
}

export function WebhookTestCard() {
  const [address, setAddress] = useUnsavedText('webhook test');
  const [result, setResult] = useState<Result | null>(null);
  const [busy, setBusy] = useState(false);
  const url = address.trim();
  const valid = /^https?:\/\/\S+$/i.test(url);

  const test = async (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Repeats the conditions of the button, so a submit that arrives another way starts no test
    // with a bad address and no second one beside a running one.
    if (!valid || busy) return;
    setBusy(true);
    setResult(null);
    // `performance.now()` never runs backwards, so a change of the system clock can't distort the
    // measured time.
    const begun = performance.now();
    const { ok, message } = await api.testWebhook(url);
    const ms = Math.round(performance.now() - begun);
    setBusy(false);
    // On failure the host's own message is preferred, and the general sentence stands in when it
    // is empty.
    const text = ok ? translate('השרת קיבל את הבדיקה וענה.') : message || translate('הבדיקה נכשלה.');
    setResult({ ok, ms, text });
  };

  return (
    <Card
      title={translate('בדיקת Webhook')}
      description={translate(
        'למי שהשרת או המשחק שלו (למשל FiveM) מקבל אירועים מאוטומציה עם פעולת Webhook: מדביקים את הכתובת ובודקים שהיא עונה.',
      )}
    >
      <form className="stack" noValidate onSubmit={event => void test(event)}>
        <TextField
          id="hook-url"
          label={translate('כתובת לבדיקה')}
          dir="ltr"
          value={address}
          maxLength={500}
          placeholder="http://127.0.0.1:30120/live/event"
          error={url !== '' && !valid && translate('הכתובת צריכה להתחיל ב-http:// או https://')}
          onChange={next => {
            setAddress(next);
            // A result belongs to the address it was sent to, so it goes as soon as the text
            // changes.
            setResult(null);
          }}
        />
        <div>
          <Button type="submit" icon="zap" disabled={!valid} busy={busy}>
            {translate('שלח בדיקה')}
          </Button>
        </div>
        {result && (
          <Notice kind={result.ok ? 'ok' : 'err'}>
            {result.text} <span className="dim ltr">({formatHe(result.ms)} ms)</span>
          </Notice>
        )}
      </form>
      <details className="connections-more">
        <summary>{translate('מה נשלח בבדיקה')}</summary>
        <p className="muted small">{translate('בקשת POST עם JSON כמו של אירוע אמיתי:')}</p>
        <pre dir="ltr">
          {translate(
            '{\n  "event": { "type": "test", "user": { "id": "test_user", "name": "צופה לדוגמה" } },\n  "text": "בדיקה מ-TAVRO"\n}',
          )}
        </pre>
      </details>
      <a className="small" href="#/automations">
        {translate('ליצירת אוטומציה עם פעולת Webhook')}
      </a>
    </Card>
  );
}

/*
 * Connects the app to Streamlabs by saving the donation settings; nothing here talks to Streamlabs
 * itself. `connect` and `disconnect` both go through `save`, which writes a part of the section
 * and tells how it went. Whether the connection stands is known only from `status`, which comes in
 * as a prop and feeds the pill and the description of the card.
 */
import { useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { tellSaved } from '@/core/forms/tellSaved';
import { useEditedText } from '@/core/forms/useEditedText';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { StatusPill } from '@/core/kit/StatusPill';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { IntegrationsStatus } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';

interface ConnectionCardProps {
  settings: AppData['donations'];
  status: IntegrationsStatus['streamlabs'];
}

export function ConnectionCard({ settings, status }: ConnectionCardProps) {
  const { enabled } = settings;
  // The field shows `token.text`, while `connect` checks and saves `token.value`.
  const token = useEditedText(settings.token, {
    keepAs: 'donations.token',
    // A pasted token easily brings a space or a line break along.
    tidy: text => text.trim(),
    secret: true,
  });
  const [busy, setBusy] = useState(false);

  // `done` is told when the saving has ended, not the connecting, which is why the text for
  // `connect` says that it is under way. `busy` covers the same short span; from then on the pill
  // shows the progress.
  const save = async (change: Partial<AppData['donations']>, done: string) => {
    setBusy(true);
    // Merged into the `current` settings and not into the `settings` prop, so a change made
    // elsewhere since the last drawing isn't overwritten.
    const result = await saveSection('donations', current => ({ ...current, ...change }), { atOnce: true });
    setBusy(false);
    tellSaved(result, { done });
  };
  // Serves the first connection and a new one alike. The switch and the token go into one save, so
  // the section never stands enabled with the previous token in between.
  const connect = () => {
    // Without a token nothing is saved, and an existing connection stays as it was.
    if (!token.value) return toast.error(translate('הדבק קודם את ה-Socket API Token'));
    void save({ enabled: true, token: token.value }, translate('מתחבר ל-Streamlabs…'));
  };
  const disconnect = async () => {
    const sure = await confirm({
      title: translate('לנתק את Streamlabs?'),
      body: translate('תרומות לא יגיעו עד שתתחבר שוב.'),
      confirmLabel: translate('נתק'),
      danger: true,
    });
    // Changes just `enabled`. The token stays in the settings, so connecting again takes no new
    // paste.
    if (sure) await save({ enabled: false }, translate('Streamlabs נותק'));
  };

  return (
    <Card
      icon="plug"
      title={translate('חיבור ל-Streamlabs')}
      description={status?.message && translate(status.message)}
      actions={<State status={status?.status} />}
    >
      {/* untranslated: as Streamlabs calls it */}
      <InputField label="Socket API Token" hint={translate('נשמר רק במחשב הזה, ונשלח רק ל-Streamlabs')}>
        {id => (
          <input
            id={id}
            className="input"
            type="password"
            dir="ltr"
            autoComplete="off"
            placeholder="eyJ0eXAiOiJKV1Qi…"
            value={token.text}
            onChange={event => token.setText(event.target.value)}
          />
        )}
      </InputField>
      <div className="row">
        {enabled && (
          <Button icon="x" onClick={() => void disconnect()}>
            {translate('נתק')}
          </Button>
        )}
        <Button variant="primary" icon="plug" busy={busy} onClick={connect}>
          {enabled ? translate('עדכן והתחבר מחדש') : translate('התחבר ל-Streamlabs')}
        </Button>
      </div>
      <ol className="steps">
        <li>
          <span>
            {translate('היכנס לחשבון באתר של Streamlabs ופתח את Settings.')}{' '}
            <a className="ltr" href="https://streamlabs.com/dashboard" target="_blank" rel="noreferrer">
              streamlabs.com
            </a>
          </span>
        </li>
        <li>{translate('בחר API Settings ואז API Tokens.')}</li>
        <li>{translate('העתק את Your Socket API Token והדבק כאן.')}</li>
      </ol>
    </Card>
  );
}

/**
 * A status that is missing or has another word than these three reads as not connected, so the
 * pill has a text even before the first report.
 */
function State({ status }: { status?: string }) {
  switch (status) {
    case 'ok':
      return <StatusPill kind="ok">{translate('מחובר')}</StatusPill>;
    case 'connecting':
      return <StatusPill kind="busy">{translate('מתחבר…')}</StatusPill>;
    case 'error':
      return <StatusPill kind="err">{translate('שגיאה')}</StatusPill>;
    default:
      return <StatusPill kind="idle">{translate('לא מחובר')}</StatusPill>;
  }
}

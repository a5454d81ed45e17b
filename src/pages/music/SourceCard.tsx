/*
 * Chooses where the songs come from and, for Spotify, leads through connecting an account. The
 * source and the explicit songs switch are saved through onSave, but the Client ID goes its own
 * way: it is held as typed text in the outer card and stored only when the user connects. After
 * that the host is asked for a login address, which opens in a new tab. Whether the account is
 * connected is read from the spotify prop, never from the answers to these requests.
 */
import { useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TextInput } from '@/core/forms/TextInput';
import { tellSaved } from '@/core/forms/tellSaved';
import { useEditedText } from '@/core/forms/useEditedText';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { CopyField } from '@/core/kit/controls/CopyField';
import { copyText } from '@/core/kit/controls/copyText';
import { Segmented } from '@/core/kit/controls/Segmented';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import type { MusicConfig } from '@/core/model/data/appData';
import type { MusicState } from '@/core/model/live/live';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { ask } from './ask';
import type { SaveMusic } from './page';

/**
 * The type of spotify is taken from MusicState, and a missing value counts as not connected.
 */
interface SourceCardProps {
  settings: MusicConfig;
  spotify: MusicState['spotify'];
  onSave: SaveMusic;
}

/** Where the songs come from. */
export function SourceCard({ settings, spotify, onSave }: SourceCardProps) {
  const { source, spotifyClientId } = settings;
  // Kept here, as the form goes while the source is another one.
  const typed = useEditedText(spotifyClientId, {
    keepAs: 'music.spotifyClientId',
    tidy: text => text.trim(),
  });
  return (
    <Card title={translate('מאיפה מתנגנים השירים')}>
      <Segmented
        label={translate('מקור השירים')}
        value={source}
        options={[
          // untranslated: its name
          ['youtube', 'YouTube'],
          ['spotify', translate('ספוטיפיי')],
        ]}
        onChange={next =>
          void onSave(
            { source: next },
            next === 'spotify'
              ? translate('הבקשות ייכנסו לתור בספוטיפיי שלך')
              : translate('הבקשות יתנגנו מ-YouTube בטאברו'),
          )
        }
      />
      {source === 'youtube' ? (
        <p className="muted small">{translate('השירים מתנגנים מתוך טאברו, כמו ההקראה.')}</p>
      ) : (
        <SpotifySetup {...{ settings, spotify, onSave }} typed={typed.text} onType={typed.setText} />
      )}
    </Card>
  );
}

// untranslated: an address to paste; the name "localhost" is refused there
const callback = () => `http://127.0.0.1:${location.port || '80'}/api/spotify/callback`;

interface SpotifySetupProps extends SourceCardProps {
  /** The Client ID in the field. */
  typed: string;
  onType: (text: string) => void;
}

/**
 * The three steps are shown only until an account is connected. The ID field and the connect
 * button stay after that, so that another ID can be put in and connected.
 */
function SpotifySetup({ settings, spotify, onSave, typed, onType }: SpotifySetupProps) {
  const [busy, setBusy] = useState(false);
  // The field keeps the text as typed, spaces included; the check, the comparison and the saving
  // all use this trimmed form.
  const clientId = typed.trim();
  // Exactly 32 hex digits, in upper or lower case. With 31 digits, or with a g among them, the
  // connect button is disabled and the hint appears; an empty field disables the button but shows
  // no hint.
  const valid = /^[0-9a-f]{32}$/i.test(clientId);
  // Kept as a const comparison, it also tells TypeScript that spotify is there wherever connected
  // is true, so the notice can read account and message without another check.
  const connected = spotify?.connected === true;

  // The order matters: the login request carries no ID, so the one in the field has to be stored
  // before it goes out. The button stays busy over both requests.
  const connect = async () => {
    setBusy(true);
    // An ID equal to the stored one skips the save and goes right to the login. Otherwise
    // saveClientId merges it into the music section and gives false when that was refused.
    const stored = clientId === settings.spotifyClientId || (await saveClientId(clientId));
    // Here null stands for a save that failed, and connecting then ends quietly below. A login
    // that failed still has an answer, and that one is told in a toast.
    const answer = stored ? await ask<{ url: string }>('POST', '/api/spotify/login') : null;
    setBusy(false);
    if (!answer) return;
    // An answer that is ok but has no url counts as a failure as well, since there would be
    // nothing to open.
    if (!answer.ok || !answer.url) {
      toast.error(answer.message || translate('לא הצלחנו לפתוח את ספוטיפיי'));
      return;
    }
    // With noreferrer, window.open returns null even when the tab did open, so its result can't be
    // used to tell whether it worked.
    window.open(answer.url, '_blank', 'noreferrer');
    toast(translate('נפתח דף ההתחברות של ספוטיפיי בדפדפן'));
  };
  // Copies what callback() gives, the same text the field shows. The browser leaves location.port
  // empty on a default port, and callback then writes 80 out, so the address has a port in either
  // case.
  const copy = async () => {
    if (await copyText(callback())) toast(translate('הועתק'));
    else toast.error(translate('ההעתקה נכשלה'));
  };

  return (
    <>
      <p className="muted small">
        {translate(
          'צופה כותב בצ׳אט !שיר ואת שם השיר והזמר (למשל: !שיר Song Name - Artist Name), וזה נכנס לתור בספוטיפיי שלך. השירים מתנגנים בספוטיפיי, אז השידור שומע אותם כמו את המוזיקה שלך היום.',
        )}
      </p>
      {connected ? (
        <Notice kind={spotify.message ? 'warn' : 'ok'}>
          <strong>
            {spotify.account
              ? translate('מחובר לספוטיפיי של {0}', isolateText(spotify.account))
              : translate('מחובר לספוטיפיי')}
          </strong>{' '}
          {spotify.message
            ? translate(spotify.message)
            : translate('בקשות מהצ׳אט ייכנסו לתור. צריך שספוטיפיי יהיה פתוח ויתנגן במחשב.')}
        </Notice>
      ) : (
        <>
          <Notice>{translate('עוד לא מחובר. שלושה צעדים, פעם אחת בלבד:')}</Notice>
          <ol className="steps">
            <li>
              <span>
                {translate('היכנס ל-')}
                <span className="ltr">developer.spotify.com</span>{' '}
                {translate('עם חשבון הספוטיפיי שלך, לחץ על Create app, תן שם (למשל TAVRO) וסמן Web API.')}{' '}
                <a href="https://developer.spotify.com/dashboard" target="_blank" rel="noreferrer">
                  {translate('פתח את האתר')}
                </a>
              </span>
            </li>
            <li>
              <div className="stack grow">
                <span>{translate('בשדה Redirect URIs הדבק בדיוק את הכתובת הזו ושמור:')}</span>
                <CopyField
                  url={callback()}
                  label={translate('כתובת החזרה לספוטיפיי')}
                  onCopy={() => void copy()}
                />
              </div>
            </li>
            <li>{translate('העתק משם את ה-Client ID, הדבק אותו כאן ולחץ "התחבר".')}</li>
          </ol>
        </>
      )}
      {/* untranslated: as Spotify calls it */}
      <InputField
        label="Client ID"
        hint={clientId !== '' && !valid && translate('Client ID הוא 32 תווים של אותיות ומספרים')}
      >
        <TextInput
          className="music-client-id"
          dir="ltr"
          value={typed}
          maxLength={64}
          placeholder="0123456789abcdef0123456789abcdef"
          onChange={onType}
        />
      </InputField>
      <div className="row">
        <Button variant="primary" icon="plug" disabled={!valid} busy={busy} onClick={() => void connect()}>
          {connected ? translate('התחבר מחדש') : translate('התחבר לספוטיפיי')}
        </Button>
        {connected && (
          <Button icon="x" onClick={() => void logOut()}>
            {translate('נתק')}
          </Button>
        )}
      </div>
      <SwitchRow
        title={translate('לאפשר שירים בוטים')}
        description={translate('שירים שספוטיפיי מסמן כבוטים (E) לא ייכנסו לתור כשזה כבוי')}
        checked={settings.allowExplicit}
        onChange={allowExplicit => void onSave({ allowExplicit })}
      />
      <p className="muted small">
        {translate(
          'הוספה לתור דורשת ספוטיפיי פרימיום. אפליקציה חדשה בספוטיפיי עובדת לבעלים שלה, ואפשר להוסיף בה עד 25 משתמשים נוספים בלשונית User Management.',
        )}
      </p>
    </>
  );
}

/** Not shown as stored before it is: a refusal would empty the field. */
const saveClientId = async (spotifyClientId: string): Promise<boolean> =>
  tellSaved(await saveSection('music', current => ({ ...current, spotifyClientId })), {});

/**
 * Changes nothing in the card by itself: the three steps come back when the spotify prop no longer
 * says connected.
 */
async function logOut(): Promise<void> {
  const { ok } = await ask('POST', '/api/spotify/logout');
  if (ok) toast(translate('ספוטיפיי נותק'));
}

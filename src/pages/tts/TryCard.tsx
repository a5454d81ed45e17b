/*
 * Puts a made-up viewer's message through `decideReadAloud` with the settings on the screen, and
 * shows whether it would be read and as what text. The verdict is worked out anew at each render,
 * so it follows both the trial fields and the other cards. Its text feeds two buttons: one speaks
 * it on this page, the other sends it to the host, after saving if there are unsaved changes. Both
 * are disabled while the verdict is not to read.
 */
import { useState } from 'react';
import { TextField } from '@/core/forms/TextField';
import { useEdits } from '@/core/forms/useEdits';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { decideReadAloud } from '@/core/model/chat/readAloud';
import type { TtsSettings } from '@/core/model/data/appData';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { pageAudio } from '@/core/sound/pageAudio';
import { sampleMessage } from './sampleMessage';

/**
 * In characters. Limits only what is sent to the host; the button that plays here speaks the text
 * uncut.
 */
const longestSpeech = 300;

interface Tried {
  /**
   * Kept as typed, even when blank; the substitutes below are used only for the verdict.
   */
  name: string;
  /** Once the streamer has written one; until then it follows the settings. */
  message?: string;
}

interface TryCardProps {
  /** As they are on the screen. */
  settings: TtsSettings;
  /**
   * Whether the settings on the screen still have to be saved. It also changes the label of the
   * send button.
   */
  dirty: boolean;
  /** As the host has it. */
  enabled: boolean;
  /**
   * Must resolve to false when nothing was saved, since `send` then stops before calling the host.
   */
  onSave: () => Promise<boolean>;
}

/** Lets the streamer write as a viewer would, and hear what comes of it. */
export function TryCard({ settings, dirty, enabled, onSave }: TryCardProps) {
  const { value: tried, edit } = useEdits<Tried>({ name: translate('דנה') }, { keepAs: 'read-aloud trial' });
  const { name } = tried;
  const [sending, setSending] = useState(false);
  // In command mode the sample starts with the command, as a viewer would have to write it. `!tts`
  // stands in while the command is blank.
  const command = settings.mode === 'command' ? `${settings.command.trim() || '!tts'} ` : '';
  // With `??` a message that the streamer has emptied stays empty; `||` would bring the sample
  // back as soon as the last character was deleted.
  const message = tried.message ?? command + sampleMessage();

  // The id is derived from the name, so a rule that goes by user can be tried too: ` Night Owl `
  // becomes `night_owl`. A blank name gives `viewer`.
  const user = {
    name: name.trim() || translate('צופה'),
    id: name.trim().toLowerCase().replace(/\s+/g, '_') || 'viewer',
  };
  const verdict = decideReadAloud(settings, user, message);
  const text = verdict.read ? verdict.text : '';

  // `text` is that of the render in which the button was clicked, so typing while the save is
  // under way doesn't change what is sent.
  const send = async () => {
    // Keeps a second click from sending again once `sending` has been rendered as true.
    if (sending) return;
    setSending(true);
    // The host is given only the text, not the voice or its speed, so changed settings have to be
    // saved before the call. If the save fails, nothing is sent, and this card shows no toast of
    // its own.
    if (!dirty || (await onSave())) {
      const { ok, message: why, away } = await api.testTts(cutText(text, longestSpeech));
      if (ok) toast(translate('נשלח להקראה בשידור'));
      // The host knows better than this text why nothing is heard, as when no overlay is open.
      else toast.error((!away && why) || translate('השליחה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.'));
    }
    setSending(false);
  };

  // The button that plays here passes the settings on the screen, saved or not, with `text` put in
  // and `maxQueue` cleared, so the limit on waiting messages isn't passed along with a trial.
  return (
    <Card
      title={translate('נסה עכשיו')}
      description={translate('כתוב הודעה כמו צופה ושמע בדיוק מה יוקרא, לפי ההגדרות שעל המסך.')}
    >
      <TextField
        label={translate('שם הצופה')}
        value={name}
        maxLength={40}
        onChange={next => edit({ name: next })}
      />
      <TextField
        label={translate('ההודעה בצ׳אט')}
        value={message}
        maxLength={300}
        onChange={next => edit({ message: next })}
      />
      <div className="tts-verdict" data-read={verdict.read} role="status">
        {verdict.read ? (
          <p>
            <strong>{translate('יוקרא:')}</strong> <bdi>"{text}"</bdi>
          </p>
        ) : (
          <p>
            <strong>{translate('לא יוקרא')}</strong> {verdict.reason}
          </p>
        )}
        {verdict.read && verdict.clipped && (
          <p className="small">{translate('ההודעה נחתכה אחרי {0} תווים.', settings.maxLength)}</p>
        )}
        {!enabled && (
          <p className="small">{translate('ההקראה כבויה כרגע. בשידור לא יוקרא כלום עד שתפעיל אותה.')}</p>
        )}
      </div>
      <div className="row">
        <Button
          icon="volume"
          disabled={!verdict.read}
          onClick={() => pageAudio.speak({ ...settings, text, maxQueue: undefined })}
        >
          {translate('השמע כאן')}
        </Button>
        <Button variant="primary" disabled={!verdict.read} busy={sending} onClick={() => void send()}>
          {dirty ? translate('שמור ושלח לשידור') : translate('שלח לשידור')}
        </Button>
        <Button variant="ghost" icon="stop" onClick={() => pageAudio.stopAll()}>
          {translate('עצור')}
        </Button>
      </div>
      <p className="muted small">
        {translate('"השמע כאן" מנגן רק במחשב הזה. "שלח לשידור" מקריא דרך השידור, כמו הודעה אמיתית מהצ׳אט.')}
      </p>
    </Card>
  );
}

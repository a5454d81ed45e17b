import { type FormEvent, useState } from 'react';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { connectionStatusText } from '@/core/stream/connectionStatusText';
import { connectTo, ignoreSecondClick } from '@/core/stream/streamConnection';
import { usernameFieldId } from '@/core/stream/usernameField';

const stateLabels: Record<ConnState['status'], string> = {
  connected: 'מחובר',
  connecting: 'מתחבר',
  waiting: 'ממתין לשידור',
  error: 'שגיאה',
  idle: 'לא מחובר',
};

/** Where the streamer types whose room to join, sees how that stands, and leaves it. */
export function ConnectBar({ client }: { client: LiveClient }) {
  const online = useLive(client, state => state.online);
  const conn = useLive(client, state => state.conn);
  const stored = useLive(client, state => state.data?.settings.tiktokUsername || state.conn.username);
  /** Null while the field follows what is stored. */
  const [typed, setTyped] = useState<string | null>(null);
  const [doing, setDoing] = useState<'connect' | 'disconnect' | null>(null);

  const shown = online ? conn.status : 'error';
  const active = shown === 'connected' || shown === 'connecting' || shown === 'waiting';
  // In a room by another way: the name that was never joined must not come back after the stream.
  if (typed !== null && !doing && (conn.status === 'connected' || conn.status === 'waiting')) setTyped(null);
  const text = active ? stored : (typed ?? stored);

  const connect = async () => {
    if (await connectTo(text)) setTyped(null);
  };

  const disconnect = async () => {
    const { ok } = await api.disconnect();
    if (!ok) toast.error('הניתוק נכשל. נסה שוב.');
  };

  const submit = async (event: FormEvent) => {
    event.preventDefault();
    if (doing) return;
    setDoing(active ? 'disconnect' : 'connect');
    await (active ? disconnect() : connect());
    setDoing(null);
  };

  return (
    <form
      className="topbar-connect"
      data-state={shown}
      onSubmit={event => void submit(event)}
      onClickCapture={ignoreSecondClick}
    >
      <span
        className="topbar-connect-state"
        role="status"
        data-tip={online ? connectionStatusText(conn) : translate('השרת המקומי לא עונה')}
        data-tip-pos="below"
      >
        <span className="topbar-connect-dot" />
        {online ? translate(stateLabels[conn.status]) : translate('מנותק')}
      </span>
      <span className="topbar-connect-user" dir="ltr">
        <span aria-hidden="true">@</span>
        <input
          id={usernameFieldId}
          value={text}
          onChange={event => setTyped(event.target.value)}
          placeholder="tiktok_user"
          aria-label={translate('שם המשתמש ב-TikTok')}
          disabled={active}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
        />
      </span>
      <Button type="submit" size="sm" variant={active ? 'secondary' : 'primary'} busy={doing !== null}>
        {active || doing === 'disconnect'
          ? translate('התנתק')
          : doing
            ? translate('מתחבר…')
            : translate('התחבר')}
      </Button>
    </form>
  );
}

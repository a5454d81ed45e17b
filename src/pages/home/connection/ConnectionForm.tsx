import { type FormEvent, type RefObject, useId, useState } from 'react';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import { connectTo, ignoreSecondClick } from '@/core/stream/streamConnection';
import type { ConnectionState } from './HomeConnectionCard';

interface ConnectionFormProps {
  state: ConnectionState;
  conn: ConnState;
  /** The user name that the field shows until the streamer types another one. */
  stored: string;
  inputRef: RefObject<HTMLInputElement | null>;
}

/** The user name, and the one or two things that can be done with it at the moment. */
export function ConnectionForm({ state, conn, stored, inputRef }: ConnectionFormProps) {
  const id = useId();
  /** Null while the field follows the stored name. */
  const [typed, setTyped] = useState<string | null>(null);
  const [busy, setBusy] = useState<'connect' | 'disconnect' | null>(null);
  const fixed = state === 'connected' || state === 'connecting' || state === 'waiting';
  const text = fixed ? stored : (typed ?? stored);
  const username = normalizeUsername(text);
  // Or a name that was typed before, and never joined, would be back after the stream, or after the wait for it.
  if (typed !== null && !busy && (state === 'connected' || state === 'waiting')) setTyped(null);

  const connect = async () => {
    if (!username) inputRef.current?.focus();
    setBusy('connect');
    if (await connectTo(text)) setTyped(null);
    setBusy(null);
  };

  const disconnect = async () => {
    setBusy('disconnect');
    const { ok } = await api.disconnect();
    setBusy(null);
    if (!ok) toast.error('הניתוק נכשל. נסה שוב.');
    else toast(state === 'waiting' ? 'הפסקנו להמתין לשידור' : 'התנתקת מהשידור');
  };

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!fixed && !busy) void connect();
  };

  return (
    <form className="home-conn-form" onSubmit={submit} onClickCapture={ignoreSecondClick}>
      <label className="sr-only" htmlFor={id}>
        {translate('שם המשתמש שלך ב-TikTok')}
      </label>
      <span className="home-conn-user" dir="ltr">
        <span aria-hidden="true">@</span>
        <input
          ref={inputRef}
          id={id}
          className="input"
          value={text}
          onChange={event => setTyped(event.target.value)}
          placeholder="username"
          readOnly={fixed}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
        />
      </span>
      {state === 'waiting' ? (
        <>
          <Button size="lg" icon="refresh" busy={busy === 'connect'} onClick={() => void connect()}>
            {translate('בדוק עכשיו')}
          </Button>
          <Button size="lg" variant="ghost" busy={busy === 'disconnect'} onClick={() => void disconnect()}>
            {translate('הפסק להמתין')}
          </Button>
        </>
      ) : fixed ? (
        <Button size="lg" icon="x" busy={busy === 'disconnect'} onClick={() => void disconnect()}>
          {state === 'connected' ? translate('התנתק') : translate('בטל¦cancel')}
        </Button>
      ) : (
        <Button
          type="submit"
          size="lg"
          variant="primary"
          icon="plug"
          busy={busy === 'connect'}
          disabled={state === 'offline' || !username}
        >
          {state === 'error' && username === conn.username ? translate('נסה שוב') : translate('התחבר')}
        </Button>
      )}
    </form>
  );
}

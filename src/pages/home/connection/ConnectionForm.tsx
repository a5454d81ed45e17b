/*
 * Draws the user name field with the buttons that suit the present state, and hands what the
 * streamer does to useRoomForm, which holds the text and says what is under way. Waiting offers
 * another check or giving up, any other joined state offers leaving, and the rest offer
 * connecting. Connecting goes through the form's submit, while the other buttons call the form's
 * functions directly.
 */
import { type FormEvent, type RefObject, useId } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import { ignoreSecondClick } from '@/core/stream/streamConnection';
import { useRoomForm } from '@/core/stream/useRoomForm';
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
  const form = useRoomForm(conn, state !== 'offline', stored, 'home room');
  const { text, joined, doing } = form;
  const username = normalizeUsername(text);

  // The toast's text goes by the state at the click, which this closure keeps even if the card is
  // drawn in another state before the answer comes. It waits for a true result.
  const disconnect = async () => {
    if (await form.disconnect())
      toast(state === 'waiting' ? translate('הפסקנו להמתין לשידור') : translate('התנתקת מהשידור'));
  };

  const submit = (event: FormEvent) => {
    event.preventDefault();
    // Enter in the field can submit even where no submit button is drawn, and a read-only field
    // doesn't prevent it, so a joined room or a running request is turned away here.
    if (joined || doing) return;
    if (!username) inputRef.current?.focus();
    void form.connect();
  };

  // The capture handler sees a click before the buttons do. They change with the state, so the
  // second half of a double click could land on a button that has just appeared.
  return (
    <form className="home-conn-form sr-place" onSubmit={submit} onClickCapture={ignoreSecondClick}>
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
          onChange={event => form.type(event.target.value)}
          placeholder="username"
          readOnly={joined}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
        />
      </span>
      {state === 'waiting' ? (
        <>
          <Button size="lg" icon="refresh" busy={doing === 'connect'} onClick={() => void form.connect()}>
            {translate('בדוק עכשיו')}
          </Button>
          <Button size="lg" variant="ghost" busy={doing === 'disconnect'} onClick={() => void disconnect()}>
            {translate('הפסק להמתין')}
          </Button>
        </>
      ) : joined ? (
        <Button size="lg" icon="x" busy={doing === 'disconnect'} onClick={() => void disconnect()}>
          {state === 'connected' ? translate('התנתק') : translate('בטל¦cancel')}
        </Button>
      ) : (
        <Button
          type="submit"
          size="lg"
          variant="primary"
          icon="plug"
          busy={doing === 'connect'}
          disabled={state === 'offline' || !username}
        >
          {state === 'error' && username === conn.username ? translate('נסה שוב') : translate('התחבר')}
        </Button>
      )}
    </form>
  );
}

/*
 * Draws the form in the top bar that joins a room and leaves it again. The connection, the online
 * flag and the stored name come from the live client; useRoomForm turns them into the text of the
 * field, the two actions and what is under way. One submit button serves both directions, and
 * losing the local server overrides whatever connection status was last known.
 */
import type { FormEvent } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { connectionStatusText } from '@/core/stream/connectionStatusText';
import { ignoreSecondClick } from '@/core/stream/streamConnection';
import { useRoomForm } from '@/core/stream/useRoomForm';
import { usernameFieldId } from '@/core/stream/usernameField';

/**
 * Source texts, translated only when drawn. The Record type makes a new connection status without
 * a label a type error.
 */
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
  // An empty saved name counts as none, so the name of the connection is used then, as it is
  // before the data has arrived.
  const stored = useLive(client, state => state.data?.settings.tiktokUsername || state.conn.username);
  const { text, type, joined, doing, connect, disconnect } = useRoomForm(conn, online, stored, 'room');

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page again.
    event.preventDefault();
    // Enter in the field gets here as well as the button, so the check for work under way belongs
    // here. With nothing under way, joined alone decides between leaving and joining.
    if (!doing) void (joined ? disconnect() : connect());
  };

  // The button's text tests for `disconnect` before other work: if joined is already false while
  // leaving is still under way, it goes on saying disconnect instead of connecting.
  return (
    <form
      className="topbar-connect"
      data-state={online ? conn.status : 'error'}
      onSubmit={submit}
      onClickCapture={ignoreSecondClick}
    >
      <span
        className="topbar-connect-state"
        role="status"
        data-tip={online ? connectionStatusText(conn) : translate('השרת המקומי לא עונה')}
        data-tip-pos="below"
      >
        <span className="topbar-connect-dot own-colors" />
        {online ? translate(stateLabels[conn.status]) : translate('מנותק')}
      </span>
      <span className="topbar-connect-user" dir="ltr">
        <span aria-hidden="true">@</span>
        <input
          id={usernameFieldId}
          value={text}
          onChange={event => type(event.target.value)}
          placeholder="tiktok_user"
          aria-label={translate('שם המשתמש ב-TikTok')}
          disabled={joined}
          // As wide as the name, also in docks that know no `field-sizing`.
          style={joined ? { width: `${text.length}ch` } : undefined}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
        />
      </span>
      <Button type="submit" size="sm" variant={joined ? 'secondary' : 'primary'} busy={doing !== null}>
        {joined || doing === 'disconnect'
          ? translate('התנתק')
          : doing
            ? translate('מתחבר…')
            : translate('התחבר')}
      </Button>
    </form>
  );
}

/*
 * Shows the TikTok user that the program is connected to or would join next, with one button
 * below. While connected the button leaves the stream; otherwise it leads to the field where
 * another name is typed, which lies outside this card. Both ways may go through `leaveRoom`, and
 * its answer decides what follows.
 */
import { useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { toast } from '@/core/kit/windows/toast';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { leaveRoom } from '@/core/stream/streamConnection';
import { focusUsernameField } from '@/core/stream/usernameField';

interface TikTokAccountCardProps {
  conn: ConnState;
  /** The user name of the settings, which is joined next. */
  stored: string;
}

export function TikTokAccountCard({ conn, stored }: TikTokAccountCardProps) {
  const [busy, setBusy] = useState(false);
  // The name of the connection goes before the stored one. An empty one counts as missing, and
  // with both empty the card asks for a name.
  const name = conn.username || stored;
  const connected = conn.status === 'connected';

  // The toast comes only if leaving worked, but the button is released after either answer.
  const disconnect = async () => {
    setBusy(true);
    if (await leaveRoom()) toast(translate('התנתקת מהשידור'));
    setBusy(false);
  };
  // While a stream is waited for, the name stands: the wait ends first.
  const changeUser = async () => {
    if (conn.status === 'waiting' || conn.status === 'connecting') {
      setBusy(true);
      const left = await leaveRoom();
      setBusy(false);
      // Still in the wait, so the field is not offered; the button is free again for another try.
      if (!left) return;
    }
    focusUsernameField();
  };

  return (
    <Card icon="user" title={translate('חשבון TikTok')}>
      <div className="account-who">
        <Avatar name={name || '?'} size={56} />
        <div className="grow">
          <strong className="cut">
            {name ? <span className="ltr">@{name}</span> : translate('עוד לא הוגדר משתמש')}
          </strong>
          <p className="muted small">
            {connected
              ? translate('מחובר לשידור עכשיו')
              : name
                ? translate('החשבון שאליו נתחבר בשידור הבא')
                : translate('כתוב את שם המשתמש בפס העליון')}
          </p>
        </div>
      </div>
      {connected ? (
        <Button className="account-wide" busy={busy} onClick={() => void disconnect()}>
          {translate('התנתק מהשידור')}
        </Button>
      ) : (
        <Button className="account-wide" busy={busy} onClick={() => void changeUser()}>
          {translate('החלף משתמש')}
        </Button>
      )}
    </Card>
  );
}

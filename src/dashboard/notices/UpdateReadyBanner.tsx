/*
 * Shows a row once the desktop side reports an update as ready, with a button that installs it.
 * While the live connection is up or being made, the button is disabled and the text says to
 * update after the stream.
 */
import { useState } from 'react';
import { useInstallUpdate, useUpdateStatus } from '@/core/desktop/desktop';
import { Button } from '@/core/kit/controls/Button';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';
import { BannerRow } from './NoticeBanner';

/** Offers to install what has been downloaded; never in the middle of a stream. */
export function UpdateReadyBanner({ client }: { client: LiveClient }) {
  const update = useUpdateStatus();
  // Connecting counts too, or an install could start just as a stream begins.
  const onAir = useLive(client, ({ conn }) => conn.status === 'connected' || conn.status === 'connecting');
  // Kept in memory alone, so a closed banner comes back when the component mounts again.
  const [closed, setClosed] = useState(false);
  const { installing, install } = useInstallUpdate();
  if (update?.state !== 'ready' || closed) return null;

  return (
    <BannerRow tone="success" onClose={() => setClosed(true)}>
      <p className="frame-banner-text">
        <b>{translate('גרסה חדשה של TAVRO מוכנה ({0})', update.version)}</b>{' '}
        {onAir
          ? translate('אפשר לעדכן אחרי הלייב. אם לא, העדכון יותקן כשתסגור את TAVRO.')
          : translate('TAVRO ייסגר לכמה שניות ויחזור לבד. ההגדרות והקבצים שלך נשארים.')}
      </p>
      <Button variant="primary" size="sm" disabled={onAir || installing} onClick={install}>
        {installing ? translate('מעדכן…') : translate('עדכן עכשיו')}
      </Button>
    </BannerRow>
  );
}

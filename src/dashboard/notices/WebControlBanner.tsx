/*
 * Shows how many browsers control the program through the relay, with a button that cuts them off.
 * The row can't be closed and goes only when the live state reports no browser any more; the
 * disconnect request changes nothing here but the busy mark and a toast.
 */
import { useState } from 'react';
import { writeHost } from '@/core/host/hostRequest';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { BannerRow } from './NoticeBanner';

/** Nobody else controls the program without the streamer seeing it, and being able to end it. */
export function WebControlBanner({ client }: { client: LiveClient }) {
  // Counts only while the relay is online: with another state and web at 2, the comparison gives
  // false and the fallback makes it 0, as it does for a missing relay.
  const browsers = useLive(client, ({ relay }) => (relay?.state === 'online' && relay.web) || 0);
  const site = useLive(client, ({ relay }) => isolateLtr(relay?.address ?? ''));
  const [busy, setBusy] = useState(false);
  if (!browsers) return null;

  const disconnect = async () => {
    setBusy(true);
    const { ok } = await writeHost('POST', '/api/relay/disconnect');
    setBusy(false);
    if (ok) toast(translate('האתר נותק מהמחשב'));
    else toast.error(translate('הניתוק נכשל. נסה שוב.'));
  };
  return (
    <BannerRow tone="info" icon="globe">
      <p className="frame-banner-text">
        <b>{translate('מחובר מהאתר עכשיו')}</b>{' '}
        <span className="muted">
          {browsers === 1
            ? translate('דפדפן אחד של החשבון שלך שולט עכשיו בטאברו דרך {0}.', site)
            : translate('{0} דפדפנים של החשבון שלך שולטים עכשיו בטאברו דרך {1}.', browsers, site)}
        </span>
      </p>
      <Button variant="danger" size="sm" icon="x" busy={busy} onClick={() => void disconnect()}>
        {translate('נתק')}
      </Button>
    </BannerRow>
  );
}

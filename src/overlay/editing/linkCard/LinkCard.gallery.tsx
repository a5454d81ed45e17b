/*
 * Shows link cards in two titled groups, all fed by one live client. Nothing is drawn before its
 * first data arrives; after that each card gets the same state, data and client, and differs only
 * by its key, its test event and its height.
 */
import '@/core/kit/base.css';
import { Toaster } from '@/core/kit/windows/Toaster';
import { LiveClient, useLive } from '@/core/live/liveClient';
import { LinkCard } from './LinkCard';
import { LinkCards } from './LinkCards';
import { testEvents } from './testEvents';

/**
 * Made once for the module, so drawing the page again does not make a second client.
 */
const client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });

/** Saved settings are kept, and every open link follows them. */
export function Cards() {
  const live = useLive(client, state => state);
  if (!live.data) return null;
  // Taken after the check, so `data` is known to be there, which `live` alone would not tell the
  // cards.
  const page = { live, data: live.data, client };
  const { gift, bigGift, like } = testEvents();
  return (
    <div className="page">
      <LinkCards>
        <LinkCard {...page} linkKey="alerts" title="התראות" icon="bell" test={gift} />
        <LinkCard {...page} linkKey="timer" title="טיימר סאבאתון" icon="clock" />
        <LinkCard {...page} linkKey="goal-likes" title="יעד לייקים" icon="heart" test={like} />
        <LinkCard
          {...page}
          linkKey="screen-1"
          title="מסך 1"
          icon="monitor"
          extra={<span className="badge">1</span>}
        />
        <LinkCard {...page} linkKey="no-such-link" title="אין" icon="x" />
      </LinkCards>
      <LinkCards title="משחקים">
        <LinkCard {...page} linkKey="top-gifts" title="טופ מתנות" icon="trophy" test={bigGift} height={240} />
        <LinkCard {...page} linkKey="wheel" title="גלגל מזל" icon="wheel" height={300} />
      </LinkCards>
      <Toaster />
    </div>
  );
}

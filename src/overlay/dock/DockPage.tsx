import './dock.css';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { useCalmLive } from '@/core/live/useCalmLive';
import type { LiveAlert } from '@/core/model/events/events';
import { giftNameOf } from '@/core/model/gifts/giftMerge';
import { translate } from '@/core/model/text/translate';
import { GiftAnimOverlay } from '@/overlay/giftAnims';
import { useDelayPassed } from '@/overlay/time/useDelayPassed';
import { DockRowView } from './DockRowView';
import { DockSettings } from './DockSettings';
import { StatsStrip } from './StatsStrip';
import { useDockFeed } from './useDockFeed';
import { useDockHost } from './useDockHost';
import { useDockPrefs } from './useDockPrefs';

/** The stream's activity as a list to read along: for the streamer as a panel in OBS, for the audience as a source. */
export default function DockPage({ client }: { client: LiveClient }) {
  const host = useDockHost();
  const stats = useCalmLive(client, state => state.stats);
  const online = useLive(client, state => state.online);
  const [prefs, changePrefs] = useDockPrefs();
  const [rows, clear] = useDockFeed(client, stats.chat, prefs);
  const bigGift = useBigGift(client, prefs.anims, prefs.highlight);
  const [settingsOpen, setSettingsOpen] = useState(false);
  const gear = useRef<HTMLButtonElement>(null);
  const closeSettings = () => {
    setSettingsOpen(false);
    gear.current?.focus();
  };

  const places = useMemo(
    () => new Map(stats.topGifters.slice(0, 3).map(({ user }, index) => [user.id, index + 1])),
    [stats.topGifters],
  );
  // In the page the newest row stands last, so that one that moves to the top moves no other.
  const shown = rows.filter(({ kind }) => prefs.show[kind]).reverse();
  const isDock = host === 'dock';
  return (
    <main
      className="dk"
      data-host={host}
      data-theme={prefs.theme}
      data-newest={prefs.newestOnTop ? 'top' : 'bottom'}
    >
      <header className="dk-top">
        <span className="dk-dot" data-online={online || undefined} />
        <b className="dk-brand">TAVRO</b>
        <span className="dk-title">{translate('פעילות')}</span>
        <button
          ref={gear}
          type="button"
          className="dk-gear"
          aria-label={translate('הגדרות הדוק')}
          aria-expanded={settingsOpen}
          onClick={() => setSettingsOpen(open => !open)}
        >
          ⚙
        </button>
      </header>
      {prefs.stats && <StatsStrip stats={stats} />}
      {isDock && !online && <OfflineBanner />}
      <div className="dk-list">
        <ol>
          {shown.map(row => (
            <DockRowView
              key={row.key}
              row={row}
              place={places.get(row.user.id) ?? 0}
              big={row.kind === 'gift' && row.coins >= prefs.highlight}
            />
          ))}
        </ol>
        {isDock && shown.length === 0 && (
          <p className="dk-empty">
            <span aria-hidden="true">💬</span>
            {translate('מחכים לפעילות בשידור…')}
          </p>
        )}
      </div>
      {settingsOpen && (
        <DockSettings prefs={prefs} onChange={changePrefs} onClear={clear} onClose={closeSettings} />
      )}
      {bigGift && (
        <GiftAnimOverlay className="dk-anim" gift={giftNameOf(bigGift)} play={bigGift.id} wholeFrame />
      )}
    </main>
  );
}

function OfflineBanner() {
  // Every page begins without a connection, for a moment.
  if (!useDelayPassed(1000)) return null;
  return (
    <p className="dk-offline" role="status">
      {translate('אין חיבור ל-TAVRO. הדוק יתחבר שוב לבד ברגע שהאפליקציה תיפתח.')}
    </p>
  );
}

/**
 * The latest gift that is worth an animation by itself; what adds up to as much in a row is not. One that is shown
 * again plays again, though the list has it already.
 */
function useBigGift(client: LiveClient, wanted: boolean, highlight: number): LiveAlert | null {
  const [gift, setGift] = useState<LiveAlert | null>(null);
  const take = useEffectEvent((alert: LiveAlert) => {
    const { kind, count, coins } = alert;
    if (wanted && kind === 'gift' && count !== undefined && coins >= highlight) setGift(alert);
  });
  useEffect(
    () =>
      client.onMessage(message => {
        if (message.t === 'alert') take(message.alert);
        else if (message.t === 'stop') setGift(null);
      }),
    [client],
  );
  return gift;
}

import { useEffect, useEffectEvent, useState } from 'react';
import { type LiveClient, useLive } from '@/core/liveClient';
import type { LiveAlert } from '@/core/model/events';
import { FeedSaver, feedKey } from './FeedSaver';
import { type DockPrefs, type DockRow, readFeed, takeAlert, takeChat } from './rules';
import { readStored } from './storage';

/** The dock's rows, which outlive a reload of the page, and how to clear them. */
export function useDockFeed(client: LiveClient, prefs: DockPrefs): [rows: DockRow[], clear: () => void] {
  const [feed, setFeed] = useState(() => readFeed(readStored('sessionStorage', feedKey)));
  const [saver] = useState(() => new FeedSaver());
  useEffect(() => saver.keep(feed), [saver, feed]);
  useEffect(() => {
    addEventListener('pagehide', saver.save);
    return () => removeEventListener('pagehide', saver.save);
  }, [saver]);

  const chat = useLive(client, state => state.stats.chat);
  useEffect(() => {
    const now = Date.now();
    setFeed(known => takeChat(known, chat, prefs, now));
  }, [chat, prefs]);

  const take = useEffectEvent((alert: LiveAlert) => {
    const now = Date.now();
    setFeed(known => takeAlert(known, alert, prefs, now));
  });
  useEffect(() => client.onMessage(message => message.t === 'alert' && take(message.alert)), [client]);

  return [feed.rows, () => setFeed(({ chatSeen }) => ({ rows: [], chatSeen }))];
}

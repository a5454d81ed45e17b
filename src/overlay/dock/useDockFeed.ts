import { useEffect, useEffectEvent, useState } from 'react';
import { type LiveClient, useLive } from '@/core/liveClient';
import { FeedSaver, feedKey } from './FeedSaver';
import { type DockRow, readFeed, takeAlert, takeChat } from './rules';
import { readStored } from './storage';

/** The dock's rows, which outlive a reload of the page, and how to clear them. */
export function useDockFeed(client: LiveClient, max: number): [rows: DockRow[], clear: () => void] {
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
    setFeed(known => takeChat(known, chat, max, now));
  }, [chat, max]);

  const most = useEffectEvent(() => max);
  useEffect(
    () =>
      client.onMessage(message => {
        if (message.t !== 'alert') return;
        const [limit, now] = [most(), Date.now()];
        setFeed(known => takeAlert(known, message.alert, limit, now));
      }),
    [client],
  );

  return [feed.rows, () => setFeed(({ chatSeen }) => ({ rows: [], chatSeen }))];
}

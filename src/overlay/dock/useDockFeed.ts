/*
 * Keeps the feed as state that starts from the window's storage and changes only through the pure
 * functions in rules.ts. Chat lines come in with the statistics, alerts and removals as messages,
 * and each new feed goes to the saver.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { windowStore } from '@/core/browser/storage';
import type { LiveClient } from '@/core/live/liveClient';
import type { HostMessage } from '@/core/model/live/live';
import type { ChatLine } from '@/core/model/live/stats';
import { FeedSaver, feedKey } from './FeedSaver';
import { type DockPrefs, type DockRow, dropLines, readFeed, takeAlert, takeChat } from './rules';

/** The dock's rows, which outlive a reload of the page, and how to clear them. */
export function useDockFeed(
  client: LiveClient,
  chat: readonly ChatLine[],
  prefs: DockPrefs,
): [rows: DockRow[], clear: () => void] {
  const [feed, setFeed] = useState(() => readFeed(windowStore.read(feedKey)));
  const [saver] = useState(() => new FeedSaver());
  useEffect(() => saver.keep(feed), [saver, feed]);
  useEffect(() => {
    // A write may still be waiting when the page goes, and would be lost.
    addEventListener('pagehide', saver.save);
    return () => removeEventListener('pagehide', saver.save);
  }, [saver]);

  useEffect(() => {
    const now = Date.now();
    setFeed(known => takeChat(known, chat, prefs, now));
  }, [chat, prefs]);

  const hear = useEffectEvent((message: HostMessage) => {
    if (message.t !== 'alert' && message.t !== 'removed') return;
    const now = Date.now();
    // What was said before it may not have been taken in yet.
    const said = client.getState().stats.chat;
    // Chat goes first, so that a line removed before it was taken in counts as seen and can't
    // enter later.
    setFeed(known => {
      const feed = takeChat(known, said, prefs, now);
      return message.t === 'alert'
        ? takeAlert(feed, message.alert, prefs, now)
        : dropLines(feed, message.lines);
    });
  });
  useEffect(() => client.onMessage(message => hear(message)), [client]);

  // Without chatSeen the lines still in the statistics would fill the list again.
  return [feed.rows, () => setFeed(({ chatSeen }) => ({ rows: [], chatSeen }))];
}

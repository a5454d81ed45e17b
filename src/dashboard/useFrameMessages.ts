/*
 * Listens outside the pages for as long as the caller is mounted: host notices and refused
 * view-only actions become toasts, and a timer loads support tickets. Each effect takes back its
 * own listener or timers.
 */
import { useEffect } from 'react';
import { viewOnlyEvent } from '@/core/host/viewOnly';
import { toast } from '@/core/kit/windows/toast';
import type { LiveClient } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';
import { hasTickets, inboxPollMs, loadTickets } from '@/core/support/supportInbox';
import { isPageHidden } from '@/core/time/pageHidden';

const firstLookMs = 8000;

/** What reaches the streamer on whatever page: the host's notices, and answers of the support. */
export function useFrameMessages(client: LiveClient): void {
  useEffect(
    () =>
      client.onMessage(message => {
        if (message.t === 'notice') toast.error(message.text);
      }),
    [client],
  );

  useEffect(() => {
    const tell = () => toast.error(translate('זה מצב צפייה. כדי לשנות ולהפעיל, פתח את טאברו במחשב.'));
    window.addEventListener(viewOnlyEvent, tell);
    return () => window.removeEventListener(viewOnlyEvent, tell);
  }, []);

  useEffect(() => {
    const look = () => {
      // Asked at each look, so a hidden page skips its turn and catches up at a later one.
      if (hasTickets() && !isPageHidden()) void loadTickets();
    };
    // An interval doesn't fire at once, so the first look has its own timer.
    const first = setTimeout(look, firstLookMs);
    const poll = setInterval(look, inboxPollMs);
    return () => {
      clearTimeout(first);
      clearInterval(poll);
    };
  }, []);
}

import { LiveClient } from '@/core/live/liveClient';
import type { WidgetKind } from '@/core/model/widgets/widget';

/** Kinds whose links say what they show. */
const links: Partial<Record<WidgetKind, string>> = {
  goal: 'goal-likes',
  lastEvent: 'last-gift',
  leaderboard: 'top-likes',
  screen: 'screen-1',
};

let client: LiveClient | null = null;

/**
 * With `&live` exhibits show what the running program tells, also what is simulated. It tells an overlay no more than
 * its widget reads, so the page passes for that of the kind's link.
 */
export function liveSource(kind: WidgetKind): LiveClient | null {
  if (!new URLSearchParams(location.search).has('live')) return null;
  client ??= new LiveClient({
    t: 'hello',
    role: 'overlay',
    orientation: 'portrait',
    link: links[kind] ?? kind,
  });
  return client;
}

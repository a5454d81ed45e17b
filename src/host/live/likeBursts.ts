import type { LikeBurst } from '@/core/model/events/events';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { HostContext } from '../contract';

const gatherMs = 250;
/** The alert knows by them that a test was run again, as the latest to like is still the same. */
const shownBy: readonly WidgetKind[] = ['likeFountain', 'likeAlert'];

/** Hearts rise from the like fountains soon after a tap, but not one message a tap. */
export function sendLikeBursts({ road, send, clock }: HostContext): void {
  const waiting = new Map<string, LikeBurst>();

  function tell(): void {
    const likes = [...waiting.values()];
    waiting.clear();
    send.showing(shownBy, { t: 'likes', likes });
  }

  road.join('alert', 'whole', ({ event }) => {
    if (event.type !== 'like') return;
    const { id, name, avatar = '' } = event.user;
    if (waiting.size === 0) clock.after(gatherMs, tell);
    const count = (waiting.get(id)?.count ?? 0) + event.count;
    waiting.set(id, { id, name, avatar, count });
  });
}

import type { LikeBurst } from '@/core/model/events/events';
import type { HostContext } from '../contract';

const gatherMs = 250;

/** Hearts rise from the like fountains soon after a tap, but not one message a tap. */
export function sendLikeBursts({ road, send, clock }: HostContext): void {
  const waiting = new Map<string, LikeBurst>();

  function tell(): void {
    const likes = [...waiting.values()];
    waiting.clear();
    send.showing('likeFountain', { t: 'likes', likes });
  }

  road.join('alert', 'whole', ({ event }) => {
    if (event.type !== 'like') return;
    const { id, name, avatar = '' } = event.user;
    if (waiting.size === 0) clock.after(gatherMs, tell);
    const count = (waiting.get(id)?.count ?? 0) + event.count;
    waiting.set(id, { id, name, avatar, count });
  });
}

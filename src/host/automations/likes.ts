import type { TakenPart } from '@/core/model/automations/triggers/triggerKind';
import type { LiveEvent } from '@/core/model/events/events';
import type { HostContext, Turnout } from '../contract';

/**
 * A busy room tells only some of its likes one by one, and with them how many it has had in all. A rule for the likes of
 * all viewers goes by what they read on the stream. Ask with every event: what has come before a rule is not its own.
 */
export function followLikes({ services }: Pick<HostContext, 'services'>) {
  let last = { stream: 0, likes: 0 };
  return (event: LiveEvent, turnout: Turnout): TakenPart => {
    const stream = services.find('stream');
    if (event.type !== 'like' || !stream) return turnout;
    const { startedAt, likes } = stream;
    const untold = last.stream === startedAt ? likes - event.count - last.likes : 0;
    last = { stream: startedAt, likes };
    return { ...turnout, allLikes: likes, untoldLikes: Math.max(0, untold) };
  };
}

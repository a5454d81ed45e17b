import type { ChatUser, LiveAlert } from '@/core/model/events/events';
import type { HostMessage } from '@/core/model/live/live';
import { sampleReaction } from '@/overlay/reactions/samples';
import { hardPeople } from './people';

let lastId = 0;

/** An alert as the host tells it; whatever isn't given is that of a follower. */
export const alertOf = (user: ChatUser, more: Partial<LiveAlert> = {}): HostMessage => ({
  t: 'alert',
  alert: { id: ++lastId, kind: 'follow', text: '', coins: 0, user, ...more },
});

/** The `index` picks the gift: cheap ones, middle ones and dear ones. */
export function giftOf(user: ChatUser, index = 0, count = 1): HostMessage {
  const { name, coins, image } = sampleReaction(index).gift;
  const text = `${name} ×${count}`;
  return alertOf(user, { kind: 'gift', text, gift: name, coins: coins * count, count, image });
}

const likesOf = (user: ChatUser): HostMessage => ({
  t: 'likes',
  likes: [{ id: user.id, name: user.name, avatar: user.avatar, count: 15 }],
});

/** What goes on on a lively stream, one thing after another, by people with hard names. */
export function happening(index: number): HostMessage[] {
  const user = hardPeople[index % hardPeople.length]!;
  const kind = (['gift', 'follow', 'gift', 'share', 'gift', 'subscribe'] as const)[index % 6]!;
  return [kind === 'gift' ? giftOf(user, index, 1 + (index % 12)) : alertOf(user, { kind }), likesOf(user)];
}

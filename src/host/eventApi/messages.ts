import type { LiveEvent, LiveUser } from '@/core/model/events/events';

/** What games and tools of streamers listen for, by the names that they know. */
export interface ToolMessage {
  event: 'gift' | 'chat' | 'like' | 'follow' | 'share' | 'subscribe' | 'member' | 'roomUser';
  data: Record<string, unknown>;
}

/** A live event as those tools read it; null for what they don't know. Gifts come with the whole of their streak. */
export function toolMessage(event: LiveEvent, likesOfAll: number): ToolMessage | null {
  switch (event.type) {
    case 'gift':
      return {
        event: 'gift',
        data: {
          ...viewer(event.user),
          giftId: event.giftId ?? 0,
          giftName: event.gift,
          giftPictureUrl: event.image ?? '',
          repeatCount: event.count,
          repeatEnd: true,
          diamondCount: event.coins,
        },
      };
    case 'chat':
      return { event: 'chat', data: { ...viewer(event.user), comment: event.text } };
    case 'like':
      return {
        event: 'like',
        data: { ...viewer(event.user), likeCount: event.count, totalLikeCount: likesOfAll },
      };
    case 'join':
      return { event: 'member', data: viewer(event.user) };
    case 'follow':
    case 'share':
    case 'subscribe':
      return { event: event.type, data: viewer(event.user) };
    case 'viewers':
      return { event: 'roomUser', data: { viewerCount: event.count } };
    default:
      return null;
  }
}

const viewer = ({ id, uid, name, avatar, follower, subscriber, moderator }: LiveUser) => ({
  userId: uid ?? '',
  uniqueId: id,
  nickname: name,
  profilePictureUrl: avatar ?? '',
  followRole: follower ? 1 : 0,
  isSubscriber: subscriber === true,
  isModerator: moderator === true,
});

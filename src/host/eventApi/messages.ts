import type { LiveEvent, LiveUser } from '@/core/model/events/events';

/** TikTok's number for gifts that come in streaks: tools wait for the end of one, which each of ours is. */
const streakGift = 1;

/** What games and tools of streamers listen for, by the names that they know. */
export interface ToolMessage {
  event: 'gift' | 'chat' | 'like' | 'follow' | 'share' | 'subscribe' | 'member' | 'roomUser';
  data: Record<string, unknown>;
}

export interface Occasion {
  /** No other message has it: some tools take two alike for one that has come twice. */
  id: string;
  at: number;
  /** The user name of whoever broadcasts. */
  streamer: string;
  likesOfAll: number;
}

/** A live event as those tools read it; null for what they don't know. Gifts come with the whole of their streak. */
export function toolMessage(event: LiveEvent, occasion: Occasion): ToolMessage | null {
  const message = messageOf(event, occasion.likesOfAll);
  return message && { ...message, data: { ...message.data, ...always(occasion) } };
}

/** Some tools read these of every message, and fail where one lacks. */
const always = ({ id, at, streamer }: Occasion) => ({
  msgId: id,
  createTime: String(at),
  timestamp: at,
  tikfinityUsername: streamer,
  emotes: [],
  userBadges: [],
});

function messageOf(event: LiveEvent, likesOfAll: number): ToolMessage | null {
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
          giftType: streakGift,
          // The same once more, by the names that older tools know.
          gift: {
            gift_id: event.giftId ?? 0,
            repeat_count: event.count,
            repeat_end: 1,
            gift_type: streakGift,
          },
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

import {
  BadgeSceneType,
  type BaseProtoMessage,
  EnvelopeDisplay,
  MemberMessageAction,
  MessageType,
  type User,
  type UserIdentity,
} from 'tiktok-live-connector';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { cutText } from '@/core/model/text/textDirection';
import { visibleName } from '@/core/model/viewers/username';
import { isAnimId } from '@/overlay/giftAnims/rules';
import type { Clock, EventOrigin } from '../contract';
import { battleReader } from './battles';
import type { keepLatest } from './latest';
import { pictureOf } from './pictureOf';
import type { RoomListener } from './room';

/** Several times what TikTok allows, so that nobody can fill the memory with one. */
const longestMessage = 1000;
const longestName = 100;

/** What outlives a broken connection: the room repeats its latest messages to whoever comes back. */
export interface RoomMemory {
  isNewOccasion: (name: string) => boolean;
  /** By TikTok's permanent numbers. */
  people: ReturnType<typeof keepLatest<LiveUser>>;
}

/** Makes live events of a room's messages. */
export function messageReader(
  listener: RoomListener,
  clock: Clock,
  { isNewOccasion, people }: RoomMemory,
): (message: BaseProtoMessage) => void {
  const live: EventOrigin = { source: 'live' };
  const tell = (event: LiveEvent, origin = live) => listener.event(event, origin);
  const readBattle = battleReader(clock);

  function tellOfBattle(message: BaseProtoMessage): void {
    const event = readBattle(message);
    if (event) listener.battle(event);
  }

  function userOf(user: User | undefined, identity?: UserIdentity): LiveUser | null {
    const read = user && readUser(user, identity);
    if (read?.uid) people.set(read.uid, read);
    return read ?? null;
  }

  /** Several messages tell of one new subscriber. */
  function subscribe(user: LiveUser | null): void {
    if (user && isNewOccasion(`subscriber ${user.id}`)) tell({ type: 'subscribe', user });
  }

  return message => {
    const { decodedData } = message;
    if (!decodedData) return tellOfBattle(message);
    const { type, data } = decodedData;
    switch (type) {
      case 'WebcastChatMessage': {
        const user = userOf(data.user, data.userIdentity);
        if (user && data.content) tell({ type: 'chat', user, text: cutText(data.content, longestMessage) });
        return;
      }
      case 'WebcastGiftMessage': {
        const user = userOf(data.user, data.userIdentity);
        const { gift, groupId, asset } = data;
        if (!user || !gift) return;
        const anim = asset?.md5.toLowerCase();
        if (isAnimId(anim)) listener.animation(anim, asset?.resourceUrl?.urlList ?? []);
        const image = pictureOf(gift.image) || pictureOf(gift.icon);
        const event: LiveEvent = {
          type: 'gift',
          user,
          gift: cutText(gift.name, longestName),
          giftId: Number(data.giftId) || Number(gift.id),
          coins: gift.diamondCount,
          count: Math.max(1, data.repeatCount),
          ...(image ? { image } : {}),
          ...(isAnimId(anim) ? { anim } : {}),
        };
        const id = groupId === '0' ? undefined : groupId;
        const streak = { ended: data.repeatEnd === 1, id };
        return tell(event, gift.type === repeatable ? { source: 'live', streak } : live);
      }
      case 'WebcastLikeMessage': {
        const user = userOf(data.user);
        if (!user || data.count <= 0) return;
        listener.likes(data.count, Number(data.total));
        return tell({ type: 'like', user, count: data.count });
      }
      case 'WebcastSocialMessage': {
        const user = userOf(data.user);
        const words = data.common?.displayText?.key ?? '';
        const follows = words.includes('follow') || data.action === '1';
        if (user && follows) tell({ type: 'follow', user });
        else if (user && (words.includes('share') || data.action === '3')) tell({ type: 'share', user });
        if (follows && Number(data.followCount) > 0) listener.followers(Number(data.followCount));
        return;
      }
      case 'WebcastMemberMessage': {
        const user = userOf(data.user);
        if (data.action === MemberMessageAction.MEMBER_MESSAGE_ACTION_SUBSCRIBED) subscribe(user);
        else if (user && data.action === MemberMessageAction.MEMBER_MESSAGE_ACTION_JOINED)
          tell({ type: 'join', user });
        return;
      }
      case 'WebcastSubNotifyMessage':
        if (data.messageType === MessageType.SUB_SUCCESS) subscribe(userOf(data.user));
        return;
      case 'WebcastBarrageMessage': {
        const words = [data.content?.key, data.commonBarrageContent?.key].join(' ').toLowerCase();
        if (words.includes('superfanjoined')) subscribe(userOf(data.user));
        return;
      }
      case 'WebcastRoomUserSeqMessage':
        return tell({ type: 'viewers', count: Number(data.total) });
      case 'WebcastEnvelopeMessage': {
        const chest = data.envelopeInfo;
        if (!chest?.diamondCount || data.display === EnvelopeDisplay.HIDE) return;
        // Told again and again while it waits to be opened.
        if (!isNewOccasion(`chest ${chest.envelopeId}`)) return;
        const { sendUserId: uid, sendUserName: name } = chest;
        const avatar = pictureOf(chest.sendUserAvatar);
        const user = people.get(uid) ?? {
          id: uid,
          uid,
          name: visibleName(name, uid),
          ...(avatar ? { avatar } : {}),
        };
        return tell({ type: 'treasure', user, coins: chest.diamondCount });
      }
      default:
        return tellOfBattle(message);
    }
  };
}

/** The type of gift that a viewer can send again and again in one streak. */
const repeatable = 1;

function readUser(user: User, identity?: UserIdentity): LiveUser | null {
  const uid = user.id === '0' ? '' : user.id;
  const id = user.displayId.slice(0, longestName).toLowerCase() || uid;
  if (!id) return null;
  const badge = (scene: BadgeSceneType) => user.badgeList.find(({ sceneType }) => sceneType === scene);
  const avatar = pictureOf(user.avatarThumb) || pictureOf(user.avatarMedium) || pictureOf(user.avatarLarge);
  const level =
    Number(badge(BadgeSceneType.FANS)?.privilegeLogExtra?.level) || user.fansClub?.data?.level || 0;
  const follower =
    identity?.isFollowerOfAnchor ||
    identity?.isMutualFollowingWithAnchor ||
    ['1', '2'].includes(user.followInfo?.followStatus ?? '');
  const subscriber =
    identity?.isSubscriberOfAnchor ||
    user.subscribeInfo?.isSubscribedToAnchor ||
    badge(BadgeSceneType.SUBSCRIBER) ||
    badge(BadgeSceneType.NEW_SUBSCRIBER);
  const moderator = identity?.isModeratorOfAnchor || user.userAttr?.isAdmin || badge(BadgeSceneType.ADMIN);
  const read: LiveUser = { id, name: visibleName(user.nickname, user.displayId, uid) };
  if (uid) read.uid = uid;
  if (avatar) read.avatar = avatar;
  if (follower) read.follower = true;
  if (subscriber) read.subscriber = true;
  if (moderator) read.moderator = true;
  if (level > 0) read.teamLevel = level;
  return read;
}

/*
 * Turns the decoded messages of a live room into the program's own events and tells them to the
 * room's listener; what the switch doesn't know goes to the battle reader. Senders are read by
 * userOf, which also remembers them by number, so that a later message with less in it can still
 * be given a name. The memory is handed in from outside: it keeps repeated news from being told
 * twice and a removed comment from being shown after all.
 */
import {
  BadgeSceneType,
  type BaseProtoMessage,
  EnvelopeDisplay,
  UserFansClubFansClubDataUserFansClubStatus as FanStatus,
  MemberMessageAction,
  MessageType,
  type User,
  type UserIdentity,
} from 'tiktok-live-connector';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { cutText } from '@/core/model/text/textDirection';
import { tidyText } from '@/core/model/text/tidyText';
import { translate } from '@/core/model/text/translate';
import { isVisible, visibleName } from '@/core/model/viewers/username';
import { isAnimId } from '@/overlay/giftAnims/rules';
import type { Clock, EventOrigin } from '../contract';
import { battleReader } from './battles';
import type { keepLatest } from './latest';
import { pictureOf } from './pictureOf';
import type { Comment, RoomListener } from './room';

/** Several times what TikTok allows, so that nobody can fill the memory with one. */
const longestMessage = 1000;
const longestName = 100;

/** What outlives a broken connection: the room repeats its latest messages to whoever comes back. */
export interface RoomMemory {
  /** In the same room. */
  isNewOccasion: (name: string) => boolean;
  /** By TikTok's permanent numbers. */
  people: ReturnType<typeof keepLatest<LiveUser>>;
  /** By the numbers of their messages; null for those that are removed. */
  comments: ReturnType<typeof keepLatest<Comment | null>>;
}

/** Makes live events of a room's messages. `streamerUid` is TikTok's number of the streamer; empty when it isn't known. */
export function messageReader(
  listener: RoomListener,
  clock: Clock,
  { isNewOccasion, people, comments }: RoomMemory,
  streamerUid: string,
): (message: BaseProtoMessage) => void {
  const live: EventOrigin = { source: 'live' };
  const tell = (event: LiveEvent, origin = live) => listener.event(event, origin);
  const readBattle = battleReader(clock);

  function tellOfBattle(message: BaseProtoMessage): void {
    const event = readBattle(message);
    if (event) listener.battle(event);
  }

  // Null for a user with neither a displayId nor a number. An empty name is filled from what was
  // remembered under the same number, and the result replaces that entry, so the next message
  // finds the name again.
  function userOf(user: User | undefined, identity?: UserIdentity): LiveUser | null {
    const read = user && readUser(user, identity);
    if (!read) return null;
    const level = fanLevelOf(user);
    if (level > 0) read.teamLevel = level;
    // Some messages tell of somebody only by the number.
    read.name ||= people.get(read.uid ?? '')?.name ?? translate('צופה');
    if (read.uid) people.set(read.uid, read);
    return read;
  }

  /** In a room with several broadcasters each gets gifts of their own. */
  const isForOther = (to: User | undefined): boolean =>
    streamerUid !== '' && !['', '0', streamerUid].includes(to?.id ?? '');

  /** The level in the streamer's fan club: viewers may be in others, too, and leave it again. */
  function fanLevelOf({ badgeList, fansClub }: User): number {
    const badge = badgeList.find(({ sceneType }) => sceneType === BadgeSceneType.FANS);
    const { anchorId, userFansClubStatus, level } = fansClub?.data ?? {};
    const isOwn = streamerUid !== '' && anchorId === streamerUid && userFansClubStatus === FanStatus.ACTIVE;
    // A missing level gives NaN, which is falsy like 0, so the club's level comes next. A badge of
    // '12' gives 12; without a badge, an active membership of level 7 in this streamer's club
    // gives 7, and one in another's gives 0.
    return Number(badge?.privilegeLogExtra?.level) || (isOwn && level) || 0;
  }

  /** Several messages tell of one new subscriber. */
  function subscribe(user: LiveUser | null): void {
    if (user && isNewOccasion(`subscriber ${user.id}`)) tell({ type: 'subscribe', user });
  }

  /** Some stop following and begin again, to be thanked once more. */
  function follow(user: LiveUser): void {
    if (isNewOccasion(`follower ${user.id}`)) tell({ type: 'follow', user });
  }

  return message => {
    const { decodedData } = message;
    if (!decodedData) return tellOfBattle(message);
    const { type, data } = decodedData;
    switch (type) {
      case 'WebcastChatMessage': {
        const user = userOf(data.user, data.userIdentity);
        // In a storm the word that it is removed may come first.
        if (!user || !isVisible(data.content) || comments.get(message.msgId) === null) return;
        const text = cutText(tidyText(data.content), longestMessage);
        // Kept just as it is told, tidied and cut, because a removal compares it with the texts of
        // told comments.
        comments.set(message.msgId, { user, text });
        return tell({ type: 'chat', user, text });
      }
      case 'WebcastImDeleteMessage': {
        // Read before the next line puts null in their place, or there would be no text left to
        // compare.
        const removed = data.deleteMsgIds.map(id => comments.get(id));
        for (const id of data.deleteMsgIds) comments.set(id, null);
        // Chat events carry no message number, so the listener gets a test for its comments: by a
        // removed person, or with the same words from the same person. Whoever wrote 'hi' twice
        // and has one removed loses both.
        return listener.removed(
          ({ user: { uid = '' }, text }) =>
            data.deleteUserIds.includes(uid) ||
            removed.some(comment => comment?.text === text && (comment.user.uid ?? '') === uid),
        );
      }
      case 'WebcastGiftMessage': {
        const user = userOf(data.user, data.userIdentity);
        const { gift, groupId, asset } = data;
        const giftId = Number(data.giftId) || Number(gift?.id ?? 0);
        if (!user || !(gift || giftId) || isForOther(data.toUser)) return;
        const anim = asset?.md5.toLowerCase();
        // Told before the gift, so the addresses of the animation come ahead of the event that
        // names it.
        if (isAnimId(anim)) listener.animation(anim, asset?.resourceUrl?.urlList ?? []);
        const image = pictureOf(gift?.image) || pictureOf(gift?.icon);
        const event: LiveEvent = {
          type: 'gift',
          user,
          gift: visibleName(gift?.name ?? ''),
          giftId,
          coins: gift?.diamondCount ?? 0,
          count: Math.max(1, data.repeatCount),
          ...(image ? { image } : {}),
          ...(isAnimId(anim) ? { anim } : {}),
        };
        const id = groupId === '0' ? undefined : groupId;
        const streak = { ended: data.repeatEnd === 1, id };
        // The gift's details decide whether it can repeat; without them only a group number shows
        // it. Group '77' without details makes a streak, while group '0' has become undefined and
        // makes a plain gift.
        const repeats = gift ? gift.combo || gift.type === repeatable : id !== undefined;
        return tell(event, repeats ? { source: 'live', streak } : live);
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
        // Either sign is enough, and a follow is looked for first, so a message with signs of both
        // is no share.
        const follows = words.includes('follow') || data.action === '1';
        if (user && follows) follow(user);
        else if (user && (words.includes('share') || data.action === '3')) tell({ type: 'share', user });
        // The number of followers counts even where the sender can't be read.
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
        // These are dropped before the occasion is noted, so a chest first told without coins or
        // as hidden can still be told later under the same number.
        if (!chest?.diamondCount || data.display === EnvelopeDisplay.HIDE) return;
        // Told again and again while it waits to be opened.
        if (!isNewOccasion(`chest ${chest.envelopeId}`)) return;
        const uid = chest.sendUserId === '0' ? '' : chest.sendUserId;
        const avatar = pictureOf(chest.sendUserAvatar);
        // userOf stores nobody under an empty number, so a chest without a sender gets the user
        // built here, with an empty id.
        const user = people.get(uid) ?? {
          id: uid,
          ...(uid ? { uid } : {}),
          name: visibleName(chest.sendUserName) || translate('צופה'),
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
  // The displayId, cut and in small letters, is the id wherever there is one; the number only
  // fills in. 'Noa' with the number '0' becomes the id 'noa' without a uid.
  const id = user.displayId.slice(0, longestName).toLowerCase() || uid;
  if (!id) return null;
  const badge = (scene: BadgeSceneType) => user.badgeList.find(({ sceneType }) => sceneType === scene);
  const avatar = pictureOf(user.avatarThumb) || pictureOf(user.avatarMedium) || pictureOf(user.avatarLarge);
  // For this and the two below, one yes among the sources is enough. A flag without any is left
  // off the user rather than set to false.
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
  const read: LiveUser = { id, name: visibleName(user.nickname, user.displayId) };
  if (uid) read.uid = uid;
  if (avatar) read.avatar = avatar;
  if (follower) read.follower = true;
  if (subscriber) read.subscriber = true;
  if (moderator) read.moderator = true;
  return read;
}

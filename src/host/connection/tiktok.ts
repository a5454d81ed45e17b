import type { EventEmitter } from 'node:events';
import {
  BadgeSceneType,
  type BaseProtoMessage,
  ControlAction,
  ControlEvent,
  createEulerClient,
  type DecodedData,
  EnvelopeDisplay,
  MemberMessageAction,
  MessageType,
  RouteConfig,
  SignConfig,
  TikTokLiveConnection,
  type User,
  type UserIdentity,
  WebcastDeserializeConfig,
} from 'tiktok-live-connector';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { visibleName } from '@/core/model/viewers/username';
import { isAnimId } from '@/overlay/giftAnims/rules';
import type { Clock, EventOrigin, Log } from '../contract';
import { battleReader, battleTypes } from './battles';
import { pictureOf } from './pictureOf';
import { remember } from './remember';
import { type JoinedRoom, type RoomListener, type RoomSource, RoomTrouble, type Standing } from './room';

// Only this file and `battles.ts` know the library and the form of TikTok's own messages.

// Reading the dozens of other kinds would cost more than all that we use.
WebcastDeserializeConfig.includeMessageTypes = [
  'WebcastChatMessage',
  'WebcastGiftMessage',
  'WebcastLikeMessage',
  'WebcastSocialMessage',
  'WebcastMemberMessage',
  'WebcastRoomUserSeqMessage',
  'WebcastEnvelopeMessage',
  'WebcastSubNotifyMessage',
  'WebcastBarrageMessage',
  'WebcastControlMessage',
  ...battleTypes,
];
WebcastDeserializeConfig.showBase64OnDecodeError = false;
// It would complain in the terminal of every message that it can't acknowledge.
process.env.DISABLE_ACK_LOG_WARNING ??= '1';

// Whatever goes wrong there is the signing service's trouble, but the library's own errors don't say so: a
// refusal for too many requests even ends in a TypeError.
const askForSignature = RouteConfig.fetchSignedWebSocketFromProvider;
RouteConfig.fetchSignedWebSocketFromProvider = async request => {
  try {
    return await askForSignature(request);
  } catch (error) {
    throw new RoomTrouble('signing', reasonOf(error));
  }
};

export interface TikTokOptions {
  clock: Clock;
  log: Log;
  /** The streamer's own key for the signing service; empty without one. */
  signKey: () => string;
  /** A room on this computer that stands in for TikTok and the signing service. */
  standIn?: string;
}

/** The signing service also knows who is live, but counts how often it is asked. */
const askServiceEveryMs = 60_000;
const requestMs = 15_000;
const unknownUser = 19881007;

export function tikTokRooms({ clock, log, signKey, standIn }: TikTokOptions): RoomSource {
  // These outlive a broken connection: the room repeats its latest messages to whoever comes back.
  const isNewMessage = remember(5000);
  const isNewOccasion = remember(1000);
  const people = new Map<string, LiveUser>();
  let service = { username: '', at: 0, standing: null as Standing | null };
  let guest = { username: '', key: '', connection: null as TikTokLiveConnection | null };

  /** Whoever only asks stays the same guest, with the cookies that TikTok gave. */
  function askingFor(username: string): TikTokLiveConnection {
    const key = signKey();
    if (!guest.connection || guest.username !== username || guest.key !== key)
      guest = { username, key, connection: connectionTo(username) };
    return guest.connection!;
  }

  function connectionTo(username: string): TikTokLiveConnection {
    // The library would keep its first client, and with it a key that has been changed since.
    Object.assign(SignConfig, {
      apiKey: signKey() || undefined,
      ...(standIn ? { basePath: standIn } : {}),
      baseOptions: {
        timeout: requestMs,
        validateStatus: () => true,
        headers: { 'User-Agent': SignConfig.baseOptions?.headers?.['User-Agent'] },
      },
      cachedInstance: undefined,
    });
    return new TikTokLiveConnection(username, {
      eulerApiInstance: createEulerClient(),
      fetchRoomInfoOnConnect: false,
      processInitialData: false,
      webClientOptions: {
        retry: { limit: 0 },
        hooks: {
          beforeRequest: [
            (options: { url?: string | URL }) => {
              const url = new URL(options.url!);
              // The library asks TikTok without encryption.
              if (standIn) options.url = new URL(url.pathname + url.search, standIn);
              else if (url.protocol === 'http:')
                options.url = new URL(`https:${url.href.slice('http:'.length)}`);
            },
          ],
        },
      } as never,
    });
  }

  async function askService({ apiClient, webClient }: TikTokLiveConnection, username: string) {
    if (service.username !== username || clock.now() - service.at >= askServiceEveryMs) {
      service = { username, at: clock.now(), standing: null };
      const answer = await RouteConfig.fetchRoomIdFromProvider({ apiClient, webClient, uniqueId: username });
      if (answer.ok)
        service.standing = { room: answer.is_live ? roomNumber(answer.room_id) : '', streamer: null };
    }
    return service.standing;
  }

  return {
    async lookUp(username) {
      const connection = askingFor(username);
      const { webClient } = connection;
      let trouble: RoomTrouble;
      try {
        const search = { uniqueId: username, sourceType: '54' };
        const answer = await webClient.getJsonObjectFromTikTokApi<Answer>('api-live/user/room/', search);
        if (answer.data?.user) return standingOf(answer.data);
        const kind = answer.statusCode === unknownUser ? 'noSuchUser' : 'noRoom';
        trouble = new RoomTrouble(kind, `TikTok answers ${answer.statusCode}`);
      } catch (error) {
        trouble = new RoomTrouble(isUnreachable(error) ? 'noAnswer' : 'noRoom', reasonOf(error));
      }
      if (trouble.kind !== 'noRoom') throw trouble;
      // TikTok turns some computers away at one door and lets them in at another.
      try {
        const page = await RouteConfig.fetchRoomInfoFromHtml({ webClient, uniqueId: username });
        return standingOf(page as RoomAnswer);
      } catch {
        const standing = await askService(connection, username).catch(() => null);
        if (standing) return standing;
      }
      throw trouble;
    },

    async join(room, username, listener) {
      const connection = connectionTo(username);
      const read = reader(listener);
      let heardAt = clock.now();
      let left = false;
      connection.on(ControlEvent.WEBSOCKET_DATA, () => {
        heardAt = clock.now();
      });
      connection.on(ControlEvent.WEBSOCKET_CONNECTED, socket => {
        inOrder(socket, log);
        socket.on('protoMessageFetchResult', ({ messages }: { messages: BaseProtoMessage[] }) => {
          for (const message of messages) if (!left) take(message);
        });
      });
      connection.on(ControlEvent.DISCONNECTED, () => {
        if (left) return;
        left = true;
        listener.dropped();
      });

      function take(message: BaseProtoMessage): void {
        if (message.isHistory || (message.msgId !== '0' && !isNewMessage(nameOf(message)))) return;
        if (isEnd(message.decodedData)) {
          left = true;
          listener.ended();
          return;
        }
        try {
          if (message.decodeError) throw message.decodeError;
          read(message);
        } catch (error) {
          // Once for each kind: what TikTok has changed comes hundreds of times a minute.
          const { method } = message;
          if (isNewOccasion(`unreadable ${method}`))
            log.warn(`The room sends what can't be read (${method})`, error);
        }
      }

      try {
        await connection.connect(room);
      } catch (error) {
        throw error instanceof RoomTrouble ? error : new RoomTrouble('noAnswer', reasonOf(error));
      }
      const joined: JoinedRoom = {
        id: room,
        get heardAt() {
          return heardAt;
        },
        gifts: () => giftsOf(connection),
        leave() {
          left = true;
          void connection.disconnect();
        },
      };
      return joined;
    },
  };

  function reader(listener: RoomListener): (message: BaseProtoMessage) => void {
    const live: EventOrigin = { source: 'live' };
    const tell = (event: LiveEvent, origin = live) => listener.event(event, origin);
    const readBattle = battleReader(clock);

    function tellOfBattle(message: BaseProtoMessage): void {
      const event = readBattle(message);
      if (event) listener.battle(event);
    }

    function userOf(user: User | undefined, identity?: UserIdentity): LiveUser | null {
      const read = user && readUser(user, identity);
      if (!read?.uid) return read ?? null;
      people.delete(read.uid);
      people.set(read.uid, read);
      if (people.size > 5000) people.delete(people.keys().next().value!);
      return read;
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
          if (user && data.content) tell({ type: 'chat', user, text: data.content });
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
            gift: gift.name,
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
          if (user && data.count > 0) tell({ type: 'like', user, count: data.count });
          return;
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
}

/**
 * The library unpacks messages side by side, so that a short one overtakes a long one: a stream would end before
 * its last gift. Here each waits for the one before.
 */
function inOrder(socket: EventEmitter, log: Log): void {
  const [receive] = socket.listeners('message');
  let before = Promise.resolve();
  socket.removeAllListeners('message');
  socket.on('message', (data: unknown) => {
    before = before
      .then(() => receive!(data))
      .catch(error => log.warn('A delivery of the room was lost', error));
  });
}

// ---- What TikTok's answers hold -------------------------------------------------------------------

interface RoomAnswer {
  user?: Record<string, unknown>;
  stats?: { followerCount?: number };
  /** `startTime` is in seconds. */
  liveRoom?: { status?: number; startTime?: number };
}
type Answer = { statusCode?: number; data?: RoomAnswer };

/** A stream that is paused is still on. */
const onAir: readonly unknown[] = [2, 3];

function standingOf({ user = {}, stats, liveRoom }: RoomAnswer): Standing {
  const text = (value: unknown) => (typeof value === 'string' ? value : '');
  const handle = text(user.uniqueId);
  const startedAt = 1000 * Number(liveRoom?.startTime);
  return {
    ...(startedAt > 0 ? { startedAt } : {}),
    room: onAir.includes(liveRoom?.status ?? user.status) ? roomNumber(user.roomId) : '',
    streamer: handle
      ? {
          uid: text(user.id),
          name: visibleName(text(user.nickname), handle),
          handle,
          avatar: text(user.avatarLarger) || text(user.avatarMedium) || text(user.avatarThumb),
          followers: Number(stats?.followerCount) || 0,
        }
      : null,
  };
}

const roomNumber = (value: unknown): string => (/^[1-9]\d*$/.test(String(value)) ? String(value) : '');

interface GiftRow {
  id?: number;
  name?: string;
  diamond_count?: number;
  image?: { url_list?: string[] };
}
type GiftAnswer = { data?: { gifts?: GiftRow[]; pages?: { gifts?: GiftRow[] }[] } };

async function giftsOf({ webClient, roomId }: TikTokLiveConnection): Promise<CatalogueGift[]> {
  // Signing is a paid service, and TikTok doesn't always ask for it here.
  for (const signed of [false, true]) {
    try {
      const search = { room_id: roomId };
      const { data } = await webClient.getJsonObjectFromWebcastApi<GiftAnswer>('gift/list/', search, signed);
      const rows = [...(data?.gifts ?? []), ...(data?.pages ?? []).flatMap(page => page.gifts ?? [])];
      const gifts = new Map<number, CatalogueGift>();
      for (const { id, name, diamond_count: coins, image } of rows) {
        if (id && name && coins) gifts.set(id, { id, name, coins, image: image?.url_list?.[0] ?? '' });
      }
      if (gifts.size > 0) return [...gifts.values()];
    } catch {
      // The list that stands in serves as well.
    }
  }
  return [];
}

/** What tells a message from all others: a streak might keep its number while it grows. */
function nameOf({ msgId, decodedData }: BaseProtoMessage): string {
  if (decodedData?.type !== 'WebcastGiftMessage') return msgId;
  const { repeatCount, repeatEnd } = decodedData.data;
  return `${msgId} ${repeatCount} ${repeatEnd}`;
}

/** The type of gift that a viewer can send again and again in one streak. */
const repeatable = 1;

function readUser(user: User, identity?: UserIdentity): LiveUser | null {
  const uid = user.id === '0' ? '' : user.id;
  const id = user.displayId.toLowerCase() || uid;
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
  return {
    id,
    ...(uid ? { uid } : {}),
    name: visibleName(user.nickname, user.displayId, uid),
    ...(avatar ? { avatar } : {}),
    ...(follower ? { follower: true } : {}),
    ...(subscriber ? { subscriber: true } : {}),
    ...(moderator ? { moderator: true } : {}),
    ...(level > 0 ? { teamLevel: level } : {}),
  };
}

const isEnd = (message: DecodedData | undefined): boolean =>
  message?.type === 'WebcastControlMessage' &&
  (message.data.action === ControlAction.CONTROL_ACTION_STREAM_ENDED ||
    message.data.action === ControlAction.CONTROL_ACTION_STREAM_SUSPENDED);

// ---- What goes wrong ------------------------------------------------------------------------------

/** Never the whole error, nor the query of an address: they carry the request, and with that the key. */
const reasonOf = (error: unknown): string =>
  (error instanceof Error ? error.message : String(error)).split(/[?\n]/)[0]!.slice(0, 300);

/** `ENOTFOUND`, `ECONNREFUSED`, `ETIMEDOUT`: nobody there, as against an answer that can't be used. */
const isUnreachable = (error: unknown): boolean => {
  const code = (error as { code?: unknown } | null)?.code;
  return typeof code === 'string' && /^E[A-Z]/.test(code) && !code.startsWith('ERR_');
};

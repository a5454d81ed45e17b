import {
  type BaseProtoMessage,
  ControlAction,
  ControlEvent,
  createEulerClient,
  type DecodedData,
  deserializeMessage,
  RouteConfig,
  SignConfig,
  TikTokLiveConnection,
  WebcastDeserializeConfig,
  type WebcastMessage,
} from 'tiktok-live-connector';
import type { LiveUser } from '@/core/model/events/events';
import type { Clock, Log } from '../contract';
import { type Answer, giftsOf, type RoomAnswer, roomNumber, standingOf } from './answers';
import { battleTypes, isUndescribed } from './battles';
import { openInbox } from './inbox';
import { keepLatest } from './latest';
import { placeOf } from './placeOf';
import { messageReader } from './readMessages';
import { remember } from './remember';
import { type Comment, type JoinedRoom, type RoomSource, RoomTrouble, type Standing } from './room';
import { type RoomSocket, unpackAtOnce } from './roomSocket';

// Only this file, `answers.ts`, `roomSocket.ts`, `placeOf.ts`, `readMessages.ts` and `battles.ts` know the library and the
// form of what TikTok sends.

// The library would read all of a delivery at once, also what is let go in a storm.
WebcastDeserializeConfig.includeMessageTypes = [];
const readTypes: ReadonlySet<string> = new Set([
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
  'WebcastImDeleteMessage',
  ...battleTypes,
]);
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
  const people = keepLatest<LiveUser>(5000);
  const comments = keepLatest<Comment | null>(5000);
  /** TikTok's permanent numbers of the streamers, by their user names. */
  const uids = new Map<string, string>();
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
    if (service.username !== username || clock.steady() - service.at >= askServiceEveryMs) {
      service = { username, at: clock.steady(), standing: null };
      const answer = await RouteConfig.fetchRoomIdFromProvider({ apiClient, webClient, uniqueId: username });
      if (answer.ok)
        service.standing = { room: answer.is_live ? roomNumber(answer.room_id) : '', streamer: null };
    }
    return service.standing;
  }

  function read(answer: RoomAnswer, username: string): Standing {
    const standing = standingOf(answer);
    if (standing.streamer) uids.set(username, standing.streamer.uid);
    return standing;
  }

  return {
    async lookUp(username) {
      const connection = askingFor(username);
      const { webClient } = connection;
      let trouble: RoomTrouble;
      try {
        const search = { uniqueId: username, sourceType: '54' };
        const answer = await webClient.getJsonObjectFromTikTokApi<Answer>('api-live/user/room/', search);
        if (answer.data?.user) return read(answer.data, username);
        const kind = answer.statusCode === unknownUser ? 'noSuchUser' : 'noRoom';
        trouble = new RoomTrouble(kind, `TikTok answers ${answer.statusCode}`);
      } catch (error) {
        trouble = new RoomTrouble(isUnreachable(error) ? 'noAnswer' : 'noRoom', reasonOf(error));
      }
      if (trouble.kind !== 'noRoom') throw trouble;
      // TikTok turns some computers away at one door and lets them in at another.
      try {
        const page = await RouteConfig.fetchRoomInfoFromHtml({ webClient, uniqueId: username });
        return read(page as RoomAnswer, username);
      } catch {
        const standing = await askService(connection, username).catch(() => null);
        if (standing) return standing;
      }
      throw trouble;
    },

    async join(room, username, listener) {
      const connection = connectionTo(username);
      const memory = { people, comments, isNewOccasion: (name: string) => isNewOccasion(`${room} ${name}`) };
      const tell = messageReader(listener, clock, memory, uids.get(username) ?? '');
      const inbox = openInbox(open);
      let heardAt = clock.steady();
      let left = false;
      connection.on(ControlEvent.WEBSOCKET_DATA, () => {
        heardAt = clock.steady();
      });
      connection.on(ControlEvent.WEBSOCKET_CONNECTED, socket => {
        unpackAtOnce(socket as unknown as RoomSocket, log);
        // The library would tell each message once more, to nobody.
        socket.removeAllListeners('protoMessageFetchResult');
        socket.on('protoMessageFetchResult', ({ messages }: { messages: BaseProtoMessage[] }) => {
          for (const message of messages) if (!left) attempt(message, sort);
        });
      });
      connection.on(ControlEvent.DISCONNECTED, () => {
        if (left) return;
        inbox.finish();
        // The end of the stream may have been waiting.
        if (left) return;
        left = true;
        listener.dropped();
      });

      function sort(message: BaseProtoMessage): void {
        const { method, msgId, isHistory } = message;
        if (isHistory || !(readTypes.has(method) || isUndescribed(method))) return;
        // A gift's number isn't enough to know it by.
        if (method !== 'WebcastGiftMessage' && msgId !== '0' && !isNewMessage(msgId)) return;
        inbox.take(message, placeOf(message));
      }

      function open(message: BaseProtoMessage, count: number): void {
        if (!left) attempt(message, () => take(message, count));
      }

      function take(message: BaseProtoMessage, count: number): void {
        const { method, msgId, payload } = message;
        if (readTypes.has(method)) message.decodedData = decode(method, payload);
        const { decodedData } = message;
        if (decodedData?.type === 'WebcastGiftMessage') {
          // A streak might keep its number while it grows.
          const { repeatCount, repeatEnd } = decodedData.data;
          if (msgId !== '0' && !isNewMessage(`${msgId} ${repeatCount} ${repeatEnd}`)) return;
        }
        if (decodedData?.type === 'WebcastLikeMessage') decodedData.data.count = count;
        if (!isEnd(decodedData)) {
          tell(message);
          return;
        }
        inbox.finish();
        left = true;
        listener.ended();
        void connection.disconnect();
      }

      function attempt(message: BaseProtoMessage, deal: (message: BaseProtoMessage) => void): void {
        try {
          deal(message);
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
          inbox.finish();
          left = true;
          void connection.disconnect();
        },
      };
      return joined;
    },
  };
}

const decode = (type: string, payload: Buffer): DecodedData =>
  ({ type, data: deserializeMessage(type as keyof WebcastMessage, payload) }) as DecodedData;

const isEnd = (message: DecodedData | undefined): boolean =>
  message?.type === 'WebcastControlMessage' &&
  (message.data.action === ControlAction.CONTROL_ACTION_STREAM_ENDED ||
    message.data.action === ControlAction.CONTROL_ACTION_STREAM_SUSPENDED);

/** Never the whole error, nor the query of an address: they carry the request, and with that the key. */
const reasonOf = (error: unknown): string =>
  (error instanceof Error ? error.message : String(error)).split(/[?\n]/)[0]!.slice(0, 300);

/** `ENOTFOUND`, `ECONNREFUSED`, `ETIMEDOUT`: nobody there, as against an answer that can't be used. */
const isUnreachable = (error: unknown): boolean => {
  const code = (error as { code?: unknown } | null)?.code;
  return typeof code === 'string' && /^E[A-Z]/.test(code) && !code.startsWith('ERR_');
};

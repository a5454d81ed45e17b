import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import * as schema from 'tiktok-live-connector';
import { WebSocketServer } from 'ws';

type MessageName = keyof schema.WebcastMessage;
type Fields<N extends MessageName> = Partial<schema.WebcastMessage[N]>;

type RoomMessage = { [N in MessageName]: readonly [type: N, fields: Fields<N>] }[MessageName];

export interface RoomViewer extends Partial<schema.User> {
  displayId: string;
}

interface RoomGift {
  name: string;
  coins: number;
  /** The running total of the streak. */
  count: number;
  /** Names the streak; without it the gift is of the kind that can't be repeated. */
  streak?: string;
  ended?: boolean;
}

/** What stands in the way of whoever wants to come in. */
type RoomObstacle = 'offline' | 'blocked' | 'signing';

/**
 * A live room of our own, which speaks TikTok's protocol in its own messages: what is tested against it is all
 * that runs against a real room. Give `address` to the host as `TAVRO_ROOM`.
 */
export interface TestRoom {
  readonly address: string;
  /** How often the room was asked whether the streamer is live. */
  readonly asked: number;
  /** The keys that came with requests for a signature, one a request. */
  readonly keys: string[];
  /** How many are connected now. */
  readonly guests: number;
  /** How often somebody came in. */
  readonly joined: number;
  /** `blocked` lets only a page for browsers through, `signing` refuses signatures. */
  obstacle: RoomObstacle | null;
  /** Begins a stream and answers the number of its room. TikTok may tell since when it has been running. */
  goLive(since?: number): string;
  /** Ends it with the room's own message, or without a word. */
  end(how?: 'told' | 'silently'): void;
  /** Breaks the line to everybody who is connected. */
  drop(): void;
  send<N extends MessageName>(type: N, fields: Fields<N>): void;
  /** Several messages in one delivery, as a busy room has them. */
  deliver(messages: readonly RoomMessage[]): void;
  gift(viewer: RoomViewer, gift: RoomGift): void;
  /** A message of which the library has no description. */
  sendBytes(method: string, payload: Uint8Array): void;
  stop(): Promise<void>;
}

export async function openTestRoom(username: string, port = 0): Promise<TestRoom> {
  let room = '';
  let rooms = 7_400_000_000_000_000_000n;
  let messages = 1n;
  let startTime: number | undefined;
  let asked = 0;
  let joined = 0;
  const keys: string[] = [];
  const server = createServer(answer);
  const sockets = new WebSocketServer({ server });
  sockets.on('connection', () => {
    joined++;
  });
  const address = await new Promise<string>(resolve => {
    server.listen(port, '127.0.0.1', () =>
      resolve(`http://127.0.0.1:${(server.address() as AddressInfo).port}`),
    );
  });

  const standing = () => ({
    user: {
      id: '6900000000000000001',
      uniqueId: username,
      nickname: `${username} live`,
      avatarLarger: 'https://pictures.test/streamer.jpeg',
      roomId: room,
      status: room ? 2 : 4,
    },
    stats: { followerCount: 1200 },
    liveRoom: { status: room ? 2 : 4, startTime },
  });

  function answer(request: IncomingMessage, response: ServerResponse): void {
    const url = new URL(request.url!, address);
    const json = (value: unknown, status = 200) => {
      response.writeHead(status, { 'content-type': 'application/json' });
      response.end(JSON.stringify(value));
    };
    if (self.obstacle === 'offline') {
      request.socket.destroy();
    } else if (url.pathname === '/api-live/user/room/') {
      asked++;
      if (self.obstacle === 'blocked') json({}, 403);
      else if (url.searchParams.get('uniqueId') === username) json({ statusCode: 0, data: standing() });
      else json({ statusCode: 19881007, message: 'user_not_found' });
    } else if (url.pathname === `/@${username}/live`) {
      const state = JSON.stringify({ LiveRoom: { liveRoomUserInfo: standing() } });
      response.end(`<html><script id="SIGI_STATE" type="application/json">${state}</script></html>`);
    } else if (url.pathname === '/webcast/gift/list/') {
      const image = { url_list: ['https://pictures.test/rose.png'] };
      json({ data: { gifts: [{ id: 5655, name: 'Rose', diamond_count: 1, image }] } });
    } else if (url.pathname === `/webcast/rooms/${room}/connect`) {
      keys.push(String(request.headers['x-api-key'] ?? ''));
      if (self.obstacle === 'signing') {
        json({ message: 'Too many requests' }, 429);
      } else {
        response.setHeader('x-set-tt-cookie', 'ttwid=1');
        const pushServer = `${address.replace('http', 'ws')}/push`;
        response.end(encode('ProtoMessageFetchResult', { cursor: '1', internalExt: 'ext', pushServer }));
      }
    } else {
      json({ code: 404, ok: false }, 404);
    }
  }

  function push(list: (readonly [method: string, payload: Uint8Array])[]): void {
    const delivery = encode('ProtoMessageFetchResult', {
      messages: list.map(([method, payload]) =>
        filled('BaseProtoMessage', { method, msgId: String(++messages), payload: Buffer.from(payload) }),
      ),
      needAck: true,
      internalExt: 'ext',
    });
    const frame = schema.createBaseWebcastPushFrame({ payload: gzipSync(delivery), logId: '1' }).finish();
    for (const socket of sockets.clients) socket.send(frame);
  }

  const self: TestRoom = {
    address,
    keys,
    obstacle: null,
    get asked() {
      return asked;
    },
    get guests() {
      return sockets.clients.size;
    },
    get joined() {
      return joined;
    },
    goLive(since) {
      startTime = since && Math.floor(since / 1000);
      room = String(++rooms);
      return room;
    },
    end(how = 'told') {
      room = '';
      const action = schema.ControlAction.CONTROL_ACTION_STREAM_ENDED;
      if (how === 'told') self.send('WebcastControlMessage', { action });
    },
    drop() {
      for (const socket of sockets.clients) socket.terminate();
    },
    send: (type, fields) => self.deliver([[type, fields] as unknown as RoomMessage]),
    deliver: list => push(list.map(([type, fields]) => [type, encode(type, fields)])),
    sendBytes: (method, payload) => push([[method, payload]]),
    gift(viewer, { name, coins, count, streak, ended = false }) {
      self.send('WebcastGiftMessage', {
        user: viewerOf(viewer),
        giftId: '5655',
        repeatCount: count,
        repeatEnd: ended ? 1 : 0,
        groupId: streak ?? '0',
        gift: filled('Gift', { id: '5655', name, diamondCount: coins, type: streak ? 1 : 2 }),
      });
    },
    async stop() {
      self.drop();
      sockets.close();
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
    },
  };
  return self;
}

export const viewerOf = ({ displayId, ...fields }: RoomViewer): schema.User =>
  filled('User', { id: '1', displayId, nickname: displayId, ...fields });

/** A message of the room with every field that isn't given as TikTok leaves it out. */
export function filled<N extends MessageName>(type: N, fields: Fields<N>): schema.WebcastMessage[N] {
  return { ...codec(type).decode(new Uint8Array()), ...fields };
}

function encode<N extends MessageName>(type: N, fields: Fields<N>): Uint8Array {
  return codec(type).encode(filled(type, fields)).finish();
}

interface Codec<T> {
  encode(message: T): { finish(): Uint8Array };
  decode(bytes: Uint8Array): T;
}
const codecs: Readonly<Record<string, unknown>> = schema;
const codec = <N extends MessageName>(type: N) => codecs[type] as Codec<schema.WebcastMessage[N]>;

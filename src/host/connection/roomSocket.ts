import type { Socket } from 'node:net';
import { gunzipSync } from 'node:zlib';
import { deserializeMessage, type ProtoMessageFetchResult, WebcastPushFrame } from 'tiktok-live-connector';
import type { Log } from '../contract';

const gatherAcksMs = 50;
const readingMs = 30;

/** What the library's socket is, and can do. */
export interface RoomSocket {
  /** The line itself. */
  _socket?: Socket;
  readonly isPaused: boolean;
  pause(): void;
  resume(): void;
  removeAllListeners(name: string): void;
  on(name: 'message', listener: (data: Buffer) => void): void;
  emit(name: string, value: unknown): void;
  sendAck(frame: WebcastPushFrame & { protoMessageFetchResult: ProtoMessageFetchResult }): void;
}

/**
 * The library unpacks messages in other threads, so that a short one overtakes a long one: a stream would end before its
 * last gift. They are a few kilobytes each, which takes less time here than the way there and back.
 */
export function unpackAtOnce(socket: RoomSocket, log: Log): void {
  const haveRead = readInTurns(socket);
  socket.removeAllListeners('message');
  socket.on('message', data => {
    try {
      socket.emit('webSocketData', data);
      const frame = WebcastPushFrame.decode(data);
      const { payload, payloadEncoding, payloadType } = frame;
      if (payloadEncoding === 'pb' && payload.length > 0) {
        const plain = payload[0] === 0x1f && payload[1] === 0x8b ? gunzipSync(payload) : payload;
        const result = deserializeMessage('ProtoMessageFetchResult', Buffer.from(plain));
        if (result.needAck) {
          holdBack(socket);
          socket.sendAck({ ...frame, protoMessageFetchResult: result });
        }
        socket.emit('protoMessageFetchResult', result);
      }
      if (payloadType === 'im_enter_room_resp') socket.emit('imEnteredRoom', frame);
    } catch (error) {
      log.warn('A delivery of the room was lost', error);
    }
    haveRead();
  });
}

/** What has piled up would be read to its end before a clock or a page has its turn. */
function readInTurns(socket: RoomSocket): () => void {
  let endsAt = 0;
  return () => {
    const now = performance.now();
    if (endsAt === 0) {
      endsAt = now + readingMs;
      setImmediate(() => {
        endsAt = 0;
        if (socket.isPaused) socket.resume();
      });
    } else if (now >= endsAt) {
      socket.pause();
    }
  };
}

/** Acknowledgements leave together: in a storm each way out costs as much as what was delivered. */
function holdBack({ _socket: line }: RoomSocket): void {
  if (!line || line.writableCorked > 0) return;
  line.cork();
  setTimeout(() => line.uncork(), gatherAcksMs);
}

import { type BaseProtoMessage, MemberMessageAction } from 'tiktok-live-connector';
import type { Place } from './inbox';
import { WireMessage } from './wireMessage';

/** Where a message waits in a storm. Only the field or two that decide it are looked at: reading all costs far more. */
export function placeOf({ method, payload }: Pick<BaseProtoMessage, 'method' | 'payload'>): Place {
  const message = new WireMessage(payload);
  switch (method) {
    case 'WebcastLikeMessage': {
      const user = message.message(5);
      return { sum: user.id(1) || user.text(38), count: Math.max(0, message.number(2)) };
    }
    case 'WebcastChatMessage':
      return message.bytes(3)[0] === exclamationMark ? 'commands' : 'chats';
    case 'WebcastMemberMessage':
      return message.number(10) === MemberMessageAction.MEMBER_MESSAGE_ACTION_JOINED ? 'joins' : 'first';
    // Only the latest size of the audience is of interest.
    case 'WebcastRoomUserSeqMessage':
      return { sum: 'the audience', count: 0 };
    default:
      return 'first';
  }
}

const exclamationMark = 33;

/*
 * Encodes messages with the library's own writers and checks that placeOf, which reads the raw
 * bytes by field number, finds the right place for each.
 */
import {
  MemberMessageAction,
  WebcastChatMessage,
  WebcastLikeMessage,
  WebcastMemberMessage,
} from 'tiktok-live-connector';
import { expect, test } from 'vitest';
import { filled, viewerOf } from '../testing/room';
import type { Place } from './inbox';
import { placeOf } from './placeOf';

const user = viewerOf({ id: '6912345678901234567', displayId: 'noa', nickname: 'נועה' });
/**
 * 300 letters are more than the 127 that a one-byte length can tell, so whoever skips this field
 * has to read a length of two bytes.
 */
const common = filled('CommonMessageData', { method: 'x'.repeat(300), msgId: '7400000000000000001' });
const chat = (content: string) =>
  WebcastChatMessage.encode(filled('WebcastChatMessage', { common, user, content }));
const member = (action: MemberMessageAction) =>
  WebcastMemberMessage.encode(filled('WebcastMemberMessage', { common, user, action }));
const like = (from: typeof user, count = 15) =>
  WebcastLikeMessage.encode(filled('WebcastLikeMessage', { common, user: from, count, total: '900' }));

// An id of '0' counts as none, so those likes add up under the displayId; -5 becomes 0 and can't
// take likes off a sum.
test.each<[string, { finish(): Uint8Array }, Place]>([
  ['WebcastLikeMessage', like(user), { sum: '6912345678901234567', count: 15 }],
  ['WebcastLikeMessage', like({ ...user, id: '0' }), { sum: 'noa', count: 15 }],
  ['WebcastLikeMessage', like(user, -5), { sum: '6912345678901234567', count: 0 }],
  ['WebcastChatMessage', chat('שלום!'), 'chats'],
  ['WebcastChatMessage', chat('!spin'), 'commands'],
  ['WebcastMemberMessage', member(MemberMessageAction.MEMBER_MESSAGE_ACTION_JOINED), 'joins'],
  ['WebcastMemberMessage', member(MemberMessageAction.MEMBER_MESSAGE_ACTION_SUBSCRIBED), 'first'],
])('%s %# waits where it belongs', (method, message, place) => {
  expect(placeOf({ method, payload: Buffer.from(message.finish()) })).toEqual(place);
});

import type { ChatUser } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';

const samples = translatedOnce((): ChatUser[] => [
  { id: 'noa_live', name: translate('נועה'), avatar: '', follower: true, teamLevel: 12 },
  { id: 'itay.k', name: translate('איתי'), avatar: '', moderator: true },
  { id: 'dana_x', name: translate('דנה'), avatar: '', subscriber: true, follower: true },
  { id: 'omer99', name: translate('עומר'), avatar: '' },
  { id: 'maya.s', name: translate('מאיה'), avatar: '', follower: true, teamLevel: 4 },
]);

/** A viewer for previews, one of each sort of chatter; the index runs round the list both ways. */
export function sampleChatUser(index: number): ChatUser {
  const users = samples();
  return users.at(index % users.length)!;
}

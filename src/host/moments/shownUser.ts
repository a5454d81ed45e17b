import type { ChatUser, LiveUser } from '@/core/model/events/events';

/** Only what a widget shows: all of it goes along with every message. */
export const shownUser = ({ id, uid, name, avatar = '' }: LiveUser): ChatUser => ({
  id,
  ...(uid ? { uid } : {}),
  name,
  avatar,
});

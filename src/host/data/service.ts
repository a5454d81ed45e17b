import type { LiveUser } from '@/core/model/events/events';

/** Lists of user names in the streamer's setup: who may set off a rule, be read aloud, have an entrance. */
export interface ListedViewersService {
  /**
   * Whether the list, as it stands in the setting, holds the viewer. Whoever was once met under a listed name still
   * belongs to it after changing the name. May be asked at every event.
   */
  has(list: string, viewer: Pick<LiveUser, 'id' | 'uid'>): boolean;
}

/*
 * Turns TikTok's loosely shaped web answers into the program's own: a room answer into the
 * standing of a streamer, and the gift list into catalogue gifts. Missing values end as empty
 * strings, zeros, null or an absent field, so callers need not check the raw answer.
 */
import type { TikTokLiveConnection } from 'tiktok-live-connector';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { visibleName } from '@/core/model/viewers/username';
import type { Standing } from './room';

export interface RoomAnswer {
  user?: Record<string, unknown>;
  stats?: { followerCount?: number };
  /** `startTime` is in seconds. */
  liveRoom?: { status?: number; startTime?: number };
}
export type Answer = { statusCode?: number; data?: RoomAnswer };

/** A stream that is paused is still on. */
const onAir: readonly unknown[] = [2, 3];

/**
 * The room is named only while the stream is on: with status 4 it is empty even if a number came
 * along. The live room's status goes before the user's. A missing start time becomes NaN, which is
 * not above zero, so `startedAt` is left out.
 */
export function standingOf({ user = {}, stats, liveRoom }: RoomAnswer): Standing {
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

/**
 * Takes numbers and strings alike; "0", an empty string and undefined all give an empty string.
 */
export const roomNumber = (value: unknown): string => (/^[1-9]\d*$/.test(String(value)) ? String(value) : '');

interface GiftRow {
  id?: number;
  name?: string;
  diamond_count?: number;
  image?: { url_list?: string[] };
}
type GiftAnswer = { data?: { gifts?: GiftRow[]; pages?: { gifts?: GiftRow[] }[] } };

/**
 * Asks unsigned first and signed only if that failed or brought no usable gift; an empty list
 * means that neither helped.
 */
export async function giftsOf({ webClient, roomId }: TikTokLiveConnection): Promise<CatalogueGift[]> {
  // Signing is a paid service, and TikTok doesn't always ask for it here.
  for (const signed of [false, true]) {
    try {
      const search = { room_id: roomId };
      const { data } = await webClient.getJsonObjectFromWebcastApi<GiftAnswer>('gift/list/', search, signed);
      const rows = [...(data?.gifts ?? []), ...(data?.pages ?? []).flatMap(page => page.gifts ?? [])];
      const gifts = new Map<number, CatalogueGift>();
      for (const { id, name, diamond_count: coins, image } of rows) {
        // Rows without a number, a name or a price are passed over. Of rows with the same number
        // the last one counts.
        if (id && name && coins) gifts.set(id, { id, name, coins, image: image?.url_list?.[0] ?? '' });
      }
      if (gifts.size > 0) return [...gifts.values()];
    } catch {
      // The list that stands in serves as well.
    }
  }
  return [];
}

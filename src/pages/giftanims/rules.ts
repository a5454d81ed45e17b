import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';

export type AnimStatus = GiftAnimRow['status'];
export type StatusFilter = 'all' | AnimStatus;
export type CoinOrder = 'desc' | 'asc';
export interface AnimFilter {
  search: string;
  status: StatusFilter;
  order: CoinOrder;
}

/** Several gifts share a name, and our own list doesn't know every gift's number. */
export const giftAnimKey = ({ id, name }: Pick<GiftAnimRow, 'id' | 'name'>): string => `${id} ${name}`;

/** How many gifts there are of each status, and how many have an animation. */
export function countAnims(gifts: readonly GiftAnimRow[]) {
  const counts: Record<StatusFilter, number> = { all: gifts.length, ready: 0, learned: 0, none: 0 };
  for (const { status } of gifts) counts[status]++;
  const animated = counts.ready + counts.learned;
  return { counts, animated, percent: percentOf(animated, gifts.length) };
}

const percentOf = (part: number, whole: number): number =>
  whole === 0 ? 0 : Math.round((100 * part) / whole);

/** By the name that TikTok gives it, or by the one that the streamer reads. */
function matches({ name }: GiftAnimRow, search: string): boolean {
  const wanted = search.trim().toLowerCase();
  return [name, giftNameHe(name)].some(each => each.toLowerCase().includes(wanted));
}

export function shownAnims(
  gifts: readonly GiftAnimRow[],
  { search, status, order }: AnimFilter,
): GiftAnimRow[] {
  const sign = order === 'desc' ? -1 : 1;
  return gifts
    .filter(gift => (status === 'all' || gift.status === status) && matches(gift, search))
    .sort((a, b) => sign * (a.coins - b.coins) || a.name.localeCompare(b.name));
}

const mostChoices = 120;
const needOrder: readonly AnimStatus[] = ['none', 'learned', 'ready'];

/** Those that lack an animation come first: they are what one looks for when one assigns them. */
export const giftChoices = (gifts: readonly GiftAnimRow[], search: string): GiftAnimRow[] =>
  gifts
    .filter(gift => matches(gift, search))
    .sort((a, b) => needOrder.indexOf(a.status) - needOrder.indexOf(b.status) || b.coins - a.coins)
    .slice(0, mostChoices);

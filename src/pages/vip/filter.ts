/*
 * Decides which entrances the list shows and how the groups of viewers are sorted. Query and texts
 * are reduced by the same vipSearchText before they are compared, so marks and letter case don't
 * matter. Nothing here keeps state or changes what it is given.
 */
import { compareNames } from '@/core/media/rules';
import type { VipEntry } from '@/core/model/data/appData';
import { normalizeUsername } from '@/core/model/viewers/username';
import type { VipGroup } from '@/core/model/viewers/vipRules';
import type { VipTrigger } from '@/core/model/viewers/vipTexts';

export interface VipFilter {
  query: string;
  trigger: VipTrigger | 'all';
  status: 'all' | 'on' | 'off';
  place: number | 'all';
  /** Only what can't be seen as it is. */
  issues: boolean;
}

export const noFilter: VipFilter = { query: '', trigger: 'all', status: 'all', place: 'all', issues: false };

export const isFiltering = ({ query, trigger, status, place, issues }: VipFilter): boolean =>
  query.trim() !== '' || trigger !== 'all' || status !== 'all' || place !== 'all' || issues;

/** Without the marks that phrases and names are written with; \u05f4 and \u05f3 are Hebrew quotes. */
export const vipSearchText = (text: string): string =>
  text
    .normalize('NFC')
    .toLowerCase()
    .replace(/[\s!¡?¿.,…:;'"\u05f4\u05f3@]+/g, ' ')
    .trim();

export function vipMatchesQuery({ name, handle, trigger, command, uid }: VipEntry, query: string): boolean {
  const wanted = vipSearchText(query);
  // The phrase counts only while it is the trigger; a leftover one would bring up entrances that
  // don't use it.
  const texts = [name, normalizeUsername(handle), trigger === 'command' ? command : ''];
  return wanted === '' || uid.includes(wanted) || texts.some(text => vipSearchText(text).includes(wanted));
}

export const vipMatchesFilter = (
  vip: VipEntry,
  { query, trigger, status, place, issues }: VipFilter,
  needsAttention: (vip: VipEntry) => boolean,
): boolean =>
  (trigger === 'all' || vip.trigger === trigger) &&
  (status === 'all' || vip.enabled === (status === 'on')) &&
  (place === 'all' || vip.screen === place) &&
  (!issues || needsAttention(vip)) &&
  vipMatchesQuery(vip, query);

export const vipSorts = ['recent', 'handle', 'count'] as const;
export type VipSort = (typeof vipSorts)[number];

export function sortVipGroups(groups: readonly VipGroup[], sort: VipSort): VipGroup[] {
  const byOrder = (one: VipGroup, other: VipGroup) => one.order - other.order;
  const order: Readonly<Record<VipSort, typeof byOrder>> = {
    recent: byOrder,
    // Number(!handle) is 1 for an empty handle, which puts it last.
    handle: (one, other) =>
      Number(!one.handle) - Number(!other.handle) || compareNames(one.handle, other.handle),
    // Most entrances first; equal counts fall back to the order of 'recent'.
    count: (one, other) => other.entries.length - one.entries.length || byOrder(one, other),
  };
  // toSorted gives a new array, so the caller's groups stay as they were.
  return groups.toSorted(order[sort]);
}

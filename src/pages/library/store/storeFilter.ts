import type { ShopItem } from '@/core/model/media/media';
import {
  defaultStoreCategories,
  newItemWindowMs,
  retiredStoreCategories,
} from '@/core/model/service/cloudConfig';
import type { CloudConfig } from '@/core/model/service/cloudConfigSchema';

export type StoreFilter = { by: 'all' | 'new' } | { by: 'category'; category: string };

interface Offered {
  category: string;
  /** Since when it is there. */
  since: number;
}

export const passes = (filter: StoreFilter, { category, since }: Offered, now: number): boolean =>
  filter.by === 'category'
    ? category === filter.category
    : filter.by === 'all' || now - since < newItemWindowMs;

/** The categories to choose from: those of the maker first. Retired and hidden ones only while something is in them. */
export function offeredCategories(
  { categories, hiddenCategories, store }: Pick<CloudConfig, 'categories' | 'hiddenCategories' | 'store'>,
  own: readonly ShopItem[],
): string[] {
  const used = [...store, ...own].map(({ category }) => category);
  const withheld = new Set<string>([...retiredStoreCategories, ...hiddenCategories]);
  const all = new Set<string>([...categories, ...defaultStoreCategories, ...used]);
  return [...all].filter(category => category && (!withheld.has(category) || used.includes(category)));
}

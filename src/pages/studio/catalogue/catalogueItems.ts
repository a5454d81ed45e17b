import { matchesSearch } from '@/core/kit/search/search';
import type { CloudConfig } from '@/core/model/service/cloudConfigSchema';
import { translatedOnce } from '@/core/model/text/translate';
import type { WidgetKind } from '@/core/model/widgets/widget';
import { type WidgetPreset, widgetCatalogue, widgetPresets } from '@/core/model/widgets/widgetCatalogue';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';

/** One thing to add: a kind as it is, or one with its settings filled in. */
export interface CatalogueItem {
  /** The kind itself, or that of the preset. */
  key: string;
  kind: WidgetKind;
  preset?: WidgetPreset;
}

export interface CatalogueGroup {
  name: string;
  items: CatalogueItem[];
}

/** What the maker's web service leaves out and marks; nothing without it. */
type Control = CloudConfig['catalogue'] | undefined;

export const catalogueGroups = translatedOnce((): CatalogueGroup[] => [
  ...widgetCatalogue().map(({ name, kinds }) => ({ name, items: kinds.map(kind => ({ key: kind, kind })) })),
  ...widgetPresets().map(({ name, presets }) => ({
    name,
    items: presets.map(preset => ({ key: preset.key, kind: preset.kind, preset })),
  })),
]);

/** A hidden kind takes its presets along. */
export function visibleGroups(control: Control): CatalogueGroup[] {
  const hidden = new Set<string>(control?.hidden);
  return keepItems(catalogueGroups(), ({ key, kind }) => !hidden.has(key) && !hidden.has(kind));
}

export const badgesOf = (control: Control): ReadonlyMap<string, string> =>
  new Map(control?.badges.map(({ key, badge }) => [key, badge]));

export const keepItems = (
  groups: readonly CatalogueGroup[],
  keep: (item: CatalogueItem) => boolean,
): CatalogueGroup[] =>
  groups
    .map(({ name, items }) => ({ name, items: items.filter(keep) }))
    .filter(({ items }) => items.length > 0);

export const countItems = (groups: readonly CatalogueGroup[]): number =>
  groups.reduce((sum, { items }) => sum + items.length, 0);

export const catalogueItemInfo = ({ kind, preset }: CatalogueItem): { name: string; description: string } =>
  preset ?? widgetKindInfo()[kind];

/** The name of the kind counts too: all goals are found by that word, whatever they count. */
export function matchesCatalogueQuery(item: CatalogueItem, query: string): boolean {
  const { name, description } = catalogueItemInfo(item);
  return matchesSearch(query, name, description, item.kind, widgetKindInfo()[item.kind].name);
}

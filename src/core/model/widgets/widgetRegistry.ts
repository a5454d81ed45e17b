/** The later kinds, which describe themselves by one entry each. */

import { translatedOnce } from '../text/translate';
import { type DesignBox, registryDesigns } from './designBox';
import {
  isRegistryKind,
  type Orientation,
  type RegistryWidgetKind,
  registryKindList,
  registryKindsByPackage,
  type WidgetPackage,
  type WidgetRect,
  type WidgetSettings,
} from './widget';
import { defaultWidgetSettings } from './widgetDefaults';
import { type CatalogueGroupKey, categoryOf, defaultWidgetRect, widgetKindInfo } from './widgetKinds';

export interface RegistryEntry {
  pkg: WidgetPackage;
  /** Whether the kind is offered to streamers. */
  ready: boolean;
  name: string;
  description: string;
  category: CatalogueGroupKey;
  settings: Readonly<WidgetSettings>;
  rect: Record<Orientation, WidgetRect>;
  design?: DesignBox | ((settings: WidgetSettings) => DesignBox);
  /** Further single-widget links of the kind, with the settings that each of them fixes. */
  links?: Record<string, WidgetSettings>;
}

export const registryLinks: Partial<Record<RegistryWidgetKind, Record<string, WidgetSettings>>> = {
  topStreak: { 'gift-streak': {} },
  stats: {
    'stats-bar': { layout: 'bar' },
    'stats-tiles': { layout: 'tiles' },
    'stats-carousel': { layout: 'carousel' },
  },
};

const packageOf = (kind: RegistryWidgetKind): WidgetPackage =>
  (Object.keys(registryKindsByPackage) as WidgetPackage[]).find(pkg =>
    (registryKindsByPackage[pkg] as readonly string[]).includes(kind),
  )!;

export const widgetRegistry = translatedOnce(
  () =>
    Object.fromEntries(
      registryKindList.map(kind => {
        const entry: RegistryEntry = {
          pkg: packageOf(kind),
          ready: true,
          ...widgetKindInfo()[kind],
          category: categoryOf(kind),
          settings: defaultWidgetSettings(kind),
          rect: defaultWidgetRect(kind),
          design: registryDesigns[kind],
          links: registryLinks[kind],
        };
        return [kind, entry];
      }),
    ) as Record<RegistryWidgetKind, RegistryEntry>,
);

/** Kinds outside the registry were always there. */
export const isKindReady = (kind: unknown): boolean => !isRegistryKind(kind) || widgetRegistry()[kind].ready;

export const kindsInCategory = (category: string, includeUnready = false): RegistryWidgetKind[] =>
  registryKindList.filter(
    kind => widgetRegistry()[kind].category === category && (includeUnready || isKindReady(kind)),
  );

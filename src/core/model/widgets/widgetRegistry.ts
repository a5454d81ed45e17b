/** The later kinds, which describe themselves by one entry each. */

import { translatedOnce } from '../text/translate';
import type { CatalogueGroupKey } from './catalogueGroups';
import type { RegistryKindRow } from './kinds/row';
import {
  isRegistryKind,
  kindsOfPackage,
  type Orientation,
  packageOrder,
  type RegistryWidgetKind,
  registryKindList,
  registryRows,
  type WidgetPackage,
  type WidgetRect,
  type WidgetSettings,
} from './widget';
import { defaultWidgetSettings } from './widgetDefaults';
import { defaultWidgetRect, widgetKindInfo } from './widgetKinds';

export interface RegistryEntry {
  pkg: WidgetPackage;
  /** Whether the kind is offered to streamers. */
  ready: boolean;
  name: string;
  description: string;
  category: CatalogueGroupKey;
  settings: Readonly<WidgetSettings>;
  rect: Record<Orientation, WidgetRect>;
  design?: RegistryKindRow['design'];
  /** Further single-widget links of the kind, with the settings that each of them fixes. */
  links?: Record<string, WidgetSettings>;
}

export const registryLinks = Object.fromEntries(
  Object.entries(registryRows).flatMap(([kind, { links }]) => (links ? [[kind, links]] : [])),
) as Partial<Record<RegistryWidgetKind, Record<string, WidgetSettings>>>;

export const widgetRegistry = translatedOnce(
  () =>
    Object.fromEntries(
      packageOrder.flatMap(pkg =>
        kindsOfPackage(pkg).map(kind => {
          const { category, design, links } = registryRows[kind];
          const entry: RegistryEntry = {
            pkg,
            // Waits for the first kind that is built in with others, and offered later.
            ready: true,
            ...widgetKindInfo()[kind],
            category,
            settings: defaultWidgetSettings(kind),
            rect: defaultWidgetRect(kind),
            design,
            links,
          };
          return [kind, entry];
        }),
      ),
    ) as Record<RegistryWidgetKind, RegistryEntry>,
);

/** Kinds outside the registry were always there. */
export const isKindReady = (kind: unknown): boolean => !isRegistryKind(kind) || widgetRegistry()[kind].ready;

export const kindsInCategory = (category: string, includeUnready = false): RegistryWidgetKind[] =>
  registryKindList.filter(
    kind => widgetRegistry()[kind].category === category && (includeUnready || isKindReady(kind)),
  );

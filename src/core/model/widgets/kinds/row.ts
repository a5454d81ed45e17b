import type { IconName } from '@/core/kit/drawings/iconNames';
import type { CatalogueGroupKey } from '../catalogueGroups';
import type { DesignBox } from '../designBox';
import type { WidgetSettings } from '../widget';
import type { WidgetDeps } from './reads';

type Box = readonly [x: number, y: number, w: number, h: number];

/** All that is known of a kind of widget outside its own folder. */
export interface KindRow {
  /** Both are translated where they are shown. */
  name: string;
  description: string;
  /** Where a new one stands, in percent of the frame. */
  portrait: Box;
  landscape: Box;
  icon: IconName;
  /** Its natural size. Without one, as for kinds that fill the whole screen, its first place counts. */
  design?: DesignBox | ((settings: WidgetSettings) => DesignBox | null);
  /** The live figures that its view is drawn with: one that is missing here would be empty on the stream. */
  reads: WidgetDeps | ((settings: WidgetSettings) => WidgetDeps);
  /** What a new one stores. What the keys mean, and how bad values are read, is up to the widget. */
  settings: () => WidgetSettings;
}

/** A kind that the catalogue and the overlays page find by its row alone. */
export interface RegistryKindRow extends KindRow {
  /** The group of the add-widget catalogue that lists it. */
  category: CatalogueGroupKey;
  /** The test event that shows the widget at work. */
  test?: 'join' | 'chat' | 'treasure' | 'gift' | 'bigGift' | 'like' | 'follow';
  /** Of the preview on the card of the kind's own link, in pixels. */
  cardHeight?: number;
  /** Further links of the kind, with the settings that each of them fixes. */
  links?: Record<string, WidgetSettings>;
}

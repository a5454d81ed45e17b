/** The natural size of every widget, which a page that shows nothing else is fitted to. */
import type { KindRow } from './kinds/row';
import { kindRows, type WidgetRecord, type WidgetSettings } from './widget';
import { defaultWidgetRect } from './widgetKinds';

/** In frame units: a portrait frame is 360 wide and 640 high. */
export interface DesignBox {
  w: number;
  h: number;
  /** Drawn at exactly this size; without it the widget fills the page. */
  fit?: boolean;
}

export const registryDesignOf = (
  { design }: Pick<KindRow, 'design'>,
  settings: WidgetSettings,
): DesignBox | null | undefined => (typeof design === 'function' ? design(settings) : design);

export function designSizeOf({ kind, settings }: Pick<WidgetRecord, 'kind' | 'settings'>): DesignBox {
  const own = registryDesignOf(kindRows[kind], settings);
  if (own) return own;
  const { w, h } = defaultWidgetRect(kind).portrait;
  // Multiplied first: 46 % of 360 then comes out as 165.6 and not a hair beside it.
  return { w: (w * 360) / 100, h: (h * 640) / 100 };
}

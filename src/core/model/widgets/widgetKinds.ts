/** What every kind is called, and where a new widget of it stands. */
import { translate, translatedOnce } from '../text/translate';
import type { KindRow } from './kinds/row';
import { kindRows, type Orientation, type WidgetKind, type WidgetRect } from './widget';

export interface WidgetKindInfo {
  name: string;
  description: string;
}

/**
 * Built from `kindRows`, so a new row brings its texts along without an entry here.
 */
export const widgetKindInfo = translatedOnce(
  () =>
    Object.fromEntries(
      Object.entries(kindRows).map(([kind, row]) => [
        kind,
        { name: translate(row.name), description: translate(row.description) },
      ]),
    ) as Record<WidgetKind, WidgetKindInfo>,
);

/**
 * Names the four numbers of a row by position; swapping two in a row goes unnoticed by the
 * compiler.
 */
const rectOf = ([x, y, w, h]: KindRow['portrait']): WidgetRect => ({ x, y, w, h });

/**
 * Each call makes new rects, so moving one widget leaves the rows and other widgets alone.
 */
export const defaultWidgetRect = (kind: WidgetKind): Record<Orientation, WidgetRect> => ({
  portrait: rectOf(kindRows[kind].portrait),
  landscape: rectOf(kindRows[kind].landscape),
});

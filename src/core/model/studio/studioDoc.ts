import type { Profile } from '../data/appData';
import { newId } from '../data/ids';
import { copiedName } from '../text/copiedName';
import { newWidget, widgetFromPreset } from '../widgets/newWidget';
import { type Orientation, screenNumberOf, type WidgetKind, type WidgetRecord } from '../widgets/widget';
import type { WidgetPreset } from '../widgets/widgetCatalogue';
import { widgetKindInfo } from '../widgets/widgetKinds';
import { type AlignMode, type Axis, alignRects, centerRects, distributeRects } from './arrange';
import { type CanvasRect, clampRect, rectsOverlap, scaleRect, unscaleRect } from './canvasRect';
import { reshaped, seenHeight } from './reshape';

/**
 * What the studio edits of a profile. Widgets lie on top of each other in their order, the last one in front. A
 * change makes a new document, in which everything untouched is the same record as before; one that changes nothing
 * answers the document itself, so that it leaves no step to undo.
 */
export type StudioDoc = Pick<Profile, 'widgets' | 'theme'>;

type Ids = readonly string[];
type Change = (widget: WidgetRecord) => WidgetRecord;

const longestName = 80;
const copyOffset = 2;
const newWidgetGap = 1;
/** Where streamers who film themselves upright have their face. */
const uprightFace: CanvasRect = { x: 20, y: 32, w: 60, h: 16 };
const screens = [1, 2, 3, 4, 5, 6, 7, 8];

/** A locked widget stays where it is; it can still be renamed, hidden, stacked, duplicated and deleted. */
export const isLocked = ({ settings }: WidgetRecord): boolean => settings.locked === true;

export function setWidgetRect(
  widget: WidgetRecord,
  orientation: Orientation,
  rect: CanvasRect,
): WidgetRecord {
  const old = widget.rect[orientation];
  const next = clampRect(rect);
  return isSamePlace(old, next) ? widget : { ...widget, rect: { ...widget.rect, [orientation]: next } };
}

const isSamePlace = (a: CanvasRect, b: CanvasRect): boolean =>
  a.x === b.x && a.y === b.y && a.w === b.w && a.h === b.h;

export function updateWidgets(doc: StudioDoc, ids: Ids, change: Change): StudioDoc {
  const widgets = doc.widgets.map(widget => (ids.includes(widget.id) ? change(widget) : widget));
  return widgets.every((widget, index) => widget === doc.widgets[index]) ? doc : { ...doc, widgets };
}

const updateUnlocked = (doc: StudioDoc, ids: Ids, change: Change): StudioDoc =>
  updateWidgets(doc, ids, widget => (isLocked(widget) ? widget : change(widget)));

export const moveWidgets = (
  doc: StudioDoc,
  ids: Ids,
  orientation: Orientation,
  dx: number,
  dy: number,
): StudioDoc =>
  updateUnlocked(doc, ids, widget => {
    const rect = widget.rect[orientation];
    return setWidgetRect(widget, orientation, { ...rect, x: rect.x + dx, y: rect.y + dy });
  });

/** Arranges the widgets by what is seen of them. `transform` keeps their number and order. */
function transformSelection(
  doc: StudioDoc,
  ids: Ids,
  orientation: Orientation,
  transform: (boxes: CanvasRect[]) => CanvasRect[],
): StudioDoc {
  const chosen = doc.widgets.filter(widget => ids.includes(widget.id) && !isLocked(widget));
  const boxes = transform(chosen.map(({ rect, scale }) => scaleRect(rect[orientation], scale)));
  const boxOf = new Map(chosen.map((widget, index) => [widget, boxes[index]!]));
  return updateWidgets(doc, ids, widget => {
    const box = boxOf.get(widget);
    return box ? setWidgetRect(widget, orientation, unscaleRect(box, widget.scale)) : widget;
  });
}

export const alignWidgets = (
  doc: StudioDoc,
  ids: Ids,
  orientation: Orientation,
  mode: AlignMode,
): StudioDoc => transformSelection(doc, ids, orientation, boxes => alignRects(boxes, mode));

export const distributeWidgets = (
  doc: StudioDoc,
  ids: Ids,
  orientation: Orientation,
  axis: Axis,
): StudioDoc => transformSelection(doc, ids, orientation, boxes => distributeRects(boxes, axis));

export const centerWidgets = (doc: StudioDoc, ids: Ids, orientation: Orientation, axis: Axis): StudioDoc =>
  transformSelection(doc, ids, orientation, boxes => centerRects(boxes, axis));

export const fillCanvas = (doc: StudioDoc, ids: Ids, orientation: Orientation): StudioDoc =>
  updateUnlocked(doc, ids, widget => {
    const filling = setWidgetRect(widget, orientation, { x: 0, y: 0, w: 100, h: 100 });
    return filling.scale === 1 ? filling : { ...filling, scale: 1 };
  });

/** A new widget as the catalogue offers it, in a place of its design's shape. */
export const offeredWidget = (kind: WidgetKind, preset?: WidgetPreset): WidgetRecord =>
  preset ? reshaped(newWidget(kind), widgetFromPreset(preset)) : newWidget(kind);

/**
 * A new widget where none lies exactly on it, as a second goal would on the first: below that one, or above it where
 * there is no room, in each orientation by itself, and if possible on nothing that stands there nor on a face.
 */
export function inFreePlace(widget: WidgetRecord, widgets: readonly WidgetRecord[]): WidgetRecord {
  const shown = widgets.filter(({ visible }) => visible);
  // Clips, and effects over the whole width, come for a moment, over whatever stands there.
  const standing = shown.filter(
    ({ kind, rect }) => kind !== 'screen' && kind !== 'vip' && rect.portrait.w < 100,
  );
  const placeIn = (orientation: Orientation): CanvasRect => {
    const first = widget.rect[orientation];
    const isFree = (place: CanvasRect) => !shown.some(({ rect }) => isSamePlace(rect[orientation], place));
    if (isFree(first)) return first;
    const isClear = (place: CanvasRect) =>
      !standing.some(({ rect, scale }) => rectsOverlap(scaleRect(rect[orientation], scale), place));
    const [top, bottom] = seenHeight[orientation];
    const places: CanvasRect[] = [];
    for (const step of [first.h + newWidgetGap, -first.h - newWidgetGap])
      for (let y = first.y + step; y >= top && y + first.h <= bottom; y += step) places.push({ ...first, y });
    const clear = places.filter(isClear);
    const isOnFace = (place: CanvasRect) => orientation === 'portrait' && rectsOverlap(uprightFace, place);
    return clear.find(place => !isOnFace(place)) ?? clear[0] ?? places.find(isFree) ?? first;
  };
  return { ...widget, rect: { portrait: placeIn('portrait'), landscape: placeIn('landscape') } };
}

/** Puts a new widget in front of all others. */
export function addWidget(
  doc: StudioDoc,
  kind: WidgetKind,
  preset?: WidgetPreset,
): { doc: StudioDoc; id: string } {
  const fresh = offeredWidget(kind, preset);
  const widget = inFreePlace(fresh.kind === 'screen' ? asFreeScreen(fresh, doc) : fresh, doc.widgets);
  return { doc: { ...doc, widgets: [...doc.widgets, widget] }, id: widget.id };
}

/** Automations play on numbered screens: a second widget with the same number would only show the same once more. */
function asFreeScreen(widget: WidgetRecord, doc: StudioDoc): WidgetRecord {
  const screen = firstFreeScreen(doc);
  const { name } = widgetKindInfo().screen;
  return {
    ...widget,
    name: screen === 1 ? name : `${name} ${screen}`,
    settings: { ...widget.settings, screen },
  };
}

function firstFreeScreen({ widgets }: StudioDoc): number {
  const used = widgets.filter(({ kind }) => kind === 'screen').map(screenNumberOf);
  return screens.find(screen => !used.includes(screen)) ?? 1;
}

/** Puts a copy right in front of each widget, a little aside and free to move. */
export function duplicateWidgets(
  doc: StudioDoc,
  ids: Ids,
  orientation: Orientation,
): { doc: StudioDoc; ids: string[] } {
  const copies: string[] = [];
  const widgets = doc.widgets.flatMap(widget => {
    if (!ids.includes(widget.id)) return [widget];
    const { x, y, ...size } = widget.rect[orientation];
    const aside = { x: x + copyOffset, y: y + copyOffset, ...size };
    const copy = {
      ...setWidgetRect(widget, orientation, aside),
      id: newId('w'),
      name: copiedName(widget.name, longestName),
      settings: { ...widget.settings, locked: false },
    };
    copies.push(copy.id);
    return [widget, copy];
  });
  return { doc: copies.length > 0 ? { ...doc, widgets } : doc, ids: copies };
}

export interface RemovedWidget {
  widget: WidgetRecord;
  /** Where it stood in the list. */
  index: number;
}

export function removeWidgets(doc: StudioDoc, ids: Ids): { doc: StudioDoc; removed: RemovedWidget[] } {
  const removed = doc.widgets
    .map((widget, index) => ({ widget, index }))
    .filter(({ widget }) => ids.includes(widget.id));
  if (removed.length === 0) return { doc, removed };
  return { doc: { ...doc, widgets: doc.widgets.filter(({ id }) => !ids.includes(id)) }, removed };
}

/** Puts removed widgets back where they stood, as far as that place still exists. */
export function restoreWidgets(doc: StudioDoc, removed: readonly RemovedWidget[]): StudioDoc {
  const widgets = [...doc.widgets];
  for (const { widget, index } of removed.toSorted((a, b) => a.index - b.index)) {
    if (!widgets.some(({ id }) => id === widget.id)) widgets.splice(index, 0, widget);
  }
  return widgets.length === doc.widgets.length ? doc : { ...doc, widgets };
}

export function moveWidgetTo(doc: StudioDoc, id: string, index: number): StudioDoc {
  const from = doc.widgets.findIndex(widget => widget.id === id);
  const to = Math.min(doc.widgets.length - 1, Math.max(0, index));
  if (from < 0 || from === to) return doc;
  const widgets = doc.widgets.toSpliced(from, 1);
  widgets.splice(to, 0, doc.widgets[from]!);
  return { ...doc, widgets };
}

export type StackMove = 'front' | 'back' | 'forward' | 'backward';

export const reorderWidget = (doc: StudioDoc, id: string, mode: StackMove): StudioDoc =>
  stackWidgets(doc, [id], mode);

/** Moves several at once; what lies on what among them stays as it is. */
export function stackWidgets(doc: StudioDoc, ids: Ids, mode: StackMove): StudioDoc {
  const isMoved = (widget?: WidgetRecord) => widget !== undefined && ids.includes(widget.id);
  const moved = doc.widgets.filter(isMoved);
  const others = doc.widgets.filter(widget => !isMoved(widget));
  const stepped = (by: 1 | -1) => {
    const widgets = [...doc.widgets];
    const places = [...widgets.keys()];
    // Whoever leads the way goes first, and makes room for the next.
    for (const at of by > 0 ? places.reverse() : places) {
      const [widget, next] = [widgets[at]!, widgets[at + by]];
      if (isMoved(widget) && next && !isMoved(next))
        widgets.splice(Math.min(at, at + by), 2, ...(by > 0 ? [next, widget] : [widget, next]));
    }
    return widgets;
  };
  const widgets = {
    front: () => [...others, ...moved],
    back: () => [...moved, ...others],
    forward: () => stepped(1),
    backward: () => stepped(-1),
  }[mode]();
  return widgets.every((widget, place) => widget === doc.widgets[place]) ? doc : { ...doc, widgets };
}

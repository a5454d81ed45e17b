/*
 * Turns mouse presses on the canvas into selections, moves, resizes and a selection rectangle. A
 * press is sorted by what it hit, and whatever follows the pointer goes through track; drag adds
 * the studio's calls that begin, draw and end a gesture. Pixels become percent by the frame's size
 * at the press. Each step is worked out from the document and place at the press, not from the
 * step before, so snapping and rounding don't add up along the way.
 */
import { type MouseEvent, type PointerEvent, type RefObject, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { boundsOf, type CanvasRect, rectsOverlap, unscaleRect } from '@/core/model/studio/canvasRect';
import { keepStorable, type ResizeHandle, resizeRect } from '@/core/model/studio/resize';
import { NO_GUIDES, type SnapGuides, snapMove, snapResize, snapTargets } from '@/core/model/studio/snapping';
import {
  isLocked,
  moveWidgets,
  type StudioDoc,
  setWidgetRect,
  updateWidgets,
} from '@/core/model/studio/studioDoc';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { trackPointer } from '@/core/studio/trackPointer';
import { boxOf } from './boxOf';
import type { StudioCanvasProps } from './StudioCanvas';

/** In pixels of the screen. */
const snapDistance = 7;

export type GestureMode = 'move' | 'resize';

/**
 * Taken from trackPointer's own parameters: index 1 is the callback for moves, index 2 the one for
 * the end.
 */
type Follow = Parameters<typeof trackPointer>;

interface Step {
  doc: StudioDoc;
  guides: SnapGuides;
}

/** Everything that is done to the canvas with the mouse. */
export function useCanvasGestures(
  { studio, orientation, selection, onSelection, prefs, onContextMenu }: StudioCanvasProps,
  frame: RefObject<HTMLElement | null>,
) {
  const [guides, setGuides] = useState<SnapGuides>(NO_GUIDES);
  const [mode, setMode] = useState<GestureMode | null>(null);
  const [marquee, setMarquee] = useState<CanvasRect | null>(null);
  // A ref, as handlers must see the change at once, without waiting for a render.
  const busy = useRef(false);
  const { doc, view } = studio;
  const placeOf = (widget: WidgetRecord) => boxOf(widget, orientation);

  /** From pixels to percent of the frame, as it is at the press; null while it isn't laid out. */
  const percentOf = () => {
    // A frame without width or height would make the divisions below meaningless.
    const box = frame.current?.getBoundingClientRect();
    if (!box?.width || !box.height) return null;
    const percent = (x: number, y: number): [x: number, y: number] => [
      (x / box.width) * 100,
      (y / box.height) * 100,
    ];
    // percent is for distances and at for places in the window: in a frame 400 pixels wide that
    // begins at 100, a distance of 20 is 5%, and a clientX of 120 is at 5%.
    return { percent, at: (x: number, y: number) => percent(x - box.left, y - box.top) };
  };

  const track = (press: PointerEvent, onMove: Follow[1], onEnd: Follow[2]) => {
    busy.current = true;
    // Whatever lies on the way keeps still, and the cursor stays as it is.
    (press.target as Element).setPointerCapture(press.pointerId);
    // Drawn in the same frame, or what is dragged would be one behind the mouse.
    const move: Follow[1] = (...way) => flushSync(() => onMove(...way));
    trackPointer(press, move, end => {
      busy.current = false;
      onEnd?.(end);
    });
  };

  /** Shows each step of a change, and makes it one when the mouse lets go. */
  const drag = (
    press: PointerEvent,
    kind: GestureMode,
    step: (dx: number, dy: number, event: globalThis.PointerEvent) => Step,
    onEnd?: (moved: boolean) => void,
  ) => {
    // Stays undefined until the first move, so a plain click neither begins nor ends a gesture.
    let last: StudioDoc | undefined;
    track(
      press,
      (dx, dy, event) => {
        if (!last) {
          studio.beginGesture(doc);
          setMode(kind);
        }
        const next = step(dx, dy, event);
        last = next.doc;
        setGuides(next.guides);
        studio.drawGesture(next.doc);
      },
      ({ moved, cancelled }) => {
        setGuides(NO_GUIDES);
        setMode(null);
        // A cancelled drag hands over undefined, so its last step isn't given as the result.
        if (last) studio.endGesture(cancelled ? undefined : last);
        onEnd?.(moved);
      },
    );
  };

  // The dragged widgets are left out, or they would snap to their own old edges.
  const linesWithout = (ids: string[]) =>
    snapTargets(doc.widgets.filter(({ id, visible }) => visible && !ids.includes(id)).map(placeOf));

  const move = (press: PointerEvent, ids: string[], onEnd: (moved: boolean) => void) => {
    const scale = percentOf();
    if (!scale) return;
    const free = doc.widgets.filter(widget => ids.includes(widget.id) && !isLocked(widget));
    const start = boundsOf(free.map(placeOf));
    // When all of them are locked nothing can move, but the press is still followed so that onEnd
    // learns whether it was a click.
    if (!start) {
      track(
        press,
        () => {},
        ({ moved }) => onEnd(moved),
      );
      return;
    }
    const lines = linesWithout(ids);
    // The distance differs by axis: 7 pixels are 2% across and 1% down in a frame of 350 by 700.
    const near = scale.percent(snapDistance, snapDistance);
    const step = (x: number, y: number, { altKey }: globalThis.PointerEvent): Step => {
      const [dx, dy] = scale.percent(x, y);
      // The bounds of all unlocked widgets snap as one, so a single correction goes to the whole
      // group: a dx of 10 with a snap of -0.4 moves by 9.6.
      const moved = { ...start, x: start.x + dx, y: start.y + dy };
      const snap =
        prefs.snap && !altKey ? snapMove(moved, lines, ...near) : { dx: 0, dy: 0, guides: NO_GUIDES };
      return {
        doc: moveWidgets(doc, ids, orientation, dx + snap.dx, dy + snap.dy),
        guides: snap.guides,
      };
    };
    drag(press, 'move', step, onEnd);
  };

  const resize = (press: PointerEvent, widget: WidgetRecord, handle: ResizeHandle) => {
    const scale = percentOf();
    if (!scale || isLocked(widget)) return;
    const start = placeOf(widget);
    const lines = linesWithout([widget.id]);
    const near = scale.percent(snapDistance, snapDistance);
    drag(press, 'resize', (x, y, { altKey, shiftKey }) => {
      const resized = resizeRect(start, handle, ...scale.percent(x, y), shiftKey);
      const { rect, guides } =
        prefs.snap && !altKey && !shiftKey
          ? snapResize(resized, start, handle, lines, ...near)
          : { rect: resized, guides: NO_GUIDES };
      // rect is the box as seen, with the scale in it. It is held by keepStorable in that form,
      // and only then is the scale taken out for storing.
      const store = (each: WidgetRecord) => {
        const held = keepStorable(rect, start, handle, each.scale, shiftKey && handle.length === 2);
        return setWidgetRect(each, orientation, unscaleRect(held, each.scale));
      };
      return { doc: updateWidgets(doc, [widget.id], store), guides };
    });
  };

  const pressWidget = (press: PointerEvent, id: string) => {
    const scale = percentOf();
    // With Ctrl or Meta the press only selects, and no drag follows.
    if (press.ctrlKey || press.metaKey) {
      if (scale) onSelection(nextBeneath(scale.at(press.clientX, press.clientY)));
      return;
    }
    const wasSelected = selection.includes(id);
    if (press.shiftKey && wasSelected) {
      onSelection(selection.filter(each => each !== id));
      return;
    }
    // With a and b selected, a press on b keeps both so they can be dragged together, one on c
    // takes c alone, and one on c with Shift takes all three.
    const ids = press.shiftKey ? [...selection, id] : wasSelected ? selection : [id];
    if (!wasSelected) onSelection(ids);
    // ids is passed along because selection is still the one from before onSelection.
    move(press, ids, moved => {
      // Only now is it clear that the press meant this one, and not to drag them all.
      if (!moved && wasSelected && selection.length > 1) onSelection([id]);
    });
  };

  /** The next one down the pile under the pointer, round and round. */
  const nextBeneath = ([x, y]: [x: number, y: number]): string[] => {
    // Later widgets lie on top, so the list is reversed to begin with the topmost.
    const pile = view.widgets
      .filter(widget => {
        if (!widget.visible && !selection.includes(widget.id)) return false;
        const box = placeOf(widget);
        return x >= box.x && x <= box.x + box.w && y >= box.y && y <= box.y + box.h;
      })
      .map(({ id }) => id)
      .reverse();
    // For a pile c, b, a with b selected, the index goes from 1 to 2 and gives a; from a it wraps
    // round to c. A selection outside the pile has index -1 and gives the top one. An empty pile
    // gives undefined, and the selection stays.
    const next = pile[(pile.indexOf(selection.at(-1) ?? '') + 1) % pile.length];
    return next === undefined ? selection : [next];
  };

  const pressEmpty = (press: PointerEvent) => {
    const scale = percentOf();
    if (!scale) return;
    const start = press.shiftKey ? selection : [];
    const [fromX, fromY] = scale.at(press.clientX, press.clientY);
    // selection doesn't change within this press, so what was last reported is kept here, and
    // moves that touch the same widgets report nothing.
    let sent = selection;
    const select = (ids: string[]) => {
      if (ids.length === sent.length && ids.every((id, place) => id === sent[place])) return;
      sent = ids;
      onSelection(ids);
    };
    select(start);
    track(
      press,
      (x, y) => {
        // Dragging left from 50 by -20 gives x 30 and w 20, so the rectangle never has a negative
        // size.
        const [dx, dy] = scale.percent(x, y);
        const drawn = {
          x: Math.min(fromX, fromX + dx),
          y: Math.min(fromY, fromY + dy),
          w: Math.abs(dx),
          h: Math.abs(dy),
        };
        setMarquee(drawn);
        const touched = view.widgets.filter(widget => widget.visible && rectsOverlap(drawn, placeOf(widget)));
        // Built from start each time, so a widget drops out again when the rectangle leaves it,
        // while those held by Shift stay. The Set keeps an id from being listed twice.
        select([...new Set([...start, ...touched.map(({ id }) => id)])]);
      },
      () => setMarquee(null),
    );
  };

  return {
    guides,
    mode,
    marquee,

    press(press: PointerEvent) {
      // Only the main button starts a gesture, and not while another is being followed.
      if (press.button !== 0 || busy.current) return;
      const { id, handle } = markOf(press.target);
      if (!id) {
        pressEmpty(press);
        return;
      }
      const widget = doc.widgets.find(each => each.id === id);
      if (!widget) return;
      if (handle) resize(press, widget, handle);
      else pressWidget(press, id);
    },

    contextMenu(event: MouseEvent) {
      const { id } = markOf(event.target);
      // Away from the widgets the browser's own menu is left to open.
      if (!id) return;
      event.preventDefault();
      // During a gesture neither menu opens, as the browser's has already been prevented.
      if (busy.current) return;
      if (!selection.includes(id)) onSelection([id]);
      onContextMenu(id, event.clientX, event.clientY);
    },
  };
}

/** Which widget's box was hit, and by which handle. */
function markOf(target: EventTarget): { id?: string; handle?: ResizeHandle } {
  // The label and the handles lie inside the box, so the search goes up from the target. The
  // handle is read from the target alone.
  const hit = (target as Element).closest<HTMLElement>('[data-widget]');
  const handle = (target as HTMLElement).dataset?.handle as ResizeHandle | undefined;
  return { id: hit?.dataset.widget, handle };
}

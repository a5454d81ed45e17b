/*
 * Lays a box over each widget that is visible or selected, with a label and, for a single unlocked
 * selection, the resize handles. HitBoxes compares each box with the frame's size in pixels and
 * passes plain flags down, so the memoized HitBox is drawn again only when its widget or a flag
 * changes. The canvas gestures find their target through the data-widget and data-handle
 * attributes written here, so these names must stay alike on both sides.
 */
import { memo } from 'react';
import { type CanvasRect, rectsOverlap } from '@/core/model/studio/canvasRect';
import { RESIZE_HANDLES } from '@/core/model/studio/resize';
import { isLocked } from '@/core/model/studio/studioDoc';
import { currentLanguage, translate } from '@/core/model/text/translate';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';
import { shownName } from '../shownName';
import { boxOf } from './boxOf';
import type { GestureMode } from './useCanvasGestures';

interface HitBoxesProps {
  widgets: WidgetRecord[];
  orientation: Orientation;
  selection: string[];
  /** What the TikTok app covers, as far as it is shown. */
  zones: readonly CanvasRect[];
  mode: GestureMode | null;
  /** In pixels. */
  frameWidth: number;
  frameHeight: number;
}

/** Handles inside a box that is smaller would leave nothing to take hold of. */
const roomForHandles = 40;
/** How far down a box begins, in pixels, whose label has room above it; handles outside a flat one take some of that. */
const roomForLabel = { deep: -1, flat: 10 };

/** What the mouse takes hold of, the last one on top as on the stage. */
export function HitBoxes({
  widgets,
  orientation,
  selection,
  zones,
  mode,
  frameWidth,
  frameHeight,
}: HitBoxesProps) {
  // With none or several selected this is undefined, which matches no id, so no box gets handles
  // or measures.
  const only = selection.length === 1 ? selection[0] : undefined;
  return widgets.map(widget => {
    const { id, visible } = widget;
    const selected = selection.includes(id);
    // A hidden widget keeps its box while it is selected, so it can still be dragged.
    if (!visible && !selected) return null;
    const box = boxOf(widget, orientation);
    // A height of 5% in a frame of 700 pixels is 35 pixels, less than 40, so that box is flat.
    const isFlat = (box.h / 100) * frameHeight < roomForHandles;
    // A box that begins at 1% of 700 pixels lies 7 pixels down: high when flat, where the limit is
    // 10, but not when deep, where only a start more than a pixel above the frame counts.
    return (
      <HitBox
        key={id}
        widget={widget}
        orientation={orientation}
        selected={selected}
        covered={visible && zones.some(zone => rectsOverlap(zone, box))}
        isOnly={id === only}
        isThin={(box.w / 100) * frameWidth < roomForHandles}
        isFlat={isFlat}
        isHigh={(box.y / 100) * frameHeight < roomForLabel[isFlat ? 'flat' : 'deep']}
        mode={id === only ? mode : null}
      />
    );
  });
}

interface HitBoxProps {
  widget: WidgetRecord;
  orientation: Orientation;
  selected: boolean;
  covered: boolean;
  isOnly: boolean;
  isThin: boolean;
  isFlat: boolean;
  isHigh: boolean;
  mode: GestureMode | null;
}

const HitBox = memo(function HitBox({
  widget,
  orientation,
  selected,
  covered,
  isOnly,
  isThin,
  isFlat,
  isHigh,
  mode,
}: HitBoxProps) {
  // The label's side follows the middle of the box: x 40 and w 30 give 55, past 50, so data-at-end
  // is set. Flags turn into undefined when false, because React would write a false data attribute
  // as the text "false".
  const { x, y, w, h } = boxOf(widget, orientation);
  const locked = isLocked(widget);
  return (
    <div
      className="hit"
      data-widget={widget.id}
      data-selected={selected || undefined}
      data-locked={locked || undefined}
      data-hidden={!widget.visible || undefined}
      data-covered={covered || undefined}
      data-thin={isThin || undefined}
      data-flat={isFlat || undefined}
      style={{ left: `${x}%`, top: `${y}%`, width: `${w}%`, height: `${h}%` }}
    >
      <span
        className="hit-label"
        data-always={isOnly || undefined}
        data-at-end={x + w / 2 > 50 || undefined}
        data-below={isHigh || undefined}
        dir={currentLanguage().dir}
      >
        {mode ? <bdi dir="ltr">{measuresOf(widget, orientation, mode)}</bdi> : <Name widget={widget} />}
      </span>
      {isOnly &&
        !locked &&
        RESIZE_HANDLES.map(handle => <i key={handle} className="hit-handle" data-handle={handle} />)}
    </div>
  );
});

function Name({ widget }: { widget: WidgetRecord }) {
  return (
    <>
      {isLocked(widget) && <span>🔒 </span>}
      <bdi className="cut">{shownName(widget)}</bdi>
      {!widget.visible && <span>{` · ${translate('מוסתר')}`}</span>}
    </>
  );
}

function measuresOf({ rect }: WidgetRecord, orientation: Orientation, mode: GestureMode): string {
  // These are the stored numbers, without the scale that boxOf applies to the box on the canvas.
  const { x, y, w, h } = rect[orientation];
  return mode === 'resize' ? `${w} × ${h}%` : `X ${x}  Y ${y}`;
}

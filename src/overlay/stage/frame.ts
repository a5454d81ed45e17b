import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';
import { glowMargin } from '@/overlay/looks';

/** How many units the stage measures; without a height the width alone decides. */
export interface FrameUnits {
  width: number;
  height?: number;
}

const frames: Record<Orientation, FrameUnits> = { portrait: { width: 360 }, landscape: { width: 640 } };

export interface StageFrame {
  units: FrameUnits;
  /** Where a widget stands. */
  boxOf: (widget: WidgetRecord) => CSSProperties;
}

/** A whole scene: every widget has its place in percent. Places count from the left in every language. */
const sceneOf = (orientation: Orientation): StageFrame => ({
  units: frames[orientation],
  boxOf: ({ rect }) => {
    const { x, y, w, h } = rect[orientation];
    return { left: `${x}%`, top: `${y}%`, width: `${w}%`, height: `${h}%` };
  },
});
const scenes: Record<Orientation, StageFrame> = {
  portrait: sceneOf('portrait'),
  landscape: sceneOf('landscape'),
};

export const sceneFrame = (orientation: Orientation): StageFrame => scenes[orientation];

/** One widget alone on the page, as large as it fits with the reach of its glow around it. */
export function fillFrame(orientation: Orientation, widget: WidgetRecord | undefined): StageFrame {
  const margin = widget ? glowMargin(widget) : 24;
  const size = widget && designSizeOf(widget);
  return {
    units: size ? { width: size.w + 2 * margin, height: size.h + 2 * margin } : frames[orientation],
    boxOf: () =>
      size?.fit
        ? { inset: 0, margin: 'auto', width: unitSize(size.w), height: unitSize(size.h) }
        : { inset: unitSize(margin) },
  };
}

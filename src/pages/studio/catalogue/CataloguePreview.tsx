/*
 * Draws a single widget with sample data through the same Stage that the overlay uses, over a
 * camera backdrop. The place is measured first, and fitView then lays out a whole portrait canvas
 * around the widget's rectangle. It is inert, so neither pointer nor Tab key gets into it.
 */
import { useMemo } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import type { ProfileTheme } from '@/core/model/data/appData';
import { fitView } from '@/core/model/studio/canvasRect';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import '@/core/studio/canvasBackdrop.css';
import { useElementSize } from '@/core/studio/useElementSize';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';

export interface PreviewSurroundings {
  client: Pick<LiveClient, 'onMessage'>;
  theme: ProfileTheme;
  wheelSegments: string[];
}

interface CataloguePreviewProps extends PreviewSurroundings {
  widget: WidgetRecord;
}

/**
 * Height by width, as in 1920 / 1080.
 */
const portraitAspect = 16 / 9;

/** A widget over a streamer's picture, with the canvas laid so that the widget fills the place. */
export function CataloguePreview({ widget, ...surroundings }: CataloguePreviewProps) {
  const [picture, size] = useElementSize();
  // A copy, so that a hidden record shows here too, and the same array until the widget changes.
  const widgets = useMemo(() => [{ ...widget, visible: true }], [widget]);
  return (
    <div ref={picture} className="catalogue-picture" inert>
      <i className="canvas-bg own-layer" data-bg="camera" />
      {size.w > 0 && size.h > 0 && (
        <div className="catalogue-canvas" style={fitView(widget.rect.portrait, portraitAspect, size)}>
          <Stage {...sampleStage()} {...surroundings} widgets={widgets} orientation="portrait" />
        </div>
      )}
    </div>
  );
}

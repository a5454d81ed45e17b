import { useMemo } from 'react';
import type { LiveClient } from '@/core/liveClient';
import type { ProfileTheme } from '@/core/model/data/appData';
import { fitView } from '@/core/model/studio/canvasRect';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';

export interface PreviewSurroundings {
  client: Pick<LiveClient, 'onMessage'>;
  theme: ProfileTheme;
  wheelSegments: string[];
}

interface CataloguePreviewProps extends PreviewSurroundings {
  widget: WidgetRecord;
  /** Of the place that it is drawn in, in pixels. */
  width: number;
  height: number;
  orientation?: Orientation;
}

/** A widget alone, as it would stand on the canvas, with the canvas laid so that it fills the place. */
export function CataloguePreview({
  widget,
  width,
  height,
  orientation = 'portrait',
  ...surroundings
}: CataloguePreviewProps) {
  const widgets = useMemo(() => [{ ...widget, visible: true }], [widget]);
  if (width <= 0 || height <= 0) return null;
  const aspect = orientation === 'portrait' ? 16 / 9 : 9 / 16;
  const canvas = fitView(widget.rect[orientation], aspect, { w: width, h: height });
  return (
    <div className="catalogue-canvas" style={canvas} inert>
      <Stage {...sampleStage()} {...surroundings} widgets={widgets} orientation={orientation} />
    </div>
  );
}

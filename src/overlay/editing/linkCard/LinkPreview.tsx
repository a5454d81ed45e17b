import { type CSSProperties, useMemo, useRef } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import { activeProfile } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { defaultZoneRects } from '@/core/model/widgets/widgetCatalogue';
import '@/core/studio/canvasBackdrop.css';
import type { CanvasBackdrop } from '@/core/studio/canvasPrefs';
import { SafeZoneLayer } from '@/core/studio/SafeZoneLayer';
import { Stage } from '@/overlay/stage/Stage';
import { useStable } from '@/overlay/stage/useStable';
import { withSamples } from '../sampleLive';
import { useNearView } from '../useNearView';
import './LinkPreview.css';

/** As large as the widget likes, or like a browser source over the whole stream. */
export type SourceShape = 'fit' | 'portrait' | 'landscape';

const leastHeight: Record<SourceShape, number> = { fit: 0, portrait: 420, landscape: 200 };

interface PreviewStageProps {
  widget: WidgetRecord;
  live: LiveState;
  client: Pick<LiveClient, 'onMessage'>;
  /** Shows made-up figures in place of the stream's. */
  sample?: boolean;
  freeze?: boolean;
}

interface LinkPreviewProps extends PreviewStageProps {
  /** In pixels. */
  height: number;
  backdrop?: CanvasBackdrop;
  shape?: SourceShape;
  /** Marks what the TikTok app covers; only where the source is upright. */
  zones?: boolean;
  /** Draws the widget only while it is near what can be seen. */
  lazy?: boolean;
}

/** One widget alone, as its link shows it. */
export function LinkPreview({
  height,
  backdrop,
  shape = 'fit',
  zones = false,
  lazy = false,
  ...stage
}: LinkPreviewProps) {
  const box = useRef<HTMLDivElement>(null);
  const near = useNearView(box, { margin: '400px 0px', leaves: true });
  const pixels = Math.max(height, leastHeight[shape]);
  return (
    <div
      ref={box}
      className="link-preview canvas-bg"
      data-bg={backdrop}
      data-shape={shape}
      style={{ '--height': `${pixels}px` } as CSSProperties}
    >
      {(near || !lazy) && (
        <div className="link-preview-frame">
          <PreviewStage {...stage} />
          {shape === 'portrait' && zones && <SafeZoneLayer zones={defaultZoneRects} />}
        </div>
      )}
    </div>
  );
}

function PreviewStage({ widget, live, client, sample = false, freeze = false }: PreviewStageProps) {
  const { data } = live;
  const widgets = useMemo(() => [widget], [widget]);
  // The host sends all data whenever any of it changes; the widget takes notice only of what concerns it.
  const shown = useStable(
    useMemo(
      () => ({
        wheelSegments: data?.wheel.segments ?? [],
        automations: data?.automations ?? [],
        theme: data ? activeProfile(data)?.theme : undefined,
      }),
      [data],
    ),
  );
  const { stats, games } = sample ? withSamples(live) : live;
  return (
    <Stage
      {...shown}
      widgets={widgets}
      orientation="portrait"
      stats={stats}
      games={games}
      music={live.music}
      client={client}
      preview
      sample={sample}
      fill
      freeze={freeze}
    />
  );
}

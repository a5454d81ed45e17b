/*
 * Shows a sample play on a stage together with the streamer's widgets. The stage and the loop
 * share one PreviewBus, through which the loop's plays reach the stage. One effect starts the loop
 * and restarts it when the media, the cycle or the orientation changes; a second one hands every
 * new play to the running loop.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { Notice } from '@/core/kit/Notice';
import { useClipInfo } from '@/core/media/clips/clipInfo';
import type { ProfileTheme } from '@/core/model/data/appData';
import { mediaKindOfUrl } from '@/core/model/media/media';
import { newWidget } from '@/core/model/widgets/newWidget';
import { type Orientation, screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';
import '@/core/studio/canvasBackdrop.css';
import { translate } from '@/core/model/text/translate';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';
import { cycleOf, PlayLoop } from './playLoop';
import { PreviewBus } from './previewBus';
import type { SamplePlay } from './samplePlay';

interface LivePreviewProps {
  widgets: readonly WidgetRecord[];
  theme?: ProfileTheme;
  orientation: Orientation;
  play: SamplePlay;
}

const wholeFrame = { x: 0, y: 0, w: 100, h: 100 };

/** The streamer's live screen, on which the play runs again and again. */
export function LivePreview({ widgets, theme, orientation, play }: LivePreviewProps) {
  const screen = play.screen || 1;
  // Made once by the state initializer, since a new bus on a later render would part the stage
  // from the loop.
  const [{ bus, loop }] = useState(() => {
    const own = new PreviewBus();
    return { bus: own, loop: new PlayLoop(own) };
  });

  const isThere = widgets.some(
    widget => widget.kind === 'screen' && widget.visible && screenNumberOf(widget) === screen,
  );
  // Without a visible widget for this screen the play would have nowhere to appear, so one that
  // fills the frame is added to a copy, and the notice below says so.
  const shown = useMemo(() => {
    if (isThere) return [...widgets];
    const rect = { portrait: wholeFrame, landscape: wholeFrame };
    return [...widgets, { ...newWidget('screen'), settings: { screen }, rect }];
  }, [widgets, isThere, screen]);

  const cycleMs = cycleOf(play, useMediaLength(play.url, mediaKindOfUrl(play.url) === 'video'));
  const { kind, url, fx, volume, duration } = play;
  // Compared as text: a new play object with the same values here, for instance after a change of
  // the message alone, doesn't start the video over.
  const media = JSON.stringify([kind, url, fx, volume, screen, duration]);
  // Lets the loop read the newest play without making play a dependency of the effect that starts
  // it.
  const latest = useEffectEvent(() => play);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another file or frame begins the play anew
  useEffect(() => loop.start(() => latest(), cycleMs), [loop, media, cycleMs, orientation]);
  useEffect(() => loop.update(play), [loop, play]);

  return (
    <>
      <div className="sd-stage canvas-bg" data-bg="camera" data-orientation={orientation}>
        <Stage {...sampleStage()} {...{ theme, orientation }} widgets={shown} client={bus} preview={false} />
      </div>
      {!isThere && (
        <Notice kind="warn">
          {translate(
            'בפרופיל הפעיל אין רכיב "מסך פעולות" עם מסך {0}, ולכן בשידור האקשן לא יופיע. כאן הוא מוצג על כל המסך לדוגמה.',
            screen,
          )}
        </Notice>
      )}
    </>
  );
}

/** In milliseconds; 0 until it is known, and for what isn't a video. */
function useMediaLength(url: string, isVideo: boolean): number {
  const info = useClipInfo(url, isVideo ? 'video' : undefined, true);
  // A clip of 2.5 seconds gives 2500. Once the length is known, cycleMs may change and the loop
  // then starts anew.
  return isVideo && info ? Math.round(info.duration * 1000) : 0;
}

/*
 * Turns the stream's likes into laps and hands the current lap to the look of the chosen theme.
 * The likes are first reduced by the saved offset, or replaced by made-up figures for a sample or
 * a running demo. lapState then splits them into balloons already burst and likes in the present
 * one. A rise in the burst count sets pops for a short while, and the looks use it to show the old
 * balloon bursting although the lap has moved on.
 */
import type { ComponentType } from 'react';
import { balloonLaps, lapState, lapTarget, streamOffsetValue } from '@/core/model/goals/meters';
import { captionText, colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useFontLoad } from '@/overlay/art';
import { MeterArt } from '@/overlay/meters/drawing/MeterArt';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { useTimedProgress } from '@/overlay/meters/drawing/useTimedProgress';
import { meterGlow } from '@/overlay/meters/meterGlow';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { BalloonCluster } from './BalloonCluster';
import { balloonBodies } from './balloonBodies';
import type { BalloonLookProps } from './balloonLook';
import { HotAirBalloon } from './HotAirBalloon';
import { SingleBalloon } from './SingleBalloon';
import { type LikeBalloonThemeId, likeBalloonTheme } from './themes';
import './likeBalloon.css';

/**
 * The Record type makes a theme without a look a compile error. The wrappers are defined out here
 * because a component created during render would be a new type each time and lose its state.
 */
const looks: Record<LikeBalloonThemeId, ComponentType<BalloonLookProps>> = {
  party: balloon => <SingleBalloon {...balloon} body={balloonBodies.party} />,
  heart: balloon => <SingleBalloon {...balloon} body={balloonBodies.heart} />,
  bubble: balloon => <SingleBalloon {...balloon} body={balloonBodies.bubble} />,
  hotair: HotAirBalloon,
  cluster: BalloonCluster,
};

const demoMs = 5000;
const popMs = 1500;
/** Of the first balloon, where figures are made up. */
const sampleShare = 0.72;

/** A balloon that grows with the stream's likes, bursts, and gives way to the next one. */
export default function LikeBalloonWidget(view: WidgetViewProps) {
  const { widget, stats, games, sample } = view;
  const { settings } = widget;
  useFontLoad('luckiest');
  const look = likeBalloonTheme(settings);
  const laps = balloonLaps(settings);
  const demo = useTimedProgress(view, demoMs);
  // Size of the first balloon, the measure for both the sample and the demo.
  const first = lapTarget(laps, 1);
  const likes = streamOffsetValue(stats.likes, stats.startedAt, games.goals?.likeBalloon);
  const live = sample ? sampleShare * first : likes;
  // The demo fills the first balloon by 0.8 of its progress and stops at 1.08 of it, so it bursts
  // with a little left for the next. With 5,000 per balloon that is 5,400 likes: one cleared and
  // 400 over.
  const lap = lapState(Math.round(demo === null ? live : first * Math.min(1.08, 1.25 * demo)), laps);
  // A new stream or a changed target can alter the cleared count without a single like. Putting
  // them in the scene lets useRiseFlag tell that from a real burst.
  const scene =
    demo === null ? [stats.startedAt, stats.likesBefore, ...Object.values(laps)].join('|') : 'demo';
  const pops = useRiseFlag(lap.cleared, popMs, scene);
  const glow = meterGlow(view.glow);
  const id = useDrawingId('lb');
  // The capital letter matters: JSX would take a lower-case name for an HTML element.
  const Look = looks[look.id];
  // The close mark is held back during a burst, and the count of burst balloons appears only from
  // the first one on.
  return (
    <MeterArt
      size={designSizeOf(widget)}
      className={`mt-bal mt-bal-${look.id}`}
      label={translate('בלון לייקים')}
      data-close={lap.phase === 'close' && !pops ? '' : undefined}
    >
      <Look
        id={id}
        lap={lap}
        pops={pops}
        fill={colorOr(settings.color, look.glow.color)}
        glow={glow.k}
        glowColor={glow.color}
        showNumber={settings.showNumber !== false}
        popText={captionText(settings.popText, 'POP!')}
      />
      {lap.cleared > 0 && settings.showCount !== false && (
        <MeterDrawing>
          <MeterText className="mt-number" x={150} y={214} size={11} align="right">
            {`🎈 ×${lap.cleared}`}
          </MeterText>
        </MeterDrawing>
      )}
    </MeterArt>
  );
}

/*
 * Turns a like count into a lap and hands it to the look that the settings choose. The count comes
 * from one of three places: the live stream, a made-up share for samples, or a running demo, which
 * wins over both. From the lap follow the cheer and the phase written on the frame, while the
 * looks only draw what they are given.
 */
import type { ComponentType } from 'react';
import { lapState, lapTarget, streamOffsetValue, tapGoalLaps } from '@/core/model/goals/meters';
import { captionText } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { MeterArt } from '@/overlay/meters/drawing/MeterArt';
import { useTimedProgress } from '@/overlay/meters/drawing/useTimedProgress';
import { meterGlow } from '@/overlay/meters/meterGlow';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { HourglassLook } from './HourglassLook';
import { KoiLook } from './KoiLook';
import type { TapLookProps } from './tapLook';
import { type TapGoalThemeId, tapGoalTheme } from './themes';
import { VaultLook } from './VaultLook';
import './tapGoal.css';

/**
 * The Record type demands a component for every theme id, so a new id doesn't compile until it has
 * its look here.
 */
const looks: Record<TapGoalThemeId, ComponentType<TapLookProps>> = {
  vault: VaultLook,
  koi: KoiLook,
  hourglass: HourglassLook,
};

/**
 * In milliseconds, as is the length of the cheer below.
 */
const demoMs = 5200;
const cheerMs = 3000;
/** Of the first lap, where figures are made up. */
const sampleShare = 0.62;

/** Counts the stream's likes down to the end of a lap, and begins the next one with those that went past it. */
export default function TapGoalWidget(view: WidgetViewProps) {
  const { widget, stats, games, sample } = view;
  const { settings } = widget;
  const look = tapGoalTheme(settings);
  const laps = tapGoalLaps(settings);
  const demo = useTimedProgress(view, demoMs);
  const first = lapTarget(laps, 1);
  // Likes counted from the offset kept in games.goals, which may not be there yet.
  const likes = streamOffsetValue(stats.likes, stats.startedAt, games.goals?.tapGoal);
  const live = sample ? sampleShare * first : likes;
  // A demo runs a little past the end of the first lap and stays there. With a first lap of 100,
  // progress 0.5 gives 65 likes, 1/1.3 (about 0.77) reaches 100, and from about 0.82 on the cap
  // holds it at 106. Rounding keeps likes whole: a sample of a 25-like lap is 15.5, so 16.
  const lap = lapState(Math.round(demo === null ? live : first * Math.min(1.06, 1.3 * demo)), laps);
  // Names the count that lap.cleared belongs to. Another stream start, another likesBefore or a
  // changed lap setting gives another string, and a demo has one of its own, which live changes
  // don't touch.
  const scene =
    demo === null ? [stats.startedAt, stats.likesBefore, ...Object.values(laps)].join('|') : 'demo';
  // A cleared lap cheers for a while, but a finished goal cheers for as long as its phase is done.
  const cheer = useRiseFlag(lap.cleared, cheerMs, scene) || lap.phase === 'done';
  const glow = meterGlow(view.glow);
  const id = useDrawingId('tp');
  // The same phrase is the placeholder of this field in the panel, and so it is with doneText
  // below; change them together.
  const label = captionText(settings.label, 'לייקים לסוף הסיבוב');
  const Look = looks[look.id];
  // An unset showLap counts as on, since only an exact false turns it off. In stop mode the lap
  // number stays hidden whatever the setting says.
  return (
    <MeterArt
      size={designSizeOf(widget)}
      className={`mt-tap mt-tap-${look.id}`}
      label={label}
      data-phase={cheer ? 'reached' : lap.phase}
    >
      <Look
        id={id}
        lap={lap}
        cheer={cheer}
        glow={glow.k}
        glowColor={glow.color}
        label={label}
        doneText={captionText(settings.doneText, 'הצלחנו!')}
        showLap={settings.showLap !== false && laps.mode !== 'stop'}
      />
    </MeterArt>
  );
}

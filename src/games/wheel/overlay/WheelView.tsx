import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { captionText } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import { useFontLoad } from '@/overlay/art';
import { useStable } from '@/overlay/stage/useStable';
import { useReached } from '@/overlay/time/useReached';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { longHoldMs, oddsPercents, sliceWeights, type WheelSlice } from '../rules';
import { wheelSettings } from '../settings';
import { type WheelStyle, type WheelThemeRow, wheelStyle, wheelTheme } from '../themes';
import { BareWheel } from './disc/BareWheel';
import { ClassicWheel } from './disc/ClassicWheel';
import { SpinCaption } from './SpinCaption';
import { sliceColors } from './sliceColors';
import { playTick, playWinChime } from './sounds';
import { useWheelDemo } from './useWheelDemo';
import { useWheelRun } from './useWheelRun';
import { WheelCards } from './WheelCards';
import { WheelFrame } from './WheelFrame';
import { WheelStrip } from './WheelStrip';

const sampleOptions = translatedOnce(() => [
  translate('ריקוד'),
  translate('שיר'),
  translate('100 נקודות'),
  translate('אתגר'),
  translate('סיבוב נוסף'),
  translate('בדיחה'),
]);
const noSlices: WheelSlice[] = [];

/** The wheel on the stream: it comes for a spin, stops on what the host has drawn, and leaves after the result. */
export default function WheelView({
  widget: { settings },
  games,
  preview,
  wheelSegments,
  stopAt = 0,
}: WidgetViewProps) {
  const theme = wheelTheme(settings.theme);
  const style = wheelStyle(settings.style);
  const chosen = readSettings(wheelSettings, settings);
  const { showIdle, showSpinner, showOdds } = chosen;
  useFontLoad(theme.font);

  const live = games.wheel;
  const stored = wheelSegments.length >= 2 ? wheelSegments : sampleOptions();
  const demo = useWheelDemo(preview && !live, stored.length);
  const spin = live ?? demo;

  // A change of the volume is heard at once, also in the middle of a spin.
  const volume = useRef(0);
  useLayoutEffect(() => {
    // When the streamer stops everything, the spin goes on to its fair end, and in silence.
    const isStopped = spin?.startedAt !== undefined && spin.startedAt <= stopAt;
    volume.current = chosen.sound && !isStopped ? chosen.volume / 100 : 0;
  });
  const onTick = useCallback(() => playTick(volume.current), []);
  const { run, phase } = useWheelRun(spin, !live, () => playWinChime(volume.current));
  // The next spin may come while the last result still stands there: its own must not flash up before it has turned.
  const told = spin?.id === run?.key ? spin : null;

  // Between two spins of a queue the wheel stays where it is. Without the host the next one never comes.
  const isOverdue = useReached(live ? live.startedAt + live.durationMs + longHoldMs : 0);
  const isAwaited = (live?.queued ?? 0) > 0 && !isOverdue;
  const isShown = preview || showIdle || phase !== 'idle' || isAwaited;
  // Until it has left the wheel has the options with which it turned; where it stays it shows those for the next spin.
  const options = live && (phase !== 'idle' || !isShown) ? live.segments : stored;
  // The games' record comes anew whenever anything in any game changes; the wheel is only drawn for its own.
  const segments = useStable(options);
  const slices = useStable(games.arena?.config?.wheel?.slices ?? noSlices);
  const colors = useMemo(() => sliceColors(segments.length, slices, theme), [segments, slices, theme]);
  const odds = useMemo(
    () => (showOdds ? oddsPercents(sliceWeights(segments.length, slices)) : null),
    [showOdds, segments, slices],
  );

  const { mounted, props: transition } = useTransition(isShown, lookTransition(settings, theme));
  if (!mounted) return null;

  const Drawing = drawingOf(style, theme);
  return (
    <WheelFrame
      {...{ theme, style, phase, transition }}
      title={captionText(settings.title, 'גלגל המזל')}
      caption={<SpinCaption {...{ phase, segments }} named={showSpinner} spin={told} />}
    >
      <Drawing {...{ segments, colors, theme, run, phase, onTick, odds }} />
    </WheelFrame>
  );
}

function drawingOf(style: WheelStyle, theme: WheelThemeRow) {
  if (style === 'strip') return WheelStrip;
  if (style === 'cards') return WheelCards;
  return theme.bare ? BareWheel : ClassicWheel;
}

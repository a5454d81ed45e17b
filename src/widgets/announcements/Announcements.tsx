/*
 * Decides which announcements can be shown now and hands them to the ticker, or to a rotation that
 * shows one at a time. The rotation keeps no counter: it works out the turn from the clock, the
 * number of messages and the timing, so overlays with the same settings agree whenever they were
 * opened. A call from the host or a demo can break into that order until a later stop cancels it.
 * The card is mounted anew for each turn.
 */
import { useMemo } from 'react';
import { translate } from '@/core/model/text/translate';
import { useMotion } from '@/core/time/motion';
import { useFontLoad } from '@/overlay/art/catalogFonts';
import { type PlaceholderValues, placeholdersUsed, placeholderValues } from '@/overlay/text/placeholders';
import { useCalm } from '@/overlay/time/useCalm';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { lookTransition, transitionMs } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { AnnouncementCard } from './AnnouncementCard';
import { AnnouncementTicker } from './AnnouncementTicker';
import {
  type AnnounceSlot,
  announceLayout,
  announceSchedule,
  announceSlots,
  announceTiming,
  never,
} from './rules';
import { announceFonts, announceTheme } from './themes';
import './announcements.css';

/** Nobody reads a figure that changes more often. */
const figuresMs = 1000;

/** The streamer's messages: one after another, now and then, or all in a line that runs. */
export default function Announcements(props: WidgetViewProps) {
  const { widget, preview } = props;
  const { settings } = widget;
  useFontLoad(announceFonts[announceTheme(settings).id] ?? '');
  const stats = useCalm(props.stats, figuresMs);
  const values = useMemo(() => placeholderValues(stats, preview), [stats, preview]);
  // The hint to write a message appears only in a preview that has nothing else; live, the list
  // stays empty.
  const slots = useMemo(() => {
    const written = inRotation(announceSlots(settings), values);
    return written.length > 0 || !preview ? written : [placeholderSlot()];
  }, [settings, values, preview]);
  // Has to follow the hooks above, and it is what lets `Rotation` count on at least one slot.
  if (slots.length === 0) return null;

  if (announceLayout(settings) === 'ticker') return <AnnouncementTicker {...{ slots, values, settings }} />;
  return <Rotation {...props} {...{ slots, values }} />;
}

/** A message that names a figure waits until there is one, as long as others can be shown. */
function inRotation(slots: AnnounceSlot[], values: PlaceholderValues): AnnounceSlot[] {
  // A text without placeholders passes at once. With `{top_gifter}!` and `Two` and no gifter yet,
  // only `Two` is left; if no message is ready, all come back unfiltered.
  const ready = slots.filter(({ text }) => placeholdersUsed(text).every(key => values[key] !== undefined));
  return ready.length > 0 ? ready : slots;
}

const placeholderSlot = (): AnnounceSlot => ({
  slot: 0,
  text: translate('כתבו הודעה בהגדרות'),
  command: '',
  icon: '✎',
  qr: '',
});

interface RotationProps extends WidgetViewProps {
  slots: AnnounceSlot[];
  values: PlaceholderValues;
}

function Rotation({ widget, games, preview, demoAt, stopAt = 0, slots, values }: RotationProps) {
  const { settings } = widget;
  const choice = lookTransition(settings, announceTheme(settings));
  const timing = announceTiming(settings, transitionMs(choice.out, choice.speed));
  const called = games.feeds?.announcements?.calls[widget.id];
  // Stays -1 when the called message is empty or waits for a figure; the call is then passed over,
  // and a demo may take its place.
  const calledIndex = called ? slots.findIndex(({ slot }) => slot === called.slot) : -1;
  const asked =
    called && calledIndex >= 0
      ? { index: calledIndex, at: called.at }
      : demoAt
        ? { index: 0, at: demoAt }
        : null;
  // Strictly later, so a stop at the very moment of the call cancels it.
  const call = asked && asked.at > stopAt ? asked : null;

  // Never asked with an empty list, since the parent draws nothing then.
  const turnAt = (time: number) => announceSchedule(time, slots.length, timing, call)!;
  const motion = useMotion();
  const isPaused = motion === 'paused';
  const woken = useWakeAt(
    time => {
      // Without a time to wake at no timer is kept; on return the turn is worked out from the
      // clock, not from where it stopped.
      if (isPaused) return null;
      const { until } = turnAt(time);
      // A call may lie ahead of this clock, and waiting for the end of the turn would then miss
      // its start.
      const next = call && call.at > time ? Math.min(until, call.at) : until;
      return next === never ? null : next;
    },
    [isPaused, slots.length, JSON.stringify(timing), call?.index, call?.at],
  );
  // A still shows the first message, whenever it is made.
  const isStill = motion === 'still';
  const turn = turnAt(isStill ? 0 : woken);
  const { index, triggered } = turn;
  // An editor shows how it looks also in the minutes without a message.
  const fillsPause = preview && timing.sparse && !triggered && !turn.showing;
  // Zero stands for a message without a real turn: the key stays the same through the pause, and
  // no bar is drawn.
  const since = fillsPause ? 0 : turn.since;
  const slot = slots[index]!;
  // A lone message that always stays has no end to tell. For a turn that began 9000 ms into the
  // round with a hold of 8000, the bar ends at 17,000.
  const hasBar = settings.bar !== false && since !== 0 && (triggered || timing.sparse || slots.length > 1);
  return (
    <AnnouncementCard
      key={`${since} ${slot.slot}`}
      {...{ slot, values, settings, choice }}
      showing={fillsPause || turn.showing}
      bar={hasBar ? { endsAt: since + timing.holdMs, totalMs: timing.holdMs } : null}
    />
  );
}

/*
 * Picks one streak to show and hands it to the counter of the chosen look. A demo run comes before
 * a live streak, a live one before the best of the stream, and in a preview the fixed sample fills
 * the gap. The pick is kept in state, so the exit transition still has something to draw once
 * nothing is current. Value and tier are worked out here, so the four counters get the same props.
 */
import { type ComponentType, type CSSProperties, useMemo, useState } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { catalogFontStack, useFontLoad } from '@/overlay/art/catalogFonts';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useGiftCatalog } from '@/overlay/gifts';
import { useRises } from '@/overlay/queues/useRises';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ArcadeCounter } from './ArcadeCounter';
import { ComboCard } from './ComboCard';
import type { CounterProps } from './counterProps';
import { FlameCounter } from './FlameCounter';
import { RingCounter } from './RingCounter';
import { bestStreak, runningStreak, type ShownStreak, streakValue } from './rules';
import { streakSettings } from './settings';
import { type StreakThemeId, streakTheme, streakTransition } from './themes';
import { streakTier, streakTierLabels } from './tiers';
import { sampleStreak, useDemoRun } from './useDemoRun';
import './topStreak.css';

const counters: Record<StreakThemeId, ComponentType<CounterProps>> = {
  combo: ComboCard,
  flame: FlameCounter,
  arcade: ArcadeCounter,
  ring: RingCounter,
};

/** The gift streak that runs right now, and between streaks the best one of the stream. */
export default function TopStreak({ widget, stats, games, preview, sample, demoAt }: WidgetViewProps) {
  const settings = useMemo(() => streakSettings(widget.settings), [widget.settings]);
  const { tierBy, minCount, idle, showUser } = settings;
  const look = streakTheme(widget.settings);
  useFontLoad(look.font);

  // With sample data the live state is dropped, so neither a running streak nor a best one can
  // appear beside the demo.
  const state = sample ? undefined : games.stats?.topStreak;
  const running = runningStreak(state, minCount);
  // Demo runs repeat only in a preview with no live streak; a run asked for through demoAt starts
  // anyway and hides a live one. By count, 230 just passes the last tier's start at 200, while the
  // ring needs 1000 to reach its crown.
  const demo = useDemoRun({
    repeats: preview && !running,
    target: look.id === 'ring' ? 1000 : 230,
    demoAt,
  });
  const best = idle === 'best' && !sample ? bestStreak(state, stats.topStreak) : null;
  const current = demo ?? running ?? best ?? (preview ? sampleStreak() : null);

  // What leaves is drawn as it last was.
  const [last, setLast] = useState(current);
  // Setting state while rendering is fine only because isSame stops it: the streak objects are
  // built anew on each render, so comparing them by reference would loop without end.
  if (current && !isSame(current, last)) setLast(current);
  const streak = current ?? last;
  const { mounted, props: transition } = useTransition(
    current !== null,
    lookTransition(widget.settings, streakTransition),
  );
  const hits = useRises(streak?.count ?? 0, streak?.key);
  const gifts = useGiftCatalog();
  const size = useMemo(() => designSizeOf(widget), [widget]);
  // Every hook stands above this return, so their order stays the same whether or not the widget
  // is drawn.
  if (!mounted || !streak) return null;

  // An empty image also falls back to the gift catalogue, hence || and not ??.
  const image = streak.image || imageOf(streak.gift, gifts);
  // Ten gifts of 25 coins are worth 250 by coins, which is tier A, but 10 by count, which is tier
  // B.
  const value = streakValue(streak, tierBy);
  const tier = streakTier(value, tierBy);
  const Counter = counters[look.id];
  return (
    <FitBox size={size}>
      <div
        {...transition}
        className="stk"
        data-theme={look.id}
        data-tier={streakTierLabels[tier]}
        data-done={streak.done ? '' : undefined}
        style={{ ...transition.style, '--font': catalogFontStack(look.font) } as CSSProperties}
      >
        <Counter streak={{ ...streak, image }} {...{ value, tier, tierBy, hits, showUser }} />
      </div>
    </FitBox>
  );
}

/**
 * Compares field by field, one level deep; that is enough while ShownStreak holds only plain
 * values.
 */
const isSame = (streak: ShownStreak, last: ShownStreak | null): boolean =>
  last !== null && Object.entries(streak).every(([key, value]) => last[key as keyof ShownStreak] === value);

/**
 * Names match regardless of case; a gift that is not in the catalogue gives an empty string.
 */
const imageOf = (name: string, gifts: readonly { name: string; image: string }[]): string =>
  gifts.find(gift => gift.name.toLowerCase() === name.toLowerCase())?.image ?? '';

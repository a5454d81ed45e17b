/*
 * Turns one widget's settings and the live stats into a drawn goal. useGoalProgress works out the
 * figures, the fill and the celebration; the result is gathered into one GoalDrawing, which
 * whichever drawing is chosen receives whole. State that the stylesheet needs travels separately,
 * as classes and custom properties on the outer element. The party badge lies beside the drawing,
 * so it works the same with any design.
 */
import type { ComponentType, CSSProperties } from 'react';
import { isGoalDesign } from '@/core/model/goals/goalDesigns';
import { stringOr } from '@/core/model/text/format';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { readSettings } from '@/core/model/widgets/settingTable';
import { useAnimatedNumber } from '@/core/time/useAnimatedNumber';
import { colorVars } from '@/overlay/art';
import { meterGlow } from '@/overlay/meters/meterGlow';
import { useReached } from '@/overlay/time/useReached';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { goalTitle } from './captions';
import { GoalDesign } from './GoalDesign';
import { goalFont } from './goalFonts';
import { goalColor } from './goalGlow';
import { BarGoal } from './layouts/BarGoal';
import type { GoalDrawing } from './layouts/goalDrawing';
import { HeartGoal } from './layouts/HeartGoal';
import { PillGoal } from './layouts/PillGoal';
import { ShapeGoal } from './layouts/ShapeGoal';
import { VerticalGoal } from './layouts/VerticalGoal';
import { GoalParty } from './party/GoalParty';
import { goalSettings } from './settings';
import { shapeDesigns } from './shapes/shapeRecord';
import { useGoalProgress } from './useGoalProgress';
import './goal.css';

/**
 * The shape designs share one component, which finds its shape through the settings. A design that
 * has no entry here gets BarGoal.
 */
const layouts = new Map<string, ComponentType<GoalDrawing>>([
  ['pill', PillGoal],
  ['vertical', VerticalGoal],
  ...shapeDesigns.map(design => [design, ShapeGoal] as const),
]);

/** How far one of the stream's figures has come toward a target. */
export default function GoalWidget({ widget, stats, games, demoAt, stopAt, glow }: WidgetViewProps) {
  const { settings } = widget;
  const progress = useGoalProgress({ widget, stats, games, demoAt, stopAt });
  const { shown, drawn, from, target, pct, done, levelUp, phase, celebration, demo, scene } = progress;
  // Called during a demo too, since hooks must run in the same order on each render; which number
  // is shown is decided below.
  const counting = useAnimatedNumber(shown);
  // Without a celebration the 0 is a mere filler: the mark below tests `celebration` first.
  const isBadgeLeaving = useReached(celebration?.leavesAt ?? 0);
  const color = goalColor(settings);
  const font = goalFont(settings);
  const light = meterGlow(glow);
  const design = stringOr(settings.design, 'bar');
  const { showTitle, showNumbers, countdown, numbers, textSize } = readSettings(goalSettings, settings);

  // `shown` may still be counting up, while `counted` is already the settled figure.
  const goal: GoalDrawing = {
    settings,
    title: goalTitle(settings),
    showTitle,
    showNumbers,
    // A demo moves by itself, and faster than a number could follow.
    shown: demo ? shown : counting,
    counted: shown,
    scene,
    from,
    target,
    pct,
    done,
    levelUp,
    countdown,
    format: numbers === 'short' ? formatCompact : formatNumber,
    font,
    color,
    glow: light.k,
    glowColor: light.color,
  };
  const Layout = layouts.get(design) ?? BarGoal;
  // The party mark goes once the badge starts to leave, not when it is gone, so the words return
  // while it fades.
  const marks = [
    done && 'x-goal-done',
    levelUp && 'x-goal-levelup',
    phase === 'snap' && 'x-goal-snap',
    demo && 'x-goal-demo',
    celebration && !isBadgeLeaving && 'x-goal-party',
  ];
  // Custom properties aren't part of CSSProperties, hence the cast. A text size of 150 becomes a
  // factor of 1.5.
  const style = {
    ...colorVars(color),
    '--x-pct': pct,
    '--x-text': textSize / 100,
    '--x-glow': light.k,
    '--x-glow-color': light.color,
    fontFamily: `"${font}", Rubik, sans-serif, emoji`,
  } as CSSProperties;
  // An undefined `data-unlit` leaves the attribute out, while the empty string sets it. The key of
  // GoalParty changes with each run, so a new celebration mounts a new badge and starts from its
  // beginning.
  return (
    <div
      className={['x-goal', `x-goal-${design}`, ...marks.filter(Boolean)].join(' ')}
      data-unlit={glow.on && glow.target !== 'text' ? undefined : ''}
      style={style}
    >
      {isGoalDesign(design) ? (
        <GoalDesign {...goal} design={design} />
      ) : design === 'heartme' ? (
        <HeartGoal {...goal} value={drawn} />
      ) : (
        <Layout {...goal} />
      )}
      {celebration && <GoalParty key={celebration.run} reached={celebration.reached} format={goal.format} />}
    </div>
  );
}

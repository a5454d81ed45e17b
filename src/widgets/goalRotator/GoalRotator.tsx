import { useMemo } from 'react';
import { WidgetView } from '@/overlay/stage/WidgetView';
import { useInTurn } from '@/overlay/time/useInTurn';
import { lookTransition, type TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './goalRotator.css';
import { type RotatorLeg, rotatorLegs, rotatorSeconds } from './rules';
import './rotatorGlow';
import { rotatorTransition } from './rotatorTransition';

/** Several goals in one place, one after another and the same one on every overlay. */
export default function GoalRotator(view: WidgetViewProps) {
  const { settings } = view.widget;
  const legs = useMemo(() => rotatorLegs(settings), [settings]);
  const current = useInTurn(legs.length, 1000 * rotatorSeconds(settings.seconds));
  const choice = lookTransition(settings, rotatorTransition);
  return (
    <div className="goal-turns">
      {legs.map((leg, i) => (
        <Turn key={leg.metric} leg={leg} shown={i === current} choice={choice} view={view} />
      ))}
      {settings.showDots !== false && (
        <div className="goal-turns-dots" data-noglow="" aria-hidden="true">
          {legs.map(({ metric }, i) => (
            <i key={metric} data-shown={i === current ? '' : undefined} />
          ))}
        </div>
      )}
    </div>
  );
}

interface TurnProps {
  leg: RotatorLeg;
  shown: boolean;
  choice: TransitionChoice;
  view: WidgetViewProps;
}

/** A goal that is there for its turn alone: each time it begins anew, and celebrates nothing that was reached before. */
function Turn({ leg, shown, choice, view }: TurnProps) {
  const { id, name, settings } = view.widget;
  const { metric, target } = leg;
  const goal = useMemo(
    () => ({
      id: `${id}-${metric}`,
      kind: 'goal' as const,
      name,
      // One step for them all would make a goal of 25 shares jump to 1,025.
      settings: { ...settings, metric, target, growStep: target },
    }),
    [id, name, settings, metric, target],
  );
  const { mounted, props } = useTransition(shown, choice);
  if (!mounted) return null;
  return (
    <div className="goal-turn" aria-hidden={!shown} {...props}>
      <WidgetView {...view} widget={goal} />
    </div>
  );
}

/*
 * Lists every metric as a box to tick, with a field for the target of those that take part. What
 * is ticked is read from `rotatorLegs`, as in the view, so the usual four appear ticked when the
 * setting names fewer than two.
 */
import { NumberField } from '@/core/kit/controls/NumberField';
import { useSearchHit } from '@/core/kit/search/search';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import './LegChoice.css';
import { fewestLegs, type RotatorMetric, rotatorLegs, rotatorMetrics, targetKey } from './rules';

/**
 * The record type demands a label for each metric, so a new one without a label does not compile.
 */
const metricLabels = translatedOnce(
  (): Record<RotatorMetric, string> => ({
    likes: translate('לייקים'),
    coins: translate('מטבעות'),
    follows: translate('עוקבים חדשים'),
    shares: translate('שיתופים'),
    viewers: translate('צופים'),
    comments: translate('תגובות'),
    giftsCount: translate('מתנות (כמות)'),
    subs: translate('מנויים'),
  }),
);

/** The goals that take turns, each with its target. */
export function LegChoice({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const targets = new Map(rotatorLegs(widget.settings).map(({ metric, target }) => [metric, target]));

  function switchLeg(metric: RotatorMetric, on: boolean): void {
    // Goes through the metrics in their fixed order, so the order of clicks does not matter: likes
    // added to coins and shares gives `likes,coins,shares`.
    const chosen = rotatorMetrics.filter(each => (each === metric ? on : targets.has(each)));
    // With too few left nothing is written, and React sets the box back to ticked. The target of a
    // goal switched off is not cleared either, so it returns with the goal.
    if (chosen.length >= fewestLegs) setSetting('legs', chosen.join(','));
  }

  return rotatorMetrics.map(metric => (
    <Leg
      key={metric}
      label={metricLabels()[metric]}
      target={targets.get(metric)}
      onSwitch={on => switchLeg(metric, on)}
      onTarget={target => setSetting(targetKey(metric), target, true)}
    />
  ));
}

interface LegProps {
  label: string;
  /** Of a goal that takes part. */
  target: number | undefined;
  onSwitch: (on: boolean) => void;
  onTarget: (target: number) => void;
}

/**
 * A missing target means that the goal is switched off; there is no separate flag for it.
 */
function Leg({ label, target, onSwitch, onTarget }: LegProps) {
  const targetLabel = translate('מטרה ל{0}', label);
  const hit = useSearchHit(label, targetLabel);
  // Comes after the hook, which has to run on each render.
  if (hit.hidden) return null;
  return (
    <div
      className="goal-leg"
      data-off={target === undefined ? '' : undefined}
      data-search-hit={hit.active ? '' : undefined}
    >
      <label>
        <input
          type="checkbox"
          checked={target !== undefined}
          onChange={event => onSwitch(event.target.checked)}
        />
        {label}
      </label>
      {target !== undefined && (
        <NumberField
          label={targetLabel}
          min={1}
          max={100_000_000}
          value={target}
          onChange={onTarget}
          whenLeft
        />
      )}
    </div>
  );
}

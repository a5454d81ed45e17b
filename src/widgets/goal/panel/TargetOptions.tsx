/*
 * Lets the streamer choose what a goal does once its target is reached: grow by a step, double or
 * stay full. For a widget of kind 'goal' it also previews the coming targets and offers the size
 * of the step. The celebration switch appears only for likes.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { numberOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { onwardArrow } from '@/core/model/text/onwardArrow';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type GoalGrowMode, goalGrowMode } from '../rules';

interface TargetOptionsProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  metric: string;
}

/** What happens when the target is reached. */
export function TargetOptions({ widget, setSetting, metric }: TargetOptionsProps) {
  const { settings } = widget;
  const { toggle, number } = settingFields(widget, setSetting);
  // At least 1, and 1,000 where the setting holds no number. It is also the step where none is
  // set, so the preview then goes 1,000, 2,000, 3,000.
  const target = Math.max(1, numberOr(settings.target, 1000));
  const mode = goalGrowMode(settings);
  // Goals that take turns have a target each, and grow by it.
  const hasTarget = widget.kind === 'goal';
  // Typed with GoalGrowMode, so only modes known to the rules can be offered.
  const modes: [GoalGrowMode, string][] = [
    ['step', translate('גדל ומתמלא מחדש')],
    ['double', translate('מוכפל ומתמלא מחדש')],
    ['off', translate('נשאר מלא')],
  ];
  return (
    <>
      <ChoiceField
        label={translate('כשמגיעים ליעד')}
        hint={hasTarget && comingTargets(mode, target, Math.max(1, numberOr(settings.growStep, target)))}
        options={modes}
        value={mode}
        onChange={picked => setSetting('grow', picked)}
      />
      {metric === 'likes' &&
        toggle('celebrate', translate('חגיגה כשמגיעים ליעד'), {
          description: translate('פרץ לבבות וקונפטי ו־GOAL! עם המספר, לשתיים־שלוש שניות'),
        })}
      {hasTarget &&
        mode === 'step' &&
        number('growStep', translate('בכמה היעד גדל'), {
          fallback: target,
          min: 1,
          max: 100_000_000,
          whenLeft: true,
          hint: translate('כל פעם שמגיעים ליעד, הוא גדל בכמות הזו'),
        })}
    </>
  );
}

/**
 * Writes the first targets of a mode. With a target of 1,000 and a step of 500, 'step' gives
 * 1,000, 1,500 and 2,000, while 'double' gives 1,000, 2,000 and 4,000. A goal that stays full has
 * just the one, and no dots after it.
 */
function comingTargets(mode: GoalGrowMode, target: number, step: number): string {
  const targets = {
    off: [target],
    step: [target, target + step, target + 2 * step],
    double: [target, 2 * target, 4 * target],
  }[mode];
  // Asked for at each call and used between the targets as well as before the closing dots, so
  // that they point the same way.
  const arrow = onwardArrow();
  return translate(
    'היעדים: {0}{1}',
    targets.map(formatNumber).join(arrow),
    mode === 'off' ? '' : `${arrow}…`,
  );
}

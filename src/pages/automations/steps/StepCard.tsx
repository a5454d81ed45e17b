/*
 * Draws one step of a rule as a card: a head that stays in view and, while open, a body with the
 * form of its kind and the delay. It holds no state of its own: the step, its place and whether it
 * is open come from the parent, and presses and edits go back through callbacks. Faults come from
 * the context and mark the card even while it is closed, when the form that explains them isn't
 * drawn.
 */
import { useId } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { IconButton } from '@/core/kit/controls/IconButton';
import { MoveButtons } from '@/core/kit/controls/MoveButtons';
import { Icon } from '@/core/kit/drawings/Icon';
import { actionInfo } from '@/core/model/automations/automationTexts';
import { actionSummary } from '@/core/model/automations/ruleTexts';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { StepBody } from './StepBody';
import './StepCard.css';
import { type StepFormProps, stepFields } from './stepContext';

interface StepCardProps extends StepFormProps {
  /** From 0. */
  index: number;
  /**
   * How many steps the rule has; it tells the card that it is the last, as index 2 of 3 is.
   */
  count: number;
  /** The rule runs one of its steps by chance. */
  random: boolean;
  expanded: boolean;
  onToggle: () => void;
  /** By one place, up or down. */
  onMove: (by: -1 | 1) => void;
  onRemove: () => void;
}

/** One thing that a rule does: closed a line that says it, open its form. */
export function StepCard({
  index,
  count,
  random,
  expanded,
  onToggle,
  onMove,
  onRemove,
  ...form
}: StepCardProps) {
  // The rest props hold just what a step form takes, so they can be passed on whole to StepBody.
  const { step, context, onChange } = form;
  const bodyId = useId();
  const { icon, name } = actionInfo()[step.type];
  const faulty = stepFields.some(field => context.errorFor(field));
  const number = formatHe(index + 1);
  // Turning false into undefined leaves the attribute out. React would otherwise write data-open
  // with the text false, which a CSS selector for the bare attribute still matches. The button
  // likewise names the body's id only while the body exists.
  return (
    <div className="step" data-open={expanded || undefined} data-faulty={faulty || undefined}>
      <div className="step-head">
        <button
          type="button"
          className="step-toggle sr-place"
          aria-expanded={expanded}
          aria-controls={expanded ? bodyId : undefined}
          onClick={onToggle}
        >
          <Icon name={expanded ? 'down' : 'onward'} size={16} />
          <span className="step-number" aria-hidden="true">
            {number}
          </span>
          <Icon name={icon} size={18} />
          <span className="sr-only">{translate(random ? 'אפשרות {0}' : 'שלב {0}', number)}</span>
          <b>{name}</b>
          {!expanded && <span className="step-summary">{actionSummary(step, context.nameOf)}</span>}
        </button>
        {step.delay > 0 && <span className="badge">{translate('אחרי {0} שנ׳', formatHe(step.delay))}</span>}
        {faulty && !expanded && <span className="badge badge-warn">{translate('חסר פרט')}</span>}
        <div className="step-tools">
          <MoveButtons size="sm" isFirst={index === 0} isLast={index === count - 1} onMove={onMove} />
          <IconButton icon="trash" size="sm" label={translate('הסר את השלב')} onClick={onRemove} />
        </div>
      </div>
      {expanded && (
        <div id={bodyId} className="step-body">
          <StepBody {...form} />
          <AmountField
            label={delayLabel(index, random)}
            name={translate('שניות לחכות לפני השלב')}
            min={0}
            max={600}
            unit={translate('שניות')}
            value={step.delay}
            onChange={delay => onChange({ delay })}
          />
        </div>
      )}
    </div>
  );
}

/**
 * In a random rule the steps don't follow one another, so the wait counts from the start.
 * Otherwise index 0 has no step before it, and from index 1 on the wait comes after the previous
 * step.
 */
function delayLabel(index: number, random: boolean): string {
  if (random) return translate('לחכות לפני שמתחילים');
  return index === 0 ? translate('לחכות לפני השלב') : translate('לחכות אחרי השלב הקודם');
}

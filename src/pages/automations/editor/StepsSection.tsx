import { useLayoutEffect, useRef, useState } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { MenuButton } from '@/core/forms/MenuButton';
import { Icon } from '@/core/kit/Icon';
import type { ActionType, AutomationAction } from '@/core/model/automations/automations';
import { actionInfo, actionKinds } from '@/core/model/automations/automationTexts';
import { newAction } from '@/core/model/automations/rule';
import { translate } from '@/core/translator';
import { StepCard } from '../steps/StepCard';
import { type StepContext, stepFields } from '../steps/stepContext';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';

interface StepsSectionProps extends RuleFormProps {
  context: Omit<StepContext, 'errorFor'>;
}

const mostSteps = 12;
/** A rule with more opens as a list, to be taken in at a glance. */
const mostOpenAtFirst = 2;

let lastKey = 0;
const newKey = () => `step-${++lastKey}`;

/** What happens when the rule runs. */
export function StepsSection({ rule, edit, errorFor, context }: StepsSectionProps) {
  const { actions, mode } = rule;
  const [keys, setKeys] = useState(() => actions.map(newKey));
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(
    () => new Set(actions.length <= mostOpenAtFirst ? keys : []),
  );
  const keyAt = (index: number) => keys[index] ?? `step-x${index}`;
  const random = mode === 'random' && actions.length > 1;
  const missing = errorFor('steps');

  /** Where the focus goes once the change is drawn: what had it may be gone by then. */
  const next = useRef<{ key: string; added: boolean } | null>(null);
  const adder = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!next.current) return;
    const { key, added } = next.current;
    next.current = null;
    const slot = document.getElementById(key);
    if (added) slot?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    const place = added ? '.step-body :is(input, textarea, select, button):not(:disabled)' : '.step-toggle';
    const target = slot ? slot.querySelector<HTMLElement>(place) : adder.current?.querySelector('button');
    target?.focus({ preventScroll: added });
  });

  const reorder = (change: <Item>(list: readonly Item[]) => Item[]) => {
    edit({ actions: change(actions) });
    setKeys(change(actions.map((_, index) => keyAt(index))));
  };

  const add = (type: ActionType) => {
    const key = newKey();
    edit({ actions: [...actions, newAction(type)] });
    setKeys([...actions.map((_, index) => keyAt(index)), key]);
    setExpanded(new Set([...expanded, key]));
    next.current = { key, added: true };
  };

  const move = (index: number, by: -1 | 1) => {
    const to = index + by;
    if (to < 0 || to >= actions.length) return;
    reorder(list => list.with(index, list[to]!).with(to, list[index]!));
    // At either end the pressed button can't be pressed again, and would lose the focus.
    if (to === 0 || to === actions.length - 1) next.current = { key: keyAt(index), added: false };
  };

  const remove = (index: number) => {
    reorder(list => list.toSpliced(index, 1));
    const neighbour = index + 1 < actions.length ? index + 1 : index - 1;
    next.current = { key: neighbour < 0 ? '' : keyAt(neighbour), added: false };
  };

  const toggle = (key: string) => {
    const open = new Set(expanded);
    if (!open.delete(key)) open.add(key);
    setExpanded(open);
  };

  const change = (index: number, fields: Partial<AutomationAction>) =>
    edit({ actions: actions.map((step, place) => (place === index ? { ...step, ...fields } : step)) });

  return (
    <EditorSection
      number={3}
      title={translate('מה קורה')}
      description={
        random ? translate('בכל פעם רץ שלב אחד, בהגרלה') : translate('השלבים רצים לפי הסדר, מלמעלה למטה')
      }
    >
      {actions.length > 1 && (
        <ChoiceField
          label={translate('איך השלבים רצים')}
          hint={
            random
              ? translate(
                  'בכל פעם רץ שלב אחד אחר: כל השלבים מתנגנים פעם אחת בסדר אקראי לפני שמשהו חוזר, ואף פעם לא אותו שלב פעמיים ברצף.',
                )
              : translate('כל השלבים רצים בכל פעם, אחד אחרי השני.')
          }
          value={mode}
          options={[
            ['all', translate('כל השלבים, לפי הסדר')],
            ['random', translate('שלב אחד אקראי')],
          ]}
          onChange={chosen => edit({ mode: chosen })}
        />
      )}
      {actions.length > 0 ? (
        <ol className="rule-steps" data-random={random || undefined}>
          {actions.map((step, index) => {
            const key = keyAt(index);
            const stepContext: StepContext = {
              ...context,
              errorFor: field => errorFor(`step:${index}:${field}`),
            };
            return (
              <li key={key} id={key}>
                <StepCard
                  step={step}
                  index={index}
                  count={actions.length}
                  random={random}
                  expanded={expanded.has(key) || stepFields.some(field => stepContext.errorFor(field))}
                  context={stepContext}
                  onToggle={() => toggle(key)}
                  onChange={fields => change(index, fields)}
                  onMove={by => move(index, by)}
                  onRemove={() => remove(index)}
                />
              </li>
            );
          })}
        </ol>
      ) : (
        <div
          className="rule-no-steps"
          role={missing ? 'alert' : undefined}
          data-missing={missing ? '' : undefined}
          tabIndex={missing ? -1 : undefined}
        >
          <Icon name="layers" size={22} />
          {missing ??
            translate('עוד אין שלבים. הוסף את הדבר הראשון שיקרה בשידור – סרטון, צליל, טקסט או הקשה במשחק.')}
        </div>
      )}
      {actions.length < mostSteps ? (
        <div ref={adder}>
          <MenuButton
            grid
            label={translate('הוסף שלב')}
            items={actionKinds.map(kind => {
              const { icon, name, hint } = actionInfo()[kind];
              return { icon, label: name, hint, run: () => add(kind) };
            })}
          >
            <Icon name="plus" size={18} />
            {translate('הוסף שלב')}
          </MenuButton>
        </div>
      ) : (
        <p className="field-hint">{translate('אפשר עד {0} שלבים באוטומציה אחת.', mostSteps)}</p>
      )}
    </EditorSection>
  );
}

/*
 * Shows the third section of the rule form: the list of steps, how they run, and the menu that
 * adds one. `useStepList` turns adding, changing, moving and removing into a new `actions` array,
 * which goes to `edit`. The cards know their step by its index in that array, and errors are
 * looked up by the same index. Without steps, a box takes the place of the list and also carries
 * the error for it.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { MenuButton } from '@/core/forms/MenuButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { actionInfo } from '@/core/model/automations/automationTexts';
import { actionKinds } from '@/core/model/automations/steps';
import { translate } from '@/core/model/text/translate';
import { StepCard } from '../steps/StepCard';
import { type StepContext, stepFields } from '../steps/stepContext';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';
import { useStepList } from './useStepList';

interface StepsSectionProps extends RuleFormProps {
  /**
   * `errorFor` is left out because it differs from card to card; it is added in the loop below.
   */
  context: Omit<StepContext, 'errorFor'>;
}

/**
 * At 12 steps a hint takes the place of the add menu. A list that is already longer is still shown
 * in full.
 */
const mostSteps = 12;

/** What happens when the rule runs. */
export function StepsSection({ rule, edit, errorFor, context }: StepsSectionProps) {
  const { actions, mode } = rule;
  const steps = useStepList(rule, next => edit({ actions: next }));
  // A single step leaves nothing to draw from, so it is shown as a sequence even if `mode` is
  // 'random'. The mode itself stays in the rule and counts again once a second step is added.
  const random = mode === 'random' && actions.length > 1;
  // Set when the rule was refused for its steps. The empty box then shows this message in place of
  // its usual text, becomes an alert and can take the focus through its tabIndex of -1.
  const missing = errorFor('steps');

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
        <ol className="rule-steps">
          {actions.map((step, index) => {
            // Serves as both React key and element id. With the bare index, removing the first of
            // three steps would make React reuse its card for the second.
            const key = steps.keyAt(index);
            // The shared context with an error lookup narrowed to this step, so a card asks for a
            // field without knowing its place in the list.
            const stepContext: StepContext = {
              ...context,
              // For the second card and a field `text` this asks for `step:1:text`. The index
              // counts from 0 and follows the current order, so it fits errors worked out from the
              // same rule.
              errorFor: field => errorFor(`step:${index}:${field}`),
            };
            // A card with an error in one of `stepFields` is expanded whatever its toggle says, so
            // the message cannot be folded away.
            return (
              <li key={key} id={key}>
                <StepCard
                  step={step}
                  index={index}
                  count={actions.length}
                  random={random}
                  expanded={steps.isOpen(index) || stepFields.some(field => stepContext.errorFor(field))}
                  context={stepContext}
                  onToggle={() => steps.toggle(index)}
                  onChange={fields => steps.change(index, fields)}
                  onMove={by => steps.move(index, by)}
                  onRemove={() => steps.remove(index)}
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
        <div ref={steps.adder}>
          <MenuButton
            grid
            label={translate('הוסף שלב')}
            items={actionKinds.map(kind => {
              // Choosing an item adds a step of that kind through the list; the wrapper around the
              // menu carries the `adder` ref that `useStepList` provides.
              const { icon, name, hint } = actionInfo()[kind];
              return { icon, label: name, hint, run: () => steps.add(kind) };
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

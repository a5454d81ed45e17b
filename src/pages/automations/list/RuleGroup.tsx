/*
 * Draws one group of rules: a head with colour, name, count and tools, and below it, while open,
 * the cards or a hint that the group is empty. It holds no state of its own. Colour, opening and
 * adding go to the parent's callbacks, whereas switching, renaming and dissolving call the
 * functions of groups with the group's name. Count, switch and empty hint go by rules and the list
 * goes by cards, so neither a search nor a partly drawn list changes the numbers.
 */
import { IconButton } from '@/core/kit/controls/IconButton';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import type { AutomationRule } from '@/core/model/automations/automations';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { dissolveGroup, firstGroupColor, renameGroup, switchGroup } from '../groups';
import { shownName } from '../ruleList';
import { type RuleActions, RuleCard } from './RuleCard';

/**
 * The members of RuleActions are gathered by the rest parameter and spread on each RuleCard, so a
 * new prop that the component doesn't take out by name ends up on the cards as well.
 */
interface RuleGroupProps extends RuleActions {
  name: string;
  /** All of its rules. */
  rules: readonly AutomationRule[];
  /** Those that are drawn; the others of a long list follow. */
  cards: readonly AutomationRule[];
  /** Whether the search leaves a card in sight. */
  isFound: (rule: AutomationRule) => boolean;
  /**
   * While false, the cards aren't rendered at all, so they are mounted anew on the next opening.
   */
  open: boolean;
  /**
   * Hides the section with its head but keeps it mounted.
   */
  hidden: boolean;
  onToggle: () => void;
  /**
   * Undefined where no colour is stored or picked for the group; firstGroupColor then fills the
   * picker.
   */
  color: string | undefined;
  onColor: (name: string, color: string) => void;
  onAdd: (group: string) => void;
  groups: readonly string[];
  /** The rules that the editor holds and that is being tested. */
  selectedId: string | undefined;
  testingId: string | undefined;
}

export function RuleGroup({
  name,
  rules,
  cards,
  isFound,
  open,
  hidden,
  onToggle,
  color = firstGroupColor,
  onColor,
  onAdd,
  groups,
  selectedId,
  testingId,
  ...actions
}: RuleGroupProps) {
  // The switch is on only if all rules are: with 2 of 3 enabled it shows off, and a click asks
  // switchGroup for on. The check of the length is needed because every() is true for an empty
  // array, which would show an empty group as on.
  return (
    <section className="rule-group" aria-label={name} hidden={hidden}>
      <header className="rule-group-head">
        <label className="rule-group-color" data-tip={translate('צבע הקבוצה')}>
          <input
            type="color"
            aria-label={translate('צבע הקבוצה {0}', name)}
            value={color}
            onChange={event => onColor(name, event.target.value)}
          />
        </label>
        <button type="button" className="rule-group-name" aria-expanded={open} onClick={onToggle}>
          <Icon name="folder" size={17} />
          <bdi className="cut">{shownName(name)}</bdi>
          <span className="count">{formatHe(rules.length)}</span>
        </button>
        <div className="rule-group-tools">
          <Switch
            label={translate('כל האקשנים בקבוצה {0}', name)}
            checked={rules.length > 0 && rules.every(({ enabled }) => enabled)}
            disabled={rules.length === 0}
            onChange={enabled => void switchGroup(name, enabled)}
          />
          <IconButton
            icon="plus"
            size="sm"
            label={translate('אקשן חדש בקבוצה')}
            onClick={() => onAdd(name)}
          />
          <IconButton
            icon="edit"
            size="sm"
            label={translate('שנה שם לקבוצה')}
            onClick={() => void renameGroup(name)}
          />
          <IconButton
            icon="trash"
            size="sm"
            label={translate('פרק את הקבוצה (האקשנים נשארים)')}
            onClick={() => void dissolveGroup(name, rules.length)}
          />
          <IconButton
            icon={open ? 'up' : 'down'}
            size="sm"
            label={open ? translate('קפל') : translate('פתח')}
            onClick={onToggle}
          />
        </div>
      </header>
      {open &&
        (rules.length > 0 ? (
          <ul className="rule-cards">
            {cards.map(rule => (
              <li key={rule.id} hidden={!isFound(rule)}>
                <RuleCard
                  rule={rule}
                  groups={groups}
                  selected={rule.id === selectedId}
                  testing={rule.id === testingId}
                  {...actions}
                />
              </li>
            ))}
          </ul>
        ) : (
          <p className="rule-group-empty">
            {translate('אין אקשנים בקבוצה הזו. העבר אליה אקשן או לחץ + כדי ליצור אחד.')}
          </p>
        ))}
    </section>
  );
}

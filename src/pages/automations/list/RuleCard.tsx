/*
 * Shows one rule as a card and offers what can be done with it. Switching, moving and deleting go
 * straight to the functions of the rule list, while editing, copying and testing are handed up to
 * the page. The card holds no state, so a change shows once a new rule object comes in from above.
 * Because it is memoized, changing a rule object in place would leave the old card on screen.
 */
import { memo } from 'react';
import { MenuButton } from '@/core/forms/MenuButton';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import type { AutomationRule } from '@/core/model/automations/automations';
import { actionInfo, triggerInfo } from '@/core/model/automations/automationTexts';
import { groupLabel } from '@/core/model/automations/rule';
import { triggerSummary } from '@/core/model/automations/ruleTexts';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { parseUserList } from '@/core/model/viewers/username';
import { breakLongNames, deleteRule, moveRule, shownName, shownTitle, switchRule } from '../ruleList';
import { ruleDurationText, ruleScreensText } from './ruleFacts';

/** What a card asks of the page. */
export interface RuleActions {
  /**
   * Each of the three gets the rule passed in, so the page can give the same functions to all
   * cards. They should keep their identity between renders, as should the list of groups: a fresh
   * function or array each time makes every card draw again despite memo.
   */
  onEdit: (rule: AutomationRule) => void;
  onCopy: (rule: AutomationRule) => void;
  onTest: (rule: AutomationRule) => void;
}

interface RuleCardProps extends RuleActions {
  rule: AutomationRule;
  /** The names of all groups. */
  groups: readonly string[];
  /** The editor holds it. */
  selected: boolean;
  /**
   * Marks the test button as busy.
   */
  testing: boolean;
}

/** One rule: what sets it off, what it does, and what can be done with it. */
export const RuleCard = memo(function RuleCard({
  rule,
  groups,
  selected,
  testing,
  onEdit,
  onCopy,
  onTest,
}: RuleCardProps) {
  const { trigger, actions, mode, enabled } = rule;
  // The groups the rule can move to. The comparison uses groupLabel, the same name the group list
  // is built from, so rules without a group of their own are matched too. If none is left, the
  // menu is not drawn.
  const others = groups.filter(name => name !== groupLabel(rule));
  // Each kind of step once, in the order of first appearance: steps of kinds A, B and A give two
  // icons. The badge for random mode counts the steps themselves and would say 3.
  const kinds = [...new Set(actions.map(({ type }) => type))];
  // A false value has to become undefined here. React writes false into a data attribute as the
  // text "false", and a style that asks only whether the attribute is there would still match.
  return (
    <div className="rule-card" data-on={enabled || undefined} data-selected={selected || undefined}>
      <div className="rule-card-top">
        <div className="rule-card-text">
          <div className="rule-card-when">
            <span className="rule-card-trigger">
              <Icon name={triggerInfo()[trigger].icon} size={16} />
              <span>{breakLongNames(triggerSummary(rule))}</span>
            </span>
            <AudienceChip rule={rule} />
            {mode === 'random' && actions.length > 1 && (
              <span className="badge">
                <Icon name="replay" size={13} />
                {translate('אקראי מתוך {0}', formatHe(actions.length))}
              </span>
            )}
          </div>
          <h3 dir="auto">{shownTitle(rule)}</h3>
        </div>
        <Switch
          label={enabled ? translate('פעיל') : translate('כבוי')}
          checked={enabled}
          onChange={next => void switchRule(rule, next)}
        />
      </div>
      <div className="rule-card-foot">
        <dl className="rule-card-facts">
          <div>
            <dt data-tip={translate('משך')}>
              <Icon name="clock" size={14} />
              <span>{translate('משך')}</span>
            </dt>
            <dd>{ruleDurationText(rule)}</dd>
          </div>
          <div>
            <dt data-tip={translate('מסך')}>
              <Icon name="monitor" size={14} />
              <span>{translate('מסך')}</span>
            </dt>
            <dd>{ruleScreensText(rule)}</dd>
          </div>
          <div>
            <dt data-tip={translate('סוג')}>
              <Icon name="layers" size={14} />
              <span>{translate('סוג')}</span>
            </dt>
            <dd>
              {kinds.map(kind => {
                // Only the icon is drawn, so the name goes into the label for screen readers and
                // into the tip.
                const { icon, name } = actionInfo()[kind];
                return (
                  <span key={kind} role="img" aria-label={name} data-tip={name}>
                    <Icon name={icon} size={15} />
                  </span>
                );
              })}
            </dd>
          </div>
        </dl>
        <div className="rule-card-tools">
          <IconButton icon="copyPlus" size="sm" label={translate('שכפל')} onClick={() => onCopy(rule)} />
          {others.length > 0 && (
            <MenuButton
              iconOnly
              variant="ghost"
              size="sm"
              label={translate('העבר לקבוצה')}
              tip={translate('העבר לקבוצה')}
              items={others.map(name => ({
                icon: 'folder',
                label: shownName(name),
                // The move takes the group's real name; shownName is only for the label in the
                // menu.
                run: () => void moveRule(rule, name),
              }))}
            >
              <Icon name="folder" size={16} />
            </MenuButton>
          )}
          <Button size="sm" icon="edit" onClick={() => onEdit(rule)}>
            {translate('ערוך')}
          </Button>
          <Button size="sm" icon="play" busy={testing} onClick={() => onTest(rule)}>
            {translate('בדיקה')}
          </Button>
          <Button size="sm" variant="ghost" icon="trash" onClick={() => void deleteRule(rule)}>
            {translate('מחק')}
          </Button>
        </div>
      </div>
    </div>
  );
});

/**
 * Tells who may set off the rule, when that is limited. Moderators and subscribers get a fixed
 * text, and a list of users is shown by name. Other audiences get no chip.
 */
function AudienceChip({ rule: { audience, users } }: { rule: AutomationRule }) {
  if (audience === 'moderators') return <span className="badge badge-warn">{translate('מודים בלבד')}</span>;
  if (audience === 'subscribers') return <span className="badge badge-warn">{translate('מנויים בלבד')}</span>;
  // The user list is read only when the audience is set to users, so names left in the field don't
  // show up under another audience. A list without names gives no chip either.
  const names = audience === 'users' ? parseUserList(users).map(name => `@${name}`) : [];
  if (names.length === 0) return null;
  const [first] = names;
  return (
    <span className="badge ltr">
      <span className="cut">{names.length > 2 ? `${first} +${names.length - 1}` : names.join(' ')}</span>
    </span>
  );
}

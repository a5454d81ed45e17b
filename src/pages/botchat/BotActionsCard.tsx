/*
 * Lists the automations that write into the chat and lets each be switched on or off, opened for
 * editing or deleted. The rows are filtered from the rules in the props, with no copy kept here.
 * Switching and deleting go through botRules, while creating is left to the parent.
 */
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import { confirm } from '@/core/kit/windows/confirm';
import { openAutomation } from '@/core/links/automationsHandover';
import type { AutomationRule } from '@/core/model/automations/automations';
import { triggerInfo } from '@/core/model/automations/automationTexts';
import { ruleTitle, triggerSummary } from '@/core/model/automations/ruleTexts';
import { isolateNoWrap, templateDirection } from '@/core/model/automations/steps/words';
import { firstStrongDirection, isolateSignedWords } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { botRules, chatTextOf } from './bot';

interface BotActionsCardProps {
  /** All automations: those that write into the chat are shown. */
  rules: readonly AutomationRule[];
  /**
   * Called by the add button; the card itself opens no dialog.
   */
  onCreate: () => void;
}

export function BotActionsCard({ rules, onCreate }: BotActionsCardProps) {
  // Compared with null, not tested for truth, so a rule whose chat text is still empty stays in
  // the list.
  const shown = rules.filter(rule => chatTextOf(rule) !== null);
  return (
    <Card
      icon="zap"
      title={translate('אקשנים של הבוט')}
      description={translate(
        'כל אקשן עם שלב "הודעה בצ׳אט". אפשר גם להוסיף הודעה בצ׳אט לכל אקשן קיים במסך האקשנים.',
      )}
      actions={
        <Button variant="primary" icon="plus" onClick={onCreate}>
          {translate('הוסף אקשן בוט')}
        </Button>
      }
    >
      {shown.length === 0 ? (
        <EmptyState icon="chat" title={translate('עוד אין אקשנים לבוט')}>
          {translate('לחץ "הוסף אקשן בוט" כדי שהבוט יודה על מתנות או יזכיר לעקוב כל כמה דקות.')}
        </EmptyState>
      ) : (
        <ul className="entry-rows">
          {shown.map(rule => (
            <RuleRow key={rule.id} rule={rule} />
          ))}
        </ul>
      )}
    </Card>
  );
}

function RuleRow({ rule }: { rule: AutomationRule }) {
  const { id, enabled, trigger } = rule;
  const title = ruleTitle(rule);
  // Listed rules have passed the null filter, so the fallback mainly satisfies the type.
  const text = chatTextOf(rule) ?? '';
  // Sends only the enabled field, leaving the rest of the rule out of the change. The switch
  // displays rule.enabled, so it follows the rule passed in and not the click itself.
  const turn = (on: boolean) =>
    botRules.change(id, { enabled: on }, { done: on ? translate('האקשן פעיל') : translate('האקשן כבוי') });
  // data-off is undefined for an enabled rule, which drops the attribute. React would write false
  // out as "false", and a style selecting on the mere presence of data-off would still match.
  return (
    <li data-off={!enabled || undefined}>
      <div className="botchat-rule">
        <span className="badge">
          <Icon name={triggerInfo()[trigger].icon} size={14} />
          {triggerSummary(rule)}
        </span>
        <strong className="cut">{isolateSignedWords(title, firstStrongDirection(title))}</strong>
        <span className="muted small botchat-text">
          <Icon name="chat" size={14} />
          <bdi className="cut" dir={templateDirection(text)}>
            {text}
          </bdi>
        </span>
      </div>
      <Switch
        checked={enabled}
        label={enabled ? translate('פעיל') : translate('כבוי')}
        onChange={on => void turn(on)}
      />
      <Button size="sm" icon="edit" onClick={() => openAutomation(id)}>
        {translate('ערוך')}
      </Button>
      <Button size="sm" icon="trash" onClick={() => void remove(rule)}>
        {translate('מחק')}
      </Button>
    </li>
  );
}

/**
 * Deletes only after a confirmed question. The title is isolated before it is placed in the
 * sentence, so a name in another script does not disturb the order of the words around it.
 */
async function remove(rule: AutomationRule): Promise<void> {
  const sure = await confirm({
    title: translate('למחוק את "{0}"?', isolateNoWrap(ruleTitle(rule))),
    confirmLabel: translate('מחק'),
    danger: true,
  });
  if (sure) await botRules.remove(rule.id, { done: translate('האקשן נמחק') });
}

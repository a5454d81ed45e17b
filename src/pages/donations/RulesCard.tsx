/*
 * Lists the donation alerts as rows from the lowest amount up, or an empty state when there are
 * none, with ways to create, edit, switch, try out and delete them. Creating and editing only hand
 * a rule to `onEdit`; the caller opens the editor and saves. Switching and deleting go through
 * `donationRules`, and the test goes straight to the host by the rule's id. The card keeps no
 * state of its own, so a change shows once new `rules` come in as a prop.
 */
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import type { DonationRule } from '@/core/model/data/appData';
import { newDonationRule } from '@/core/model/data/newRecords';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { amountText, donationRuleLabel, donationRules } from './donationRules';

interface RulesCardProps {
  rules: readonly DonationRule[];
  /**
   * Gets either a rule of the list or a fresh one from `newDonationRule()`, which this card does
   * not add to the list.
   */
  onEdit: (rule: DonationRule) => void;
}

/** What the stream shows for which amount. */
export function RulesCard({ rules, onEdit }: RulesCardProps) {
  // The rules are copied before sorting because `sort` works in place and the array belongs to the
  // caller. Amounts 50, 5, 20 show as 5, 20, 50, and rules of the same amount keep their stored
  // order.
  return (
    <Card
      icon="bell"
      title={translate('התראות תרומה')}
      description={translate(
        'מה מופיע בשידור לכל סכום. תרומה מפעילה את ההתראה המדויקת לסכום שלה, ואם אין כזו, את ההתראה של הסכום הגבוה ביותר שהיא עוברת.',
      )}
      actions={
        <Button variant="primary" icon="plus" onClick={() => onEdit(newDonationRule())}>
          {translate('צור התראת תרומה')}
        </Button>
      }
    >
      {rules.length === 0 ? (
        <EmptyState icon="heart" title={translate('עוד אין התראות תרומה')}>
          {translate('צור התראה ראשונה: למשל סרטון לכל תרומה של 5 דולר ומעלה, ואנימציה מיוחדת לתרומה של 50.')}
        </EmptyState>
      ) : (
        <ul className="entry-rows">
          {[...rules]
            .sort((one, other) => one.amount - other.amount)
            .map(rule => (
              <RuleRow key={rule.id} rule={rule} onEdit={onEdit} />
            ))}
        </ul>
      )}
    </Card>
  );
}

function RuleRow({ rule, onEdit }: { rule: DonationRule; onEdit: (rule: DonationRule) => void }) {
  const { id, enabled, media, sound, screen } = rule;
  const name = donationRuleLabel(rule);
  // A rule without media counts as text. Without a sound the second entry is falsy, and
  // `filter(Boolean)` drops it below, so no lone separator is left behind.
  const shows = [media ? translate('סרטון/תמונה') : translate('טקסט'), sound && translate('צליל')];
  // `|| undefined` leaves the attribute out for an enabled rule. React would write a plain `false`
  // as `data-off="false"`, which a `[data-off]` selector still matches.
  return (
    <li data-off={!enabled || undefined}>
      <div className="donation-rule-main">
        <span className="badge badge-gold">
          <Icon name="heart" size={14} />
          {amountText(rule, translate('(כל מטבע)'))}
        </span>
        <strong className="cut" dir="auto">
          {name}
        </strong>
        <span className="muted small">
          {translate('מסך {0} · {1}', screen, shows.filter(Boolean).join(' · '))}
        </span>
      </div>
      <Switch
        checked={enabled}
        label={enabled ? translate('פעילה') : translate('כבויה')}
        onChange={on => void donationRules.change(id, { enabled: on })}
      />
      <Button size="sm" icon="edit" onClick={() => onEdit(rule)}>
        {translate('ערוך')}
      </Button>
      <Button size="sm" icon="play" onClick={() => void test(rule)}>
        {translate('בדיקה')}
      </Button>
      <Button size="sm" icon="trash" onClick={() => void remove(rule)}>
        {translate('מחק')}
      </Button>
    </li>
  );
}

/**
 * A rule for any currency has an empty `currency`, so the toast names USD for it: amount 5 reads
 * as "5 USD".
 */
async function test({ id, amount, currency }: DonationRule): Promise<void> {
  const { ok, message } = await api.testDonation(id);
  // The host's own message goes first; the general one is for a failure that comes without words.
  if (ok) toast(translate('נשלחה תרומת בדיקה של {0} {1}', amount, currency || 'USD'));
  else toast.error(message || translate('הבדיקה נכשלה'));
}

async function remove(rule: DonationRule): Promise<void> {
  // The label is the rule's name, or its amount if it has none. It is isolated so that a Latin
  // name does not reorder the Hebrew question around it.
  const sure = await confirm({
    title: translate('למחוק את "{0}"?', isolateText(donationRuleLabel(rule))),
    confirmLabel: translate('מחק'),
    danger: true,
  });
  if (sure) await donationRules.remove(rule.id, { done: translate('התראת התרומה נמחקה') });
}

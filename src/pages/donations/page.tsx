/*
 * Puts together the donations page from the connection, the alert rules, the widget links and the
 * editor of one rule. Settings come from `data.donations` and the connection's status from `live`,
 * and both are passed down rather than copied into state. The one thing kept here is which rule is
 * open: the card's `onEdit` sets it, and the editor's `onClose` clears it.
 */
import type { OpenEntry } from '@/core/forms/useEntryDraft';
import { useOpenEntry } from '@/core/forms/useOpenEntry';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import type { DonationRule } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { LinkCards } from '@/overlay/editing/linkCard/LinkCards';
import { ConnectionCard } from './ConnectionCard';
import './donations.css';
import { MonthReset } from './MonthReset';
import { RuleEditor } from './RuleEditor';
import { RulesCard } from './RulesCard';

/** Donations that come from outside TikTok: the connection, what each sets off, and the widgets that show them. */
export default function Donations({ live, data, client }: PageProps<'donations'>) {
  // Null while no rule is being edited, which keeps the editor off the page. A new rule and a
  // stored one are opened the same way, as `{ entry }`.
  const [opened, open] = useOpenEntry<OpenEntry<DonationRule>>('donation');
  // What each widget card needs of the page, gathered once to be spread into all three.
  const page = { live, data, client };
  const { rules } = data.donations;
  // The editor is keyed by the rule's id, so opening another rule mounts a new editor instead of
  // carrying one rule's draft over to the next. It also gets the whole list of rules, not just the
  // opened one.
  return (
    <div className="page">
      <PageHeader
        icon="heart"
        title={translate('תרומות')}
        description={translate(
          'חבר את Streamlabs והפעל התראות תרומה דרך TAVRO: סרטון, טקסט וצליל לפי הסכום.',
        )}
      />
      <div className="columns donations-top">
        <ConnectionCard settings={data.donations} status={live.integrations.streamlabs} />
        <Notice>
          {translate(
            'התראות תרומה מוצגות במסכי הפעולות, באותו תור של האקשנים מ-TikTok. כך תרומה ומתנה לא מופיעות אחת על השנייה, אלא אחת אחרי השנייה.',
          )}
        </Notice>
      </div>
      <RulesCard rules={rules} onEdit={entry => open({ entry })} />
      <LinkCards title={translate('ווידג׳טים של תרומות')}>
        <LinkCard
          {...page}
          linkKey="last-donation"
          title={translate('התרומה האחרונה')}
          icon="heart"
          height={190}
        />
        <LinkCard {...page} linkKey="top-donors" title={translate('טופ תורמים')} icon="trophy" height={240} />
        <LinkCard
          {...page}
          linkKey="goal-donations"
          title={translate('יעד תרומות החודשי')}
          icon="target"
          height={190}
          extra={<MonthReset />}
        />
      </LinkCards>
      {opened && (
        <RuleEditor key={opened.entry.id} opened={opened} rules={rules} onClose={() => open(null)} />
      )}
    </div>
  );
}

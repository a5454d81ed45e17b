/*
 * Shows the cards of the latest events and a button that empties them all. The cards come from
 * `latestEventCards`, and clearing runs apart from rendering: it asks first, then calls the host
 * and tells how that went.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { PageHeader } from '@/core/kit/PageHeader';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { ListedCards } from '@/overlay/editing/linkCard/ListedCards';
import { latestEventCards } from './cards';

/** The links of widgets that show who came last, until somebody else comes. */
export default function LatestEvents({ live, data, client }: PageProps<'events'>) {
  // Each card is spread into a new object to get its height, so the list that `latestEventCards`
  // returns is left unchanged.
  return (
    <div className="page">
      <PageHeader
        icon="replay"
        title={translate('אירועים אחרונים')}
        description={translate(
          'ווידג׳טים קבועים ללייק, לעוקב, לשיתוף, לכניסה ולמתנה האחרונים. כל אחד נשאר על המסך עד שמגיע אירוע חדש, ונשמר עד 24 שעות.',
        )}
        actions={
          <Button icon="trash" onClick={() => void clear()}>
            {translate('נקה את כל האירועים')}
          </Button>
        }
      />
      <ListedCards
        {...{ live, data, client }}
        cards={latestEventCards().map(card => ({ ...card, height: 190 }))}
      />
    </div>
  );
}

/**
 * One call clears every widget of the page, which is why it is confirmed as dangerous first. The
 * button drops the promise with `void`, so the outcome is told from in here.
 */
async function clear(): Promise<void> {
  const sure = await confirm({
    title: translate('לנקות את כל האירועים?'),
    body: translate('כל הווידג׳טים בעמוד הזה יתרוקנו עד האירוע הבא.'),
    confirmLabel: translate('נקה'),
    danger: true,
  });
  // Anything but a yes ends here, before the host is called.
  if (!sure) return;
  const words = { done: translate('האירועים האחרונים נוקו'), failure: translate('הניקוי נכשל. נסה שוב.') };
  tellSaved(await api.resetHighlight('last'), words);
}

/*
 * Shows the heading of the comments page and a single link card for the chat overlay. It holds no
 * state: the live state, data and client pass straight through to `ListedCards`, which gets a list
 * of one entry.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { ListedCards } from '@/overlay/editing/linkCard/ListedCards';

/** The link of the live chat. */
export default function Comments({ live, data, client }: PageProps<'comments'>) {
  // This names the link card; the page's heading has a shorter text.
  const title = translate('תגובות חיות');
  return (
    <div className="page">
      <PageHeader
        icon="chat"
        title={translate('תגובות')}
        description={translate(
          'התגובות מהצ׳אט בזמן אמת, בלינק משלהן. בגלגל השיניים בוחרים עיצוב (כרטיס, בועות או טקסט בלבד), גודל וצבעים.',
        )}
      />
      <ListedCards
        {...{ live, data, client }}
        cards={[{ linkKey: 'chat', title, icon: 'chat', test: 'chat', height: 360 }]}
      />
    </div>
  );
}

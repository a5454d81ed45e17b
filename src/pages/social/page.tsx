/*
 * Lays out the page for the streamer's social networks and support link, as two link cards under a
 * common header. It keeps no state: live state, data and client go straight through to the cards,
 * which differ only in their link key, title and icon.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { LinkCards } from '@/overlay/editing/linkCard/LinkCards';

/** Where else viewers find the streamer, and how they can help. */
export default function SocialMedia({ live, data, client }: PageProps<'social'>) {
  // Spread into both cards, so they share one height and a change here reaches both.
  const page = { live, data, client, height: 150 };
  return (
    <div className="page">
      <PageHeader
        icon="globe"
        title={translate('רשתות חברתיות')}
        description={translate(
          'הרשתות שלך מתחלפות על המסך, כל אחת בצבע שלה. בגלגל השיניים כותבים את השם בכל רשת, בוחרים צבע וכמה זמן כל אחת מוצגת.',
        )}
      />
      <LinkCards>
        <LinkCard {...page} linkKey="social" title={translate('הרשתות שלי')} icon="globe" />
        <LinkCard {...page} linkKey="supportLink" title={translate('לינק תמיכה')} icon="link" />
      </LinkCards>
    </div>
  );
}

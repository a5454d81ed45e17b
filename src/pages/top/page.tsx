/*
 * Lays out the rankings page: a header, the card for the decay of likes, then one link card for
 * each entry of `topCards()`. The link cards share the page's own props, while the entry decides
 * whether a card gets a test event and a reset control.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { LinkCards } from '@/overlay/editing/linkCard/LinkCards';
import { testEvents } from '@/overlay/editing/linkCard/testEvents';
import { topCards } from './cards';
import { LikesDecayCard } from './LikesDecayCard';
import { RankingReset } from './RankingReset';

/** The links of all rankings. */
export default function Top({ live, data, client }: PageProps<'top'>) {
  const page = { live, data, client };
  // Made once for the whole list, so entries with the same `test`, such as `like` for `top-likes`
  // and `top-engagers`, get the same event.
  const events = testEvents();
  return (
    <div className="page">
      <PageHeader
        icon="crown"
        title={translate('טופ')}
        description={translate(
          'דירוגים חיים לשידור: לייקים, תומכים ומשתפים, לינק משולב שמתחלף ביניהם, וטופ 20 התומכים מכל הזמנים.',
        )}
      />
      <LikesDecayCard stored={data.ranking.likesDecay} />
      <LinkCards>
        {topCards().map(({ linkKey, test, ranking, ...card }) => (
          <LinkCard
            key={linkKey}
            {...page}
            {...card}
            linkKey={linkKey}
            test={test && events[test]}
            extra={ranking && <RankingReset ranking={ranking} />}
          />
        ))}
      </LinkCards>
    </div>
  );
}

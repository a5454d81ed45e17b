/*
 * Shows three rankings of the current stream side by side: gifts by coins, likes, and chat
 * messages. Each card hands its rows to RankList with a unit and a text for when nobody is listed
 * yet. Only the gifters are reshaped, from `coins` to the `value` that RankList reads; the other
 * two lists go in as they are.
 */
import { memo } from 'react';
import { Card } from '@/core/kit/Card';
import { RankList } from '@/core/kit/RankList';
import type { StatsRecord } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';

/**
 * Just these three lists, not the whole record: memo compares props by identity, so a change
 * elsewhere in the stats needs no new render as long as the lists stay the same objects.
 */
type TopListsProps = Pick<StatsRecord, 'topGifters' | 'topLikers' | 'topChatters'>;

/** Who gives, likes and talks the most in this stream. */
export const TopLists = memo(({ topGifters, topLikers, topChatters }: TopListsProps) => {
  return (
    <div className="home-tops">
      <Card
        title={translate('טופ מתנות')}
        actions={<span className="badge badge-warn">{translate('מטבעות')}</span>}
      >
        <RankList
          rows={topGifters.map(({ user, coins }) => ({ user, value: coins }))}
          unit={translate('מטבעות¦unit')}
          empty={translate('מי שישלח מתנה ראשונה יופיע כאן.')}
        />
      </Card>
      <Card
        title={translate('טופ לייקים')}
        actions={<span className="badge badge-accent">{translate('לייקים')}</span>}
      >
        <RankList
          rows={topLikers}
          unit={translate('לייקים¦unit')}
          empty={translate('הצופים שלוחצים הכי הרבה לייקים יופיעו כאן.')}
        />
      </Card>
      <Card
        title={translate('הכי פעילים בצ׳אט')}
        actions={<span className="badge">{translate('הודעות')}</span>}
      >
        <RankList
          rows={topChatters}
          unit={translate('הודעות¦unit')}
          empty={translate('מי שכותב הכי הרבה בצ׳אט יופיע כאן.')}
        />
      </Card>
    </div>
  );
});

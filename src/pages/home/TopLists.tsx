import { memo } from 'react';
import { Card } from '@/core/kit/Card';
import { RankList } from '@/core/kit/RankList';
import type { StatsRecord } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';

type TopListsProps = Pick<StatsRecord, 'topGifters' | 'topLikers' | 'topChatters'>;

/** Who gives, likes and talks the most in this stream. */
export const TopLists = memo(({ topGifters, topLikers, topChatters }: TopListsProps) => {
  const coins = translate('מטבעות');
  const likes = translate('לייקים');
  const messages = translate('הודעות');
  return (
    <div className="home-tops">
      <Card title={translate('טופ מתנות')} actions={<span className="badge badge-warn">{coins}</span>}>
        <RankList
          rows={topGifters.map(({ user, coins }) => ({ user, value: coins }))}
          unit={coins}
          empty={translate('מי שישלח מתנה ראשונה יופיע כאן.')}
        />
      </Card>
      <Card title={translate('טופ לייקים')} actions={<span className="badge badge-accent">{likes}</span>}>
        <RankList
          rows={topLikers}
          unit={likes}
          empty={translate('הצופים שלוחצים הכי הרבה לייקים יופיעו כאן.')}
        />
      </Card>
      <Card title={translate('הכי פעילים בצ׳אט')} actions={<span className="badge">{messages}</span>}>
        <RankList
          rows={topChatters}
          unit={messages}
          empty={translate('מי שכותב הכי הרבה בצ׳אט יופיע כאן.')}
        />
      </Card>
    </div>
  );
});

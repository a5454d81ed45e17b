/*
 * Shows four rankings of one stream side by side: coins given, likes, shares and chat messages.
 * The lists are drawn in the order in which the stats hold them, with no sorting or cutting here,
 * and each card has its own text for an empty list.
 */
import type { CSSProperties } from 'react';
import { Card } from '@/core/kit/Card';
import { RankList } from '@/core/kit/RankList';
import type { StatsRecord } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';

export function Rankings({ stats }: { stats: StatsRecord }) {
  // Only this list keeps its amount under `coins`; `RankList` reads `value`, as the other three
  // have it. An entry with 500 coins becomes one with the value 500.
  const gifters = stats.topGifters.map(({ user, coins }) => ({ user, value: coins }));
  return (
    <div className="grid" style={{ '--col': '240px' } as CSSProperties}>
      <Card title={translate('טופ מתנות')}>
        <RankList
          rows={gifters}
          unit={translate('מטבעות¦unit')}
          empty={translate('עוד אין מתנות בשידור הזה.')}
        />
      </Card>
      <Card title={translate('טופ לייקים')}>
        <RankList
          rows={stats.topLikers}
          unit={translate('לייקים¦unit')}
          empty={translate('עוד אין לייקים בשידור הזה.')}
        />
      </Card>
      <Card title={translate('הכי הרבה שיתופים')}>
        <RankList
          rows={stats.topSharers}
          unit={translate('שיתופים¦unit')}
          empty={translate('עוד אין שיתופים בשידור הזה.')}
        />
      </Card>
      <Card title={translate('הכי פעילים בצ׳אט')}>
        <RankList
          rows={stats.topChatters}
          unit={translate('הודעות¦unit')}
          empty={translate('עוד אין הודעות בשידור הזה.')}
        />
      </Card>
    </div>
  );
}

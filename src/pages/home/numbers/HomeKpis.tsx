/*
 * Draws the row of number tiles from one stats record. Viewers, likes and coins also get a trend,
 * which trendsOf takes from the end of the timeline and closes with the current value. Follows,
 * shares and messages show a count with a line of text below it. The component holds no state, so
 * new numbers reach it only through its stats prop.
 */
import { memo } from 'react';
import { KpiTile } from '@/core/kit/KpiTile';
import { ViewerName } from '@/core/kit/ViewerName';
import { translateRich } from '@/core/language/translator';
import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { trendsOf } from './trends';
import './numbers.css';

/** The numbers of the stream. What happens in the feed alone doesn't draw them again. */
export const HomeKpis = memo(({ stats }: { stats: StatsRecord }) => {
  // Viewers are levels, while likes and coins are rises per step: like totals of 10, 25, 25 arrive
  // here as 15, 0.
  const { minutes, viewers, likes, coins } = trendsOf(stats);
  // Without samples the list of rises is empty, and Math.max() of nothing would be -Infinity; the
  // leading 0 makes that 0.
  const most = (values: number[]) => formatHe(Math.max(0, ...values));
  const thisStream = translate('בשידור הזה');
  // Names the last viewer only when the count is above 0 and that viewer is known; otherwise the
  // plain text for this stream stands in.
  const latest = (count: number, user: ChatUser | null) =>
    count > 0 && user ? translateRich('האחרון: {0}', <ViewerName key="name" name={user.name} />) : thisStream;

  return (
    <section className="home-kpis" aria-label={translate('המספרים של השידור')}>
      <KpiTile
        icon="eye"
        label={translate('צופים עכשיו')}
        value={stats.viewers}
        sub={
          <>
            {translate('שיא¦peak')} <span className="ltr">{compactNumber(stats.peakViewers)}</span>
          </>
        }
        trend={{
          values: viewers,
          summary: translate(
            'צופים ב-{0} הדקות האחרונות: מ-{1} עד {2}',
            minutes,
            formatHe(viewers[0] ?? 0),
            formatHe(stats.viewers),
          ),
        }}
      />
      <KpiTile
        icon="heart"
        label={translate('לייקים')}
        value={stats.likes}
        sub={thisStream}
        trend={{ values: likes, summary: translate('לייקים בכל חצי דקה, הכי הרבה {0}', most(likes)) }}
      />
      <KpiTile
        icon="coin"
        label={translate('מטבעות')}
        value={stats.coins}
        sub={translate('{0} מתנות', formatHe(stats.gifts))}
        trend={{ values: coins, summary: translate('מטבעות בכל חצי דקה, הכי הרבה {0}', most(coins)) }}
      />
      <KpiTile
        icon="user"
        label={translate('עוקבים חדשים¦tile')}
        value={stats.follows}
        sub={latest(stats.follows, stats.last.follow)}
      />
      <KpiTile
        icon="share"
        label={translate('שיתופים')}
        value={stats.shares}
        sub={latest(stats.shares, stats.last.share)}
      />
      <KpiTile
        icon="chat"
        label={translate('הודעות')}
        value={stats.messages}
        sub={translate('בצ׳אט של השידור')}
      />
    </section>
  );
});

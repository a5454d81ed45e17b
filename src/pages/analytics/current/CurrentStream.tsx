/*
 * Draws the head, the tiles and the chart of one stream from its live state. `CurrentStream`
 * decides whether the stream counts as connected and holds the one clock, which it also hands down
 * to `StreamChart`. That one keeps the chosen metric and shapes the stats twice: into points for
 * the chart and into rows for the table below it.
 */
import { useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Segmented } from '@/core/kit/controls/Segmented';
import type { LiveState } from '@/core/model/live/live';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { clockDuration, dayLabel, timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import { StatTile } from '../StatTile';
import { chartPoints, type Metric, tableRows } from './chart/points';
import { TimeChart } from './chart/TimeChart';

/** The figures of the stream that runs, or ran last. */
export function CurrentStream({ live }: { live: LiveState }) {
  const { stats, conn, online } = live;
  // A start of 0 means that none is known: the heading then says that it is loading, and the
  // duration is left out.
  const { startedAt } = stats;
  // The status alone is not enough, as it says nothing reliable once the host is gone.
  const connected = online && conn.status === 'connected';
  // Ticks each second only while connected, so an ended stream causes no drawing. The clock stands
  // up here, and not in a small component, because the heading, the duration and the chart all use
  // it and should agree on the time.
  const now = useNow(connected, 1000);
  return (
    <Card>
      <header className="analytics-head">
        <div className="grow">
          <span className={connected ? 'badge badge-live' : 'badge'}>
            {connected && <span className="analytics-dot own-colors" />}
            {connected ? translate('בשידור עכשיו') : translate('השידור הנוכחי')}
          </span>{' '}
          {conn.username && <span className="muted small ltr">@{conn.username}</span>}
          <h2>
            {startedAt > 0
              ? translate('התחיל {0} ב-{1}', dayLabel(startedAt, now), timeOfDay(startedAt, false))
              : translate('טוען…')}
          </h2>
        </div>
        {startedAt > 0 && (
          <div className="analytics-duration">
            <span className="muted small">
              {connected ? translate('משך השידור') : translate('מאז שהתחיל')}
            </span>
            <strong className="tabular">{clockDuration(now - startedAt)}</strong>
          </div>
        )}
      </header>
      <div className="stat-tiles" role="group" aria-label={translate('המספרים של השידור הנוכחי')}>
        <StatTile
          icon="eye"
          label={translate('צופים עכשיו')}
          value={compactNumber(stats.viewers)}
          sub={translate('שיא {0}', compactNumber(stats.peakViewers))}
        />
        <StatTile icon="heart" label={translate('לייקים')} value={compactNumber(stats.likes)} />
        <StatTile
          icon="coin"
          label={translate('מטבעות')}
          value={compactNumber(stats.coins)}
          sub={translate('{0} מתנות', formatHe(stats.gifts))}
        />
        <StatTile icon="user" label={translate('עוקבים חדשים')} value={compactNumber(stats.follows)} />
        <StatTile icon="share" label={translate('שיתופים¦narrow')} value={compactNumber(stats.shares)} />
        <StatTile icon="chat" label={translate('הודעות')} value={compactNumber(stats.messages)} />
      </div>
      <StreamChart live={live} now={now} />
    </Card>
  );
}

/**
 * A component of its own, so a change of metric draws this part again and not the tiles above.
 */
function StreamChart({ live: { stats }, now }: { live: LiveState; now: number }) {
  // Viewers are a figure of the moment, the other two are running totals. The line below the
  // heading and `cumulative` therefore both ask just whether this is `viewers`, and a new metric
  // would count as a total unless both are changed.
  const [metric, setMetric] = useState<Metric>('viewers');
  // The compiler demands a name here for a new metric, but the options of the switch and the
  // columns of the table are written out by hand and need it too. Built at each drawing, so the
  // names follow the language.
  const names: Record<Metric, string> = {
    viewers: translate('צופים'),
    likes: translate('לייקים'),
    coins: translate('מטבעות'),
  };
  // Depends on the timeline alone: the table has all three figures, whichever metric the chart
  // shows. Without rows it is left out altogether. The time of a row is its React key, so no two
  // rows may have the same one.
  const rows = tableRows(stats.timeline);
  return (
    <>
      <div className="analytics-head">
        <div className="grow">
          <h3>{translate('{0} לאורך השידור', names[metric])}</h3>
          <p className="muted small">
            {metric === 'viewers'
              ? translate('כמה צופים היו בכל רגע')
              : translate('סך הכל מצטבר, כל 30 שניות')}
          </p>
        </div>
        <Segmented<Metric>
          label={translate('מה להציג בגרף')}
          value={metric}
          options={[
            ['viewers', names.viewers],
            ['likes', names.likes],
            ['coins', names.coins],
          ]}
          onChange={setMetric}
        />
      </div>
      <TimeChart
        points={chartPoints(stats, metric, now)}
        name={names[metric]}
        cumulative={metric !== 'viewers'}
      />
      {rows.length > 0 && (
        <details>
          <summary className="muted small">{translate('הנתונים כטבלה')}</summary>
          <table className="analytics-table">
            <thead>
              <tr>
                <th>{translate('שעה')}</th>
                <th>{names.viewers}</th>
                <th>{names.likes}</th>
                <th>{names.coins}</th>
              </tr>
            </thead>
            <tbody>
              {rows.map(({ t, viewers, likes, coins }) => (
                <tr key={t}>
                  <td>{timeOfDay(t, false)}</td>
                  <td>{formatHe(viewers)}</td>
                  <td>{formatHe(likes)}</td>
                  <td>{formatHe(coins)}</td>
                </tr>
              ))}
            </tbody>
          </table>
        </details>
      )}
    </>
  );
}

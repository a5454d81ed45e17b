/*
 * Draws a card with the running time of the stream, a count of its events and a short table of
 * what happened. All data come in as props, and the card itself keeps no state. Feed items pass
 * through `isListed`, which drops changes of the viewer count and narrows the type, and then
 * `happened` turns each event into the text of its row. The clock ticks in a component of its own.
 */
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import { eventKindInfo } from '@/core/model/events/eventText';
import type { ConnState } from '@/core/model/live/live';
import type { StatsRecord } from '@/core/model/live/stats';
import { isolateFactor, isolateLtr } from '@/core/model/text/isolateLtr';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { clockDuration, timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';

const liveActivityRows = 6;

interface LiveActivityCardProps {
  conn: ConnState;
  stats: StatsRecord;
  feed: readonly FeedItem[];
}

export function LiveActivityCard({ conn, stats, feed }: LiveActivityCardProps) {
  // The total adds up these four counts; likes are not part of it, though they do get rows in the
  // table.
  const { startedAt, messages, gifts, follows, shares } = stats;
  // Both are needed: with a start of 0 the clock would count from 1970.
  const onAir = conn.status === 'connected' && startedAt > 0;
  // Filter first, then cut: with five viewer counts ahead of six gifts, cutting first would leave
  // a single row.
  const rows = feed.filter(isListed).slice(0, liveActivityRows);
  return (
    <Card
      icon="bell"
      title={translate('הפעילות בשידור שלך עכשיו')}
      actions={
        <span className={onAir ? 'badge badge-accent' : 'badge'}>
          {onAir ? translate('בשידור') : translate('לא בשידור')}
        </span>
      }
    >
      <div className="account-summary">
        <strong className="tabular account-uptime">{onAir ? <Uptime since={startedAt} /> : '0:00'}</strong>
        <span className="muted">{translate('אירועים מתחילת השידור')}</span>
        <strong className="tabular">{formatHe(messages + gifts + follows + shares)}</strong>
      </div>
      <div className="account-table">
        <table>
          <thead>
            <tr>
              <th>{translate('סוג האירוע')}</th>
              <th>{translate('צופה')}</th>
              <th>{translate('מה קרה')}</th>
              <th>{translate('שעה')}</th>
            </tr>
          </thead>
          <tbody>
            {rows.length === 0 && (
              <tr>
                <td colSpan={4} className="muted">
                  {translate('כשתתחבר לשידור, כל מתנה, עוקב ותגובה יופיעו כאן בזמן אמת.')}
                </td>
              </tr>
            )}
            {rows.map(({ id, at, event }) => (
              <tr key={id}>
                <td>
                  <span className="account-kind">
                    <Icon name={eventKindInfo()[event.type].icon} size={14} />
                    {eventKindInfo()[event.type].label}
                  </span>
                </td>
                <td>
                  <ViewerName name={event.user.name || event.user.id} />
                </td>
                <td>
                  <bdi className="cut">{happened(event)}</bdi>
                </td>
                <td className="tabular">{timeOfDay(at)}</td>
              </tr>
            ))}
          </tbody>
        </table>
      </div>
    </Card>
  );
}

/**
 * Made by exclusion, so a new type of event is listed without a change here.
 */
type ListedEvent = Exclude<LiveEvent, { type: 'viewers' }>;
/**
 * As a type predicate it lets `filter` change the type of the items, without which `happened`
 * would not accept their events.
 */
const isListed = (item: FeedItem): item is FeedItem & { event: ListedEvent } => item.event.type !== 'viewers';

/** Drawn alone, or the table would be drawn every second with it. */
function Uptime({ since }: { since: number }) {
  // Drawn anew each second from the clock and the fixed start, so no count is kept that could
  // drift.
  return clockDuration(useNow(true, 1000) - since);
}

function happened(event: ListedEvent): string {
  switch (event.type) {
    case 'gift':
      // A single gift shows its name alone, five of them show it with ×5 behind.
      return event.count > 1 ? isolateFactor(`${event.gift} ×${event.count}`) : event.gift;
    case 'like':
      // Alone, or the letter behind the number would turn the whole text round.
      return translate('{0} לייקים', isolateLtr(compactNumber(event.count)));
    case 'chat':
      return event.text;
    // The first column already names the kind of event, so a dash is enough. A new type ends up
    // here too, with no error from the compiler.
    default:
      return '—';
  }
}

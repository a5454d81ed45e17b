/*
 * Shows a searchable table of the feed's events that ran rules, with a button that plays one of
 * them again. The feed, the rules and the search text go through `consoleRows`, which filters,
 * orders and limits them; the rows it returns are spread into `Row` as props. The button sends
 * just the feed item's id to the host, and a toast tells how that went. Nothing is changed here
 * after a replay: the table follows the feed it is given.
 */
import { memo, useMemo, useState } from 'react';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { IconButton } from '@/core/kit/controls/IconButton';
import { EventIcon } from '@/core/kit/drawings/EventIcon';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { eventKindInfo } from '@/core/model/events/eventText';
import type { LiveState } from '@/core/model/live/live';
import { isolateFactor } from '@/core/model/text/isolateLtr';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { type ConsoleRow, consoleRows } from './consoleRows';
import './screens.css';

/**
 * Narrowed to the fields that are read, so the page can pass `{ feed }` alone and keep the card
 * still while other live state changes.
 */
interface AlertConsoleProps {
  live: Pick<LiveState, 'feed'>;
  data: Pick<AppData, 'automations'>;
}

/** What has run lately, for the streamer who missed it or wants to show it again. */
export function AlertConsole({ live: { feed }, data: { automations } }: AlertConsoleProps) {
  // Kept just as typed. `consoleRows` trims it, drops a leading @ and ignores case, so the input
  // never changes under the writer's hands.
  const [search, setSearch] = useState('');
  const rows = useMemo(() => consoleRows(feed, automations, search), [feed, automations, search]);
  return (
    <Card
      icon="bell"
      title={translate('קונסולת התראות')}
      description={translate('האקשנים האחרונים שרצו. ▶ מפעיל שוב בדיוק את אותה התראה, עם אותו צופה.')}
    >
      <input
        className="input"
        type="search"
        dir="ltr"
        placeholder="@username"
        aria-label={translate('סינון לפי צופה')}
        value={search}
        onChange={event => setSearch(event.target.value)}
      />
      <div className="console-box">
        <table className="console">
          <thead>
            <tr>
              <th>{translate('שעה')}</th>
              <th>{translate('צופה¦column')}</th>
              <th>{translate('אירוע¦column')}</th>
              <th>{translate('אקשן')}</th>
              <th>{translate('מסך')}</th>
              <th className="sr-place">
                <span className="sr-only">{translate('הפעל שוב')}</span>
              </th>
            </tr>
          </thead>
          <tbody>
            {rows.map(row => (
              <Row key={row.id} {...row} />
            ))}
            {rows.length === 0 && (
              <tr>
                <td colSpan={6} className="muted">
                  {translate('עוד לא רץ אף אקשן. כשמתנה, עוקב או פקודה יפעילו אקשן, הוא יופיע כאן.')}
                </td>
              </tr>
            )}
          </tbody>
        </table>
      </div>
    </Card>
  );
}

/**
 * A new feed builds new row objects, but memo compares the props one by one. All of them are plain
 * values except `event`, which is the feed's own object, so a row is skipped as long as the feed
 * keeps that object.
 */
const Row = memo(function Row({ id, at, event, rule, more, screen, again }: ConsoleRow) {
  const { user, type } = event;
  // An empty name falls back to the id, so the cell and its tooltip have something to show.
  const name = user.name || user.id;
  return (
    <tr>
      <td className="tabular muted">{timeOfDay(at)}</td>
      <td>
        <bdi className="cut-2" dir={firstStrongDirection(name)} title={name}>
          {name}
        </bdi>
      </td>
      <td>
        <span className="sr-place" data-tip={eventKindInfo()[type].label}>
          <EventIcon type={type} size={24} />
          <span className="sr-only">{eventKindInfo()[type].label}</span>
        </span>
      </td>
      <td>
        <span className="console-rule">
          <bdi className="cut-2" title={rule}>
            {isolateFactor(rule)}
          </bdi>
          {more > 0 && <span className="ltr"> +{more}</span>}
        </span>
      </td>
      <td className="tabular">{screen ?? '—'}</td>
      <td>
        {again && (
          <IconButton size="sm" icon="play" label={translate('הפעל שוב')} onClick={() => void replay(id)} />
        )}
      </td>
    </tr>
  );
});

/**
 * Asks the host to show a feed item again; `id` is that of the item, not the row's place in the
 * table. The button calling this is drawn just for rows whose `again` is true.
 */
async function replay(id: number): Promise<void> {
  // The host's own message is shown when there is one, except when `away` is set; then, or with an
  // empty message, the general text takes its place.
  const { ok, message, away } = await api.replay(id);
  if (ok) toast(translate('ההתראה מוצגת שוב, עם אותו צופה'));
  else toast.error((!away && message) || translate('ההפעלה החוזרת נכשלה'));
}

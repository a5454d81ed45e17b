/*
 * Keeps the lasting totals of viewers in a table and serves them to the other domains, to the
 * pages and to the routes for editing. Events come in by the road, which credits coins, likes,
 * messages and points to the viewer's row. Points are stored in whole units, pointUnits to a
 * point, and are converted where they enter or leave. Code that writes to the table must call
 * part.changed() afterwards so that the top lists are sent anew; addPoints does so itself and also
 * tells the listeners of the change.
 */
import { z } from 'zod';
import type { LiveUser } from '@/core/model/events/events';
import type { RankedUser } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { normalizeUsername } from '@/core/model/viewers/username';
import type { ViewerSort } from '@/core/model/viewers/viewers';
import type { HostContext } from '../contract';
import { tellAll } from '../server/tellAll';
import { pointsFor } from './points';
import { openViewerTable, pointUnits, recordOf, type ViewerRow } from './table';

/** Events that make somebody a viewer to remember; coming in alone doesn't. */
const activities: ReadonlySet<string> = new Set([
  'gift',
  'like',
  'share',
  'follow',
  'subscribe',
  'chat',
  'treasure',
]);
const sorts: readonly ViewerSort[] = ['points', 'coins', 'likes', 'lastSeen'];
const restEveryMs = 60_000;
const mostCoins = 1_000_000_000;

const changeShape = z.object({ delta: z.number().min(-mostCoins).max(mostCoins) });
const supporterShape = z.object({ username: z.string(), coins: z.number().min(0).max(mostCoins) });

/** Points, coins, likes and messages of every viewer over all streams. */
export default function viewers({
  road,
  routes,
  store,
  live,
  data,
  services,
  clock,
  log,
  refuse,
}: HostContext) {
  const table = openViewerTable(store);
  const listeners = new Set<(user: LiveUser, change: number, at: number) => void>();
  const part = live.part('stats', () => {
    // The name is left empty when it is just the translated default word.
    const name = data.current.points.name.trim();
    return {
      topPoints: table.topPoints.map(({ item, value }) => ranked(item, value / pointUnits)),
      topSupporters: table.topCoins.map(({ item, value }) => ranked(item, value)),
      pointsName: name === translate('נקודות¦unit') ? '' : name,
    };
  });
  data.onChange(changed => {
    if (changed.has('points')) part.changed();
  });

  /** In units of the table; answers what really changed. */
  function addPoints(row: ViewerRow, amount: number, at: number): number {
    const change = table.add(row, 'points', amount);
    if (change === 0) return 0;
    part.changed();
    const user = { id: row.id, name: row.name, avatar: row.avatar };
    // Listeners get the change in points, while the caller gets it in units.
    tellAll(log, 'A change of points was not taken up everywhere', listeners, user, change / pointUnits, at);
    return change;
  }

  road.join('viewers', 'increments', ({ event, at, lasting, outcome }) => {
    // Without an id there is no row to credit. The test for 'viewers' changes nothing at run time,
    // as activities doesn't hold it, but it narrows the type to events with a user.
    if (!lasting || event.type === 'viewers' || !activities.has(event.type) || !event.user.id) return;
    const points = pointsFor(event, data.current.points);
    // Adds in whole units, so that fractions don't pile up errors: were pointUnits 100, 0.1 and
    // 0.2 would be 10 + 20 = 30 units, which is 0.3 exactly.
    outcome.points = (Math.round(outcome.points * pointUnits) + points) / pointUnits;
    const row = table.take(event.user, at);
    if (event.type === 'gift') table.add(row, 'coins', event.coins * event.count);
    if (event.type === 'like') table.add(row, 'likes', event.count);
    if (event.type === 'chat') table.countMessage(row);
    addPoints(row, points, at);
    // Needed although addPoints may have called it: an event worth no points can still have
    // brought coins.
    part.changed();
  });

  clock.every(restEveryMs, () => table.rest());

  services.offer('viewers', {
    find(id) {
      const row = table.find(normalizeUsername(id));
      return row && recordOf(row);
    },
    findByUid(uid) {
      const row = table.findByUid(uid);
      return row && recordOf(row);
    },
    // For a test viewer without a row the full amount is answered as if it was booked, but nothing
    // is stored and no listener is told.
    addPoints(user, points) {
      // The test viewer has no entry, so this one is somebody's who is really called so.
      if (isTestViewer(user) && !table.find(user.id)) return points;
      const now = clock.now();
      return addPoints(table.take(user, now), Math.round(points * pointUnits), now) / pointUnits;
    },
    // Lifts totals to at least the given ones and never lowers them: with 500 coins stored, 800
    // adds 300 and 300 adds nothing. The same list can therefore be given twice. Listeners of
    // points aren't told.
    raise(viewers) {
      const now = clock.now();
      for (const { id, name, points, coins } of viewers) {
        const row = table.find(id) ?? table.take({ id, name }, now);
        table.add(row, 'points', Math.max(0, Math.round(points * pointUnits) - row.points));
        table.add(row, 'coins', Math.max(0, Math.round(coins) - row.coins));
      }
      part.changed();
    },
    together: store.sql.transaction,
    onPoints(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  });

  routes.get('/api/viewers', ({ query }) => {
    // An unknown order falls back to points and isn't refused.
    const sort = sorts.find(known => known === query.sort) ?? 'points';
    return table.page(query.q ?? '', sort);
  });

  const notChanged = () => refuse('העדכון נכשל. נסה שוב.');
  const change = { body: changeShape, refused: notChanged, isEdit: true };
  const adjust = (figure: 'points' | 'coins', move: (row: ViewerRow, delta: number) => void) =>
    routes.post(`/api/viewers/:id/${figure}`, change, ({ params, body }) => {
      const row = table.find(params.id ?? '');
      if (!row) return notChanged();
      move(row, body.delta);
      part.changed();
      return { ok: true };
    });
  // Goes through addPoints so that listeners hear of a change by hand too; coins have no listeners
  // and go straight to the table.
  adjust('points', (row, delta) => addPoints(row, Math.round(delta * pointUnits), clock.now()));
  adjust('coins', (row, delta) => table.add(row, 'coins', Math.round(delta)));

  routes.delete('/api/viewers/:id', ({ params }) => {
    const row = table.find(params.id ?? '');
    if (!row) return refuse('המחיקה נכשלה. נסה שוב.');
    table.remove(row);
    part.changed();
    return { ok: true };
  });

  for (const figure of ['points', 'coins'] as const) {
    routes.post(`/api/viewers/reset-${figure}`, { isEdit: true }, () => {
      table.resetAll(figure);
      part.changed();
      return { ok: true };
    });
  }

  const notAdded = () => refuse('ההוספה נכשלה. נסה שוב.');
  routes.post('/api/supporters', { body: supporterShape, refused: notAdded, isEdit: true }, ({ body }) => {
    const id = normalizeUsername(body.username);
    if (!/^[a-z0-9_.]+$/.test(id)) return refuse('כתוב שם משתמש של TikTok, בלי רווחים');
    const name = body.username.trim().replace(/^@+/, '');
    // A known viewer keeps the stored name; the typed one, without its @, serves only for a new
    // row.
    const row = table.find(id) ?? table.take({ id, name }, clock.now());
    // Sets the total instead of adding to it: 120 typed for somebody with 300 adds -180.
    table.add(row, 'coins', Math.round(body.coins) - row.coins);
    part.changed();
    return { ok: true };
  });
}

const ranked = ({ id, name, avatar }: ViewerRow, value: number): RankedUser => ({
  user: { id, name, avatar },
  value,
});

import { setImmediate } from 'node:timers/promises';
import type { ViewerSort, ViewerTotals } from '@/core/model/viewers/viewers';
import type { Sql } from '../contract';
import type { ViewerRow } from './table';

export const columns = 'id, uid, name, avatar, points, coins, likes, messages, last_seen AS lastSeen';
export const pageLength = 200;
/** To look through a large table takes longer than an event may wait. */
const sliceLength = 10_000;

export const sumOf = (sql: Sql, condition = '', ...values: string[]): ViewerTotals =>
  sql.get<ViewerTotals>(
    `SELECT count(*) AS viewers, coalesce(sum(points), 0) AS points, coalesce(sum(coins), 0) AS coins,
       coalesce(sum(likes), 0) AS likes FROM viewers ${condition}`,
    ...values,
  )!;

/** Those whose names hold the text, the highest first, and what all of them have. Events have their turn in between. */
export async function searchViewers(
  sql: Sql,
  wanted: string,
  sort: ViewerSort,
): Promise<{ rows: ViewerRow[]; totals: ViewerTotals }> {
  const totals: ViewerTotals = { viewers: 0, points: 0, coins: 0, likes: 0 };
  let rows: ViewerRow[] = [];
  for (let from: string | undefined = ''; from !== undefined; ) {
    const next: { id: string } | undefined = sql.get(
      `SELECT id FROM viewers WHERE id >= ? ORDER BY id LIMIT 1 OFFSET ${sliceLength}`,
      from,
    );
    const condition = `WHERE id >= ? ${next ? 'AND id < ?' : ''} AND instr(search, ?) > 0`;
    const values = [from, ...(next ? [next.id] : []), wanted];
    const found = sumOf(sql, condition, ...values);
    for (const figure of Object.keys(totals) as (keyof ViewerTotals)[]) totals[figure] += found[figure];
    if (found.viewers > 0) {
      // The plus keeps it off the index of the order: looking up each row in turn takes twenty times as long.
      const order = `+${sort === 'lastSeen' ? 'last_seen' : sort} DESC LIMIT ${pageLength}`;
      const slice = sql.all<ViewerRow>(
        `SELECT ${columns} FROM viewers ${condition} ORDER BY ${order}`,
        ...values,
      );
      rows = [...rows, ...slice].sort((a, b) => b[sort] - a[sort]).slice(0, pageLength);
    }
    from = next?.id;
    if (next) await setImmediate();
  }
  return { rows, totals };
}

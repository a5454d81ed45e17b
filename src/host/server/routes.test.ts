/*
 * Limits the size of a test host's database to see how routes answer when changes can't be saved,
 * and again once there is room.
 */
import { expect, test } from 'vitest';
import type { HostContext } from '../contract';
import { startTestHost } from '../testing/testHost';

/** More than there is room for in what the disk has given already. */
const filling = Array.from({ length: 20_000 }, (_, number) => String((number * 7919) % 10_007));

test('on a full disk nothing counts that was told not to be saved, and the stream goes on', async () => {
  const done: string[] = [];
  const host = await startTestHost({
    domain({ routes, store }: HostContext) {
      const kept = store.section<string[]>('kept', { version: 1, initial: () => [] });
      for (const [what, isEdit] of Object.entries({ points: true, stop: false }))
        routes.post(`/api/${what}`, { isEdit }, () => {
          done.push(what);
          kept.set([...done, ...filling]);
          return { ok: true };
        });
    },
  });
  const allow = (pages: number) => host.context.store.sql.all(`PRAGMA max_page_count = ${pages}`);
  const press = (path: string) => host.ask('POST', path);
  // SQLite doesn't go below the pages it already has, so this only stops the file from growing.
  allow(1);
  // Not an edit: the handler has run, so the answer stays `ok` and carries the warning.
  expect(await press('/api/stop')).toEqual({ ok: true, message: expect.stringContaining('בדיסק') });
  // An edit is turned away before its handler runs, so `done` lacks it.
  expect(await press('/api/points')).toMatchObject({ ok: false, later: true });
  expect(done).toEqual(['stop']);

  allow(100_000);
  expect(await press('/api/points')).toEqual({ ok: true });
  expect(done).toEqual(['stop', 'points']);
  await host.stop();
});

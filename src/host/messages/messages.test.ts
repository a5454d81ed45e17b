/*
 * Checks over HTTP which events make the host remember a message as done, and that an unfit id is
 * refused.
 */
import { afterEach, expect, test } from 'vitest';
import { startTestHost, type TestHost } from '../testing/testHost';
import messages from './domain';

let host: TestHost;
afterEach(() => host.stop());

test('a message that was closed stays closed, one that was only seen does not count', async () => {
  host = await startTestHost({ messages });
  const tell = (id: unknown, k: string) => host.ask('POST', '/api/messages/event', { id, k });
  await tell('news-1', 'seen');
  await tell('news-2', 'dismissed');
  await tell('news-3', 'clicked');
  // The second closing of the same message must not add its id again.
  await tell('news-3', 'dismissed');
  // An id that isn't text is turned down before anything is stored.
  expect(await tell({ no: 'text' }, 'dismissed')).toEqual({ ok: false });
  expect(await host.ask('GET', '/api/messages')).toEqual({ messages: [], done: ['news-2', 'news-3'] });
});

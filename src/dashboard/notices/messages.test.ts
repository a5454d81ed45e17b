// @vitest-environment happy-dom
import { act, createElement } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MakerMessage } from '@/core/model/service/cloudConfigSchema';
import { fetchMakerMessages, type MakerMessages, sendMessageEvent, useMakerMessages } from './messageStore';
import { selectMessages } from './selectMessages';

/**
 * The defaults make a message that is due for everybody: 0 sets no end and a start long past, so a
 * test names only what it checks.
 */
const message = (id: string, more: Partial<MakerMessage> = {}): MakerMessage => ({
  id,
  title: '',
  body: 'news',
  link: '',
  linkLabel: '',
  startsAt: 0,
  endsAt: 0,
  audience: 'all',
  tone: 'info',
  kind: 'general',
  display: 'banner',
  image: '',
  route: '',
  priority: 0,
  belowVersion: '',
  ...more,
});

test('what is due shows, the most important first', () => {
  const now = 5000;
  // This 'twice' starts at 9000 and isn't due, yet it holds against the due one in the second
  // list, so neither shows.
  const first = [message('twice', { startsAt: 9000 }), message('b-same'), message('a-same')];
  // With now at 5000, 'over' is out because an end must lie after now, and 'this-copy' because
  // 0.6.9 isn't below 0.6.9.
  const second = [
    message('twice'),
    message('newer', { startsAt: 1000 }),
    message('important', { priority: 5 }),
    message('over', { endsAt: now }),
    message('others', { audience: 'testers' }),
    message('old-copies', { belowVersion: '0.7.0' }),
    message('this-copy', { belowVersion: '0.6.9' }),
    message('closed'),
    message('modal-1', { display: 'modal' }),
    message('modal-2', { display: 'modal', priority: 1 }),
  ];
  const { banners, modal, waiting } = selectMessages([first, second], new Set(['closed']), now, '0.6.9');
  // Priority 5 leads, then the later start of 1000; the other three tie on both and follow by id.
  expect(banners.map(({ id }) => id)).toEqual(['important', 'newer', 'a-same', 'b-same', 'old-copies']);
  expect([modal?.id, waiting]).toEqual(['modal-2', 1]);
});

const host = vi.fn<typeof fetch>();
let root: Root;
let shown: MakerMessages;
const Reader = () => {
  shown = useMakerMessages();
  return null;
};

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', host);
  // Mounting the reader fetches at once, and this 404 makes that fetch return without touching the
  // store.
  host.mockResolvedValue(new Response(null, { status: 404 }));
  root = createRoot(document.createElement('div'));
  act(() => root.render(createElement(Reader)));
});
afterEach(() => {
  // Removes the last subscriber, which clears the poll timer. The store itself outlives the test,
  // so tests need message ids of their own.
  act(() => root.unmount());
  vi.unstubAllGlobals();
  host.mockReset();
});

test('a faulty answer takes no message away, and what is done with stays away', async () => {
  const answer = async (record: unknown, status = 200) => {
    host.mockResolvedValueOnce(new Response(JSON.stringify(record), { status }));
    await act(fetchMakerMessages);
  };
  // The 7 is dropped because only strings count as done ids.
  await answer({ messages: [message('news-1'), message('news-2')], done: ['old-1', 7] });
  // The broken entry fails the whole list, so 'news-3' is refused with it, but 'old-2' is still
  // added.
  await answer({ messages: [message('news-3'), { id: 'broken' }], done: ['old-2'] });
  await answer({ messages: [] }, 500);
  host.mockRejectedValueOnce(new TypeError('away'));
  await act(fetchMakerMessages);
  expect(shown.messages.map(({ id }) => id)).toEqual(['news-1', 'news-2']);
  expect([...shown.done]).toEqual(['old-1', 'old-2']);
});

test('the maker hears each thing once, and what did not arrive is told again', async () => {
  // Forgets the call that mounting made, so that only events are counted below.
  host.mockClear();
  host.mockRejectedValueOnce(new TypeError('away'));
  for (const event of ['seen', 'seen', 'seen', 'dismissed', 'dismissed'] as const)
    await act(() => sendMessageEvent('news-9', event));
  const bodies = host.mock.calls.map(([, options]) => JSON.parse(String(options?.body)).k);
  // The first 'seen' is rejected and its key released, so the second is sent and the third held
  // back. 'dismissed' arrives at the first try and goes out once.
  expect(bodies).toEqual(['seen', 'seen', 'dismissed']);
  expect(shown.done.has('news-9')).toBe(true);
});

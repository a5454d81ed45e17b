import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { api, linkOverlayUrl, mediaKindOfUrl, sceneOverlayUrl } from './api';

const host = vi.fn<typeof fetch>();
/**
 * Makes a new Response for every request, since a body can be read only once and some tests ask
 * several times.
 */
const answers = (body: unknown, status = 200) =>
  host.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

beforeEach(() => {
  vi.stubGlobal('fetch', host);
  // The page's origin is worked out at each call, so the overlay addresses below are built from
  // this host and port.
  vi.stubGlobal('location', { protocol: 'http:', host: '127.0.0.1:4410' });
  // The mock is shared by all tests: without this, recorded calls and the last answer would leak
  // into the next one.
  host.mockReset();
});
afterEach(() => vi.unstubAllGlobals());

describe('writes', () => {
  it('answer what the host says, also when it refuses', async () => {
    const refusal = { ok: false, message: 'invalid username' };
    answers(refusal, 400);
    expect(await api.connect('-')).toEqual(refusal);
  });

  // A rejected request, a body that isn't JSON and JSON that isn't a record all end as null in
  // `ask`, which `sendHost` turns into the failure text.
  it.each([
    ['is away', () => host.mockRejectedValue(new TypeError('refused'))],
    ['answers a page', () => host.mockResolvedValue(new Response('<html>'))],
    ['answers nothing', () => answers(null)],
  ])('answer a failure with a text when the host %s', async (_, happens) => {
    happens();
    const result = await api.stopAll();
    expect(result.ok).toBe(false);
    expect(result.message).toContain('TAVRO');
  });

  it('say a body only when they have one, and encode ids', async () => {
    // `stopAll` passes no body and so gets no content type either, while `duplicateProfile`
    // without a name still sends an empty object. The slash in `p/1` must become %2F, or it would
    // split the path.
    answers({ ok: true });
    await api.stopAll();
    await api.duplicateProfile('p/1');
    await api.setActiveProfile('p1');
    await api.musicRemove(2, 'a b');
    expect(host.mock.calls).toEqual([
      ['/api/stop', { method: 'POST' }],
      ['/api/profiles/p%2F1/duplicate', json('POST', '{}')],
      ['/api/active-profile', json('PUT', '{"id":"p1"}')],
      ['/api/music/queue/2?uid=a%20b', { method: 'DELETE' }],
    ]);
  });
  // Declared after the test that uses it, which works because test bodies run only once the whole
  // `describe` body has been gone through.
  const json = (method: string, body: string) => ({
    method,
    headers: { 'content-type': 'application/json' },
    body,
  });

  it('send an upload as it is, with its names beside it', async () => {
    answers({ ok: true, url: '/media/x.mp4' });
    const file = new File(['frames'], 'אריה 1.mp4');
    await api.upload(file, 'גדולים');
    const [path, options] = host.mock.calls[0]!;
    expect([path, options?.body]).toEqual(['/api/media', file]);
    // Header values can't carry Hebrew letters as they are, so the names travel percent-encoded
    // and are decoded here to compare them.
    const headers = new Headers(options?.headers);
    expect(decodeURIComponent(headers.get('x-filename')!)).toBe('אריה 1.mp4');
    expect(decodeURIComponent(headers.get('x-folder')!)).toBe('גדולים');
  });
});

describe('reads', () => {
  it('fill in whatever is missing', async () => {
    answers({
      total: 3,
      viewers: [{ id: 'noa' }],
      gifts: [{ name: 'Rose' }],
      fromTikTok: 'true',
      items: 'none',
    });
    // The list of viewers did arrive, so `away` is not set; only the missing totals become zeros.
    expect(await api.viewers('נועה', 'coins')).toEqual({
      total: 3,
      viewers: [{ id: 'noa' }],
      totals: { viewers: 0, points: 0, coins: 0, likes: 0 },
    });
    // The text 'true' is not the boolean, so it reads as false.
    expect(await api.gifts()).toEqual({ gifts: [{ name: 'Rose' }], fromTikTok: false });
    // The same answer serves all three: `items` is no list, and the sessions and the status are
    // missing.
    expect([await api.shop(), await api.sessions(), await api.importStatus()]).toEqual([null, [], null]);
  });

  it('never fail', async () => {
    host.mockRejectedValue(new TypeError('refused'));
    expect(await Promise.all([api.sessions(), api.giftAnims(), api.platformActivity()])).toEqual([
      [],
      null,
      null,
    ]);
  });

  it('take the activity of other streamers only when every field is sound', async () => {
    const event = { id: 1, k: 'gift', g: 'Rose', c: 1, x: 5, a: 1, s: 'dana_x', v: null, t: 1, h: 120 };
    const picture = (i: string) => ({ ...event, i });
    const activity = { at: 1, total: 5, since: 0, lastHour: 1, day: 2, live: 3, recent: [event] };
    const read = async (change: object) => {
      answers({ ok: true, activity: { ...activity, ...change } });
      return (await api.platformActivity()) !== null;
    };
    // An unspoilt answer has to pass first; otherwise the refusals below would prove nothing about
    // the single change in each.
    expect(await read({ recent: [picture('https://p16-webcast.tiktokcdn.com/img/rose.png')] })).toBe(true);
    // The last two picture addresses only look like the CDN's: one is a subdomain of example.net,
    // and in the other the part before the @ is a user name.
    const faults = [
      { total: -1 },
      { live: '3' },
      { recent: Array(61).fill(event) },
      { recent: [{ ...event, s: 'Dana X' }] },
      { recent: [picture('http://p16-webcast.tiktokcdn.com/img/rose.png')] },
      { recent: [picture('https://tiktokcdn.com.example.net/rose.png')] },
      { recent: [picture('https://tiktokcdn.com@example.net/rose.png')] },
      { kinds: { raid: 1 } },
    ];
    // The fault stands on both sides so that a failing comparison shows which one got through.
    for (const fault of faults) expect([fault, await read(fault)]).toEqual([fault, false]);
  });
});

it('writes the addresses that OBS opens', () => {
  expect(sceneOverlayUrl('landscape', 'p 1')).toBe(
    'http://127.0.0.1:4410/live/landscape/overlay.html?scene=p%201',
  );
  expect(linkOverlayUrl('top-gifts')).toBe('http://127.0.0.1:4410/w/top-gifts/overlay.html');
});

// The ending counts in either case and without the query: `lion.MP4?v=2.png` is a video, not a
// picture. A bare `mp4` has no ending at all.
it.each([
  ['/media/lion.MP4?v=2.png', 'video'],
  ['/media/a.b.jpeg', 'image'],
  ['/media/roar.m4a', 'audio'],
  ['/media/page.html', 'none'],
  ['mp4', 'none'],
])('tells what %s leads to', (address, kind) => expect(mediaKindOfUrl(address)).toBe(kind));

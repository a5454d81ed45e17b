/*
 * Runs the music host against a small local server that answers as Spotify would, through sign-in,
 * search, queue and player. The tests steer that server through the shared `service` object, which
 * it reads anew at each request, and look there for what arrived. The host's clock moves only when
 * a test passes time, so looks at Spotify and expiring tokens are brought about by hand. Both
 * tests sign in first, because the host can't follow an account before that.
 */
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { expect, onTestFinished, test, vi } from 'vitest';
import { startTestHost } from '../testing/testHost';
import { music } from './domain';

/**
 * The same name gives the same id wherever it is used, so a song in `upcoming` matches the one
 * that was searched for.
 */
const id = (name: string) => name.padEnd(22, '0');
const track = (name: string, more = {}) => ({
  id: id(name),
  name,
  artists: [{ name: 'Band' }],
  duration_ms: 180_000,
  explicit: false,
  album: { images: [] },
  ...more,
});

/** Spotify as its documents say: tokens that serve once, a player that may be missing, and its refusals. */
async function openSpotify() {
  // Nothing moves from `queued` to `upcoming` or `playing` by itself: a test sets those to say
  // what became of a song.
  const service = {
    address: '',
    /** Grows with every sign-in and renewal; only the newest refresh token is good. */
    tokens: 0,
    challenge: '',
    playing: null as ReturnType<typeof track> | null,
    queued: [] as string[],
    upcoming: [] as string[],
    refusal: null as [status: number, body: object, headers?: Record<string, string>] | null,
    asked: 0,
    /** What it answers in place of a good answer that got lost on its way. */
    lost: 0,
  };
  const server = createServer(async (request, response) => {
    const url = new URL(request.url!, 'http://x');
    const answer = (status: number, body?: object, headers = {}) => {
      response.writeHead(status, { 'content-type': 'application/json', ...headers });
      response.end(body && JSON.stringify(body));
    };
    if (url.pathname === '/api/token') {
      const fields = new URLSearchParams(await text(request));
      // A sign-in is good only when the hash of its verifier equals the challenge, which the test
      // has copied from the login address beforehand.
      const isGood =
        fields.get('grant_type') === 'refresh_token'
          ? fields.get('refresh_token') === `refresh${service.tokens}`
          : fields.get('code') === 'code' &&
            createHash('sha256').update(fields.get('code_verifier')!).digest('base64url') ===
              service.challenge;
      // Answered before the count goes up, so a lost renewal doesn't use up the refresh token and
      // the same one works later.
      if (service.lost) return answer(service.lost);
      if (!isGood) return answer(400, { error: 'invalid_grant' });
      service.tokens++;
      const tokens = { access_token: `access${service.tokens}`, refresh_token: `refresh${service.tokens}` };
      return answer(200, { ...tokens, expires_in: 3600 });
    }
    // Counts requests to the API, refused ones included, but not those for tokens.
    service.asked++;
    // The server never lets a token expire by time; `access1` is good until a renewal makes it
    // `access2`. It is the host that must notice when `expires_in` has passed.
    if (request.headers.authorization !== `Bearer access${service.tokens}`)
      return answer(401, { error: { status: 401 } });
    if (service.refusal) return answer(...service.refusal);
    if (url.pathname === '/v1/me') return answer(200, { display_name: 'Noa' });
    if (url.pathname === '/v1/search')
      return answer(200, { tracks: { items: [track(url.searchParams.get('q')!)] } });
    if (url.pathname === '/v1/me/player/queue' && request.method === 'GET')
      return answer(200, { queue: service.upcoming.map(name => track(name)) });
    if (url.pathname === '/v1/me/player/queue') {
      // Noted before the answer is chosen: with `lost` set, the song has arrived although the host
      // hears of a failure.
      service.queued.push(url.searchParams.get('uri')!);
      return answer(service.lost || 204);
    }
    if (service.playing) return answer(200, { is_playing: true, item: service.playing });
    return answer(204);
  });
  // Port 0 takes any free port, so the address is known only once the server listens.
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  onTestFinished(() => {
    // `close` alone would wait for connections that are still open.
    server.closeAllConnections();
    server.close();
    vi.unstubAllEnvs();
  });
  service.address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  vi.stubEnv('TAVRO_SPOTIFY', service.address);
  return service;
}

async function startWithSpotify() {
  const service = await openSpotify();
  // The other source finds nothing, so the songs in these tests can come only from the Spotify
  // server.
  const host = await startTestHost({ music: context => music(context, { find: async () => null }) });
  onTestFinished(() => host.stop());
  const { data, live } = host.context;
  const state = () => live.read('music');
  data.update('music', { ...data.current.music, source: 'spotify', spotifyClientId: 'a'.repeat(32) });
  const add = (query: string) => host.ask('POST', '/api/music/add', { query });
  /** Time passes until it is so: while the host looks at Spotify, it begins no other look. */
  const afterAnotherLook = <Value>(read: () => Value) =>
    expect.poll(() => {
      // As long as the beat at which the host looks. A beat that falls into a running look is
      // skipped, which is why this is repeated until the value fits.
      host.clock.pass(5000);
      return read();
    });
  return { service, host, state, add, afterAnotherLook };
}

test('requests go to the streamer’s Spotify, one by one, and its refusals are told in words', async () => {
  const { service, host, state, add, afterAnotherLook } = await startWithSpotify();
  expect(await add('First')).toMatchObject({ ok: false, message: expect.stringContaining('לא מחובר') });

  const { url } = await host.ask<{ url: string }>('POST', '/api/spotify/login');
  const asked = new URL(url).searchParams;
  service.challenge = asked.get('code_challenge')!;
  const back = new URL(asked.get('redirect_uri')!);
  expect([back.hostname, back.port]).toEqual(['127.0.0.1', String(host.port)]);
  const comeBack = (state: string) => fetch(`${back}?${new URLSearchParams({ code: 'code', state })}`);
  // The forged state comes first to show that it is refused without spoiling the real sign-in that
  // follows.
  expect((await comeBack('forged')).status).toBe(400);
  expect((await comeBack(asked.get('state')!)).status).toBe(200);
  expect(state().spotify).toMatchObject({ connected: true, account: 'Noa' });

  // Spotify is open, but nothing plays in it.
  expect(await add('First')).toEqual({ ok: true });
  await expect.poll(() => state().spotify?.message).toContain('לא מתנגן');
  service.playing = track('Own');
  await add('Second');
  // Second waits as well, but only one song is handed over at a time, and First hasn't been seen
  // playing yet.
  await afterAnotherLook(() => service.queued).toEqual([`spotify:track:${id('First')}`]);
  expect(state().current?.title).toBe('Own');
  service.playing = track('First');
  await afterAnotherLook(() => state().current).toMatchObject({ title: 'First', artist: 'Band' });
  // A song stays in this queue until it is seen playing, even when it has already been handed
  // over.
  expect(state().queue.map(({ title }) => title)).toEqual(['Second']);

  // The access token has run out; its renewal changes the other one, too.
  host.clock.pass(3600_000);
  await afterAnotherLook(() => service.tokens).toBe(2);
  await afterAnotherLook(() => service.queued).toEqual([
    `spotify:track:${id('First')}`,
    `spotify:track:${id('Second')}`,
  ]);

  // It was skipped there before anybody saw it play.
  await add('Fourth');
  service.playing = track('Own');
  // Own plays instead of First, and the empty `upcoming` doesn't name Second. So the host gives
  // Second up, takes it from the queue and hands over Fourth, the third song to arrive.
  await afterAnotherLook(() => service.queued.length).toBe(3);
  expect(state().queue.map(({ title }) => title)).toEqual(['Fourth']);

  service.refusal = [403, { error: { status: 403, reason: 'PREMIUM_REQUIRED' } }];
  expect(await host.ask('POST', '/api/music/skip')).toMatchObject({
    ok: false,
    message: expect.stringContaining('פרימיום'),
  });
  service.refusal = [429, {}, { 'retry-after': '30' }];
  await host.ask('POST', '/api/music/skip');
  const { asked: before } = service;
  expect(await add('Third')).toMatchObject({ ok: false, message: expect.stringContaining('להמתין') });
  // During the 30 seconds that Spotify asked for, the host refuses by itself and sends nothing.
  expect(service.asked).toBe(before);
  service.refusal = null;
  host.clock.pass(31_000);
  expect(await add('Third')).toEqual({ ok: true });
});

test('answers that get lost neither sign the streamer out nor let a song play twice', async () => {
  const { service, host, state, add, afterAnotherLook } = await startWithSpotify();
  const { url } = await host.ask<{ url: string }>('POST', '/api/spotify/login');
  const asked = new URL(url).searchParams;
  service.challenge = asked.get('code_challenge')!;
  const back = new URLSearchParams({ code: 'code', state: asked.get('state')! });
  await fetch(`${asked.get('redirect_uri')}?${back}`);
  service.playing = track('Own');

  service.lost = 503;
  await add('First');
  await afterAnotherLook(() => service.queued.length).toBe(1);
  // No time is passed here: another look before `upcoming` names the song could send it a second
  // time.
  await expect.poll(() => state().spotify?.message).toContain('לא עונה');
  service.upcoming = ['First'];
  service.lost = 0;
  await afterAnotherLook(() => state().spotify?.message).toBe('');
  // The song was unanswered, so the host looked for it in Spotify's queue, found it there and
  // didn't send it again.
  expect(service.queued).toHaveLength(1);

  service.lost = 429;
  // The access token runs out, so this time it is the renewal that meets the 429. That must count
  // as a delay, not as the end of the sign-in.
  host.clock.pass(3600_000);
  await afterAnotherLook(() => state().spotify?.message).toContain('להמתין');
  expect(state().spotify?.connected).toBe(true);
  service.lost = 0;
  await afterAnotherLook(() => state().spotify?.message).toBe('');

  // Refused while the streamer's own list has the same song much later: the viewer doesn't wait for that one.
  service.playing = track('First');
  // First has to be seen playing, or it would still count as handed over and hold Second back.
  await afterAnotherLook(() => state().current?.title).toBe('First');
  service.lost = 429;
  await add('Second');
  await afterAnotherLook(() => service.queued.length).toBe(2);
  service.upcoming = ['Other', 'Second'];
  service.lost = 0;
  // A 429 is a clear refusal, so Second is sent again without a look at `upcoming`. Had it been
  // treated like the 503 above, the Second found there would have passed for the request, and the
  // count would stay at 2.
  await afterAnotherLook(() => service.queued.length).toBe(3);
});

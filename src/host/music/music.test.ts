/*
 * Runs the music in a test host with a made-up song source, so searches are recorded and their
 * results depend on the title alone. Viewers speak through the road and the streamer through the
 * HTTP routes, and the tests read the live "music" part. A song becomes current only when a page
 * that can play is connected, so several tests first leave that page out and then open it. The
 * clock is moved by hand, while searches finish in their own time and are polled for.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { MusicConfig } from '@/core/model/data/appData';
import { handClock } from '../testing/handClock';
import { startTestHost } from '../testing/testHost';
import { music } from './domain';
import type { SongSource } from './songs';
import { videoInLink } from './youTube';

/**
 * Always 11 characters, the length of a YouTube video id: "First" becomes "First------".
 */
const videoOf = (title: string) => title.padEnd(11, '-').slice(0, 11);

/**
 * The place carries a folder or a clock of the test's own, for those that restart or sleep.
 */
async function startMusic(
  settings: Partial<MusicConfig> = {},
  place: Parameters<typeof startTestHost>[1] = {},
) {
  const searches: string[] = [];
  let prepared = 0;
  const source: SongSource = {
    prepare: () => prepared++,
    async find(title) {
      searches.push(title);
      // The title chooses the result: "broken" throws, "nothing" finds nothing, "long" lasts an
      // hour, and any other song three minutes.
      if (title === 'broken') throw new Error('offline');
      if (title === 'nothing') return null;
      return { videoId: videoOf(title), title, seconds: title === 'long' ? 3600 : 180 };
    },
  };
  const host = await startTestHost({ music: context => music(context, source) }, place);
  onTestFinished(() => host.stop());
  const { data, live, road } = host.context;
  // Music is switched on before the given settings are laid over it, so a test can still switch it
  // off.
  data.update('music', { ...data.current.music, enabled: true, ...settings });
  return {
    ...host,
    data,
    searches,
    prepared: () => prepared,
    state: () => live.read('music'),
    // A function, since the queue has to be read afresh after each step.
    titles: () => live.read('music').queue.map(({ title }) => title),
    say: (id: string, text: string, more = {}) =>
      road.handle({ type: 'chat', user: { id, name: id, ...more }, text }, { source: 'live' }),
    // The page says that it has sound and plays songs; without one like it songs only wait.
    player: () => host.page({ t: 'hello', role: 'dashboard', audio: true, songs: true }),
  };
}

test('songs of viewers play one after another, whoever may, and only the one who asked skips', async () => {
  const { clock, state, titles, say, player, ask, searches } = await startMusic({
    commands: { play: true, skip: true, pause: true, resume: true, stop: true, volume: true, remove: true },
    maxQueue: 3,
  });
  say('noa', '!play First');
  await expect.poll(titles).toEqual(['First']);
  // Nothing can be heard yet, so nothing is called the current song.
  clock.pass(60_000);
  expect(state().current).toBeNull();

  await player();
  clock.pass(1000);
  expect(state().current).toMatchObject({ title: 'First', byName: 'noa' });
  // A Hebrew form and an exclamation mark behind the word are commands just as well.
  say('lior', '!שיר Second');
  say('dana', 'play! Third');
  // Dropped, because Dana's first request is still waiting. The list of searches below shows that
  // this one was never looked for.
  say('dana', '!play Another at once');
  await expect.poll(titles).toEqual(['Second', 'Third']);
  expect(searches).toEqual(['First', 'Second', 'Third']);
  // Two of three places are taken, so these refusals come from the search or the song and not from
  // a full queue.
  for (const [title, reason] of [
    ['long', 'ארוך'],
    ['nothing', 'לא נמצא'],
    ['broken', 'YouTube'],
  ])
    expect(await ask('POST', '/api/music/add', { query: title })).toMatchObject({
      ok: false,
      message: expect.stringContaining(reason!),
    });
  // Takes the third place, and the fifth song finds the queue full. The current song isn't
  // counted.
  expect(await ask('POST', '/api/music/add', { query: 'Fourth' })).toEqual({ ok: true });
  expect(await ask('POST', '/api/music/add', { query: 'Fifth' })).toMatchObject({ ok: false });

  // The song is Noa's: neither another viewer nor a moderator may skip it.
  say('lior', '!skip');
  say('mod', '!skip', { moderator: true });
  expect(state().current?.title).toBe('First');
  say('noa', '!skip');
  expect(state().current?.title).toBe('Second');
  expect(state().history?.[0]?.title).toBe('First');
  // First in the queue is Dana's "Third". Lior may not remove it, but a moderator may, which
  // leaves only "Fourth".
  say('lior', '!remove 1');
  say('mod', '!הסר 1', { moderator: true });
  // Stop has to stand alone, so this sentence leaves the queue as it is.
  say('noa', 'Stop! I love it');
  expect(titles()).toEqual(['Fourth']);
  say('noa', '!volume 30');
  say('noa', '!volume loud');
  expect(state().volume).toBe(30);
  say('noa', '!volume ٤٠');
  expect(state().volume).toBe(40);

  // The player reports the end, twice; and a song that never ends is passed over.
  const { uid } = state().current!;
  await ask('POST', `/api/music/ended/${uid}`);
  // By now "Fourth" plays under another uid, so the second report skips nothing.
  await ask('POST', `/api/music/ended/${uid}`);
  expect(state().current?.title).toBe('Fourth');
  say('noa', '!pause');
  // An hour is far longer than the song, but paused time doesn't count towards its end.
  clock.pass(3600_000);
  expect(state()).toMatchObject({ paused: true, current: { title: 'Fourth' } });
  say('noa', '!resume');
  // Longer than the 180 seconds of the song, whose end nobody reports; the player gives it up by
  // itself.
  clock.pass(240_000);
  expect(state().current).toBeNull();
});

test('the streamer is told why the song of a viewer isn’t there, and not of each one', async () => {
  const { say, page, titles } = await startMusic();
  const dashboard = await page();
  for (const id of ['noa', 'dana']) say(id, '!play broken');
  // Asked last on purpose. Searches run one after another, so once this song is in the queue both
  // broken ones have been dealt with.
  say('lior', '!play First');
  await expect.poll(titles).toEqual(['First']);
  await dashboard.caughtUp();
  const notices = dashboard.messages.flatMap(message => (message.t === 'notice' ? [message.text] : []));
  // Dana's request failed for the same reason as Noa's, so only the first is told.
  expect(notices).toEqual([expect.stringMatching(/noa.*YouTube/)]);
});

test('the search gets ready before anybody asks for a song, and only where songs are on', async () => {
  const cases: [settings: Partial<MusicConfig>, isReady: boolean][] = [
    [{}, true],
    [{ enabled: false }, false],
    [{ source: 'spotify' }, false],
  ];
  for (const [settings, isReady] of cases) {
    const { clock, prepared } = await startMusic(settings);
    clock.pass(10_000);
    // Not an exact number, since both the change of settings and the timer after five seconds may
    // prepare the search.
    expect(prepared() > 0).toBe(isReady);
  }
});

test('a reload of the page goes on in the song, a closed one gives it back to the queue', async () => {
  const { clock, state, titles, player, ask } = await startMusic();
  const first = await player();
  await ask('POST', '/api/music/add', { query: 'Song' });
  expect(state().current?.title).toBe('Song');
  clock.pass(30_000);
  await first.close();
  // A gap of five seconds is taken for a reload and the song runs on; the twenty seconds further
  // down are taken for a closed page.
  clock.pass(5000);
  const second = await player();
  clock.pass(1000);
  expect(state().current?.title).toBe('Song');
  // The start of the song hasn't moved: 30 seconds, 5 without a page and 1 more.
  expect(clock.now() - state().position!.at).toBe(36_000);
  await second.close();
  clock.pass(20_000);
  expect([state().current, titles()]).toEqual([null, ['Song']]);

  // Music that was stopped for a talk doesn't begin by itself.
  const third = await player();
  clock.pass(1000);
  await ask('POST', '/api/music/pause');
  await third.close();
  clock.pass(20_000);
  await player();
  clock.pass(1000);
  // The song went back to the queue with the page, but the pause outlives that.
  expect(state()).toMatchObject({ current: { title: 'Song' }, paused: true });
  await ask('POST', '/api/music/skip');
  await ask('POST', '/api/music/add', { query: 'Next' });
  // The pause belonged to the song that was skipped, so a new wish on an empty queue plays at
  // once.
  expect(state()).toMatchObject({ current: { title: 'Next' }, paused: false });
});

test('a song goes on where it was after the computer slept', async () => {
  const clock = handClock();
  let slept = 0;
  const { state, player, ask } = await startMusic(
    {},
    { clock: { ...clock, now: () => clock.now() + slept, steady: () => clock.steady() + slept } },
  );
  await player();
  await ask('POST', '/api/music/add', { query: 'Song' });
  clock.pass(30_000);
  slept = 6 * 3600_000;
  clock.pass(1000);
  expect(state().current?.title).toBe('Song');
  // The song has played 30 seconds and 1 more; the six hours aren't counted as playing time.
  expect(clock.now() + slept - state().position!.at).toBe(31_000);
});

test('a restart loses no wish, and the next evening begins in silence', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const first = await startMusic({}, { folder });
  await first.player();
  for (const query of ['Plays', 'Waits']) await first.ask('POST', '/api/music/add', { query });
  expect([first.state().current?.title, first.titles()]).toEqual(['Plays', ['Waits']]);
  await first.stop();
  const second = await startMusic({}, { folder, clock: handClock(first.clock.now() + 60_000) });
  // The song that was playing stands first again, ahead of the one that waited.
  expect(second.titles()).toEqual(['Plays', 'Waits']);
  await second.stop();
  // Twenty hours after the first run the stored queue is no longer taken up.
  const next = await startMusic({}, { folder, clock: handClock(first.clock.now() + 20 * 3600_000) });
  expect(next.titles()).toEqual([]);
});

test('songs of the other service wait and take nobody’s place', async () => {
  const { data, titles, ask, clock, player, state } = await startMusic({ maxQueue: 1 });
  const choose = (source: MusicConfig['source']) => data.update('music', { ...data.current.music, source });
  await ask('POST', '/api/music/add', { query: 'Video' });
  choose('spotify');
  // The video is hidden and not lost: it is back as soon as its source is chosen again.
  expect(titles()).toEqual([]);
  choose('youtube');
  expect(titles()).toEqual(['Video']);
  await player();
  clock.pass(1000);
  expect(state().current?.title).toBe('Video');
  choose('spotify');
  // Changing the source in the middle of a song takes it off the air, and it plays again after the
  // change back.
  expect(state().current).toBeNull();
  choose('youtube');
  clock.pass(1000);
  expect(state().current?.title).toBe('Video');
});

test('a playlist that no page can play is told as waiting for one', async () => {
  const { state, player, ask } = await startMusic();
  const { playlists } = await ask<{ playlists: { id: string }[] }>('POST', '/api/playlists', {
    name: 'Chill',
  });
  const path = `/api/playlists/${playlists[0]!.id}`;
  await ask('POST', `${path}/songs`, { query: 'A' });
  const play = () => ask<{ message?: string }>('POST', `${path}/play`, {});
  // Without a page to play it the answer carries a message, and nothing becomes the current song.
  expect([(await play()).message, state().current]).toEqual([expect.any(String), null]);
  await player();
  expect([(await play()).message, state().current?.title]).toEqual([undefined, 'A']);
});

test('a playlist plays behind the requests and goes on where it was', async () => {
  const { clock, state, player, ask } = await startMusic();
  await player();
  type Answer = { ok: boolean; playlists: { id: string; songs: { id: string; title: string }[] }[] };
  const { playlists } = await ask<Answer>('POST', '/api/playlists', { name: ' Chill ' });
  const path = `/api/playlists/${playlists[0]!.id}`;
  for (const query of ['A', 'B', 'C']) await ask('POST', `${path}/songs`, { query });
  // Takes the third song to the front, so A, B, C becomes C, A, B.
  const moved = await ask<Answer>('POST', `${path}/move`, { from: 2, to: 0 });
  expect(moved.playlists[0]!.songs.map(({ title }) => title)).toEqual(['C', 'A', 'B']);

  const backup = await ask('GET', '/api/backup');
  await ask('DELETE', path);
  // The restored playlist is compared whole, so the ids and the order of its songs have to come
  // back too.
  expect(await ask('POST', '/api/backup/restore', backup)).toEqual({ ok: true });
  expect(await ask('GET', '/api/playlists')).toEqual(moved);

  expect(await ask('POST', `${path}/play`, {})).toMatchObject({ ok: true });
  expect(state()).toMatchObject({ current: { title: 'C', playlist: 'Chill' }, playlist: { left: 2 } });

  // A wish goes ahead of the playlist, which still has A and B left after it.
  await ask('POST', '/api/music/add', { query: 'Wish' });
  await ask('POST', '/api/music/skip');
  expect(state()).toMatchObject({ current: { title: 'Wish' }, playlist: { left: 2 } });
  // Removes A while the playlist is under way; only B is left to come.
  await ask('DELETE', `${path}/songs/${moved.playlists[0]!.songs[1]!.id}`);
  expect(state().playlist).toEqual({ name: 'Chill', left: 1 });
  await ask('POST', '/api/music/skip');
  // Nothing comes after it.
  expect(state()).toMatchObject({ current: { title: 'B' }, playlist: null });
  await ask('POST', '/api/music/skip');
  expect(state()).toMatchObject({ current: null, playlist: null });
  clock.pass(5000);
  // An unknown playlist is refused, but the answer still brings the list of those there are.
  expect(await ask('POST', '/api/playlists/gone/play', {})).toMatchObject({ ok: false, playlists: [{}] });
});

// A link counts by its host as well as its form, so the same path on another site gives nothing,
// and neither do plain words.
test.each([
  ['https://www.youtube.com/watch?v=dQw4w9WgXcQ&t=3', 'dQw4w9WgXcQ'],
  ['https://youtu.be/dQw4w9WgXcQ?si=x', 'dQw4w9WgXcQ'],
  ['https://music.youtube.com/watch?v=dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['https://www.youtube.com/shorts/dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['https://example.com/watch?v=dQw4w9WgXcQ', null],
  ['never gonna give you up', null],
])('finds the video in %s', (text, video) => expect(videoInLink(text)).toBe(video));

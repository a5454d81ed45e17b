/*
 * Checks what the host answers when something is to be played, and which open pages are sent it. A
 * host with play and viewers starts before each test, and afterwards whatever `host` then holds is
 * stopped. Tests that need the games domain stop the first host and put another in the same
 * variable. Requests go through `player.play` or the HTTP routes, and pages opened with
 * `host.page` collect the messages that reach them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import games from '../games/domain';
import { startTestHost, type TestHost, type TestPage } from '../testing/testHost';
import viewers from '../viewers/domain';
import play from './domain';

let host: TestHost;
beforeEach(async () => {
  host = await startTestHost({ play, viewers });
});
afterEach(() => host.stop());

/**
 * An answer that also carries a message doesn't equal this, so it stands for done with nothing to
 * tell.
 */
const done = { ok: true };
/**
 * One Hebrew letter in the message is enough: the wording may change, but a bare English error
 * would not pass.
 */
const refused = { ok: false, message: expect.stringMatching(/[א-ת]/) };
const noa = { id: 'noa', name: 'Noa' };

test('what no domain plays yet, and what fails, is answered in words', async () => {
  const { player } = host.context;
  expect(await player.play({ what: 'scene', scene: 'Game' })).toEqual(refused);
  expect(await player.play({ what: 'spin', viewer: null })).toEqual(refused);
  // The same points are given further down once a viewer is named, so here it is the null viewer
  // that is refused.
  expect(await player.play({ what: 'points', points: 5, viewer: null })).toEqual(refused);
  const scenes: string[] = [];
  player.offer('scene', ({ scene }) => {
    if (scene === 'gone') throw new Error('no such scene');
    scenes.push(scene);
    return done;
  });
  // Not awaited yet: an async function runs within the call up to its first await, so the offered
  // callback has already run when `scenes` is looked at. Any await before that callback in `play`
  // would leave the list empty here.
  const answer = player.play({ what: 'scene', scene: 'Game' });
  // At once, not after the event that is on its way.
  expect(scenes).toEqual(['Game']);
  expect(await answer).toEqual(done);
  expect(await player.play({ what: 'scene', scene: 'gone' })).toEqual(refused);
  expect(host.complaints).toEqual(['"scene" was not played: no such scene']);
  host.complaints.length = 0;

  expect(await player.play({ what: 'points', points: 5, viewer: noa })).toEqual(done);
  expect(host.context.services.find('viewers')!.find('noa')!.points).toBe(5);
});

test('time that is played for a viewer moves the subathon clock in that name', async () => {
  // Stopped before `host` is assigned anew, as afterEach could no longer reach it.
  await host.stop();
  host = await startTestHost({ games, play });
  const { player, live } = host.context;
  const before = live.read('games').timer.remainingMs;
  expect(await player.play({ what: 'time', seconds: 90, viewer: { ...noa, follower: true } })).toEqual(done);
  expect(await player.play({ what: 'time', seconds: -30 })).toEqual(done);
  const { timer } = live.read('games');
  // 90 seconds forward and 30 back make 60, counted from whatever the clock showed before.
  expect(timer.remainingMs - before).toBe(60_000);
  expect(timer.deltas?.map(({ seconds, user }) => [seconds, user?.name])).toEqual([
    [90, 'Noa'],
    [-30, undefined],
  ]);
});

test('the wheel turns also where nobody sees it, and the streamer is told so', async () => {
  await host.stop();
  host = await startTestHost({ games, play });
  const { player, live } = host.context;
  const spin = () => player.play({ what: 'spin', viewer: null });
  expect(await spin()).toEqual(refused);
  // The matcher is taken out of `refused`: the route answers ok and still has to bring words
  // along.
  expect(await host.ask('POST', '/api/games/wheel/spin')).toEqual({ ok: true, message: refused.message });
  expect(live.read('games').wheel).toMatchObject({ queued: 1 });
  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'wheel' });
  expect(await spin()).toEqual(done);
});

test('sounds and speech play where they are heard, or the streamer is told why not', async () => {
  const sound = { url: '/media/ding.mp3', volume: 0.5 };
  expect(await host.ask('POST', '/api/sound/test', sound)).toEqual(refused);
  const dashboard = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  expect(await host.ask('POST', '/api/sound/test', sound)).toEqual(done);
  expect((await dashboard.next('sound')).sound).toMatchObject(sound);
  expect(await host.ask('POST', '/api/tts/test', { text: 'a'.repeat(400) })).toEqual(done);
  expect((await dashboard.next('tts')).tts).toMatchObject({ text: 'a'.repeat(300), maxQueue: 6 });
  // Each body spoils one thing: the address, the volume or the text. The dashboard that played the
  // earlier ones is still open, so a refusal can't come from a lack of listeners.
  for (const [path, body] of [
    ['sound/test', { ...sound, url: 'file:///etc/passwd' }],
    ['sound/test', { ...sound, volume: 5 }],
    ['tts/test', { text: ' ' }],
  ] as const)
    expect(await host.ask('POST', `/api/${path}`, body)).toEqual(refused);
  host.context.data.update('tts', { ...host.context.data.current.tts, volume: 0 });
  expect(await host.ask('POST', '/api/tts/test', { text: 'hi' })).toEqual(refused);
});

test('what is read aloud goes to a page that has voices, or the streamer is told that none has', async () => {
  const obs = { t: 'hello', role: 'overlay', orientation: 'portrait', obs: true, voiceless: true } as const;
  const overlay = await host.page(obs);
  const browser = await host.page({ t: 'hello', role: 'dashboard', audio: false });
  const speak = () => host.ask('POST', '/api/tts/test', { text: 'hi' });
  expect([
    await speak(),
    await host.ask('POST', '/api/sound/test', { url: '/media/a.mp3', volume: 1 }),
  ]).toEqual([done, done]);
  // Both lists must be complete before they are compared, or a message sent to the wrong page
  // might merely be late.
  await Promise.all([overlay.caughtUp(), browser.caughtUp()]);
  const played = ({ messages }: TestPage) =>
    messages.flatMap(({ t }) => (t === 'tts' || t === 'sound' ? t : []));
  expect([overlay, browser].map(played)).toEqual([['sound'], ['tts']]);
  // The browser that has just spoken no longer counts, and the one overlay is voiceless. The words
  // expected tell the streamer to bring the sound back to the computer in the settings.
  host.context.data.update('audioOutput', 'overlay');
  expect((await speak()).message).toContain('החזר את השמע למחשב בהגדרות');
});

test('no sound reaches the stream while the streamer has switched sounds off', async () => {
  const { player, data } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  const sound = { url: 'https://a.example/ding.mp3', volume: 1 };
  data.update('soundsEnabled', false);
  // Muting is the streamer's own choice, so a sound that is played counts as done with a remark,
  // while trying one out is refused.
  expect(await player.play({ what: 'sound', ...sound })).toEqual({ ok: true, message: 'הצלילים מושתקים' });
  expect(await host.ask('POST', '/api/sound/test', sound)).toEqual(refused);
  // Without this wait an empty list would prove nothing.
  await page.caughtUp();
  expect(page.messages.filter(({ t }) => t === 'sound')).toEqual([]);
});

test('a clip is called played when viewers can see it, and not when its file is gone', async () => {
  const { player, services } = host.context;
  const clip = {
    what: 'clip',
    kind: 'media',
    url: '/media/a.mp4',
    text: '',
    duration: 0,
    volume: 1,
  } as const;
  const dashboard = await host.page();
  // Refused because no overlay is open, though the clip is still sent out, as the dashboard's
  // `action` message shows.
  expect(await player.play(clip)).toEqual(refused);
  expect((await dashboard.next('action')).play).toMatchObject({
    url: '/media/a.mp4',
    id: expect.any(Number),
  });
  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  expect(await player.play(clip)).toEqual(done);
  // The open overlay doesn't count for a clip meant for screen 8; the page linked as `screen-8`
  // does.
  expect(await player.play({ ...clip, screen: 8 })).toEqual(refused);
  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'screen-8' });
  expect(await player.play({ ...clip, screen: 8 })).toEqual(done);
  // Overlays are still open, so this refusal comes from the file alone.
  services.offer('media', { has: () => false } as never);
  expect(await player.play(clip)).toEqual(refused);
});

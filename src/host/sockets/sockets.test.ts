/*
 * Starts a host for each test and checks what its pages are sent over the web socket: which
 * records, in which order, how often and to whom. Most tests open pages with `host.page`, change
 * something, await `caughtUp` and then read the messages that the page has gathered; three speak
 * to the socket themselves, to send raw text or to stop reading. The figures come from `show`,
 * which reads `followers` and `round` whenever a part is written, so a test changes these first
 * and then calls `changed`.
 */
import { connect } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import type { ChatUser } from '@/core/model/events/events';
import type { Hello, HostMessage } from '@/core/model/live/live';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { HostContext, LivePart } from '../contract';
import data from '../data/domain';
import { startTestHost, type TestHost, type TestPage } from '../testing/testHost';

let host: TestHost;
let followers: ChatUser[] = [];
let round = 0;
let stats: LivePart;
let games: LivePart;

/** Stands for the domains that have something to show. */
function show({ live, routes }: HostContext) {
  // Works out the state anew at each writing: `last.follow` is the newest follower, or null while
  // there are none, which is how tests recognise the state that a page got.
  stats = live.part('stats', () => ({
    follows: followers.length,
    last: { follow: followers.at(-1) ?? null },
    timeline: [{ t: 1, viewers: 2, likes: 3, coins: 4 }],
  }));
  games = live.part('games', () => ({ timer: { remainingMs: round } }));
  routes.post('/api/round', () => {
    round++;
    // Not 'now': the request has to bring the state out by itself before it is answered, which a
    // test below checks.
    games.changed();
  });
}

beforeEach(async () => {
  followers = [];
  round = 0;
  host = await startTestHost({ data, show });
});
afterEach(() => host.stop());

const overlay = (link?: string, orientation: 'portrait' | 'landscape' = 'portrait'): Hello => ({
  t: 'hello',
  role: 'overlay',
  orientation,
  ...(link ? { link } : {}),
});
const app: Hello = { t: 'hello', role: 'dashboard', audio: true };
const follower = (id: string): ChatUser => ({ id, name: id, avatar: '' });

test('a page that connects gets everything once, in its order, and overlays no secrets nor the curve', async () => {
  await host.ask('PUT', '/api/config/obs', {
    enabled: false,
    url: 'ws://127.0.0.1:4455',
    password: 'sesame',
  });
  const screen = await host.page(overlay());
  expect(screen.messages.slice(0, 11).map(message => message.t)).toEqual(
    'build language stats conn presence music games integrations cloud relay data'.split(' '),
  );
  const dashboard = await host.page();
  expect((await dashboard.next('data')).data.obs.password).toBe('sesame');
  expect((await dashboard.next('stats')).stats.timeline).toHaveLength(1);
  expect((await screen.next('stats')).stats.timeline).toEqual([]);
  expect(JSON.stringify(screen.messages)).not.toContain('sesame');
});

test('overlays get the rules that viewers may set off, and hear only of changes that concern them', async () => {
  // The address carries a key, so an overlay that got the actions of the rule would get that as
  // well.
  const webhook = { ...defaultActionOf('webhook'), url: 'https://x.example/?key=sesame' };
  const dance = { ...newAutomation(), name: 'ריקוד', trigger: 'gift_named' as const, value: 'Rose' };
  // Only the first may reach overlays, without its actions: the second is switched off, and the
  // third is a chat command, whose word would show up in the search below.
  await host.ask('PUT', '/api/config/automations', [
    { ...dance, actions: [webhook] },
    { ...dance, id: 'a_off', enabled: false },
    { ...newAutomation(), value: 'sesame', trigger: 'command' },
  ]);
  const screen = await host.page(overlay());
  const alone = await host.page(overlay('top-gifts'));
  const { automations } = (await screen.next('data')).data;
  expect(automations).toEqual([
    { id: dance.id, enabled: true, name: 'ריקוד', trigger: 'gift_named', value: 'Rose' },
  ]);
  expect(JSON.stringify(screen.messages)).not.toContain('sesame');

  // Counts the `data` messages that one request brings. The first `caughtUp` keeps late ones of
  // earlier requests out of the count, the second lets its own arrive.
  const heard = async (page: TestPage, method: string, path: string, body: unknown) => {
    await page.caughtUp();
    const before = page.messages.length;
    await host.ask(method, path, body);
    await page.caughtUp();
    return page.messages.slice(before).filter(({ t }) => t === 'data').length;
  };
  const [profile] = host.context.data.current.profiles;
  const emptied = { ...profile!, widgets: [] };
  expect(await heard(screen, 'PUT', '/api/config/automationsEnabled', false)).toBe(0);
  expect(await heard(alone, 'PUT', `/api/profiles/${profile!.id}`, emptied)).toBe(0);
  // Puts back the widgets that were just taken away, so the full screen has something new to show;
  // its message about the emptying came earlier and isn't counted.
  expect(await heard(screen, 'PUT', `/api/profiles/${profile!.id}`, profile)).toBe(1);
});

test('overlays get the lists that their widgets show, and the others only once a widget shows them', async () => {
  const lists = {
    chat: [{ id: 1, user: follower('noa'), text: 'hi' }],
    topLikers: [{ user: follower('dan'), value: 9 }],
  };
  const games = {
    stats: { engagers: [follower('gal')] },
    arena: { bossBattle: { hp: 5 }, config: { x: 1 } },
  };
  // Adds to what `show` gives for the same parts rather than replacing it: `follows` is still
  // expected to be 1 below.
  host.context.live.part('stats', () => lists);
  host.context.live.part('games', () => games as object);
  const shown = async (page: TestPage) => {
    await page.caughtUp();
    const { chat, topLikers, follows } = (await page.next('stats')).stats;
    const { stats, arena } = (await page.next('games')).games as unknown as Partial<typeof games>;
    return [
      chat.length,
      topLikers.length,
      follows,
      stats?.engagers.length,
      arena && Object.keys(arena).join(),
    ];
  };
  followers = [follower('lia')];
  const links = ['top-likes', 'top-engagers', 'bossBattle', 'dock'];
  const pages = await Promise.all(links.map(link => host.page(overlay(link))));
  // One row for each link. A page for `top-engagers` gets the engagers and only the settings of
  // the arena; one for `bossBattle` also gets the battle, but an empty list of engagers. The other
  // two get neither field of the games.
  expect(await Promise.all(pages.map(shown))).toEqual([
    [0, 1, 1, undefined, undefined],
    [0, 1, 1, 1, 'config'],
    [0, 0, 1, 0, 'bossBattle,config'],
    [1, 0, 1, undefined, undefined],
  ]);

  const [profile] = host.context.data.current.profiles;
  const save = (kind: WidgetKind) =>
    host.ask('PUT', `/api/profiles/${profile!.id}`, { ...profile, widgets: [newWidget(kind)] });
  await save('viewers');
  const screen = await host.page(overlay());
  expect(await shown(screen)).toEqual([0, 0, 1, undefined, undefined]);
  // No figure changes here: the page that is already open gets the chat because its profile now
  // shows it.
  await save('chat');
  expect(await shown(screen)).toEqual([1, 0, 1, 0, 'config']);
});

test('a single widget gets only what it may play', async () => {
  const whole = host.context.data.current;
  // A flaring glow makes this timer react to alerts, which is why its page is expected to get
  // 'alert' while `top-gifts` gets only 'stop'.
  const flaring = { ...newWidget('timer'), id: 'link-timer' };
  const settings = { ...flaring.settings, 'lk.glowAnim': 'flare' };
  host.context.data.update('links', [...whole.links, { ...flaring, settings }]);
  const links = ['', 'dock', 'alerts', 'timer', 'screen-2', 'vip', 'top-gifts'];
  const pages = await Promise.all(links.map(link => host.page(overlay(link))));
  // The first ones still have to hear of the last.
  await Promise.all(pages.map(page => page.caughtUp()));
  for (const page of pages) page.messages.length = 0;
  for (const t of ['alert', 'action', 'vip', 'stop'] as const) host.context.send.all({ t } as HostMessage);
  await Promise.all(pages.map(page => page.caughtUp()));
  expect(pages.map(({ messages }) => messages.map(({ t }) => t).join(' '))).toEqual([
    'alert action vip stop',
    'alert action vip stop',
    'alert stop',
    'alert stop',
    'action stop',
    'vip stop',
    'stop',
  ]);
});

test('full screens count by orientation, single widgets by their link, the dock not at all', async () => {
  const dashboard = await host.page();
  // The first two count by orientation although the second has a link, the dock is left out, and
  // the two `top-gifts` add up to 2.
  for (const hello of [
    overlay(),
    overlay('scene-p_1', 'landscape'),
    overlay('dock'),
    overlay('top-gifts'),
    overlay('top-gifts'),
  ])
    await host.page(hello);
  // Plain objects inherit a `constructor`, so counting links in one without care would start from
  // a function instead of 0.
  const leaving = await host.page(overlay('constructor'));
  await dashboard.caughtUp();
  const presence = { portrait: 1, landscape: 1, links: { 'top-gifts': 2 } };
  expect((await dashboard.next('presence')).presence).toEqual({
    ...presence,
    links: { 'top-gifts': 2, constructor: 1 },
  });
  await leaving.close();
  await dashboard.caughtUp();
  expect((await dashboard.next('presence')).presence).toEqual(presence);
});

test('sound goes to exactly one page', async () => {
  // Opened one after the other, as the order matters: `newest` is younger than `old`, while the
  // muted page and the widget are younger still and yet must not be chosen.
  const pages = new Map([
    ['browser', await host.page()],
    ['dock', await host.page(overlay('dock'))],
    ['old', await host.page(overlay())],
    ['obs', await host.page({ ...overlay(), obs: true })],
    ['newest', await host.page(overlay('scene-p_1'))],
    // A browser tab that nobody has clicked into would swallow it.
    ['mute', await host.page({ ...overlay(), mute: true })],
    ['widget', await host.page(overlay('top-gifts'))],
    ['app', await host.page(app)],
  ]);
  const close = async (name: string) => {
    await pages.get(name)?.close();
    pages.delete(name);
  };
  const hearing = async () => {
    for (const page of pages.values()) page.messages.length = 0;
    host.context.send.sound({ id: 1, url: '/media/a.mp3', volume: 1 });
    await Promise.all([...pages.values()].map(page => page.caughtUp()));
    return [...pages].flatMap(([name, { messages }]) =>
      messages.some(({ t }) => t === 'sound') ? name : [],
    );
  };
  expect(await hearing()).toEqual(['app']);
  await host.ask('PUT', '/api/config/audioOutput', 'overlay');
  expect(await hearing()).toEqual(['obs']);
  await close('obs');
  expect(await hearing()).toEqual(['newest']);
  await host.ask('PUT', '/api/config/audioOutput', 'app');
  await close('app');
  expect(await hearing()).toEqual(['newest']);
  for (const name of ['old', 'newest', 'widget']) await close(name);
  expect(await hearing()).toEqual(['browser']);
  await close('browser');
  // Only the dock and the muted page remain; neither can sound, and `sound` tells its caller so.
  expect(host.context.send.sound({ id: 1, url: '/media/a.mp3', volume: 1 })).toBe(false);
});

test('of two scenes in OBS the one on air sounds', async () => {
  await host.ask('PUT', '/api/config/audioOutput', 'overlay');
  const shown = await host.page({ ...overlay(), obs: true });
  // Opened last, so it would win by age if being hidden didn't count.
  const other = await host.page({ ...overlay(), obs: true, hidden: true });
  const hears = async (page: TestPage) => {
    page.messages.length = 0;
    host.context.send.sound({ id: 1, url: '/media/a.mp3', volume: 1 });
    await page.caughtUp();
    return page.messages.some(({ t }) => t === 'sound');
  };
  expect([await hears(shown), await hears(other)]).toEqual([true, false]);
  await shown.close();
  expect(await hears(other)).toBe(true);
});

test('arrivals are seen one by one, other changes are gathered, and what is the same is not sent again', async () => {
  const page = await host.page();
  page.messages.length = 0;
  const seen = () =>
    page.messages.flatMap(message => (message.t === 'stats' ? message.stats.last.follow?.id : []));
  for (const id of ['noa', 'dan']) {
    followers.push(follower(id));
    stats.changed('now');
    host.context.road.handle({ type: 'follow', user: follower(id) }, { source: 'live' });
  }
  await page.caughtUp();
  expect(seen()).toEqual(['noa', 'dan']);

  for (let n = 0; n < 50; n++) {
    followers.push(follower(`f${n}`));
    stats.changed();
  }
  await page.caughtUp();
  expect(seen()).toHaveLength(2);
  host.clock.pass(250);
  // Finds the same text that was sent a moment ago, so `f49` is seen once, not twice.
  stats.changed('now');
  await page.caughtUp();
  expect(seen()).toEqual(['noa', 'dan', 'f49']);
});

test('a storm of arrivals is gathered rather than choking the pages', async () => {
  const page = await host.page();
  page.messages.length = 0;
  // A thousand arrivals in a second of the hand clock, each asking for 'now'; sent singly they
  // would go far beyond the limit of 60 messages.
  for (let n = 0; n < 1000; n++) {
    followers.push(follower(`f${n}`));
    stats.changed('now');
    host.context.road.handle({ type: 'viewers', count: n }, { source: 'live' });
    host.clock.pass(1);
  }
  host.clock.pass(100);
  await page.caughtUp();
  expect(page.messages.length).toBeLessThan(60);
  expect((await page.next('stats')).stats.follows).toBe(1000);
});

test('after a moment in which the computer stood still, figures come as often as before', async () => {
  const page = await host.page();
  host.context.live.part('stats', () => {
    // The clock leaps a minute ahead while the first state is being written, as if that had taken
    // so long. Were the pause before the next writing measured by this, the second follower would
    // not be seen after 600 ms.
    if (followers.length === 1) vi.mocked(performance.now).mockReturnValue(performance.now() + 60_000);
    return {};
  });
  for (const id of ['noa', 'dan']) {
    followers.push(follower(id));
    stats.changed();
    host.clock.pass(600);
  }
  await expect.poll(async () => (await page.next('stats')).stats.follows).toBe(2);
});

test('pages have the new state of a game before its operation is answered', async () => {
  const page = await host.page();
  // The clock stands still, so nothing but the request itself can send it.
  expect(await host.ask('POST', '/api/round')).toEqual({ ok: true });
  await page.caughtUp();
  expect((await page.next('games')).games.timer.remainingMs).toBe(1);
  // `show` gives only `remainingMs`; the other fields of the timer are filled in.
  expect(JSON.stringify(host.context.live.read('games').timer)).toContain('"running":false');
});

test('the text of the statistics begins as pages expect it', async () => {
  const socket = new WebSocket(`ws://localhost:${host.port}/ws`);
  const texts: string[] = [];
  socket.on('message', text => texts.push(String(text)));
  await new Promise(resolve => socket.once('open', resolve));
  // Valid JSON, but neither this nor the next is a greeting; the connection has to survive both
  // and still take the real one.
  socket.send('null');
  socket.send('{"t":"hello","role":"boss"}');
  socket.send(JSON.stringify(overlay()));
  await expect.poll(() => texts.length).toBeGreaterThan(10);
  // Looks at the raw text, since comparing parsed messages wouldn't notice that `t` has to come
  // first.
  expect(texts.filter(text => text.startsWith('{"t":"stats"'))).toHaveLength(1);
  socket.close();
});

test('a page that falls behind gets every alert, but of the figures only the latest', async () => {
  const socket = new WebSocket(`ws://localhost:${host.port}/ws`);
  const texts: string[] = [];
  socket.on('message', text => texts.push(String(text)));
  await new Promise(resolve => socket.once('open', resolve));
  socket.send(JSON.stringify(overlay()));
  await expect.poll(() => texts.length).toBeGreaterThan(10);
  socket.pause();
  const next = (n: number) => {
    followers.push(follower(`slow${n}`));
    stats.changed();
    host.clock.pass(250);
  };
  // This one goes out unread; 400 ms later the page still hasn't caught up, so of the three that
  // follow each replaces the one before, and only `slow4` is sent.
  next(1);
  vi.mocked(performance.now).mockReturnValue(performance.now() + 400);
  for (const n of [2, 3, 4]) next(n);
  socket.resume();
  const newest = () => texts.findLast(text => text.startsWith('{"t":"stats"')) ?? '';
  await expect.poll(() => newest().includes('"slow4"')).toBe(true);
  expect(texts.filter(text => /"slow[23]"/.test(text))).toEqual([]);

  socket.pause();
  // Far more than the page is allowed to leave unread.
  const avatar = 'x'.repeat(256 * 1024);
  // About 50 MiB of figures, 256 KiB in each state, which may replace each other, and 200 small
  // notices between them, which may not.
  for (let n = 1; n <= 200; n++) {
    followers.push({ ...follower(`f${n}`), avatar });
    stats.changed();
    host.clock.pass(250);
    host.context.send.all({ t: 'notice', text: `${n}` });
  }
  socket.resume();
  await expect.poll(() => newest().includes('"f200"')).toBe(true);
  const notices = texts.filter(text => text.startsWith('{"t":"notice"'));
  expect(notices.map(text => JSON.parse(text).text)).toEqual(
    Array.from({ length: 200 }, (_, n) => `${n + 1}`),
  );
  // The page was not let go, as waiting figures don't pile up.
  expect(host.complaints).toEqual([]);
  socket.close();
});

test('a page that stops reading is let go', async () => {
  const socket = connect(host.port, '127.0.0.1');
  socket.write(
    `GET /ws HTTP/1.1\r\nHost: localhost:${host.port}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n` +
      'Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\n\r\n',
  );
  await new Promise(resolve => socket.once('data', resolve));
  socket.pause();
  // A hello in one masked frame, with a mask of zeros.
  const hello = Buffer.from(JSON.stringify(overlay()));
  // 0x81 marks a final text frame; the next byte holds the mask bit and the length, here 55,
  // giving 0xb7. A length fits there only up to 125, so a longer hello would need another header.
  socket.write(Buffer.concat([Buffer.from([0x81, 0x80 | hello.length, 0, 0, 0, 0]), hello]));
  // Asks by opening a new dashboard each time, which is told the presence when it connects and
  // doesn't count in it.
  const portrait = async () => (await (await host.page()).next('presence')).presence.portrait;
  await expect.poll(portrait).toBe(1);
  const text = 'x'.repeat(1024 * 1024);
  // These 40 MiB can't replace one another, and nobody reads them. The complaint is expected right
  // after the loop, without waiting, so the page is let go while sending.
  for (let n = 0; n < 40; n++) host.context.send.all({ t: 'notice', text });
  expect(host.complaints).toContain('A page has stopped reading and was let go');
  await expect.poll(portrait).toBe(0);
  socket.destroy();
});

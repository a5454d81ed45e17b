/*
 * Plays chat, gifts and HTTP requests into running hosts and checks what becomes of points, kept
 * records, page messages and backups. Small engines written here show one trait each, such as
 * bets, guesses or failure; a few tests use real games. Tests on the shared `host` leave their
 * points, names and guesses to the ones after them, so their order matters. Others open a host of
 * their own. Time moves on when a test calls `pass`, and `afterKill` starts a second host on a
 * copy of the first one's folder.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { newAutomation } from '@/core/model/data/newRecords';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { type GameEngine, refuse, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import type { AnyEngine } from '@/core/model/games/runGame';
import { newWidget } from '@/core/model/widgets/newWidget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import queue from '@/games/queue/engine';
import throne from '@/games/throneKing/engine';
import wheel from '@/games/wheel/engine';
import giveaway from '@/widgets/giveaway/engine';
import stats from '../stats/domain';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import viewers from '../viewers/domain';
import { playGames } from './playGames';

const folder = mkdtempSync(join(tmpdir(), 'tavro-games-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/** Bets of ten seconds on one side, and a list of names that the streamer keeps. */
interface Betting {
  names: string[];
  endsAt: number;
}
const betting: GameEngine<Betting> = {
  // What was kept is spread over the defaults, so a record that holds only `names` loads with
  // `endsAt` 0, which stands for a closed round throughout this engine.
  load: kept => ({ names: [], endsAt: 0, ...kept }),
  keeps: { always: ['names'] },
  backup: z.object({ names: z.array(z.string()) }),
  state: ({ names, endsAt }) => ({ arena: { config: { names }, endsAt } as object }),
  ops: {
    start: (game, turn) => ({ ...game, endsAt: turn.now + 10_000 }),
    stop: game => (game.endsAt ? { ...game, endsAt: 0 } : refuse('not-open')),
    '/api/games/arena/names': withBody(z.object({ names: z.array(z.string()) }), (game, { names }) => ({
      ...game,
      names,
    })),
  },
  onEvent(game, event, turn) {
    const bet = event.type === 'chat' ? matchCommand(event.text, '!bet') : null;
    // `bet` is null for anything but chat, so the last check changes nothing at run time; it tells
    // TypeScript that the event has a `user`.
    if (!bet || !game.endsAt || event.type !== 'chat') return game;
    // A copy tells the host that the bet has reached the game, although no field differs. When the
    // points can't be taken, the same object goes back and the event counts as not heard.
    return turn.points.take(gameViewer(event.user), Number(bet.params)) ? { ...game } : game;
  },
  commands: () => ['!bet'],
  // The 0 of a closed round becomes null, or the game would be due at the beginning of time.
  due: ({ endsAt }) => endsAt || null,
  tick(game, turn) {
    // Noa gets 100 whatever the stakes were. `keepRest` then keeps the other stakes from going
    // back, so a round with bets of 50 by Noa and 20 by Dan ends with 100 and 0.
    turn.points.pay({ id: 'noa', name: 'Noa', avatar: '' }, 100);
    turn.points.keepRest();
    return { ...game, endsAt: 0 };
  },
};

/** Takes whatever is said for a guess. */
const guessing: GameEngine<{ guesses: string[] }> = {
  load: () => ({ guesses: [] }),
  // Writes into `arena.config` beside the betting game, so that a test can see the parts of two
  // games merged instead of one replacing the other.
  state: ({ guesses }) => ({ words: { guesses } as object, arena: { config: { more: 1 } as object } }),
  ops: {},
  guesses: true,
  onEvent: (game, event) => (event.type === 'chat' ? { guesses: [...game.guesses, event.text] } : game),
};

/** Counts what viewers pay. */
const collecting: GameEngine<{ coins: number }> = {
  load: kept => ({ coins: 0, ...kept }),
  keeps: { always: ['coins'] },
  // The coins are shown as the timer's remaining time, just so that a test can read them from the
  // live state.
  state: ({ coins }) => ({ timer: { remainingMs: coins } as never }),
  ops: {},
  onEvent: (game, event) => (event.type === 'gift' ? { coins: game.coins + event.coins } : game),
};

/**
 * Throws at every event. As it stands first among the engines, each event sent to the shared host
 * also shows that the games after it still get their turn.
 */
const failing: GameEngine<number> = {
  load: () => 0,
  state: () => ({}),
  ops: {},
  onEvent() {
    throw new Error('out of order');
  },
};

const engines = new Map<string, AnyEngine>([
  ['lootDrop', failing],
  ['poll', betting],
  ['hangman', guessing],
  ['timer', collecting],
]);
/**
 * `games` comes before `viewers`, so the accounts open after the games, and stakes that were cut
 * off have to wait for them.
 */
const domains = { games: (context: TestHost['context']) => playGames(context, engines), viewers };

let host: TestHost;
beforeAll(async () => {
  host = await startTestHost(domains, { folder: join(folder, 'first') });
});
afterAll(() => host.stop());

const viewer = (id: string) => ({ id, name: id });
const say = (id: string, text: string) =>
  host.context.road.handle({ type: 'chat', user: viewer(id), text } satisfies LiveEvent, { source: 'live' });
const pointsOf = ({ context }: TestHost, id: string) => context.services.find('viewers')!.find(id)?.points;
const give = (id: string, points: number) =>
  host.context.services.find('viewers')!.addPoints(viewer(id), points);

/** The data as a host leaves it that is killed at this moment. */
async function afterKill<T>(name: string, look: (host: TestHost) => T | Promise<T>): Promise<T> {
  // The first host is still running and has not been stopped, so the copy holds only what is
  // already on disk. Each call needs a name of its own, or the data of two copies would mix.
  cpSync(join(folder, 'first'), join(folder, name), { recursive: true });
  const next = await startTestHost(domains, { folder: join(folder, name) });
  next.clock.pass(0);
  const seen = await look(next);
  await next.stop();
  return seen;
}

test('a kill takes nothing that viewers have just paid for', async () => {
  host.clock.pass(5000);
  const gift = { type: 'gift', user: viewer('lia'), gift: 'Lion', coins: 30_000, count: 1 } as const;
  host.context.road.handle(gift, { source: 'live' });
  // These 100 ms are all the time the host has to write the gift before the folder is copied.
  host.clock.pass(100);
  const coins = await afterKill('gift', ({ context }) => context.live.read('games').timer?.remainingMs);
  expect(coins).toBe(30_000);
});

test('a bet leaves the account at once, outlives no kill, and is paid when its time has come', async () => {
  // Messages earn nothing here, so that the bets, which are chat messages too, leave the sums
  // exact.
  host.context.data.update('points', { ...host.context.data.current.points, enabled: true, perMessage: 0 });
  give('noa', 50);
  give('dan', 20);
  expect(say('noa', '!bet 50').games).toEqual([]);
  expect(await host.ask('POST', '/api/games/poll/start')).toMatchObject({ ok: true });
  // The command counts in capitals and with its mark at the end. The bet before it came while no
  // round was open and took nothing, so all 50 points are still there.
  expect(say('noa', 'BET! 50').games).toEqual([widgetKindInfo().poll.name]);
  expect(say('dan', '!bet 21').games).toEqual([]);
  say('dan', '!bet 20');
  expect([pointsOf(host, 'noa'), pointsOf(host, 'dan')]).toEqual([0, 0]);

  const points = (next: TestHost) => [pointsOf(next, 'noa'), pointsOf(next, 'dan')];
  // No time has passed since the bets, so the stakes must have reached the disk together with the
  // withdrawals. The next host finds them cut off and gives back 50 and 20.
  expect(await afterKill('betting', points)).toEqual([50, 20]);
  // 9,999 ms is the last moment before the end at 10,000. The clock has not moved since the start
  // of the round.
  host.clock.pass(9_999);
  expect(points(host)).toEqual([0, 0]);
  host.clock.pass(1);
  expect(points(host)).toEqual([100, 0]);
  // After the payout no stake may be left on disk: a row of Dan's would turn his 0 into 20 here.
  expect(await afterKill('paid', points)).toEqual([100, 0]);
});

test.each([
  ['back', 3_600_000],
  ['on', -7_200_000],
])('a bet is paid on time although the clock of the computer is set %s', async (_, ms) => {
  const clock = handClock();
  let back = 0;
  // Only `now` is shifted, by `back`; the timers still run on the hand clock. A positive value
  // sets the time back, here by one hour, and a negative one sets it ahead, here by two.
  const wrong = { ...clock, now: () => clock.now() - back };
  const next = await startTestHost(domains, { clock: wrong });
  next.context.data.update('points', { ...next.context.data.current.points, enabled: true, perMessage: 0 });
  next.context.services.find('viewers')!.addPoints(viewer('noa'), 50);
  await next.ask('POST', '/api/games/poll/start');
  next.context.road.handle({ type: 'chat', user: viewer('noa'), text: '!bet 50' }, { source: 'live' });
  clock.pass(4500);
  // The jump comes 4.5 seconds into the round, between two whole seconds. With the clock two hours
  // ahead, `endsAt` already seems long past when the follow arrives, yet 5.5 seconds of the round
  // are still to run: 5499 ms and then 1.
  back = ms;
  // Nor does an event that comes before the next look end it.
  next.context.road.handle({ type: 'follow', user: viewer('dan') }, { source: 'live' });
  clock.pass(5499);
  expect(pointsOf(next, 'noa')).toBe(0);
  clock.pass(1);
  expect(pointsOf(next, 'noa')).toBe(100);
  await next.stop();
});

test('who is really called like the test viewer bets their own points, and a test bets play money', async () => {
  const user = { ...viewer('test_user'), uid: '77' };
  const { road, services } = host.context;
  services.find('viewers')!.addPoints(user, 30);
  await host.ask('POST', '/api/games/poll/start');
  const bet = (who: LiveUser, points: number, source: 'live' | 'simulated') =>
    road.handle({ type: 'chat', user: who, text: `!bet ${points}` }, { source }).games.length;
  // With 30 points a bet of 31 is refused, 30 is taken, and then not even 1 is left.
  expect([bet(user, 31, 'live'), bet(user, 30, 'live'), bet(user, 1, 'live')]).toEqual([0, 1, 0]);
  // 900 is within the play money of 1000 and is taken from no account, so the namesake still has
  // 0. After a kill only the real 30 come back, not the 900.
  expect([bet(viewer('test_user'), 900, 'simulated'), pointsOf(host, 'test_user')]).toEqual([1, 0]);
  expect(await afterKill('namesake', next => pointsOf(next, 'test_user'))).toBe(30);
  await host.ask('POST', '/api/games/poll/stop');
});

test('a message that tells of a viewer only by the number comes from the same player', async () => {
  const { road, services } = host.context;
  services.find('viewers')!.addPoints({ ...viewer('tal'), uid: '5' }, 30);
  await host.ask('POST', '/api/games/poll/start');
  // The account is kept under `tal`, but this message has the number as its `id`. The stake must
  // still come from Tal's 30 points.
  const user = { id: '5', uid: '5', name: 'Tal' };
  expect(road.handle({ type: 'chat', user, text: '!bet 30' }, { source: 'live' }).games).toHaveLength(1);
  expect(pointsOf(host, 'tal')).toBe(0);
  await host.ask('POST', '/api/games/poll/stop');
});

test('operations answer after the pages know, under every name, with a body or without', async () => {
  const page = await host.page();
  const endsAt = () => {
    // Reads the newest games message that the page got, not the state of the host, so it shows
    // whether the page was told before the operation answered.
    const last = page.messages.findLast(message => message.t === 'games');
    return (last?.games.arena as { endsAt?: number } | undefined)?.endsAt;
  };
  expect(await host.ask('POST', '/api/games/poll/start')).toMatchObject({ ok: true });
  await page.caughtUp();
  expect(endsAt()).toBe(host.clock.now() + 10_000);
  expect(await host.ask('POST', '/api/games/poll/stop', {})).toEqual({ ok: true });
  await page.caughtUp();
  expect(endsAt()).toBe(0);
  expect(await host.ask('POST', '/api/games/poll/stop')).toEqual({ ok: false, message: 'not-open' });
  // An unknown operation, an unknown game, and `constructor`, which each plain object inherits: a
  // careless lookup by name would find something there.
  for (const path of ['poll/nothing', 'quiz/start', 'constructor/start'])
    expect(await host.ask('POST', `/api/games/${path}`)).toEqual({ ok: false, message: 'unknown game' });

  // This operation has a full path that names `arena` instead of the kind `poll`. Below, `more`
  // comes from the guessing game, whose `config` is merged with this one.
  expect(await host.ask('POST', '/api/games/arena/names', { names: ['Noa'] })).toEqual({ ok: true });
  expect(host.context.live.read('games').arena?.config).toEqual({ names: ['Noa'], more: 1 });
  const kept = (next: TestHost) => next.context.live.read('games').arena?.config;
  expect(await afterKill('names', kept)).toMatchObject({ names: ['Noa'] });
  await page.close();
});

test('whoever starts a round that no open overlay shows is told so', async () => {
  const start = () => host.ask('POST', '/api/games/poll/start');
  // The Hebrew words mean "not seen". Once an overlay that shows the poll is connected, the same
  // answer comes without a message.
  expect(await start()).toEqual({ ok: true, message: expect.stringContaining('לא נראה') });
  const overlay = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'poll' });
  expect(await start()).toEqual({ ok: true });
  await overlay.close();
  await host.ask('POST', '/api/games/poll/stop');
});

test('a word game never hears the commands of anything else', () => {
  const dance = { ...newAutomation(), name: 'Dance', trigger: 'command' as const, value: '!dance' };
  expect(host.context.data.update('automations', [dance])).toEqual({ ok: true });
  host.context.chatCommands.add(() => ['!raffle']);
  // Earlier tests have chatted on the same host, so only the guesses after this count matter.
  const before = (host.context.live.read('games').words as { guesses: string[] }).guesses.length;
  // The first two belong to the betting game, `!dance` to an automation and `!raffle` to the list
  // added above. `!bingo` looks like a command, but nobody obeys it, so it is a guess like the
  // plain word.
  for (const text of ['!bet 5', 'bet!', '!dance', '!raffle', '!bingo', 'שלום']) say('noa', text);
  const { guesses } = host.context.live.read('games').words as { guesses: string[] };
  expect(guesses.slice(before)).toEqual(['!bingo', 'שלום']);
});

test('whoever enters a giveaway does not stand in the queue, though both have the same command', async () => {
  const next = await startTestHost({
    games: context =>
      playGames(
        context,
        new Map<string, AnyEngine>([
          ['queue', queue],
          ['giveaway', giveaway],
        ]),
      ),
  });
  // Gives the entries of the giveaway and the length of the queue. The queue stands first in the
  // map, so the giveaway can't owe its precedence to the order.
  const join = (id: string) => {
    next.context.road.handle({ type: 'chat', user: viewer(id), text: '!join' }, { source: 'live' });
    const games = next.context.live.read('games');
    return [games.giveaway?.entries, games.play?.queue?.total];
  };
  await next.ask('POST', '/api/games/queue/open');
  await next.ask('POST', '/api/games/giveaway/open');
  expect(join('noa')).toEqual([1, 0]);
  await next.ask('POST', '/api/games/giveaway/close');
  // He saw it open some seconds ago.
  expect(join('dan')).toEqual([1, 0]);
  // Just after closing, the giveaway still claims the command, and Dan gets into neither. 15
  // seconds later it has let go, and the queue takes him. A reset claims it anew, so Maya gets
  // into neither and the queue stays at 1.
  next.clock.pass(15_000);
  expect(join('dan')).toEqual([1, 1]);
  await next.ask('POST', '/api/games/giveaway/reopen');
  await next.ask('POST', '/api/games/giveaway/reset');
  expect(join('maya')).toEqual([0, 1]);
  await next.stop();
});

test('the throne is that of one stream: its king is neither made up before it, nor lost by a broken line', async () => {
  const next = await startTestHost({
    games: context => playGames(context, new Map([['throneKing', throne as AnyEngine]])),
    stats,
  });
  const { road, live, services } = next.context;
  const king = () => live.read('games').arena?.throneKing?.king?.name;
  const give = (user: LiveUser, source: 'live' | 'simulated', coins: number) =>
    road.handle({ type: 'gift', user, gift: 'Lion', coins, count: 1 }, { source });
  give({ id: 'test_viewer', name: 'Test' }, 'simulated', 29_999);
  next.clock.pass(60_000);
  expect(king()).toBe('Test');
  const enter = (id: string) => services.find('stream')!.enterRoom({ id, username: 'streamer' });
  enter('room1');
  // The king came from a simulated gift before any room was entered, so the first room starts
  // without one.
  expect(king()).toBeUndefined();
  // Crowns Noa, lets an hour pass and enters a room. Entering the same room again is a connection
  // that came back and keeps her; another room has a throne of its own and no king yet.
  const crownIn = (room: string) => {
    give(viewer('noa'), 'live', 1);
    next.clock.pass(3_600_000);
    enter(room);
    return king();
  };
  expect([crownIn('room1'), crownIn('room2')]).toEqual(['noa', undefined]);
  // The streamer has only looked into that room.
  give(viewer('dan'), 'live', 5);
  // Dan's gift was given in the other room. Back in the first one, its own king is there again.
  enter('room1');
  expect(king()).toBe('noa');
  await next.ask('POST', '/api/reset-session');
  expect(king()).toBeUndefined();
  await next.stop();
});

test('with everything else that plays, the spins that the streamer has ordered stop', async () => {
  const next = await startTestHost({
    games: context => playGames(context, new Map([['wheel', wheel as AnyEngine]])),
  });
  for (let spin = 0; spin < 3; spin++) await next.ask('POST', '/api/wheel/spin');
  next.context.stopping.stop();
  // Only the orders still waiting are looked at; the test says nothing about a spin that is
  // already turning.
  expect(next.context.live.read('games').wheel).toMatchObject({ queued: 0 });
  await next.stop();
});

test('a game that nobody starts is only named, and told of at once, while an overlay shows it', async () => {
  const boss: GameEngine<number> = {
    load: () => 0,
    state: hits => ({ arena: { hits } as object }),
    ops: {},
    // Changes at each event, so whether the road names the game depends only on who shows it.
    onEvent: game => game + 1,
    always: true,
  };
  const next = await startTestHost({
    games: context => playGames(context, new Map([['bossBattle', boss as AnyEngine]])),
  });
  const { road, data } = next.context;
  const reached = () =>
    road.handle({ type: 'follow', user: viewer('noa') }, { source: 'simulated' }).games.length > 0;
  const dashboard = await next.page();
  /** How many messages of games come of an event at once, and within about a second. */
  const told = async () => {
    next.clock.pass(2000);
    await dashboard.caughtUp();
    // Emptied once before the event and not between the steps, so the counts add up: [0, 1] is
    // nothing at once and one message within 1.1 seconds, [1, 1] is one at once and no more after
    // it.
    dashboard.messages.length = 0;
    reached();
    const counts: number[] = [];
    for (const ms of [100, 1000]) {
      next.clock.pass(ms);
      await dashboard.caughtUp();
      counts.push(dashboard.messages.filter(({ t }) => t === 'games').length);
    }
    return counts;
  };
  expect(reached()).toBe(false);
  expect(await told()).toEqual([0, 1]);
  const page = await next.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'bossBattle' });
  expect(reached()).toBe(true);
  expect(await told()).toEqual([1, 1]);
  await page.close();
  expect(reached()).toBe(false);

  const [main] = data.current.profiles;
  // The first profile has the widget shown or hidden, and a second profile has it shown. Hidden in
  // the first, it counts as unseen until an overlay opens the scene of the second. Shown in the
  // first, it counts even after both overlay pages have closed.
  const withBoss = (visible: boolean) => [
    { ...main!, widgets: [{ ...newWidget('bossBattle'), visible }] },
    { ...main!, id: 'other', widgets: [newWidget('bossBattle')] },
  ];
  data.update('profiles', withBoss(false));
  expect(reached()).toBe(false);
  const scene = await next.page({
    t: 'hello',
    role: 'overlay',
    orientation: 'portrait',
    link: 'scene-other',
  });
  expect(reached()).toBe(true);
  await scene.close();
  data.update('profiles', withBoss(true));
  expect(reached()).toBe(true);
  await next.stop();
});

test('a game that fails takes nothing from the others, nor its own rules from the streamer', async () => {
  // Shared by all three hosts that the test opens in turn, so one engine can fail, be opened while
  // failing, and work again on the same folder.
  let works = true;
  const check = () => {
    if (!works) throw new Error('out of order');
  };
  const rules: GameEngine<{ lives: number }> = {
    load: kept => ({ lives: 5, ...kept }),
    keeps: { always: ['lives'] },
    state(game) {
      check();
      return { arena: { rules: game } as object };
    },
    commands() {
      check();
      return [];
    },
    ops: { config: withBody(z.object({ lives: z.number() }), (_game, next) => next) },
  };
  // Both word games obey `!word` and take guesses, so each hears that command as its own, and
  // `two` as a plain guess.
  const wordGame = (name: string): GameEngine<string[]> => ({
    load: () => [],
    state: guesses => ({ words: { [name]: guesses } }),
    ops: {},
    guesses: true,
    commands: () => ['!word'],
    onEvent: (guesses, event) => (event.type === 'chat' ? [...guesses, event.text] : guesses),
  });
  const own = join(folder, 'failing');
  const open = () =>
    startTestHost(
      {
        games: context =>
          playGames(
            context,
            new Map<string, AnyEngine>([
              ['bossBattle', rules],
              ['hangman', wordGame('hangman')],
              ['scramble', wordGame('scramble')],
            ]),
          ),
      },
      { folder: own },
    );
  const config = (next: TestHost, lives: number) => next.ask('POST', '/api/games/boss/config', { lives });

  let next = await open();
  expect(await config(next, 3)).toEqual({ ok: true });
  expect(next.context.live.read('games').arena).toEqual({ rules: { lives: 3 } });
  works = false;
  for (const text of ['!word one', 'two']) {
    next.context.road.handle({ type: 'chat', user: viewer('noa'), text }, { source: 'live' });
  }
  const heard = ['!word one', 'two'];
  // `state` throws by now, so the pages keep the last rules it gave. The failing `commands` counts
  // as obeying nothing and leaves the word games undisturbed.
  expect(next.context.live.read('games')).toMatchObject({
    arena: { rules: { lives: 3 } },
    words: { hangman: heard, scramble: heard },
  });
  await next.stop();

  next = await open();
  expect(await config(next, 5)).toMatchObject({ ok: false });
  expect(next.context.live.read('games').words).toEqual({ hangman: [], scramble: [] });
  await next.stop();
  works = true;
  next = await open();
  // 3 is what was last accepted. A 5 would mean that the rules had fallen back to the default, or
  // that the refused change was kept after all.
  expect(next.context.live.read('games').arena).toEqual({ rules: { lives: 3 } });
  await next.stop();
});

test("a backup brings back the streamer's own work; a running round ends without a loss", async () => {
  await host.ask('POST', '/api/games/arena/names', { names: ['Dan'] });
  const backup = await host.ask<{ parts: { games: unknown } }>('GET', '/api/backup');
  // Only the betting game has a `backup` schema, and only `names` is in it, so `endsAt` stays out.
  // There is no `versions` either, as the engine is still at version 1.
  expect(backup.parts.games).toEqual({ poll: { names: ['Dan'] } });
  await host.ask('POST', '/api/games/arena/names', { names: [] });
  await host.ask('POST', '/api/games/poll/start');
  give('dan', 30);
  say('dan', '!bet 30');
  expect(pointsOf(host, 'dan')).toBe(0);

  // `names` is no list, so the schema throws and the check refuses the file before anything is
  // restored.
  const broken = { ...backup, parts: { games: { poll: { names: 5 } } } };
  expect(await host.ask('POST', '/api/backup/restore', broken)).toMatchObject({ ok: false });
  expect(await host.ask('POST', '/api/backup/restore', backup)).toEqual({ ok: true });
  // The restored record has no `endsAt`, so the game loads as closed, and the 30 points staked in
  // the running round go back to Dan.
  expect(host.context.live.read('games').arena).toMatchObject({ config: { names: ['Dan'] }, endsAt: 0 });
  expect(pointsOf(host, 'dan')).toBe(30);
});

test("rules from before a field existed load, at a start and from a backup, and the engine's upgrades apply to both", async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-older-'));
  interface Kept {
    rules: { lives: number; speed?: number };
    log: string[];
  }
  const first: GameEngine<Kept> = {
    load: kept => ({ rules: { lives: 3 }, log: [], ...kept }),
    keeps: { always: ['rules', 'log'] },
    backup: z.object({ rules: z.object({ lives: z.number() }) }),
    state: ({ rules }) => ({ arena: { rules } as object }),
    ops: { set: game => ({ ...game, rules: { lives: 9 } }) },
  };
  // It counts in halves, and has learned about speed.
  const later: typeof first = {
    ...first,
    load: kept => ({ rules: { lives: 6, speed: 1 }, log: [], ...kept }),
    version: 2,
    upgrades: { 1: ({ rules, ...rest }: Kept) => ({ ...rest, rules: { lives: rules.lives * 2 } }) },
    backup: z.object({ rules: z.object({ lives: z.number(), speed: z.number() }) }),
  };
  const open = (engine: typeof first) =>
    startTestHost({ games: context => playGames(context, new Map([['poll', engine]])) }, { folder });
  const rules = (of: TestHost) => (of.context.live.read('games').arena as unknown as Kept).rules;

  let next = await open(first);
  // Sets lives to 9, which is neither engine's default, so the sums below can only come from this
  // record.
  await next.ask('POST', '/api/games/poll/set');
  const backup = await next.ask('GET', '/api/backup');
  await next.stop();
  next = await open(later);
  // The upgrade from version 1 makes 9 lives 18. `speed` is missing, so it comes from an untouched
  // game of the later engine, whose own 6 lives don't replace the 18.
  expect(rules(next)).toEqual({ lives: 18, speed: 1 });
  const newer = await next.ask<{ parts: object }>('GET', '/api/backup');
  expect(newer.parts).toEqual({ games: { poll: { rules: { lives: 18, speed: 1 } }, versions: { poll: 2 } } });
  // Back to 9 lives without a speed, so that a restore has something to change.
  await next.ask('POST', '/api/games/poll/set');
  // The older file names no version and is read as version 1: 9 becomes 18. The newer one says 2
  // and stays at 18; upgraded once more it would give 36.
  for (const file of [backup, newer]) {
    expect(await next.ask('POST', '/api/backup/restore', file)).toEqual({ ok: true });
    expect(rules(next)).toEqual({ lives: 18, speed: 1 });
  }
  // Version 3 is beyond the engine's 2. No upgrade leads backwards, so the file is refused.
  const tooNew = { ...newer, parts: { games: { poll: { rules: {} }, versions: { poll: 3 } } } };
  expect(await next.ask('POST', '/api/backup/restore', tooNew)).toMatchObject({ ok: false });
  await next.stop();
  rmSync(folder, { recursive: true, force: true });
});

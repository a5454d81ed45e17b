/*
 * Runs the battle domain in a test host, together with connection, data and stats, against a
 * pretend room, and checks what the 'games' part shows. Program time moves only when a test moves
 * the hand clock or changes setOn, while messages from the room take real time to arrive. That is
 * why the helpers wait for the shared counter heard to rise before they go on. Real battles are
 * told from the same script that the demo plays, so both can be compared at the same second.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { BattleSettingsBattleStatus as BattleStatus } from 'tiktok-live-connector';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { battleDemoScript, demoOwn } from '@/core/model/battles/battleDemoScript';
import connection from '../connection/domain';
import data from '../data/domain';
import stats from '../stats/domain';
import { battleTeller } from '../testing/battle';
import { handClock } from '../testing/handClock';
import { filled, openTestRoom, type TestRoom } from '../testing/room';
import { startTestHost, type TestHost } from '../testing/testHost';
import tiktokBattle from './domain';

let room: TestRoom;
let host: TestHost;
/**
 * Kept apart from the host, so that openProgram can start a second program on what the first one
 * stored.
 */
let folder: string;
let heard = 0;
/** By how much the computer's clock was set on. */
let setOn = 0;

async function openProgram(at?: number): Promise<void> {
  const clock = handClock(at);
  // Only now() follows setOn. The timers and steady() stay with the hand clock, as they would when
  // somebody sets the computer's clock.
  const computers = { ...clock, now: () => clock.now() + setOn };
  host = await startTestHost({ connection, data, stats, tiktokBattle }, { folder, clock: computers });
  host.context.services.when('room', ({ onBattle }) => onBattle(() => heard++));
}
beforeEach(async () => {
  setOn = 0;
  folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  room = await openTestRoom('noa');
  vi.stubEnv('TAVRO_ROOM', room.address);
  await openProgram();
});
afterEach(async () => {
  await host.stop();
  await room.stop();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true, force: true });
});

const view = () => host.context.live.read('games').battles!.tiktokBattle!;
const op = (name: string, body: object = {}) => host.ask('POST', `/api/games/tiktokBattle/${name}`, body);

async function enterRoom(): Promise<void> {
  await host.ask('POST', '/api/connect', { username: 'noa' });
  // Each try moves the hand clock on, since timers of the connection wouldn't run by themselves.
  // How much time this takes isn't fixed, so tests mustn't count on it.
  await vi.waitFor(
    () => {
      host.clock.pass(100);
      expect(host.context.live.read('conn').status).toBe('connected');
    },
    { interval: 20 },
  );
}

/** Tells the room what happens, each thing at its time. */
function roomBattle(number: string) {
  // Puts the numbers of this room in place of those in the script. The battle thus becomes '42',
  // which the first test uses again after the reset.
  const tell = battleTeller(room, {
    [demoOwn.roomId]: number,
    // Another one than the room gives for the streamer.
    [demoOwn.anchorId]: '7100000000000000007',
    'demo-battle': '42',
  });
  const start = host.clock.now();
  const events = battleDemoScript(start, 'withheld');
  // TikTok may name the rival first.
  if (events[0]?.kind === 'battle') events[0].anchors.reverse();
  // Times count from the start of the battle and not from the last call: 33_000 and then 45_500
  // plays 12.5 seconds more.
  return {
    async playUntil(ms: number) {
      while (events[0] && events[0].at <= start + ms) {
        const event = events.shift()!;
        // What nobody hears is lost.
        if (event.at < host.clock.now()) continue;
        // The clock moves before the event is sent, and stands still until it was heard, so each
        // one is taken in at its own time and in order.
        host.clock.until(event.at);
        const before = heard;
        tell(event);
        await vi.waitFor(() => expect(heard).toBe(before + 1), { interval: 2 });
      }
      host.clock.until(start + ms);
    },
  };
}

test('a battle shows with its fog, its gloves and its end, also when the program was closed in the middle', async () => {
  const number = room.goLive();
  await enterRoom();
  const battle = roomBattle(number);
  await battle.playUntil(33_000);
  const { boosts, ...shown } = view();
  expect(shown).toMatchObject({ phase: 'live', demo: false, result: null });
  expect(shown.ours).toMatchObject({ name: 'הצד שלך', score: 434, basis: 'live' });
  // The fog withholds the rival's score: 62 is what was reported, 382 what the tracker estimates.
  expect(shown.theirs).toMatchObject({ name: 'היריב', score: 382, reported: 62, basis: 'estimate' });
  expect(boosts).toMatchObject([
    { kind: 'fog', side: 'theirs', by: 'Leo' },
    { kind: 'glove', side: 'ours', multiple: 5, by: 'נועה' },
  ]);

  await host.stop();
  // The new clock begins at 34.5 seconds of the battle, and enterRoom adds some more. Events from
  // this gap are skipped by playUntil, as if they had happened while the program was closed.
  await openProgram(host.clock.now() + 1500);
  // The room isn't entered again yet, so this can only come from what was stored in the folder.
  expect(view()).toMatchObject({ phase: 'live', theirs: { name: 'היריב', score: 382, basis: 'estimate' } });
  await enterRoom();
  const page = await host.page();
  await battle.playUntil(45_500);
  expect(view()).toMatchObject({ boosts: [{ kind: 'challenge', side: 'ours' }], theirs: { basis: 'live' } });
  await battle.playUntil(71_000);
  expect(view()).toMatchObject({
    phase: 'finished',
    result: 'win',
    ours: { score: 2793 },
    theirs: { score: 2046 },
  });
  await page.caughtUp();
  // The end must also be sent to a page that is already open, not just be there when asked for.
  expect((await page.next('games')).games.battles?.tiktokBattle?.phase).toBe('finished');
  await battle.playUntil(88_000);
  // By 88 seconds the phase has gone back to idle, but result and scores stay until the reset.
  expect(view()).toMatchObject({ phase: 'idle', result: 'win', ours: { score: 2793 } });

  // The last word of a battle that was cleared away doesn't bring it back.
  await op('reset');
  // Counting from zero makes sure that the wait ends with the message sent next. It does reach the
  // domain, which drops it because the reset noted '42' as over.
  heard = 0;
  room.send('WebcastLinkMicArmies', { battleId: '42' });
  await vi.waitFor(() => expect(heard).toBe(1));
  expect(view()).toMatchObject({ phase: 'idle', ours: null });
});

test('a battle ends on time although the clock of the computer is set in the middle', async () => {
  room.goLive();
  await enterRoom();
  const startedAt = host.clock.now();
  // Tells of the same battle each time. Its start stays fixed and createTime follows the steady
  // clock, so the room's time doesn't jump along with the computer's.
  const told = async () => {
    const before = heard;
    room.send('WebcastLinkMicBattle', {
      common: filled('CommonMessageData', { createTime: String(host.clock.steady()) }),
      battleId: '42',
      battleSettings: filled('BattleSetting', {
        status: BattleStatus.BATTLE_STARTED,
        startTimeMs: String(startedAt),
        duration: 300,
      }),
    });
    await vi.waitFor(() => expect(heard).toBe(before + 1), { interval: 2 });
  };
  await told();
  for (const ms of [7_200_000, -3_600_000, 0]) {
    setOn = ms;
    host.clock.pass(300);
    // The end moves along with the clock: two hours on, it is startedAt + 300_000 + 7_200_000. It
    // is checked before the next message, when only the watched clock can have moved it, and again
    // after, when the message must not shift it a second time.
    const onTime = { phase: 'live', endsAt: startedAt + 300_000 + ms };
    expect(view()).toMatchObject(onTime);
    await told();
    expect(view()).toMatchObject(onTime);
  }
});

test('a demo plays by itself until it is stopped, or until a real battle begins', async () => {
  expect(await op('demo', { fog: 'thick' })).toEqual({ ok: false, message: 'invalid' });
  expect(await op('demo', { fog: 'sent' })).toEqual({ ok: true });
  host.clock.pass(33_000);
  // At the same 33 seconds as in the first test the rival has 382 again, here revealed and not
  // estimated, because this fog sends the score.
  expect(view()).toMatchObject({ demo: true, phase: 'live', theirs: { score: 382, basis: 'revealed' } });
  // It goes on in its own time, whatever the computer's clock is set to.
  setOn = -3_600_000;
  // 33 and 38 seconds make the 71 at which the battle is finished. Had the events left in the
  // script not been moved back too, they would come an hour late.
  host.clock.pass(38_000);
  expect(view()).toMatchObject({ demo: true, phase: 'finished', result: 'win' });
  host.clock.pass(20_000);
  // The script has run out, so the view is that of the real tracker again, which has had no battle
  // yet.
  expect(view()).toMatchObject({ demo: false, phase: 'idle', ours: null });

  await op('demo', { fog: 'withheld' });
  host.clock.pass(5000);
  await op('stop');
  expect(view()).toMatchObject({ demo: false, phase: 'idle' });
  await op('demo', { fog: 'withheld' });
  host.context.stopping.stop();
  expect(view().demo).toBe(false);

  await op('demo', { fog: 'withheld' });
  const battle = roomBattle(room.goLive());
  await enterRoom();
  // Entering the room doesn't end the demo; it takes an event that makes the real battle live.
  expect(view().demo).toBe(true);
  await battle.playUntil(5000);
  expect(view()).toMatchObject({ demo: false, phase: 'live' });
  expect(await op('demo', { fog: 'withheld' })).toMatchObject({ ok: false });
  expect(view().demo).toBe(false);
  // Nothing more is heard of it.
  host.clock.pass(11 * 60_000);
  expect(host.complaints).toEqual([]);
  // The room never told of an end, so the battle has to leave the live phase by time alone.
  expect(view().phase).toBe('idle');
});

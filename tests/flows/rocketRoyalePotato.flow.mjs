/*
 * Three games are played through against a running host: commands go in as simulated chat, gifts
 * and likes, and results are read both from the host's state and from what the overlays show.
 * `play` ties these together around one list of pages, so whatever `shows` waits for must appear
 * on the overlays opened up to then. Each test opens its second overlay in mid-game, which proves
 * that a latecomer gets the running state.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const says = (id, text) => ({ type: 'chat', user: { id, name: id }, text });

/** A game with two overlays: one that is there from the start, and one that comes in the middle. */
async function play(kind) {
  const tavro = await startTavro();
  const pages = [];
  const open = async () =>
    pages.push(await tavro.open(`/w/${kind}/overlay.html`, { width: 600, height: 600 }));
  await open();
  return {
    tavro,
    open,
    say: (id, text) => tavro.post('/api/simulate', says(id, text)),
    // Asks the host anew at each call, so it reflects what happened since the last one.
    state: async () => (await tavro.told('games')).games.play[kind],
    // At once: not all of it stays.
    shows: text => Promise.all(pages.map(page => page.getByText(text).first().waitFor())),
  };
}

test('viewers board the rocket, and a parachute saves who does not jump', async () => {
  const { tavro, open, say, state, shows } = await play('rocketCrash');
  // The 300 seconds of boarding outlast the test, so the rocket leaves when `launch` is posted.
  // With `autoNextSec` 0 no next flight is planned, which is why `nextAt` is 0 at the end.
  const setup = { autoNextSec: 0, speed: 'fast', maxMult: 2, delaySec: 0, bettingSec: 300 };
  await tavro.post('/api/games/rocket/start', { setup });
  await say('noa', '!טוס');
  const gift = { type: 'gift', user: { id: 'dan', name: 'dan' }, gift: 'Rose', coins: 1, count: 1 };
  await tavro.post('/api/simulate', gift);
  await shows('ההמראה בעוד');
  await open();
  await shows('noa');
  // Before the launch the told state must not give away where the rocket will crash.
  expect((await state()).crashMult).toBe(0);
  await tavro.post('/api/games/rocket/launch');
  await shows('התפוצץ!');
  const { riders, nextAt } = await state();
  // Neither of them jumps: dan, who came by a gift, still gets 100, and noa, who came by chat,
  // gets nothing.
  expect([nextAt, riders.map(({ user, payout }) => [user.id, payout])]).toEqual([
    0,
    [
      ['dan', 100],
      ['noa', 0],
    ],
  ]);
});

test('the storm leaves one winner, the same on every overlay', async () => {
  const { tavro, open, say, state, shows } = await play('battleRoyale');
  // Joining would stay open for 600 seconds, so `begin` starts the storm once all four are in. 80
  // percent of four is 3.2, and a single round is expected to leave one.
  await tavro.post('/api/games/royale/start', { setup: { joinSec: 600, roundSec: 3, stormPct: 80 } });
  for (const id of ['noa', 'dan', 'omer', 'lior']) await say(id, 'בפנים!');
  await open();
  await shows('4 בזירה');
  await tavro.post('/api/games/royale/begin');
  await shows('האחרון שנשאר!');
  const { winner, alive, round } = await state();
  expect([alive, round]).toEqual([1, 1]);
  // The name comes from the host, so an overlay that picked a winner of its own would fail here.
  await shows(winner.name);
});

test('the bomb burns who has it last', async () => {
  const { tavro, open, say, state, shows } = await play('hotPotato');
  // The shortest fuse is far longer than the test, so the bomb can't go off by itself. 180 likes
  // at 5000 ms burn 900 seconds, the longest fuse there can be, so they set it off whatever fuse
  // was drawn.
  const fuse = { minFuseSec: 600, maxFuseSec: 900, likeBurnMs: 5000 };
  await tavro.post('/api/games/potato/start', { setup: { ...fuse, rounds: 1, holdSec: 0, pauseSec: 2 } });
  await shows('הפצצה מחכה למי שיכתוב ראשון בצ׳אט');
  for (const id of ['noa', 'dan']) await say(id, 'שלום');
  await say('noa', '!pass @dan');
  await open();
  await shows('הפצצה אצל');
  expect((await state()).holder.user.id).toBe('dan');
  await tavro.post('/api/simulate', { type: 'like', user: { id: 'omer', name: 'omer' }, count: 180 });
  await shows('הכי מסוכנים במשחק');
  // The pass counts for noa as a kill, since dan held the bomb when it went off.
  expect((await state()).board.map(({ user, kills, burns }) => [user.id, kills, burns])).toEqual([
    ['noa', 1, 0],
    ['dan', 0, 1],
  ]);
});

/*
 * Tests the OBS connection against a small WebSocket server that speaks enough of the OBS protocol
 * for a real client. openObs plays OBS and can change scenes, swap the collection, fall silent,
 * demand a password or close. The tests start a host with the obs domain, change its settings and
 * poll the published status, since the messages travel over a real socket. Timeouts and retries
 * run on the host's own clock, which the tests move by hand.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocketServer } from 'ws';
import language from '../language/domain';
import { startTestHost } from '../testing/testHost';
import obs from './domain';

/** As much of OBS as its socket shows of it: a greeting, scenes, and a word when another one is on air. */
async function openObs(port = 0, { locked = false } = {}) {
  // Listed from the bottom up, as OBS does, so the domain shows them the other way round: 'Game'
  // first.
  let scenes = ['הפסקה', 'Game'];
  let current = 'Game';
  let hangs = false;
  const server = new WebSocketServer({ host: '127.0.0.1', port });
  await once(server, 'listening');
  const tell = (message: object) => {
    for (const client of server.clients) client.send(JSON.stringify(message));
  };
  server.on('connection', socket => {
    const answer = (op: number, d: object) => socket.send(JSON.stringify({ op, d }));
    // Its presence in the greeting tells the client that a password is wanted.
    const authentication = locked ? { challenge: 'a', salt: 'b' } : undefined;
    // The op numbers are those of the OBS protocol: 0 greets, 1 identifies, 2 accepts, 5 is an
    // event, 6 a request and 7 its response.
    answer(0, { obsWebSocketVersion: '5.0.0', rpcVersion: 1, authentication });
    socket.on('message', text => {
      const { op, d } = JSON.parse(String(text));
      // Turns down whatever password comes, so one server serves for the missing and the wrong
      // one.
      if (op === 1 && locked) socket.close(4009);
      else if (op === 1) answer(2, { negotiatedRpcVersion: 1 });
      // While it hangs, requests arrive and are dropped; the socket stays open, so the client sees
      // no closing.
      if (op !== 6 || hangs) return;
      // The event goes out before the response, and the response already names the new scene.
      if (d.requestType === 'SetCurrentProgramScene') change(d.requestData.sceneName);
      // Answers any request with the scene list. Only GetSceneList needs it; for a scene change
      // the success alone counts.
      answer(7, {
        requestType: d.requestType,
        requestId: d.requestId,
        requestStatus: { result: true, code: 100 },
        responseData: {
          currentProgramSceneName: current,
          scenes: scenes.map((sceneName, sceneIndex) => ({ sceneName, sceneIndex })),
        },
      });
    });
  });
  const happen = (eventType: string, eventData: object) =>
    tell({ op: 5, d: { eventType, eventIntent: 4, eventData } });
  function change(scene: string): void {
    current = scene;
    happen('CurrentProgramSceneChanged', { sceneName: scene });
  }
  return {
    port: (server.address() as AddressInfo).port,
    change,
    /** It is still there, and answers nothing more. */
    hang() {
      hangs = true;
    },
    /** Another scene collection: OBS tells of it, and of none of its scenes. */
    turnTo(...others: string[]) {
      scenes = others;
      current = others[0]!;
      happen('CurrentSceneCollectionChanged', { sceneCollectionName: 'Second' });
    },
    async close() {
      // The server's close waits for its clients to leave, so they are cut off first.
      for (const client of server.clients) client.terminate();
      await new Promise(resolve => server.close(resolve));
    },
  };
}

test('OBS is found when it opens, changes its scene, and is waited for after it was closed', async () => {
  let program = await openObs();
  const host = await startTestHost({ obs });
  // Reads program when the test ends, so it closes the second server, which has by then taken the
  // first one's place.
  onTestFinished(async () => {
    await host.stop();
    await program.close();
  });
  const { data, live, player } = host.context;
  const status = () => live.read('integrations').obs;
  const scene = () => player.play({ what: 'scene', scene: 'הפסקה' });
  const url = `ws://127.0.0.1:${program.port}`;

  expect(await scene()).toMatchObject({ ok: false, message: expect.stringContaining('כבוי') });
  data.update('obs', { enabled: true, url, password: '' });
  await expect.poll(status).toMatchObject({ status: 'ok', scenes: ['Game', 'הפסקה'], current: 'Game' });
  expect(await scene()).toEqual({ ok: true });
  await expect.poll(() => status().current).toBe('הפסקה');
  program.change('Game');
  await expect.poll(() => status().current).toBe('Game');
  // Refused from the known list, without asking OBS. After the collection changes below, the same
  // name works.
  expect(await player.play({ what: 'scene', scene: 'None' })).toMatchObject({ ok: false });
  program.turnTo('Camera', 'None');
  await expect.poll(status).toMatchObject({ scenes: ['None', 'Camera'], current: 'Camera' });
  expect(await player.play({ what: 'scene', scene: 'None' })).toEqual({ ok: true });
  program.hang();
  const unanswered = player.play({ what: 'scene', scene: 'Camera' });
  // Matches the domain's wait for an answer. The play call isn't awaited before this, or it would
  // wait for a clock that nobody moves.
  host.clock.pass(5000);
  expect(await unanswered).toMatchObject({ ok: false, message: expect.stringContaining('לא הצליח') });

  await program.close();
  await expect.poll(() => status().status).toBe('error');
  expect(await scene()).toMatchObject({ ok: false, message: expect.stringContaining('לא מחובר') });
  // Opens on the same port, because the address in the settings stays as it was.
  program = await openObs(program.port);
  // The domain's pause before it tries again; no setting changes here, so the retry alone brings
  // the connection back.
  host.clock.pass(10_000);
  await expect.poll(() => status().status).toBe('ok');
});

test('a password that is missing, as after a restored backup, is told apart from a wrong one', async () => {
  const program = await openObs(0, { locked: true });
  const host = await startTestHost({ obs, language });
  onTestFinished(async () => {
    await host.stop();
    await program.close();
  });
  const { data, live } = host.context;
  const told = () => live.read('integrations').obs.message;
  const url = `ws://127.0.0.1:${program.port}`;
  data.update('obs', { enabled: true, url, password: '' });
  await expect.poll(told).toContain('OBS מבקש סיסמה');
  // A changed setting reconnects at once, so the clock needn't move here.
  data.update('obs', { enabled: true, url, password: 'old' });
  await expect.poll(told).toContain('הסיסמה לא נכונה');
  // It may stand there for long.
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: false });
  // Counted before the language changes, so that the message awaited below is a later one.
  const seen = page.messages.length;
  await host.ask('PUT', '/api/language', { code: 'en' });
  // Nothing changed in OBS: the stored Hebrew message is translated anew when the part is read.
  expect((await page.next('integrations', seen)).status.obs.message).toContain('password');
});

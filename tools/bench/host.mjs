import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { runnerImport } from 'vite';
import { WebSocket } from 'ws';
import { buildFolder } from '../buildMark.mjs';
import { now } from './clock.mjs';

const here = import.meta.dirname;
const pages = 12;
const steadyRate = 2000;
/** A good evening. */
const everydayRate = 20;
const deliveryMs = 10;
/** A server that has no time left, or lets its pages wait this long, carries no more. */
const fullyBusy = 0.95;
const tooLateMs = 1000;

/** Runs a server in a process of its own that can be asked what it uses. */
export async function startServer(script, env = {}) {
  const child = fork(script, {
    execArgv: ['--expose-gc', '--import', join(here, 'meter.mjs')],
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  let output = '';
  const address = await new Promise((resolve, reject) => {
    child.stdout.on('data', data => {
      output += data;
      const found = output.match(/http:\S+/);
      if (found) resolve(found[0]);
    });
    child.once('exit', () => reject(new Error(`The server did not start:\n${output}`)));
  });
  return {
    address,
    async used() {
      child.send({});
      return (await once(child, 'message'))[0];
    },
    async stop() {
      const ended = once(child, 'exit');
      child.kill();
      await ended;
    },
  };
}

/** TAVRO on an empty data folder, in a live room of our own. */
export async function startTavro() {
  const { module: rooms } = await runnerImport('/src/host/testing/room.ts', { logLevel: 'error' });
  const room = await rooms.openTestRoom('bench');
  room.goLive();
  // Where folders for a while are kept in memory, nothing would reach a disk.
  const folder = mkdtempSync(join(buildFolder, 'bench-'));
  const host = await startServer(join(buildFolder, 'host', 'main.js'), {
    TAVRO_PORT: '0',
    TAVRO_DATA: folder,
    TAVRO_OPEN: '0',
    TAVRO_NETWORK: '0',
    TAVRO_ROOM: room.address,
  });
  await fetch(`${host.address}api/connect`, { method: 'POST', body: '{"username":"bench"}' });
  while (!room.guests) await wait(50);
  return {
    ...host,
    room,
    rooms,
    async stop() {
      await host.stop();
      await room.stop();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

/** What a crowded stream is made of, in every hundred events. The rest are likes. */
const crowd = [
  [1, 'follow'],
  [4, 'gift'],
  [14, 'join'],
  [40, 'chat'],
];

/** A keen streamer's automations: each kind of event meets dozens of them, and some run. */
async function addRules({ address }) {
  const load = path => runnerImport(path, { logLevel: 'error' });
  const { newAutomation } = (await load('/src/core/model/data/newRecords.ts')).module;
  const { triggerTypes } = (await load('/src/core/model/automations/triggers/index.ts')).module;
  const sample = (trigger, number) =>
    ({
      gift_min: `${number + 1}`,
      gift_named: `Gift ${number}`,
      like: `${500 + number}`,
      chat: `${number}!`,
    })[trigger] ?? (trigger === 'command' ? `!command ${number}` : '');
  const rules = Array.from({ length: 300 }, (_, number) => {
    const trigger = triggerTypes[number % triggerTypes.length];
    const value = sample(trigger, number);
    return { ...newAutomation(), id: `${number}`, name: `${number}`, trigger, value, cooldown: 10 };
  });
  const body = JSON.stringify(rules);
  const answer = await fetch(`${address}api/config/automations`, { method: 'PUT', body });
  if (!(await answer.json()).ok) throw new Error('The automations were not taken');
}

const regulars = 3000;
let followers = 0;

/** One event as the room sends it; every follower bears a number, by which its way can be timed. */
export function roomMessage({ viewerOf, filled }, number, kind) {
  kind ??= crowd.find(([below]) => number % 100 < below)?.[1] ?? 'like';
  // Whoever follows a second time isn't told of again.
  const viewer = kind === 'follow' ? regulars + ++followers : (number * 7919) % regulars;
  const user = viewerOf({
    id: String(viewer + 1),
    displayId: `viewer${viewer}`,
    nickname: kind === 'follow' ? `event${number}` : `Viewer ${viewer}`,
  });
  switch (kind) {
    case 'follow':
      return ['WebcastSocialMessage', { user, action: '1' }];
    case 'gift': {
      const gift = filled('Gift', { id: '5655', name: 'Rose', diamondCount: 1, type: 2 });
      return [
        'WebcastGiftMessage',
        { user, giftId: '5655', repeatCount: 1, repeatEnd: 1, groupId: '0', gift },
      ];
    }
    case 'join':
      return ['WebcastMemberMessage', { user, action: 1 }];
    case 'chat':
      return ['WebcastChatMessage', { user, content: `What a stream, number ${number}!` }];
    default:
      return ['WebcastLikeMessage', { user, count: 5 }];
  }
}

/** Calls `send` with the numbers that are due, every few milliseconds; answers how many there were. */
export async function atRate(rate, seconds, send) {
  const start = now();
  let sent = 0;
  while (now() - start < seconds * 1000) {
    const due = Math.floor(((now() - start) * rate) / 1000);
    if (due > sent) send(sent, due);
    sent = due;
    await wait(deliveryMs);
  }
  return sent;
}

export async function benchHost({ seconds, stepSeconds }) {
  const tavro = await startTavro();
  await addRules(tavro);
  const bare = await startServer(join(here, 'bareServer.mjs'));
  const listeners = fork(join(here, 'listeners.mjs'));
  const tell = async message => {
    listeners.send(message);
    return (await once(listeners, 'message'))[0];
  };
  const feeder = new WebSocket(bare.address.replace('http', 'ws'));
  await once(feeder, 'open');
  const file = join(mkdtempSync(join(tmpdir(), 'tavro-bench-')), 'frames.json');
  let number = 0;

  /** Lets a server work for a while and tells how it went. `deliver` takes the numbers of the events. */
  async function measure(server, rate, forSeconds, deliver) {
    const sentAt = new Map();
    const before = await server.used();
    const startedAt = now();
    const sent = await atRate(rate, forSeconds, (from, to) => {
      const numbers = Array.from({ length: to - from }, () => ++number);
      for (const one of numbers) if (one % 100 === 0) sentAt.set(one, now());
      deliver(numbers);
    });
    // What is still on its way must not wait until the server has tidied up its memory.
    await wait(100);
    const after = await server.used();
    await wait(200);
    const arrivals = await tell({ file: server === tavro ? file : undefined });
    const delays = arrivals.map(([one, at]) => at - sentAt.get(one)).sort((a, b) => a - b);
    const ms = after.at - before.at;
    return {
      rate: sent / forSeconds,
      startedAt,
      lengthMs: forSeconds * 1000,
      median: delays[Math.floor(delays.length / 2)] ?? Infinity,
      slowest: delays[Math.floor(delays.length * 0.99)] ?? Infinity,
      missing: sentAt.size * pages - delays.length,
      cores: (after.cpuMs - before.cpuMs) / ms,
      busy: (after.busyMs - before.busyMs) / ms,
      memory: [before.memory, after.memory],
      writtenPerMinute: after.written === null ? null : ((after.written - before.written) / ms) * 60_000,
    };
  }

  const run = (rate, forSeconds) =>
    measure(tavro, rate, forSeconds, numbers =>
      tavro.room.deliver(numbers.map(one => roomMessage(tavro.rooms, one))),
    );
  /** The same frames as in a run before, at that pace or another. */
  const repeat = ({ startedAt, lengthMs, rate }, forSeconds, wanted = rate) => {
    feeder.send(JSON.stringify({ t: 'repeat', file, startedAt, lengthMs, speed: wanted / rate }));
    return measure(bare, wanted, forSeconds, numbers => {
      for (const one of numbers) if (one % 100 === 0) feeder.send(alertOf(one));
    });
  };

  const atTavro = () => tell({ address: `${tavro.address.replace('http', 'ws')}ws`, count: pages });
  const atBare = () => tell({ address: bare.address.replace('http', 'ws'), count: pages });
  /** The most that a server carries, from what it is known to carry on; `run` tries a higher rate. */
  const findMost = async (known, factor, run) => {
    for (let most = known; ; ) {
      const wanted = most.rate * factor;
      const step = await run(wanted);
      if (step.busy >= fullyBusy || step.slowest >= tooLateMs) return { ...most, isAll: true };
      // Then whoever sends the events is the one who is busy.
      if (step.rate < wanted * 0.9) return { ...step, isAll: false };
      most = step;
    }
  };

  try {
    await atTavro();
    // The first events find code that has never run.
    await run(steadyRate, 2);
    const everyday = await run(everydayRate, seconds);
    const steady = await run(steadyRate, seconds);
    await atBare();
    const bareSteady = await repeat(steady, seconds);

    await atTavro();
    const most = await findMost(steady, 1.5, wanted => run(wanted, stepSeconds));
    const last = await run(most.rate, stepSeconds);
    await atBare();
    const bareLast = await repeat(last, stepSeconds);
    const bareMost = await findMost(bareLast, 2, wanted => repeat(last, stepSeconds, wanted));
    return { everyday, steady, bareSteady, most, bareMost };
  } finally {
    feeder.terminate();
    listeners.kill();
    await bare.stop();
    await tavro.stop();
    rmSync(join(file, '..'), { recursive: true, force: true });
  }
}

const alertOf = number =>
  JSON.stringify({
    t: 'alert',
    alert: {
      id: number,
      kind: 'follow',
      user: { id: 'viewer', name: `event${number}`, avatar: '' },
      text: '',
      coins: 0,
      count: 1,
      image: '',
    },
  });

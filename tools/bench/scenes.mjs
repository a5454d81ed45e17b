import { once } from 'node:events';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { runnerImport } from 'vite';
import { WebSocket } from 'ws';
import { findChromium } from '../chromium.mjs';
import { atRate, roomMessage, startTavro } from './host.mjs';

const root = join(import.meta.dirname, '../..');

/** Ten minutes' worth of the crowd, in one. */
const hurry = 10;
const usualCrowd = { like: 500, gift: 20 };
/** So long after the last event the decorations of an overlay have come to stand still. */
const restsAfterMs = 55_000;

/** Every `*.bench.mjs` of the source tree whose path holds one of the words, or all; `README.md` tells how they look. */
export async function findScenes(words) {
  const files = readdirSync(join(root, 'src'), { recursive: true })
    .map(file => `src/${file.replaceAll('\\', '/')}`)
    .filter(file => file.endsWith('.bench.mjs'))
    .filter(file => !words.length || words.some(word => file.toLowerCase().includes(word.toLowerCase())));
  return Promise.all(
    files.sort().map(async file => (await import(pathToFileURL(join(root, file)).href)).default),
  );
}

/**
 * How a page fares where it stays open for hours: nothing happens, then a crowd comes, then ten minutes' worth of it.
 * The quick way doesn't wait until it rests.
 */
export async function benchScene(scene, { seconds, quick }) {
  const { path = 'live/portrait/overlay.html', size = [1080, 1920], crowd = usualCrowd, aim } = scene;
  const tavro = await startTavro();
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const ask = askOf(tavro.address);
    if (scene.widgets) await showOnly(scene.widgets, tavro.address, ask);
    const [width, height] = size;
    const page = await browser.newPage({ viewport: { width, height } });
    const scripts = [];
    page.on('response', response => {
      if (response.request().resourceType() === 'script') scripts.push(response.body());
    });
    const errors = new Set();
    page.on('pageerror', error => errors.add(error.message));
    const meter = await meterOf(page);
    /** The slowest of each thing that the scene itself measures. */
    const waits = new Map();
    const note = (name, ms, aim) => waits.set(name, { ms: Math.max(ms, waits.get(name)?.ms ?? 0), aim });
    const context = { page, ask, note, room: tavro.room };

    await page.goto(new URL(path, tavro.address).href);
    await page.locator('#root > *').first().waitFor({ state: 'attached' });
    await scene.prepare?.(context);
    // One gift brings the code that is loaded when it is first needed; what it plays is soon over.
    tavro.room.gift({ displayId: 'noa', nickname: 'Noa' }, { name: 'Rose', coins: 1, count: 1 });
    const resting = wait(restsAfterMs);
    await wait(10_000);
    const script = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);

    const decorated = await meter.during(() => wait((seconds * 1000) / 2));
    if (!quick) await resting;
    const idle = quick ? null : await meter.during(() => wait((seconds * 1000) / 3));
    const kinds = mixOf(crowd);
    let number = 0;
    const come = speed =>
      atRate(kinds.length * speed, seconds, (from, to) => {
        const due = Array.from({ length: to - from }, () => ++number);
        tavro.room.deliver(due.map(one => roomMessage(tavro.rooms, one, kinds[one % kinds.length])));
      });
    const busy = await meter.during(() => Promise.all([come(1), actFor(scene, context, seconds)]));
    const before = await meter.memory();
    await come(hurry);
    await wait(10_000);
    const memory = [before, await meter.memory()];
    return { crowd, aim, script, decorated, idle, busy, memory, waits, errors: [...errors] };
  } finally {
    await browser.close();
    await tavro.stop();
  }
}

const askOf = address => async (method, path, body) => {
  const headers = { 'content-type': 'application/json' };
  const response = await fetch(new URL(path, address), { method, headers, body: JSON.stringify(body) });
  const answer = await response.json();
  if (!response.ok || answer.ok === false) throw new Error(`${method} ${path}: ${answer.message}`);
  return answer;
};

/** Puts these widgets alone into the profile that is on air: kinds, or parts of their records. */
async function showOnly(widgets, address, ask) {
  const { module } = await runnerImport(join(root, 'src/core/model/widgets/newWidget.ts'), {
    logLevel: 'error',
    configFile: false,
    resolve: { alias: { '@': join(root, 'src') } },
  });
  const records = widgets.map(each => {
    const { kind, settings, ...rest } = typeof each === 'string' ? { kind: each } : each;
    const plain = module.newWidget(kind);
    return { ...plain, ...rest, settings: { ...plain.settings, ...settings } };
  });
  const { profiles, activeProfileId } = await dataOf(address);
  const profile = profiles.find(({ id }) => id === activeProfileId);
  await ask('PUT', `/api/profiles/${profile.id}`, { ...profile, widgets: records });
}

async function dataOf(address) {
  const socket = new WebSocket(`${address.replace('http', 'ws')}ws`);
  await once(socket, 'open');
  const found = new Promise(resolve => {
    socket.on('message', text => {
      const message = JSON.parse(text);
      if (message.t === 'data') resolve(message.data);
    });
  });
  socket.send(JSON.stringify({ t: 'hello', role: 'dashboard', audio: false }));
  const data = await found;
  socket.close();
  return data;
}

/** A second's worth of events, the rare ones spread among the others. */
const mixOf = crowd =>
  Object.entries(crowd)
    .flatMap(([kind, count]) =>
      Array.from({ length: count }, (_, index) => ({ kind, at: (index + 0.5) / count })),
    )
    .sort((a, b) => a.at - b.at)
    .map(({ kind }) => kind);

/** What somebody does on the page meanwhile, again and again. */
async function actFor({ act }, context, seconds) {
  const end = performance.now() + seconds * 1000;
  while (act && performance.now() < end) await act(context);
}

async function meterOf(page) {
  await page.addInitScript(() => {
    window.longestTask = 0;
    new PerformanceObserver(list => {
      for (const { duration } of list.getEntries())
        window.longestTask = Math.max(window.longestTask, duration);
    }).observe({ type: 'longtask' });
  });
  const tools = await page.context().newCDPSession(page);
  // Time on the processor, not on the clock: other programs on the computer mustn't count.
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const metrics = async () =>
    Object.fromEntries(
      (await tools.send('Performance.getMetrics')).metrics.map(one => [one.name, one.value]),
    );
  return {
    /** The part of the time in which the main thread had something to do, and the longest that it was at it. */
    async during(work) {
      await page.evaluate(() => {
        window.longestTask = 0;
      });
      const before = await metrics();
      await work();
      const after = await metrics();
      return {
        share: (after.TaskDuration - before.TaskDuration) / (after.Timestamp - before.Timestamp),
        longestTask: await page.evaluate(() => window.longestTask),
      };
    },
    async memory() {
      await tools.send('HeapProfiler.collectGarbage');
      const { JSHeapUsedSize: bytes, Nodes: nodes } = await metrics();
      return { bytes, nodes };
    },
  };
}

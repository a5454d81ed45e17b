/*
 * Measures one overlay page in Chromium against a server started for the run: compressed script
 * size, how busy the main thread is at rest and under a crowd, and memory before and after a
 * tenfold crowd. The steps share one page and one running event number, so their order matters:
 * each starts from what the last one left behind. The caller's seconds set how long each stretch
 * lasts.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium.mjs';
import { atRate, roomMessage, startTavro } from './host.mjs';

/** A crowd that likes and gives: one gift to 25 likes. */
const eventsPerSecond = 520;
/**
 * Every 26th event is a gift: 520 a second make 20 gifts and 500 likes.
 */
const giftEvery = 26;
/** Ten minutes' worth of it, in one. */
const hurry = 10;

/** How an overlay with alerts fares in OBS, where it stays open for hours. */
export async function benchOverlay({ seconds }) {
  const tavro = await startTavro();
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 1080, height: 1920 } });
    const scripts = [];
    page.on('response', response => {
      if (response.request().resourceType() === 'script') scripts.push(response.body());
    });
    // Has to come before goto, as it runs ahead of the page's own scripts. The browser reports
    // only tasks of 50 ms or more, so 0 means that none was that long.
    await page.addInitScript(() => {
      window.longestTask = 0;
      new PerformanceObserver(list => {
        for (const { duration } of list.getEntries())
          window.longestTask = Math.max(window.longestTask, duration);
      }).observe({ type: 'longtask' });
    });
    const tools = await page.context().newCDPSession(page);
    await tools.send('Performance.enable');
    const metrics = async () =>
      Object.fromEntries(
        (await tools.send('Performance.getMetrics')).metrics.map(one => [one.name, one.value]),
      );
    const memory = async () => {
      // Without this, garbage not yet collected would count as growth.
      await tools.send('HeapProfiler.collectGarbage');
      const { JSHeapUsedSize: bytes, Nodes: nodes } = await metrics();
      return { bytes, nodes };
    };
    /** The part of the time in which the main thread had something to do. */
    const busyDuring = async work => {
      const before = await metrics();
      await work();
      const after = await metrics();
      // Both figures are in seconds: 3 s of tasks within 10 s give 0.3.
      return (after.TaskDuration - before.TaskDuration) / (after.Timestamp - before.Timestamp);
    };
    let number = 0;
    const crowd = speed =>
      atRate(eventsPerSecond * speed, seconds, (from, to) => {
        const kinds = Array.from({ length: to - from }, () => (++number % giftEvery ? 'like' : 'gift'));
        tavro.room.deliver(kinds.map((kind, index) => roomMessage(tavro.rooms, number + index, kind)));
      });

    await page.goto(`${tavro.address}live/portrait/overlay.html`);
    await page.locator('#root > *').first().waitFor({ state: 'attached' });
    tavro.room.gift({ displayId: 'noa', nickname: 'Noa' }, { name: 'Rose', coins: 1, count: 1 });
    await page.getByText('Noa').first().waitFor();
    const script = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
    // Until the card has gone.
    await wait(10_000);

    const idle = await busyDuring(() => wait(seconds * 1000));
    // Loading and the first gift may have left a long task, which mustn't count for the crowd.
    await page.evaluate(() => {
      window.longestTask = 0;
    });
    const busy = await busyDuring(() => crowd(1));
    const longestTask = await page.evaluate(() => window.longestTask);
    const before = await memory();
    await crowd(hurry);
    await wait(10_000);
    return { script, idle, busy, longestTask, memory: [before, await memory()] };
  } finally {
    await browser.close();
    await tavro.stop();
  }
}

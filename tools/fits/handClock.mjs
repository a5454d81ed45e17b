import { writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { findChromium, shell } from '../chromium.mjs';

/** Frames are most of the work, and what happens between two of them happens all the same. */
const frameMs = 900;
/** So many close ones end each passing of time: what has just come has to find its size. */
const lastFrames = 3;
const lastFrameMs = 40;
/** While a page loads. */
const loadingFrameMs = 100;

const tallestPicture = 8000;
const settledMs = 200;

const onDemand = [
  '--enable-begin-frame-control',
  '--run-all-compositor-stages-before-draw',
  '--disable-threaded-animation',
  '--disable-threaded-scrolling',
  // Pictures of gifts are TikTok's, and time stands still while one is waited for.
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1',
];

/**
 * A browser with pages whose time passes only when asked, as fast as the computer can, and that paint nothing:
 * `newPage()` opens one, `page.pass(ms)` lets so much of its time go by, `page.photograph(selector, path)` keeps a
 * picture, and `page.takeWhole()` answers one of all of the page. In a browser that can't do it, it is the time of the
 * world. Only one page of a browser can be open. `old` is the program of an older browser, in place of this computer's.
 */
export async function openClockedBrowser(viewport, { old } = {}) {
  const executablePath = old ?? findChromium();
  const obeys = !!old || executablePath.includes(shell);
  const program = await chromium.launch({ executablePath, args: obeys ? onDemand : [] });
  const context = await program.newContext({ viewport });
  const tools = await program.newBrowserCDPSession();
  const newObedientPage = async () => {
    const { browserContextIds } = await tools.send('Target.getBrowserContexts');
    const coming = context.waitForEvent('page');
    await tools.send('Target.createTarget', {
      url: 'about:blank',
      browserContextId: browserContextIds[0],
      enableBeginFrameControl: true,
      ...viewport,
    });
    const page = await coming;
    return Object.assign(page, await clockOf(page, viewport));
  };
  const newPage = async () => {
    const page = await context.newPage();
    const photograph = (selector, path) => page.locator(selector).screenshot({ path, timeout: 60_000 });
    const takeWhole = async () => {
      const height = await page.evaluate(heightOfAll);
      await page.setViewportSize({ ...viewport, height });
      const picture = await page.screenshot();
      await page.setViewportSize(viewport);
      return picture.toString('base64');
    };
    return Object.assign(page, { pass: wait, photograph, takeWhole });
  };
  return { newPage: obeys ? newObedientPage : newPage, close: () => program.close() };
}

const heightOfAll = () => document.documentElement.scrollHeight;

/** Until it is first asked to pass, a page's time is that of the world: it loads what it needs. */
async function clockOf(page, viewport) {
  const session = await page.context().newCDPSession(page);
  const draw = more => session.send('HeadlessExperimental.beginFrame', { noDisplayUpdates: true, ...more });
  let isLoading = true;
  const loading = (async () => {
    while (isLoading) {
      await draw();
      await wait(loadingFrameMs);
    }
  })().catch(() => {});

  let startedAt;
  let now = 0;
  const goOn = async (ms, more) => {
    const spent = new Promise(resolve => session.once('Emulation.virtualTimeBudgetExpired', resolve));
    const policy = {
      policy: 'pauseIfNetworkFetchesPending',
      budget: ms,
      // What answers at once again and again, as React may while it waits, would else never let time go by.
      maxVirtualTimeTaskStarvationCount: 200,
    };
    const { virtualTimeTicksBase } = await session.send('Emulation.setVirtualTimePolicy', policy);
    startedAt ??= virtualTimeTicksBase;
    await spent;
    now += ms;
    return draw({ frameTimeTicks: startedAt + now, interval: ms, ...more });
  };
  const pass = async ms => {
    isLoading = false;
    await loading;
    const end = now + ms;
    const settling = end - lastFrames * lastFrameMs;
    while (now < settling) await goOn(Math.min(frameMs, settling - now));
    while (now < end) await goOn(lastFrameMs);
  };

  const resize = size =>
    session.send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor: 1, mobile: false });
  const photograph = async (selector, path) => {
    const height = await page.evaluate(selector => {
      const element = document.querySelector(selector);
      scrollTo(0, element.getBoundingClientRect().top + scrollY);
      return Math.ceil(element.getBoundingClientRect().height);
    }, selector);
    await resize({ ...viewport, height: Math.min(height, tallestPicture) });
    await goOn(lastFrameMs);
    const { screenshotData } = await goOn(lastFrameMs, {
      noDisplayUpdates: false,
      screenshot: { format: 'png' },
    });
    if (screenshotData) writeFileSync(path, Buffer.from(screenshotData, 'base64'));
    await resize(viewport);
  };
  /** The window grows to hold all of the page: of what lies beyond, Chromium 103 leaves out some parts by chance. */
  const takeWhole = async () => {
    await resize({ ...viewport, height: await page.evaluate(heightOfAll) });
    await pass(settledMs);
    let picture;
    // The first frame of another size may come without one.
    for (let frames = 0; !picture && frames < 5; frames++) {
      const asked = { noDisplayUpdates: false, screenshot: { format: 'png', optimizeForSpeed: true } };
      picture = (await goOn(lastFrameMs, asked)).screenshotData;
    }
    await resize(viewport);
    if (!picture) throw new Error('the browser gives no picture of the page');
    return picture;
  };
  return { pass, photograph, takeWhole };
}

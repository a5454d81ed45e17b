import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { findChromium, shell } from '../../tools/chromium.mjs';

/** Sixty a second, painted for nobody, are a third of all work. */
const frameMs = 50;
/** A page that has crashed may owe a frame for ever. */
const longestFrameMs = 60_000;
const framesOnDemand = [
  '--enable-begin-frame-control',
  '--run-all-compositor-stages-before-draw',
  '--disable-threaded-animation',
  '--disable-threaded-scrolling',
];

const open = {};

/**
 * A page with a context of its own. It lives as ever, but has a frame only when asked, which happens all the time, and
 * paints none. `isUsual` is one that hears fingers and can be photographed. The browsers stay for the next test file;
 * with this process they end.
 */
export async function openPage({ isUsual, ...options }) {
  const kind = isUsual || !findChromium().includes(shell) ? 'usual' : 'unpainted';
  open[kind] ??= kind === 'usual' ? launch() : launchUnpainted();
  return (await open[kind]).newPage(options);

  async function launch(args = []) {
    // Without a language that knows all letters, it gives files that are saved no Hebrew name.
    const env = { ...process.env, LC_ALL: 'C.UTF-8' };
    const browser = await chromium.launch({ executablePath: findChromium(), args, env });
    browser.on('disconnected', () => delete open[kind]);
    return { browser, newPage: async options => (await browser.newContext(options)).newPage() };
  }

  async function launchUnpainted() {
    const { browser } = await launch(framesOnDemand);
    const tools = await browser.newBrowserCDPSession();
    const known = new Set();
    const newPage = async options => {
      const context = await browser.newContext(options);
      const { browserContextIds } = await tools.send('Target.getBrowserContexts');
      const browserContextId = browserContextIds.find(id => !known.has(id));
      known.add(browserContextId);
      const coming = context.waitForEvent('page');
      const target = { url: 'about:blank', browserContextId, ...options.viewport };
      await tools.send('Target.createTarget', { ...target, enableBeginFrameControl: true });
      const page = await coming;
      void askForFrames(page, await context.newCDPSession(page), inTurn);
      return page;
    };
    // The browser ends itself when two pages are asked for a frame at once.
    const inTurn = queue();
    // Only so is the one context that isn't known the new one.
    const opening = queue();
    return { newPage: options => opening(() => newPage(options)) };
  }
}

async function askForFrames(page, session, inTurn) {
  const frame = { noDisplayUpdates: true, interval: frameMs };
  const draw = async () => {
    const stuck = setTimeout(() => page.context().browser()?.close(), longestFrameMs);
    // The page may be closed meanwhile.
    await session.send('HeadlessExperimental.beginFrame', frame).catch(() => {});
    clearTimeout(stuck);
  };
  while (!page.isClosed()) {
    await inTurn(draw);
    await wait(frameMs);
  }
}

/** Does one thing after the other. */
function queue() {
  let last = Promise.resolve();
  return work => {
    const done = last.then(work);
    last = done.catch(() => {});
    return done;
  };
}

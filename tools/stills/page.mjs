const longestMs = 60_000;

/** What older browsers lack for neatness alone, left out in all of them so that their pictures can be compared. */
export const plainStyles = '* { text-wrap-style: auto !important } ::-webkit-scrollbar { display: none }';

/**
 * Opens a page of the gallery and waits until everything on it is drawn. `say` hears of what went wrong.
 *   styles   over the page's own
 *   looks    what the widgets offer, as `offeredLooks` has read it from an earlier page: to find it out takes long
 *   height   of the window, in pixels: what a browser paints costs most
 */
export async function openWidgets(browser, address, say, { styles = '', looks = {}, height } = {}) {
  const page = await browser.newPage();
  if (height) await page.setViewportSize({ width: 1600, height });
  page.on('pageerror', error => say(error.stack ?? error.message));
  page.on('console', message => {
    const { url } = message.location();
    // Pictures of gifts are TikTok's, and a widget does without them: the check needs no way out of this computer.
    if (message.type() !== 'error' || (url && new URL(url).origin !== new URL(address).origin)) return;
    say(`${message.text()} (${url})`);
  });
  await page.addInitScript(
    ([text, looks]) => {
      const sheet = new CSSStyleSheet();
      sheet.replaceSync(text);
      document.adoptedStyleSheets = [sheet];
      window.offeredLooks = looks;
    },
    [styles, looks],
  );
  await page.goto(address, { timeout: longestMs });
  await page
    .waitForFunction(isDrawn, null, { timeout: longestMs, polling: 100 })
    .catch(() => say('something of it is never drawn'));
  return page;
}

export const offeredLooks = page => page.evaluate(() => window.offeredLooks);

/** Whether every widget shows something that must, and all fonts and pictures are there. Runs in the page. */
function isDrawn() {
  const widgets = [...document.querySelectorAll('.stage-widget')];
  return (
    widgets.length > 0 &&
    !document.querySelector('[data-unread]') &&
    widgets.every(
      widget => widget.closest('[data-on-air]') || widget.querySelector(':scope > :not(.gl-halo)'),
    ) &&
    document.fonts.status === 'loaded' &&
    [...document.images].every(image => image.complete)
  );
}

const quietMs = 300;
const longestRestlessMs = 3000;

/**
 * Takes the whole page as soon as it has stood still for a moment, and in less time than a usual screenshot. The window
 * grows to hold all of it: of what lies beyond, Chromium 103 leaves out some parts by chance and moves others aside.
 */
export async function photograph(page) {
  const { width } = page.viewportSize();
  const height = await page.evaluate(() => document.documentElement.scrollHeight);
  await page.setViewportSize({ width, height });
  await page.evaluate(isQuiet, [quietMs, longestRestlessMs]);
  const tools = await page.context().newCDPSession(page);
  const { data } = await tools.send('Page.captureScreenshot', { optimizeForSpeed: true });
  return data;
}

/** Answers when nothing changes any more, and nothing is on its way to another place or colour. Runs in the page. */
async function isQuiet([quietMs, longestMs]) {
  const begin = performance.now();
  let lastChange = begin;
  const observer = new MutationObserver(() => {
    lastChange = performance.now();
  });
  observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
  const isOnItsWay = ({ playState, effect }) =>
    playState === 'running' && effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY;
  while (performance.now() - lastChange < quietMs && performance.now() - begin < longestMs) {
    await new Promise(resolve => setTimeout(resolve, 50));
    if (document.getAnimations().some(isOnItsWay)) lastChange = performance.now();
  }
  observer.disconnect();
}

/** Where on the page each look of each widget stands. */
export const findLooks = page =>
  page.evaluate(() =>
    Array.from(document.querySelectorAll('[data-look]'), section => {
      const { left, top, width, height } = section.getBoundingClientRect();
      return {
        kind: section.closest('[data-kind]').dataset.kind,
        name: section.dataset.look,
        left: Math.round(left + scrollX),
        top: Math.round(top + scrollY),
        width: Math.round(width),
        height: Math.round(height),
      };
    }),
  );

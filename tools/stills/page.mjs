import { setTimeout as wait } from 'node:timers/promises';

const longestMs = 60_000;

/** What older browsers lack for neatness alone, left out in all of them so that their pictures can be compared. */
export const plainStyles = '* { text-wrap-style: auto !important } ::-webkit-scrollbar { display: none }';

/**
 * Opens a page of the gallery, with these styles over its own, and waits until everything on it is drawn. `say` hears of
 * what went wrong.
 */
export async function openWidgets(browser, address, say, styles = '') {
  const page = await browser.newPage();
  page.on('pageerror', error => say(error.stack ?? error.message));
  page.on('console', message => {
    const { url } = message.location();
    // Pictures of gifts are TikTok's, and a widget does without them: the check needs no way out of this computer.
    if (message.type() !== 'error' || (url && new URL(url).origin !== new URL(address).origin)) return;
    say(`${message.text()} (${url})`);
  });
  await page.addInitScript(text => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync(text);
    document.adoptedStyleSheets = [sheet];
  }, styles);
  await page.goto(address);
  await page
    .waitForFunction(isDrawn, null, { timeout: longestMs, polling: 100 })
    .catch(() => say('something of it is never drawn'));
  return page;
}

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

/** Takes the whole page, and in less time than a usual screenshot. */
async function camera(page) {
  const tools = await page.context().newCDPSession(page);
  return async () => {
    const { cssContentSize } = await tools.send('Page.getLayoutMetrics');
    const { data } = await tools.send('Page.captureScreenshot', {
      optimizeForSpeed: true,
      captureBeyondViewport: true,
      clip: { ...cssContentSize, scale: 1 },
    });
    return data;
  };
}

/** A picture taken when nothing changes any more, or when it is as `expected`. */
export async function photograph(page, expected) {
  const take = await camera(page);
  let last = await take();
  for (let tries = 0; tries < 10 && last !== expected; tries++) {
    await wait(300);
    const before = last;
    last = await take();
    if (last === before) break;
  }
  return last;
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

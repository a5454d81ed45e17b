const longestMs = 30_000;
const stepMs = 200;

/** What older browsers lack for neatness alone, left out in all of them so that their pictures can be compared. */
export const plainStyles = '* { text-wrap-style: auto !important } ::-webkit-scrollbar { display: none }';

/**
 * Opens a page of the gallery and waits until everything on it is drawn. `say` hears of what went wrong.
 *   styles   over the page's own
 *   looks    what the widgets offer, as `offeredLooks` has read it from an earlier page: to find it out takes long
 */
export async function openWidgets(browser, address, say, { styles = '', looks = {} } = {}) {
  const page = await browser.newPage();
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
  await page.goto(address, { timeout: 0 });
  await untilDrawn(page, say);
  return page;
}

/** In the page's own time, so that a busy computer has as much of it as it needs. */
async function untilDrawn(page, say) {
  let passed = 0;
  do {
    await page.pass(stepMs);
    passed += stepMs;
    if (passed > longestMs) return say('something of it is never drawn');
  } while (!(await page.evaluate(isDrawn)));
}

/**
 * Shows other widgets on the same page, which takes a third of the work of a new one: all that they share is loaded, and
 * the browser has found out how to run it fast.
 */
export async function showOthers(page, kinds, say, looks) {
  await page.evaluate(
    ([kind, looks]) => {
      window.offeredLooks = { ...window.offeredLooks, ...looks };
      window.showAgain({ kind });
    },
    [kinds.join(), looks],
  );
  await untilDrawn(page, say);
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

/** What moves without end though the viewer's computer asks for little motion: `{ kind, name }` of each animation. */
export async function findRestless(page) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const restless = await page.evaluate(() =>
    document
      .getAnimations()
      .filter(({ effect }) => effect.getTiming().iterations === Infinity)
      // Text that scrolls has to, or nobody could read it.
      .filter(({ effect: { target } }) => target.closest('.stage-widget') && !target.closest('[data-tells]'))
      .map(({ animationName: name, effect: { target } }) => ({
        kind: target.closest('[data-kind]').dataset.kind,
        name,
      })),
  );
  await page.emulateMedia({ reducedMotion: null });
  return restless;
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

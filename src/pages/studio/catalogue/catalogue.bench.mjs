/**
 * Opens the studio's catalogue, waits until each miniature in sight has its widget, and reports an
 * error in the page if that took longer than this. Then it scrolls down and closes the dialog.
 */
const longestOpeningMs = 1000;

/** The miniatures in sight that are drawn, and all of them. */
const inSight = () => {
  // Runs inside the page, so it can't use anything declared outside of it.
  const list = document.querySelector('.catalogue-list')?.getBoundingClientRect();
  const pictures = Array.from(document.querySelectorAll('.catalogue-picture')).filter(picture => {
    const { top, bottom } = picture.getBoundingClientRect();
    return top < list.bottom && bottom > list.top;
  });
  // The length is checked because every() is true for an empty list, which would end the wait
  // before anything is there.
  return pictures.length > 0 && pictures.every(picture => picture.querySelector('.stage-widget'));
};

export default {
  name: 'Catalogue of the studio, opened and scrolled through',
  path: '/#/studio',
  size: [1280, 720],
  async prepare({ page }) {
    await page.locator('.hit').first().waitFor();
  },
  async act({ page }) {
    const start = performance.now();
    await page.getByRole('button', { name: 'הוסף רכיב' }).first().click();
    await page.waitForFunction(inSight);
    const took = Math.round(performance.now() - start);
    if (took > longestOpeningMs) {
      await page.evaluate(ms => reportError(new Error(`The catalogue took ${ms} ms to open`)), took);
    }
    await page.locator('.catalogue-list').hover();
    // 100 notches of 100 pixels, over at least 6 seconds.
    for (let notch = 0; notch < 100; notch++) {
      await page.mouse.wheel(0, 100);
      await page.waitForTimeout(60);
    }
    await page.keyboard.press('Escape');
    await page.locator('.catalogue').waitFor({ state: 'detached' });
  },
};

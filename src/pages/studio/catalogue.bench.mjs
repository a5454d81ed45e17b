/**
 * Measures how long the catalogue takes from the click on the add button until its 91 cards exist
 * and the first holds a drawn widget, then scrolls and closes it. The count must follow the
 * catalogue, or the wait never ends.
 */
export default {
  name: 'Catalogue of widgets, opened and scrolled through',
  path: '/#/studio',
  size: [1280, 720],
  async act({ page, note }) {
    const begun = performance.now();
    await page.locator('.layers-foot button').click();
    // All entries are there, and the first one shows its widget.
    await page.waitForFunction(() => {
      const cards = document.querySelectorAll('.catalogue-card');
      return cards.length === 91 && cards[0].querySelector('.stage-widget > :not(.glow-halo) *');
    });
    note('opens', performance.now() - begun, 1000);
    await page.mouse.move(500, 450);
    // 60 turns of 150 pixels ask for 9000 in at least 1.8 seconds.
    for (let step = 0; step < 60; step++) {
      await page.mouse.wheel(0, 150);
      await page.waitForTimeout(30);
    }
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  },
};

/**
 * Describes a benchmark of the goals page, whose act step wheels up or down at random.
 */
export default {
  name: 'Goals page while somebody scrolls through its cards',
  path: '/#/goals',
  size: [1280, 720],
  crowd: { like: 500, gift: 20, chat: 20 },
  async act({ page }) {
    // The wheel acts where the pointer is, so the pointer goes over the page first.
    await page.mouse.move(400, 400);
    await page.mouse.wheel(0, Math.random() < 0.5 ? 300 : -300);
    await page.waitForTimeout(200);
  },
};

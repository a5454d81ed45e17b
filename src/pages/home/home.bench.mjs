/**
 * Describes a run that moves the pointer and scrolls at random while a crowd sends events.
 */
export default {
  name: 'Home page while somebody moves about it',
  path: '/#/home',
  size: [1280, 720],
  crowd: { like: 500, gift: 20, chat: 20 },
  async act({ page }) {
    await page.mouse.move(200 + Math.random() * 900, 100 + Math.random() * 500, { steps: 10 });
    await page.mouse.wheel(0, Math.random() < 0.5 ? 200 : -200);
    await page.waitForTimeout(100);
  },
};

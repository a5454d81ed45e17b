const picture = { kind: 'media', target: '/icon.png', label: 'Lion', icon: '', image: '' };
const button = { ...picture, id: 'lion', color: '#2563eb', screen: 1, volume: 1, seconds: 60 };

let phone;

/** When something is first seen on a page, by the clock that all pages share. */
const seenAt = (page, selector) =>
  page.evaluate(
    wanted =>
      new Promise(resolve => {
        const look = () => document.querySelector(wanted) && resolve(Date.now());
        new MutationObserver(look).observe(document, { childList: true, subtree: true });
        look();
      }),
    selector,
  );

export default {
  name: 'From the finger on the phone to the picture on the stream',
  widgets: [{ kind: 'screen', settings: { screen: 1 } }],
  async prepare({ page, ask }) {
    const pages = [{ id: 'main', name: '', buttons: [button] }];
    await ask('PUT', '/api/config/deck', { enabled: true, rows: 4, pages });
    phone = await page.context().browser().newPage({ hasTouch: true, isMobile: true });
    // Only the dashboard is told the key.
    await phone.goto(new URL('/', page.url()).href);
    const { key } = await phone.evaluate(async () => (await fetch('/api/deck/info')).json());
    await phone.goto(new URL(`/pad?k=${key}`, page.url()).href);
    await phone.locator('.pk').waitFor();
    await phone.evaluate(() => {
      document.addEventListener('pointerup', () => {
        window.liftedAt = Date.now();
      });
    });
  },
  async act({ page, note }) {
    const seen = seenAt(page, '.sc');
    await phone.locator('.pk').tap();
    note('from the finger to the overlay', (await seen) - (await phone.evaluate(() => window.liftedAt)), 100);
    await phone.locator('.pad-stop').tap();
    await page.locator('.sc').waitFor({ state: 'detached' });
    await page.waitForTimeout(300);
  },
};

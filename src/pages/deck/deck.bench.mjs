/*
 * Measures how long it takes from lifting a finger off a deck key on a phone to the picture
 * appearing on the overlay. `prepare` stores a deck with one picture button, opens the pad in a
 * touch browser page and records when the finger lifts. `act` then taps, compares the two times
 * and clears the screen for the next round. The phone page is shared between the two, so `prepare`
 * has to come first.
 */
import { readFile } from 'node:fs/promises';

const look = { label: 'Lion', icon: '', image: '', color: '#2563eb' };
/**
 * Has no `target` yet: that is the address of the uploaded picture, which `prepare` adds. At 60
 * seconds the picture won't leave by itself during a measurement, so `act` stops it.
 */
const button = { ...look, id: 'lion', kind: 'media', screen: 1, volume: 1, seconds: 60 };

let phone;

/** Puts a picture into the streamer's media. */
async function upload(page) {
  const body = await readFile(new URL('../../../assets/icon.png', import.meta.url));
  const headers = { 'x-filename': 'lion.png' };
  const response = await fetch(new URL('/api/media', page.url()), { method: 'POST', headers, body });
  return (await response.json()).url;
}

/** When something is first seen on a page, by the clock that all pages share. */
const seenAt = (page, selector) =>
  page.evaluate(
    wanted =>
      new Promise((resolve, reject) => {
        // Turns a picture that never comes into an error naming the selector, where the promise
        // would otherwise wait without end.
        setTimeout(() => reject(new Error(`There was no ${wanted} to be seen`)), 10_000);
        const look = () => document.querySelector(wanted) && resolve(Date.now());
        new MutationObserver(look).observe(document, { childList: true, subtree: true });
        // The observer reports only later changes, so an element that is already there has to be
        // looked for once by hand.
        look();
      }),
    selector,
  );

export default {
  name: 'From the finger on the phone to the picture on the stream',
  widgets: [{ kind: 'screen', settings: { screen: 1 } }],
  async prepare({ page, ask }) {
    const pages = [{ id: 'main', name: '', buttons: [{ ...button, target: await upload(page) }] }];
    await ask('PUT', '/api/config/deck', { enabled: true, rows: 4, pages });
    phone = await page.context().browser().newPage({ hasTouch: true, isMobile: true });
    // Only the dashboard is told the key.
    await phone.goto(new URL('/', page.url()).href);
    const { key } = await phone.evaluate(async () => (await fetch('/api/deck/info')).json());
    // The key read from the dashboard goes into the pad's address, and the wait that follows makes
    // sure the button is drawn before anything taps it.
    await phone.goto(new URL(`/pad?k=${key}`, page.url()).href);
    await phone.locator('.pk').waitFor();
    await phone.evaluate(() => {
      // The time is taken inside the phone page, so the delay of the test driver's own calls isn't
      // counted.
      document.addEventListener('pointerup', () => {
        window.liftedAt = Date.now();
      });
    });
  },
  async act({ page, note }) {
    // The watch on the overlay is started ahead of the tap and runs beside it. Awaiting the tap
    // first could let the picture appear before anyone looks, and the time would come out too
    // late.
    const [seen] = await Promise.all([seenAt(page, '.sc'), phone.locator('.pk').tap()]);
    note('from the finger to the overlay', seen - (await phone.evaluate(() => window.liftedAt)), 100);
    await phone.locator('.pad-stop').tap();
    // A picture left over from this round would be found at once in the next and give a false
    // time.
    await page.locator('.sc').waitFor({ state: 'detached' });
    await page.waitForTimeout(300);
  },
};

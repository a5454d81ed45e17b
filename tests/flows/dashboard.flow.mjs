import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

/** In the sidebar's main list; the rest stands in its foot. */
const screens = `home studio overlays events deck automations library giftanims vip sounds tts music goals top
  challenges giftchallenges games battles giveaways points comments botchat supporters analytics donations social
  account connections simulator settings`.split(/\s+/);

const picture = '<svg xmlns="http://www.w3.org/2000/svg" />';

// Thirty pages one after another take over a minute on a busy machine.
const longest = { timeout: 180_000 };

test(
  'the dashboard connects, opens every page and finds every screen from the keyboard',
  longest,
  async () => {
    // Nobody answers there: what counts is what the host says, and nobody outside is asked.
    const tavro = await startTavro({ room: 'http://127.0.0.1:9' });
    const page = await tavro.open('/', { fetchAhead: true });
    // Gifts have their pictures from TikTok, which a test doesn't ask either.
    const isOutside = ({ origin }) => origin !== new URL(tavro.address).origin;
    await page.route(isOutside, route => route.fulfill({ contentType: 'image/svg+xml', body: picture }));
    const complaints = [];
    page.on('console', message => message.type() === 'error' && complaints.push(message.text()));

    const name = page.locator('.topbar-connect-user input');
    await name.fill(' @Dana_X ');
    const answer = page.waitForResponse('**/api/connect');
    await name.press('Enter');
    expect(await (await answer).json()).toMatchObject({ ok: true });
    await expect.poll(() => name.inputValue()).toBe('dana_x');
    expect(await tavro.told('conn')).toMatchObject({ conn: { username: 'dana_x' } });

    for (const route of [...screens, 'terms', 'privacy']) {
      await page.goto(`${tavro.address}#/${route}`);
      await page.locator(`.sidebar [aria-current][href="#/${route}"]`).waitFor();
      await page.locator('.shell-main > .page:not([aria-busy])').waitFor();
      expect(await page.locator('.shell-main > .page[role="alert"]').count(), `${route} failed`).toBe(0);
    }

    await page.keyboard.press('Control+K');
    const search = page.getByRole('combobox', { name: 'חיפוש' });
    for (const route of screens) {
      await search.fill(await page.locator(`.sidebar-item[href="#/${route}"] .sidebar-label`).innerText());
      await page.locator(`#palette-go-${route}`).waitFor();
    }
    await search.fill('סימולטור');
    await search.press('Enter');
    await page.waitForURL('**/#/simulator');
    expect(complaints).toEqual([]);
  },
);

/** What can be pressed or written in and lies beyond the page's edges, where nobody can scroll to it. Runs in the page. */
function beyondEdges() {
  const page = document.querySelector('.shell-main > .page');
  const { left, right } = page.getBoundingClientRect();
  const canScroll = element =>
    element !== page &&
    (/auto|scroll/.test(getComputedStyle(element).overflowX) || canScroll(element.parentElement));
  return [...page.querySelectorAll('button, input, select, textarea')]
    .filter(element => {
      const place = element.getBoundingClientRect();
      return place.width > 1 && (place.left < left - 1 || place.right > right + 1) && !canScroll(element);
    })
    .map(element => element.getAttribute('aria-label') ?? element.textContent);
}

test(
  'in a dock of OBS every button of every page is within reach, also in a language of long words',
  longest,
  async () => {
    const tavro = await startTavro();
    const page = await tavro.open('/', { width: 380 });
    await page.evaluate(() => localStorage.setItem('tavro.language', 'fr'));
    await page.reload();
    for (const route of screens) {
      await page.goto(`${tavro.address}#/${route}`);
      await page.locator(`.sidebar [aria-current][href="#/${route}"]`).waitFor();
      await page.locator('.shell-main > .page:not([aria-busy])').waitFor();
      expect(await page.evaluate(beyondEdges), route).toEqual([]);
    }
  },
);
